import { Injectable, inject } from '@angular/core';
import { Api } from '../http/api';
import { toCents } from '../money';
import { whileInSession } from '../session/session-end';
import { ModoTokenDBService } from './modo-token-db.service';

/** A payment that somebody asks for. */
export interface Pedido {
  id: string;
  /** As shown: "1.234,56". */
  amount: string;
  note?: string;
  user_name: string;
}

@Injectable({ providedIn: 'root' })
export class ModoPediService {
  private readonly tokens = inject(ModoTokenDBService);
  private readonly whileInSession = whileInSession();
  private readonly datos = inject(Api).post<{ cupon: string; tokenBilletera: string }, Pedido | undefined>(
    '/privado/modo/pedi/cupon/datos',
  );

  async obtenerDatosPedido(cupon: string): Promise<Pedido> {
    const pedido = await this.datos({ cupon, tokenBilletera: await this.whileInSession(this.tokens.getToken()) });
    if (!pedido || !(toCents(pedido.amount) > 0)) throw new Error('The request has no amount');
    return pedido;
  }
}
