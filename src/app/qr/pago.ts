import { readDecimal, toCents } from '../core/money';
import { itemsDe } from '../shared/list/listas';
import { CuentaModo, minusculas } from '../shared/modo/medios';
import type { Cifra, Cuotas, Financiacion, Id, InfoQR, Payment, Plan, Poll, Reward, Tarjeta } from './modo-wallet.resource';

export type MedioTarjeta = Tarjeta & { type: 'CARD' };
export type MedioCuenta = CuentaModo & { type: 'ACCOUNT'; accountId?: Id };
export type Medio = MedioTarjeta | MedioCuenta;

/** Data of one payment, passed from screen to screen. Each screen adds its data to a copy, and never changes the original. */
export interface Pago {
  /** The scanned text. */
  qr: string;
  info: InfoQR;
  /** For a code without a fixed amount: the amount that the payer typed, and the bank's offers for it. */
  tipeado?: { centavos: number; rewards?: Reward[]; financiacion?: Financiacion };
}

export interface PagoElegido extends Pago {
  medio: Medio;
  plan?: Plan;
  /** The cashier's final amount and instalments. */
  cajero?: Poll;
}

export const paymentDe = ({ info }: Pago): Payment => info.paymentPCTInformationResponse;

/** The payment without the chosen method, so that the customer can choose again. */
export const sinEleccion = ({ qr, info, tipeado }: Pago): Pago => ({ qr, info, tipeado });

/** NaN where there is no amount. */
export const centavosDe = (cifra: Cifra | undefined): number => toCents(readDecimal(cifra));

export const esPropia = ({ banco }: Tarjeta): boolean => minusculas(banco) === 'orvalenta';

/** "credito" or "debito" for a card; empty for an account. */
export const tipoDe = (medio: Medio): string => (medio.type === 'CARD' ? minusculas(medio.tipoTarjeta) : '');

export const signoDe = (currency: string | undefined, dolar = 'U$s'): string => (currency === 'USD' ? dolar : '$');

export const enCuotas = (cuotas: Cuotas | null | undefined): boolean => Number(cuotas?.realQuantity) > 1;

export function qrStatus({ status, installments, installmentsFinancingEnable: financia, minAmount, maxAmount }: Payment) {
  if (status === 'CLOSED') return financia ? 'dinamico-sistemas-propios' : installments ? 'dinamico-cuotas' : 'dinamico';
  if (status !== 'OPEN') return 'qr-inconsistente';
  const limites = [minAmount, maxAmount].filter((limite) => centavosDe(limite)).length;
  if (limites === 1) return financia ? 'estatico-cuotas' : 'qr-inconsistente';
  return limites ? 'estatico-rango' : 'estatico';
}

/**
 * Returns "minimo" if the amount is below the QR code's range, "maximo" if it is above. Undefined if it is inside, or if the
 * code has no range.
 */
export function fueraDeRango(payment: Payment, centavos: number): 'minimo' | 'maximo' | undefined {
  if (qrStatus(payment) !== 'estatico-rango') return undefined;
  if (centavos > centavosDe(payment.maxAmount)) return 'maximo';
  return centavos < centavosDe(payment.minAmount) ? 'minimo' : undefined;
}

/** The price in cents, before a plan or the cashier changes it. */
export function precioDe(pago: Pago): number {
  const { amount, totalAmount } = paymentDe(pago);
  return pago.tipeado?.centavos ?? centavosDe(centavosDe(totalAmount) > 0 ? totalAmount : amount);
}

/** The amount to charge, with its instalments. Screens, signature and payment all take it from here. */
export function cobroDe(pago: Pago & Partial<PagoElegido>): { centavos: number; cuotas?: Cuotas | null } {
  const { cajero, plan } = pago;
  if (cajero) return { centavos: centavosDe(cajero.montoTotal), cuotas: cajero.cuotas };
  if (!plan) return { centavos: precioDe(pago), cuotas: paymentDe(pago).installments };
  const { installment, totalAmount, totalFinancialCost, annualNominalRate } = plan;
  return { centavos: centavosDe(totalAmount), cuotas: { ...installment, totalFinancialCost, annualNominalRate } };
}

export const rewardsDe = ({ info, tipeado }: Pago): Reward[] =>
  [...itemsDe(info.modoRewards), ...itemsDe(tipeado?.rewards)].filter(({ totalRewardAmount }) => !isNaN(centavosDe(totalRewardAmount)));

export const rewardDe = (pago: Pago, medio: Medio): Reward | undefined =>
  rewardsDe(pago).find(({ paymentMethodId }) => esDe(medio, paymentMethodId));

/** Ids come as numbers and as texts. */
export function esDe(medio: Medio, id: Id | undefined): boolean {
  return id != null && String(id) === String(medio.type === 'CARD' ? medio.cardId : medio.accountId);
}
