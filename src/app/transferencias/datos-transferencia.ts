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
  /** That of the source's currency; none before there is a source. */
  limite: Limite;

  /** None while what was typed is no amount. */
  montoCompleto: number | null;
  concepto?: Concepto;
  /** The customer has declared what the concept requires. */
  acepta: boolean;
  /** The customer's own words: a comment within the bank, a description to other banks. */
  conceptoIngresado: string;
  observacion: string;
  /** Addresses to notify; an empty one counts for none. */
  mails: string[];

  // To other banks only.
  cuentaPropia: EsPropia;
  /** The holder's tax number has decided it. */
  titularFijo?: boolean;
  /** What the interbank networks say of the destination. */
  detalleDestino?: DetalleCBU;
  /** The recipient's identifier, where the beneficiary has none. */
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
