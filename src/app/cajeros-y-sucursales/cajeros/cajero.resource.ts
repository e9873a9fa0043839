/*
 * Describes an ATM as the app uses it, names its network, and declares the request for the ATMs
 * near a position.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Punto } from '../../shared/lugares/cys-utils';

/**
 * The keys are also the names of the flags in `Cajero`, so a key must match the bank's field
 * exactly. The detail screen shows the texts in this order.
 */
export const servicios = {
  reconoceCheques: 'Reconoce Cheques',
  tactil: 'Pantalla Táctil',
  multimedia: 'Multimedia',
  braile: 'Braile',
  voice: 'Apto para no videntes',
  extraccionDinvexa: 'Extracción Dinvexa',
  lectoraChip: 'Lectora de Chip',
  reconoceBilletes: 'Reconoce Billetes',
  depositoSinTarjeta: 'Depósitos',
};

export interface Cajero extends Punto, Partial<Record<keyof typeof servicios, boolean>> {
  /** The code of the ATM's owner. */
  codigo?: string | number;
  direccion?: string;
  ciudad?: string;
  provincia?: string;
  isOrvalenta?: boolean;
  distance?: number;
}

export const CODIGO_PROPIO = '9317';
/**
 * Compares as text, since the code may be a number; an ATM without a code counts as Red Link.
 */
const esPropio = ({ codigo }: Cajero) => String(codigo) === CODIGO_PROPIO;
export const redDe = (cajero: Cajero) => (esPropio(cajero) ? 'Banco Orvalenta' : 'Red Link');

@Injectable({ providedIn: 'root' })
export class CajeroResource {
  readonly getByLocation = inject(Api).get<{ lat: number; lon: number; delta: string }, Cajero[]>(
    '/publico/cajero/cercanos/:lat/:lon/:delta',
  );
}
