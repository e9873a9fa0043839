import { toCents } from '../../core/money';
import type { StateName } from '../../core/navigation/states';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Beneficiario, Cargado, Concepto, TipoPago } from '../../transferencias';

export const MAXIMO_DE_LINEAS = 20;

/** What one beneficiary gets. */
export interface Linea {
  /** Tells its fields from those of the other lines. */
  id: number;
  cuentaDestino: Beneficiario;
  /** None while what was typed is no amount. */
  montoCompleto: number | null;
  conceptoIngresado: string;
  /** To other banks, where the beneficiary was saved without them. */
  tipoIdentificador?: string;
  numIdentificador: string;
}

/** One debit that pays several beneficiaries on one day, from the form to the confirmation and back. */
export interface Lote extends Cargado {
  cuentaOrigen?: CuentaPropia;
  beneficiariosCuentas: Linea[];
  concepto?: Concepto;
}

/** In what the kinds of batch differ. */
export interface TipoLote extends TipoPago {
  titulo: string;
  /** Where the back arrow and "Cancelar" lead. */
  menu: StateName;
  /** The caption of the account to debit, and what screen readers say once it is chosen. */
  origen: { titulo: string; elegida?: string };
  /** The picker offers "Seleccionar todo", and adds in the order of the bank's list in place of that of the ticks. */
  seleccionaTodo?: boolean;
  /** No more than the balance can be paid. */
  controlaSaldo?: boolean;
  largoDescripcion?: number;
}

/** The sum of a batch, in cents. */
export const totalDe = ({ beneficiariosCuentas }: Lote) =>
  beneficiariosCuentas.reduce((total, { montoCompleto }) => total + toCents(montoCompleto ?? 0), 0);

/** A beneficiary of this bank, as the payments name one. */
export const cuentaEnElBanco = ({ tipoCuenta, descripcionTipoCuenta, banco, sucursal, numero, beneficiario }: Beneficiario) => ({
  tipoCuentaDestino: tipoCuenta,
  tipoCuentaDestinoDescripcion: descripcionTipoCuenta,
  banco,
  sucursal,
  numero,
  beneficiario,
});

export type CuentaEnElBanco = ReturnType<typeof cuentaEnElBanco>;
