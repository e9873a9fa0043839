import { toCents } from '../core/money';
import type { NumeroEnPartes } from '../shared/identificador/numero-en-partes.component';
import type { Contribuyente, Volante } from './vep.resource';

/** The registered contributors ("adheridos"), and what was chosen and typed about them. */
export interface DatosTerceros {
  contribuyentesDisponibles?: Contribuyente[];
  elegido?: Contribuyente;
  /** CUIT of the person who generated the slip, if it was somebody else. */
  originante?: NumeroEnPartes;
  nroVEP?: string;
  /** This field and the next one belong to the adhesion form. */
  cuitAdh?: NumeroEnPartes;
  referenciaAdh?: string;
}

/** The customer's own CUIT, and who generated its slips if somebody else did. */
export interface DatosUsuario {
  propio?: Contribuyente;
  originadoTerceroCheck?: boolean;
  originante?: NumeroEnPartes;
}

/** The data that the screens pass to each other, to avoid repeated requests. */
export interface Datos {
  data?: DatosTerceros;
  dataUser?: DatosUsuario;
}

/** The currencies that a slip can be paid in, with the code that accounts have for them. */
export const monedas: Partial<Record<string, { simbolo: string; deCuenta: string }>> = {
  ARS: { simbolo: '$', deCuenta: '1' },
  USD: { simbolo: 'U$S', deCuenta: '2' },
};

/** The amount as the bank sent it, with its currency. Empty for a slip that can't be paid. */
export function importeDe({ moneda = '', importe }: Volante): string {
  const simbolo = monedas[moneda]?.simbolo;
  return simbolo && toCents(importe) > 0 ? `${simbolo} ${importe}` : '';
}
