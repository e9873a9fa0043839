import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import type { Limite } from '../shared/monto/monto.component';
import { Cargado, sinCargar } from './carga';
import type { Beneficiario } from './cuentas/beneficiario';
import type { Concepto } from './cuentas/concepto.service';
import type { DetalleCBU } from './cuentas/terceros-externos.service';
import type { EsPropia } from './transferencias.service';

/** An own account, or a beneficiary's. */
export type CuentaDestino = Partial<CuentaPropia & Beneficiario>;

/** One transfer, from the form to the confirmation and back. */
export interface DatosTransferencia extends Cargado {
  cuentaOrigen?: CuentaPropia;
  cuentaDestino?: CuentaDestino;
  /** Limit for the currency of the source account; empty until an account is chosen and the limits have loaded. */
  limite: Limite;

  /** `null` while the input isn't a valid amount. */
  montoCompleto: number | null;
  concepto?: Concepto;
  /** The customer has accepted the declaration that some concepts require. */
  acepta: boolean;
  /** Free text: a comment within the bank, a description to other banks. */
  conceptoIngresado: string;
  observacion: string;
  /** E-mail addresses to notify; an empty text means no address. */
  mails: string[];

  // To other banks only.
  cuentaPropia: EsPropia;
  /** The holder's tax number has determined `cuentaPropia`: the customer can't change it. */
  titularFijo?: boolean;
  /** The interbank networks' data on the destination. */
  detalleDestino?: DetalleCBU;
  /** The recipient's tax number, typed by the customer if the beneficiary was saved without it. */
  tipoIdentificador?: string;
  numIdentificador: string;
}

export const nuevaTransferencia = (): DatosTransferencia => ({
  ...sinCargar(),
  limite: {},
  montoCompleto: null,
  acepta: false,
  conceptoIngresado: '',
  observacion: '',
  mails: [''],
  cuentaPropia: false,
  numIdentificador: '',
});
