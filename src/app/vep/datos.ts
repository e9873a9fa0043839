import { toCents } from '../core/money';
import type { NumeroEnPartes } from '../shared/identificador/numero-en-partes.component';
import type { Contribuyente, Volante } from './vep.resource';

/** The adhered contributors, and what was chosen and typed about them. */
export interface DatosTerceros {
  contribuyentesDisponibles?: Contribuyente[];
  elegido?: Contribuyente;
  /** Of a slip that somebody else generated. */
  originante?: NumeroEnPartes;
  nroVEP?: string;
  /** Of the adhesion form. */
  cuitAdh?: NumeroEnPartes;
  referenciaAdh?: string;
}

/** The customer's own CUIT, and who generated its slips if somebody else did. */
export interface DatosUsuario {
  propio?: Contribuyente;
  originadoTerceroCheck?: boolean;
  originante?: NumeroEnPartes;
}

/** What the screens hand to each other, so that nothing is asked for twice. */
export interface Datos {
  data?: DatosTerceros;
  dataUser?: DatosUsuario;
}

/** The currencies that a slip can be paid in, with the code that accounts have for them. */
export const monedas: Partial<Record<string, { simbolo: string; deCuenta: string }>> = {
  ARS: { simbolo: '$', deCuenta: '1' },
  USD: { simbolo: 'U$S', deCuenta: '2' },
};

/** As it came. Nothing for a slip that can't be paid. */
export function importeDe({ moneda = '', importe }: Volante): string {
  const simbolo = monedas[moneda]?.simbolo;
  return simbolo && toCents(importe) > 0 ? `${simbolo} ${importe}` : '';
}
