/*
 * Sample cards, an account, instalment plans and a payment for tests of paying by QR code. In
 * `pagoDe`, `payment` changes single fields of the merchant's response, but `info` is spread last,
 * so a response given there replaces the whole one.
 */
import type { InfoQR, Payment, Plan, Tarjeta } from '../app/qr/modo-wallet.resource';
import type { MedioCuenta, MedioTarjeta, Pago } from '../app/qr/pago';

export const tarjeta = (cardId: string, mas: Partial<Tarjeta> = {}): MedioTarjeta => ({
  type: 'CARD', cardId, banco: 'Orvalenta', emisor: 'Visa', tipoTarjeta: 'Credito', number: '4546000000002004', ...mas,
}); // prettier-ignore

export const cuenta: MedioCuenta = { type: 'ACCOUNT', cbuHash: 'h', cbuNumber: '9470001', accountId: 7 };

/**
 * The instalment is derived: 3 payments of a total of 120 give an `amount` of 40. A `realQuantity`
 * of 0 would give Infinity.
 */
export const plan = (cardId: string, realQuantity: number, totalAmount: number): Plan => ({
  cardId, installment: { realQuantity, amount: totalAmount / realQuantity }, totalAmount, totalFinancialCost: 80.5, annualNominalRate: 60,
}); // prettier-ignore

/** A payment by a QR code whose merchant has fixed the amount: $100. */
export const pagoDe = (payment: Payment = {}, info: Partial<InfoQR> = {}): Pago => ({
  qr: 'texto',
  info: { paymentPCTInformationResponse: { status: 'CLOSED', amount: 100, merchantName: 'Kiosco', currency: 'ARS', ...payment }, ...info },
});
