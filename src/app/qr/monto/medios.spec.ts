/*
 * Checks how payment methods are sorted, rejected and financed, and when a code can be paid. The
 * fixtures build a payment from a partial QR answer, and the tests run the functions on it
 * directly, without a screen. Amounts in the QR data are in currency units, while the typed
 * `centavos` are hundredths.
 */
import { expect, it } from 'vitest';
import { cuenta, pagoDe, plan, tarjeta } from '../../../testing/qr';
import type { Payment } from '../modo-wallet.resource';
import { precioDe } from '../pago';
import { impedimento, isValid, mediosDe, planesDe } from './medios';

const ids = (tarjetas: { cardId: string }[]) => tarjetas.map(({ cardId }) => cardId);

it('offers the cards by brand, and those of the bank by their holder too', () => {
  // A card of another bank, which `mediosDe` puts in `tarjetasOtros`.
  const ajena = (id: string, emisor: string, tipoTarjeta: string) => tarjeta(id, { banco: 'Otro', emisor, tipoTarjeta });
  const allCards = [
    tarjeta('amex', { emisor: 'american_express', adicional: true }),
    tarjeta('maestro', { emisor: 'maestro', adicional: false }),
    tarjeta('visa sin decir', { adicional: null }),
    tarjeta('visa adicional', { adicional: true }),
    tarjeta('cabal débito', { emisor: 'Cabal', tipoTarjeta: 'Debito' }),
    tarjeta('cabal empresa', { emisor: 'Cabal', titulo: 'Cabal EMPRESA', adicional: false }),
    tarjeta('cabal', { emisor: 'CABAL', banco: 'ORVALENTA', adicional: true }),
    tarjeta('master', { emisor: 'Master' }),
    tarjeta('visa empresa', { titulo: 'Visa Empresa', adicional: false }),
    ajena('master crédito', 'master', 'Credito'),
    ajena('master débito', 'master', 'Debito'),
    ajena('visa débito', 'visa', 'Debito'),
    ajena('visa crédito', 'visa', 'Credito'),
  ];
  const { tarjetasOrvalenta, tarjetasOtros } = mediosDe(pagoDe({}, { allCards }));
  // Personal Cabal scores 1 (additional holder) and company Cabal 10. The Visa cards score 100,
  // 101 and 102 for own, additional and unknown holder; "empresa" has no effect on them. Amex and
  // Maestro aren't ranked, so both score 400 and keep their input order, although their holders
  // differ.
  expect(ids(tarjetasOrvalenta).join()).toBe(
    'cabal,cabal empresa,visa empresa,visa adicional,visa sin decir,master,cabal débito,amex,maestro',
  );
  // Master credit isn't in the ranking for other banks, so it comes after the ranked ones.
  expect(ids(tarjetasOtros)).toEqual(['visa crédito', 'visa débito', 'master débito', 'master crédito']);
});

it('tells why a method cannot pay, and puts the favourite account first', () => {
  const saldos = { justa: '100.00', favorita: '100.500', corta: '99.99', descubierta: '(500.00)', rechazada: '900', suelta: '900' };
  const supportedAccounts = Object.entries(saldos).map(([cbuHash, saldo]) => ({ cbuHash, saldo, favourite: cbuHash === 'favorita' }));
  // Leaving out the last account means that `suelta` gets no id. The others get 0 to 4, so `justa`
  // also proves that an id of 0 is valid, and the text '4' has to match the number 4. The
  // rejection without an id must not disable anything.
  const payment = {
    supportedPaymentMethods: supportedAccounts.slice(0, -1).map(({ cbuHash }, id) => ({ id, cbuHash })),
    unsupportedPaymentMethods: [{ id: '4', reason: 'BANK_UNAVAILABLE' }, { id: 11, reason: 'UNSUPPORTED' }, { id: 12, reason: 'toString' }, { reason: 'UNSUPPORTED' }],
  }; // prettier-ignore
  const pago = pagoDe(payment, { supportedAccounts, allCards: [tarjeta('11'), tarjeta('12'), null as never, tarjeta('13')] });
  // Card 11 is rejected twice; the reason given for the typed amount has to win over the one from
  // the reading.
  const financiacion = { unsupportedPaymentMethods: [{ id: '11', reason: 'UNSUPPORTED_EXPIRED_CARD' }] };
  const medios = mediosDe({ ...pago, tipeado: { centavos: 10_000, financiacion } });

  // The price is 10,000 hundredths, so a balance of exactly 100.00 is enough.
  expect(medios.cuentasHabilitadas.map(({ cbuHash }) => cbuHash)).toEqual(['favorita', 'justa']);
  expect(medios.cuentasDeshabilitadas.map(({ razon }) => razon).join()).toBe(
    'Fondos insuficientes,Fondos insuficientes,Cuenta no disponible,Medio de pago no aceptado',
  );
  // 'toString' exists on every plain object, so this shows that only the table's own keys are
  // translated. The null card is skipped.
  expect(medios.tarjetasDeshabilitadas.map(({ razon }) => razon)).toEqual(['Tarjeta vencida', 'Medio de pago no aceptado']);
  expect(ids(medios.tarjetasOrvalenta)).toEqual(['13']);
});

