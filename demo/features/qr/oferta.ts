/*
 * Works out what a code offers to a customer: the cards and accounts that can pay, the price, the
 * plans and the rewards. Prices go in as cents, while plans and rewards come out in whole units
 * with decimals. infoDe joins the pieces into one answer, and the payment routes call the same
 * functions again, so what was offered and what is accepted follow the same rules.
 */
import type { InfoQR, Plan, Reward, Tarjeta } from '../../../src/app/qr/modo-wallet.resource';
import { Cliente, Cuenta, refuse, toCents } from '../../ground';
import { billeteraDe, cuentaModo, hashDe } from '../modo/billetera';
import { Codigo, codigos } from './codigos';

const ajena = (cardId: string, number: string, emisor: string, tipoTarjeta: string, banco: string, year = '2030'): Tarjeta => ({
  cardId, number, bin: number.slice(0, 6), emisor, tipoTarjeta, banco, month: '12', year, adicional: null,
}); // prettier-ignore

/** The cards of other banks that every wallet has. */
const ajenas = [
  ajena('ajena-debito', '4517000000007702', 'visa', 'Debito', 'Banco del Sur'),
  ajena('ajena-credito', '5323000000007701', 'master', 'Credito', 'Banco Pampeano'),
  ajena('ajena-vencida', '4540000000007703', 'visa', 'Credito', 'Banco del Sur', '2021'),
  { ...ajena('ajena-amex', '376400000007704', 'american_express', 'Credito', 'Banco Pampeano'), marca: 'American Express' },
];

/**
 * Looks only at own keys, so a text such as "constructor", which every object inherits, is refused
 * like any other unknown text.
 */
export const codigoDe = (qr: string): Codigo => (Object.hasOwn(codigos, qr) ? codigos[qr] : refuse('No pudimos leer el código QR.'));

/** In cents; 0 if the code has no fixed amount. */
export const precioDe = ({ totalAmount, amount }: Codigo): number => toCents(totalAmount ?? amount);

/**
 * The bank's linked cards come first, and promosDe relies on that order. The fixed cards follow,
 * so the list is never empty.
 */
export const tarjetasDe = (cliente: Cliente): Tarjeta[] => [
  ...billeteraDe(cliente).tarjetas.filter(({ vinculada }) => vinculada),
  ...ajenas,
];

/**
 * This id must stay the same in the supported and rejected methods, in the rewards and in the
 * order, because pagar finds the account by it.
 */
export const metodoDe = ({ id }: Cuenta): string => `metodo-${id}`;

/** The payment methods that a code rejects. A code in dollars also rejects the accounts, which are in pesos. */
export const rechazosDe = (cliente: Cliente, { currency }: Codigo) => [
  { id: 'ajena-vencida', reason: 'UNSUPPORTED_EXPIRED_CARD' },
  { id: 'ajena-amex', reason: 'UNSUPPORTED_ONLY_BANK_CARDS' },
  ...(currency === 'USD' ? billeteraDe(cliente).vinculadas.map((cuenta) => ({ id: metodoDe(cuenta), reason: 'UNSUPPORTED_SCHEMA' })) : []),
];

/** Up to three instalments are without interest. With more, each instalment adds 3%. */
export function plan(precio: number, realQuantity: number, cardId?: string): Plan {
  const conInteres = realQuantity > 3;
  // For 240,000.00 in six, 24,000,000 cents by 1.18 give 28,320,000, so each instalment is
  // 47,200.00. The instalment is rounded after the total: 100.00 in three gives 33.33, and the
  // total stays 100.00.
  const total = Math.round(precio * (conInteres ? 1 + 0.03 * realQuantity : 1));
  const label = realQuantity === 3 ? 'sin interés' : undefined;
  return {
    cardId,
    installment: { realQuantity, amount: Math.round(total / realQuantity) / 100, label },
    totalAmount: total / 100,
    totalFinancialCost: conInteres ? 82.45 : 0,
    annualNominalRate: conInteres ? 59.5 : 0,
  };
}

/** Credit cards of other banks only have the plan with one payment. */
export const planesDe = (cliente: Cliente, precio: number): Plan[] =>
  tarjetasDe(cliente)
    .filter(({ tipoTarjeta }) => tipoTarjeta === 'Credito')
    .flatMap(({ cardId, banco }) => (banco === 'Orvalenta' ? [6, 1, 12, 3] : [1]).map((cuotas) => plan(precio, cuotas, cardId)));

/** Gives back 20% with the first card and 10% with the favourite account. */
export function promosDe(cliente: Cliente, { promos }: Codigo, precio: number): Reward[] {
  const { favorita } = billeteraDe(cliente);
  // The position decides the rate, as the divisor below is 5 for the first entry and 10 for the
  // second. For a price of 20,000 the rewards are 4,000 and 2,000. A missing favourite account
  // simply drops out.
  const medios = promos && precio ? [tarjetasDe(cliente)[0].cardId, favorita && metodoDe(favorita)] : [];
  return medios.flatMap((id, n) =>
    id ? { paymentMethodId: id, totalRewardAmount: Math.round(precio / (5 + 5 * n)) / 100, currency: 'ARS' } : [],
  );
}

export function infoDe(cliente: Cliente, codigo: Codigo): InfoQR {
  const { vinculadas } = billeteraDe(cliente);
  const precio = precioDe(codigo);
  // The defaults go before the code, so DOLARES can replace the currency, and the demo's own
  // fields are blanked after it.
  const payment = {
    currency: 'ARS',
    installmentsFinancingEnable: false,
    ...codigo,
    muestra: undefined,
    promos: undefined,
    demora: undefined,
  };
  // MINIMO is open, so its price is 0: it gets no plans and an empty list of rewards until an
  // amount is known.
  return {
    paymentPCTInformationResponse: {
      ...payment,
      supportedPaymentMethods: vinculadas.map((cuenta) => ({ id: metodoDe(cuenta), cbuHash: hashDe(cuenta) })),
      unsupportedPaymentMethods: rechazosDe(cliente, codigo),
    },
    paymentPCTInstallmentsFinanceResponse:
      codigo.installmentsFinancingEnable && precio ? { installmentsFinancingPlans: planesDe(cliente, precio) } : undefined,
    supportedAccounts: vinculadas.length ? vinculadas.map((cuenta) => cuentaModo(cliente, cuenta)) : undefined,
    allCards: tarjetasDe(cliente),
    modoRewards: codigo.promos ? promosDe(cliente, codigo, precio) : undefined,
  };
}
