import { toCents } from '../../core/money';
import type { StateName } from '../../core/navigation/states';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Beneficiario, Cargado, Concepto, TipoPago } from '../../transferencias';

export const MAXIMO_DE_LINEAS = 20;

/** The payment to one beneficiary. */
export interface Linea {
  /** Makes the names of the line's fields unique in the form. */
  id: number;
  cuentaDestino: Beneficiario;
  /** `null` while the typed text isn't an amount. */
  montoCompleto: number | null;
  conceptoIngresado: string;
  /** This field and the next one are only for other banks, if the beneficiary was saved without an identifier. */
  tipoIdentificador?: string;
  numIdentificador: string;
}

/** One debit that pays several beneficiaries on one day, from the form to the confirmation and back. */
export interface Lote extends Cargado {
  cuentaOrigen?: CuentaPropia;
  beneficiariosCuentas: Linea[];
  concepto?: Concepto;
}

/** The differences between the kinds of batch. */
export interface TipoLote extends TipoPago {
  titulo: string;
  /** Where the back arrow and "Cancelar" lead. */
  menu: StateName;
  /** The caption of the account to debit, and what screen readers say once it is chosen. */
  origen: { titulo: string; elegida?: string };
  /** The picker offers "Seleccionar todo". It adds the lines in the order of the bank's list, not of the ticks. */
  seleccionaTodo?: boolean;
  /** The form checks the total against the account's balance: see `superaSaldo`. */
  controlaSaldo?: boolean;
  largoDescripcion?: number;
}

/** The sum of a batch, in cents. */
export const totalDe = ({ beneficiariosCuentas }: Lote) =>
  beneficiariosCuentas.reduce((total, { montoCompleto }) => total + toCents(montoCompleto ?? 0), 0);

/** The fields that identify a beneficiary of this bank in a payment request. */
export const cuentaEnElBanco = ({ tipoCuenta, descripcionTipoCuenta, banco, sucursal, numero, beneficiario }: Beneficiario) => ({
  tipoCuentaDestino: tipoCuenta,
  tipoCuentaDestinoDescripcion: descripcionTipoCuenta,
  banco,
  sucursal,
  numero,
  beneficiario,
});

export type CuentaEnElBanco = ReturnType<typeof cuentaEnElBanco>;
