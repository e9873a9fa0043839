import { CONST_CORE } from '../../core/config/const-core';
import { utcDayOf } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Beneficiario, Cargado, TipoPago } from '../../transferencias';

/** The salary of one employee of a person, from the list to the signature. */
export interface Pago extends Cargado {
  cuentaDestino: Beneficiario;
  cuentaOrigen?: CuentaPropia;
  /** `null` while the typed text isn't an amount. */
  montoCompleto: number | null;
  conceptoIngresado: string;
}

export const tipoPago: TipoPago = {
  componente: 'payroll',
  tipoTransf: CONST_CORE.codTipoTransferencia.TRANSFERS_TYPE_PAYROLL,
  componenteFecha: '5',
  diaDe: utcDayOf,
};