it('gives a credit card its own plans for the typed amount, the shortest first', () => {
  // If the plans from the reading were still used, 2 would turn up among the instalments below.
  const deLaLectura = { paymentPCTInstallmentsFinanceResponse: { installmentsFinancingPlans: [plan('a', 2, 100)] } };
  const installmentsFinancingPlans = [plan('a', 6, 60), plan('b', 2, 50), plan('a', 1, 50), plan('a', 9, NaN), plan('a', 3, 51)];
  const tipeado = { centavos: 5000, financiacion: { modoPaymentPCTInstallmentsFinanceResponse: { installmentsFinancingPlans } } };
  const pago = { ...pagoDe({ installmentsFinancingEnable: true }, deLaLectura), tipeado };

  // The plan of card b and the one with a NaN total are dropped.
  expect(planesDe(pago, tarjeta('a')).map(({ installment }) => installment.realQuantity)).toEqual([1, 3, 6]);
  expect(planesDe(pago, tarjeta('a', { tipoTarjeta: 'DEBITO' }))).toEqual([]);
  expect(planesDe(pagoDe({}, deLaLectura), tarjeta('a'))).toEqual([]);
  // Card a has plans, so it needs one of them; card c has none and can pay without.
  expect([isValid(pago, tarjeta('a')), isValid(pago, tarjeta('a'), plan('a', 1, 50)), isValid(pago, tarjeta('c'))]).toEqual([
    false,
    true,
    true,
  ]);
});

it('charges what the payer typed, whatever total the open code came with', () => {
  // 500 hundredths were typed, against a total of 1000 units in the code.
  expect(precioDe({ ...pagoDe({ status: 'OPEN', totalAmount: 1000 }), tipeado: { centavos: 500 } })).toBe(500);
});

const rango = { status: 'OPEN', minAmount: 100, maxAmount: '500' };

// Both limits are inclusive: 100 and 500 pass, 99.99 and 500.01 don't. A lone minimum of 10 blocks
// an open code unless the bank's plans apply.
it.each<[Payment, boolean]>([
  [{ amount: 0 }, false],
  [{ amount: undefined, totalAmount: '5.5' }, true],
  [{ exceedUserAvailableLimit: true }, false],
  [{ status: 'EXPIRED' }, false],
  [{ status: 'OPEN', minAmount: 0 }, true],
  [{ status: 'OPEN', minAmount: 10 }, false],
  [{ status: 'OPEN', minAmount: 10, installmentsFinancingEnable: true }, true],
  [{ ...rango, amount: 99.99 }, false],
  [{ ...rango, amount: 100 }, true],
  [{ ...rango, amount: 500 }, true],
  [{ ...rango, amount: 500.01 }, false],
])('%o can be paid: %s', (payment, valid) => {
  expect(isValid(pagoDe(payment), cuenta)).toBe(valid);
});

// The exceeded limit is reported even though a method could pay, and a missing amount stops the
// payment in the same way.
it.each<[Payment, boolean, string | undefined]>([
  [{ amount: 5 }, true, undefined],
  [{ amount: 5 }, false, 'medios de pago habilitados'],
  [{ amount: 5, exceedUserAvailableLimit: true, userAvailableLimit: 1500 }, true, 'Superaste los $1.500,00'],
  [{ amount: null }, true, 'no se puede pagar'],
])('%o, with a method that pays: %s, tells what stops it: %s', (payment, hayMedios, texto) => {
  // For a payable code `texto` is undefined, so the comparison is with undefined itself.
  expect(impedimento(pagoDe(payment), hayMedios)).toEqual(texto && expect.stringContaining(texto));
});
