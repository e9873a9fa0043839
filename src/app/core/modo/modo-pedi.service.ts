import { Injectable, inject } from '@angular/core';
import { Api } from '../http/api';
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
  private readonly datos = inject(Api).post<{ cupon: string; tokenBilletera: string }, Pedido>('/privado/modo/pedi/cupon/datos');

  async obtenerDatosPedido(cupon: string): Promise<Pedido> {
    return this.datos({ cupon, tokenBilletera: await this.tokens.getToken() });
  }
}
