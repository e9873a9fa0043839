import { today } from '../shared/calendar/dates';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import type { Limite } from '../shared/monto/monto.component';
import type { Limites } from '../shared/resources/contrato.resource';
import type { Opcion } from '../shared/selector/selector.component';
import type { Beneficiario } from './cuentas/beneficiario';
import type { Concepto } from './cuentas/concepto.service';
import type { DetalleCBU } from './cuentas/terceros-externos.service';
import { sinLimite } from './limite';
import type { EsPropia } from './transferencias.resource';

/** An own account, or a beneficiary's. */
export type CuentaDestino = Partial<CuentaPropia & Beneficiario>;

/** One transfer, from the form to the confirmation and back. */
export interface DatosTransferencia {
  cuentaOrigen?: CuentaPropia;
  cuentaDestino?: CuentaDestino;
  /** What the form offers, so that it needs not ask again when the customer comes back to it. */
  cuentasOrigen: CuentaPropia[];
  beneficiarios: Beneficiario[];
  conceptos: Opcion<Concepto>[];
  limites?: Limites;
  /** That of the source's currency. */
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

  /** The day shown, "2026-12-24", and the instant sent, in milliseconds. */
  diaPago: string;
  diaPagoLong?: number;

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
  limite: sinLimite,
  cuentasOrigen: [],
  beneficiarios: [],
  conceptos: [],
  montoCompleto: null,
  acepta: false,
  conceptoIngresado: '',
  observacion: '',
  mails: [''],
  diaPago: today(),
  cuentaPropia: false,
  numIdentificador: '',
});
