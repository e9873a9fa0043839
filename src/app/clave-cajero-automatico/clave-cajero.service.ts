import { Injectable, inject } from '@angular/core';
import { Api, JSON_TYPE } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';

export interface TarjetaDebito {
  numeroTarjetaDebito?: string;
  numeroTarjetaDebitoEnmascarada?: string;
  apellidoYNombre?: string;
}

interface TarjetaCredito {
  plastico?: string;
  plasticoEnmascarado?: string;
  apellidoNombre?: string;
}

export interface Pedido {
  pan: string;
  claveMovil: string;
}

export interface Pin {
  clave?: string | number | null;
}

/**
 * The screen that an alert offers if the answer to a key request is lost. The customer requests another key there, because the
 * lost one can't be shown again.
 */
const CLAVES: Lookup = { texto: 'Claves para Cajeros', state: 'banca.clave-cajero-automatico.menu-tarjetas' };

@Injectable({ providedIn: 'root' })
export class DebitoService {
  private readonly api = inject(Api);

  /** Refused where the customer's mobile key is not active. */
  readonly claveMovilActivo = this.api.get<{ componente: 'cmactivo' }, unknown>('/privado/claveMovil/cmactivo', { headers: JSON_TYPE });
  readonly findTarjetasPorDenominacion = this.api.get<void, { tarjetas?: TarjetaDebito[] }>('/privado/debito/denominacionTarjetas');
  readonly generarPin = this.api.act(this.api.post<Pedido, Pin>('/privado/debito/generarPin'), CLAVES, { speaks: true });
  readonly blanquearPil = this.api.act(this.api.post<Pedido, object>('/privado/debito/blanquerPil'), CLAVES);
}

@Injectable({ providedIn: 'root' })
export class CreditoService {
  private readonly api = inject(Api);

  readonly findTarjetasCredito = this.api.get<void, { tarjetas?: TarjetaCredito[] }>('/privado/tarjeta/cabal/tarjetas');
  readonly generarPin = this.api.act(this.api.post<Pedido, Pin>('/privado/tarjeta/cabal/generarPin'), CLAVES, { speaks: true });
}
