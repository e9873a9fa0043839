import { Injectable, inject } from '@angular/core';
import { ActionOptions, Api } from '../core/http/api';
import type { Verdict } from '../core/http/outcome';
import { UserService } from '../core/user/user.service';
import type { SolicitudFirma } from '../modo';
import type { DatosFactor, TipoSegundoFactor } from '../segundo-factor';
import type { CuentaModo, TarjetaModo } from '../shared/modo/medios';

/** A number, or its text with a decimal point. */
export type Cifra = number | string | null;
/** Id of a card, or of an account's payment method. */
export type Id = string | number;

export interface Costos {
  /** CFT and TNA, in percent. */
  totalFinancialCost?: Cifra;
  annualNominalRate?: Cifra;
}

export interface Cuotas extends Costos {
  realQuantity?: Cifra;
  label?: string;
  /** Amount of each instalment. */
  amount?: Cifra;
}

/** One of the bank's ways to finance a payment with a card. */
export interface Plan extends Costos {
  cardId?: Id;
  installment: Cuotas;
  totalAmount: Cifra;
}

export interface Reward {
  paymentMethodId?: Id;
  totalRewardAmount?: Cifra;
  currency?: string;
}

export interface Tarjeta extends TarjetaModo {
  /** Whether the card belongs to an additional holder; null if the bank doesn't say. */
  adicional?: boolean | null;
}

interface NoAceptado {
  id?: Id;
  reason?: string;
}

/** Data of the merchant's QR code. */
export interface Payment {
  /** "CLOSED" where the merchant has fixed the amount, "OPEN" where the payer types it. */
  status?: string;
  amount?: Cifra;
  /** Replaces `amount` if it is above zero. */
  totalAmount?: Cifra;
  currency?: string;
  merchantName?: string;
  /** Included in the total. */
  tip?: Cifra;
  installments?: Cuotas | null;
  /** The bank's own plans apply. */
  installmentsFinancingEnable?: boolean;
  minAmount?: Cifra;
  maxAmount?: Cifra;
  exceedUserAvailableLimit?: boolean;
  userAvailableLimit?: Cifra;
  /** The cashier sets the final amount and instalments once the payer has chosen how to pay. */
  selectPaymentMethod?: boolean;
  supportedPaymentMethods?: { id?: Id; cbuHash?: string }[];
  unsupportedPaymentMethods?: NoAceptado[];
}

export interface InfoQR {
  paymentPCTInformationResponse: Payment;
  paymentPCTInstallmentsFinanceResponse?: { installmentsFinancingPlans?: Plan[] };
  supportedAccounts?: CuentaModo[];
  allCards?: Tarjeta[];
  modoRewards?: Reward[];
}

export interface Financiacion {
  modoPaymentPCTInstallmentsFinanceResponse?: { installmentsFinancingPlans?: Plan[] };
  unsupportedPaymentMethods?: NoAceptado[];
}

export interface Poll {
  /** What is still to be done; empty once the cashier has finished. */
  due?: string[];
  cuotas?: Cuotas | null;
  montoTotal?: Cifra;
}

export interface Intencion {
  qr: string;
  metodoPago: { tipo: 'CARD' | 'ACCOUNT'; id?: string };
}

interface Dispositivo {
  tokenBilletera: string;
  fingerprint: object;
}

interface PorImporte extends Dispositivo {
  importe: number;
  qr: string;
}

interface PedidoFirma {
  tokenBilletera: string;
  monto: number;
  debitoEnCuenta: boolean;
  cvvPreexistente: boolean;
  cvvFechaCaptura: string;
}

export interface OrdenPago extends Dispositivo {
  tipoMedioDePago: 'CARD' | 'ACCOUNT';
  modoCard: Tarjeta | null;
  cbu: string;
  accountId: Id;
  modoInstallment?: Cuotas | null;
  sistemasPropios?: boolean;
  comercio?: string;
  monto: number;
  qr: string;
  currencyCode?: string;
  firma: { segundoFactor: DatosFactor & { tipoSegundoFactor: TipoSegundoFactor; claveIngreso?: string }; tokenFirma?: string };
  cvv?: string;
  cvvOtroBanco?: boolean;
}

export interface RespuestaPago extends Verdict {
  mensaje?: string;
  /** Security code of one of the bank's own cards, to be stored for the next payment. */
  cvv?: string;
}

interface BilleteraActiva {
  tokenPropio?: boolean;
  billeteraActiva?: boolean;
  tokenCelularActivo?: boolean;
}

@Injectable({ providedIn: 'root' })
export class ModoWalletResource {
  private readonly api = inject(Api);
  private readonly users = inject(UserService);

  readonly tieneBilleteraActiva = this.segunSesion<Dispositivo, BilleteraActiva>('/billetera/activa');
  readonly getInfoQR = this.segunSesion<Dispositivo & { qr: string }, InfoQR>('/qr/datos/v2');
  readonly sendCardInfoQR = this.api.post<PorImporte & { idTarjetas: string[] }, Financiacion | undefined>(
    '/publico/modo/pagos/qr/financiar',
  );
  readonly getPromocionesQR = this.api.post<PorImporte, { rewards?: Reward[] } | undefined>('/publico/modo/pagos/qr/promociones');
  // `quiet`, because the loading overlay would prevent the customer from cancelling the wait for the cashier or the challenge.
  readonly crear = this.segunSesion<Dispositivo & Intencion, { id?: Id }>('/qr/intencion/crear', { quiet: true });
  readonly polling = this.segunSesion<Dispositivo & { id: Id }, Poll>('/qr/intencion/polling', { quiet: true });
  readonly solicitarFirma = this.segunSesion<PedidoFirma, SolicitudFirma>('/firma/solicitar', { quiet: true });
  readonly pagar = this.segunSesion<OrdenPago, RespuestaPago>('/pagar', {}, { timeLimit: 54_000 });

  /** An action with a private and a public path: calls with a session use the private one. */
  private segunSesion<In, Out>(path: string, options: ActionOptions = {}, sinSesion = options) {
    const privada = this.api.post<object, Out | undefined>(`/privado/modo/pagar${path}`, options);
    const publica = this.api.post<object, Out | undefined>(`/publico/modo/pagos${path}`, sinSesion);
    return (body: In & object) => (this.users.getUserToken() ? privada : publica)(body);
  }
}
