/*
 * Decides which cards and accounts can pay a code, in what order they are offered, and what is
 * wrong with the rest. One function finds the reason for a rejection, and both the enabled and the
 * disabled lists are built from it, so a method can't be in both. Plans are looked up per card,
 * and `isValid` combines the price, the limits and the plan. The functions work on the payment
 * passed in and leave it unchanged.
 */
import { formatDecimal } from '../../shared/formats/importes';
import { saldoEnCentavos } from '../../shared/formats/modo';
import { itemsDe } from '../../shared/list/listas';
import { esFavorita, minusculas } from '../../shared/modo/medios';
import type { Payment, Plan } from '../modo-wallet.resource';
import {
  Medio,
  MedioCuenta,
  MedioTarjeta,
  Pago,
  centavosDe,
  esDe,
  esPropia,
  fueraDeRango,
  paymentDe,
  precioDe,
  qrStatus,
  tipoDe,
} from '../pago';

/**
 * Texts for the bank's rejection codes and for the two that `razonDeshabilitada` sets itself.
 * DEFAULT has to stay, because unknown codes fall back to it.
 */
const RAZONES: Record<string, string> = {
  RISKY_ISSUER: 'Tarjeta no aceptada',
  UNAVAILABLE: 'Tarjeta no aceptada',
  UNSUPPORTED: 'Tarjeta no aceptada',
  UNSUPPORTED_CREDIT_CARD: 'Tarjeta no aceptada',
  UNSUPPORTED_DEBIT_CARD: 'Tarjeta no aceptada',
  UNSUPPORTED_ONLY_BANK_CARDS: 'Solo tarjetas bancarias',
  UNSUPPORTED_SCHEMA: 'Medio no aceptado',
  UNSUPPORTED_EXPIRED_CARD: 'Tarjeta vencida',
  UNSUPPORTED_CASHOUT: 'Débito no admitido',
  BANK_UNAVAILABLE: 'Cuenta no disponible',
  ACQUIRER_MERCHANT_UNAVAILABLE: 'Cuenta no disponible',
  INSUFFICIENT_FUNDS: 'Fondos insuficientes',
  DEFAULT: 'Medio de pago no aceptado',
};

/**
 * The position is the rank. Entries have to be brand, space and type in lower case, exactly as
 * `puestoEn` builds them, or the card counts as unranked.
 */
const ORDEN_PROPIAS = ['cabal credito', 'visa credito', 'master credito', 'cabal debito'];
const ORDEN_OTRAS = ['visa credito', 'cabal debito', 'cabal credito', 'visa debito', 'maestro debito', 'master debito'];

function traducirRazon(codigo: string): string {
  // `hasOwn` keeps inherited names such as 'toString' from being taken for a translation.
  return RAZONES[Object.hasOwn(RAZONES, codigo) ? codigo : 'DEFAULT'];
}

/**
 * The payer's cards and accounts in the order in which they are offered. Those that can't pay this code are listed separately,
 * each with the reason.
 */
export function mediosDe(pago: Pago) {
  const { allCards, supportedAccounts } = pago.info;
  const aceptadas = itemsDe(paymentDe(pago).supportedPaymentMethods);
  const tarjetas = itemsDe(allCards).map((tarjeta): MedioTarjeta => ({ ...tarjeta, type: 'CARD' }));
  // Links the account to the id under which the merchant's code accepts it. Without the check for
  // an empty hash, an account and a method that both lack one would match.
  const cuentas = itemsDe(supportedAccounts).map((cuenta): MedioCuenta => ({
    ...cuenta,
    type: 'ACCOUNT',
    accountId: aceptadas.find(({ cbuHash }) => cbuHash && cbuHash === cuenta.cbuHash)?.id,
  }));
  const habilitado = (medio: Medio) => !razonDeshabilitada(pago, medio);
  const deshabilitados = <M extends Medio>(medios: M[]) =>
    medios.flatMap((medio) => {
      const razon = razonDeshabilitada(pago, medio);
      return razon ? { medio, razon: traducirRazon(razon) } : [];
    });
  const usables = tarjetas.filter(habilitado);
  return {
    tarjetasOrvalenta: ordenar(usables.filter(esPropia), puestoPropia),
    cuentasHabilitadas: ordenar(cuentas.filter(habilitado), (cuenta) => (esFavorita(cuenta) ? 0 : 1)),
    tarjetasOtros: ordenar(
      usables.filter((tarjeta) => !esPropia(tarjeta)),
      (tarjeta) => puestoEn(ORDEN_OTRAS, tarjeta),
    ),
    tarjetasDeshabilitadas: deshabilitados(tarjetas),
    cuentasDeshabilitadas: deshabilitados(cuentas),
  };
}

/**
 * Returns a code, or undefined if the method can pay. For accounts the balance is checked first,
 * so one with too little money and no id reports the funds.
 */
function razonDeshabilitada(pago: Pago, medio: Medio): string | undefined {
  if (medio.type === 'ACCOUNT') {
    if (saldoEnCentavos(medio) < precioDe(pago)) return 'INSUFFICIENT_FUNDS';
    // Compares with null because 0 is a valid id.
    if (medio.accountId == null) return 'DEFAULT';
  }
  const rechazos = [paymentDe(pago), pago.tipeado?.financiacion].flatMap((fuente) => itemsDe(fuente?.unsupportedPaymentMethods));
  // The typed amount's rejections come last in the list, so `at(-1)` lets them override those from
  // the reading.
  const rechazo = rechazos.filter(({ id }) => esDe(medio, id)).at(-1);
  // A rejection without a reason still has to give a non-empty code, since callers test the result
  // for truth.
  return rechazo && (rechazo.reason || 'DEFAULT');
}

/** A card's plans, the fewest instalments first. Debit cards have none, because they are charged at once. */
export function planesDe(pago: Pago, medio: Medio): Plan[] {
  if (!paymentDe(pago).installmentsFinancingEnable || medio.type !== 'CARD' || tipoDe(medio) === 'debito') return [];
  const financiacion = pago.tipeado?.financiacion;
  // Once there is financing for a typed amount, the plans from the reading no longer count, even
  // if the newer answer is an empty object.
  const oferta = financiacion ? financiacion.modoPaymentPCTInstallmentsFinanceResponse : pago.info.paymentPCTInstallmentsFinanceResponse;
  const planes = itemsDe(oferta?.installmentsFinancingPlans).filter(
    ({ cardId, installment, totalAmount }) => esDe(medio, cardId) && installment && centavosDe(totalAmount) > 0,
  );
  return ordenar(planes, ({ installment }) => Number(installment.realQuantity));
}

/**
 * Passing undefined as `salida` selects the default ending. A limit of 1500 reads "$1.500,00".
 */
export function limiteSuperado({ userAvailableLimit: limite }: Payment, salida = 'intentalo mañana.'): string {
  return `Superaste ${limite == null ? 'el límite diario informado' : `los $${formatDecimal(limite)} diarios informados`} por MODO, ${salida}`;
}

/** The reason why this code can't be paid at all. */
export function impedimento(pago: Pago, hayMedios: boolean): string | undefined {
  const payment = paymentDe(pago);
  if (payment.exceedUserAvailableLimit) return limiteSuperado(payment);
  // The negated comparison also catches a price that is NaN.
  if (qrStatus(payment) === 'qr-inconsistente' || !(precioDe(pago) > 0))
    return 'Este código QR no se puede pagar. Pedile otro al comercio.';
  return hayMedios ? undefined : 'No tenés medios de pago habilitados para este pago.';
}

export function isValid(pago: Pago, medio: Medio, plan?: Plan): boolean {
  const payment = paymentDe(pago);
  const precio = precioDe(pago);
  if (payment.exceedUserAvailableLimit || qrStatus(payment) === 'qr-inconsistente') return false;
  // A card with plans needs one chosen; accounts, debit cards and cards without plans pass
  // without.
  return precio > 0 && !fueraDeRango(payment, precio) && (!!plan || !planesDe(pago, medio).length);
}

/**
 * Sorts by brand, then personal Cabal cards before those of companies, then the holder's cards before those of additional or
 * unknown holders.
 */
function puestoPropia(tarjeta: MedioTarjeta): number {
  const marca = puestoEn(ORDEN_PROPIAS, tarjeta);
  // Unranked brands share one score, 400, so holder and company don't matter and they keep the
  // bank's order.
  if (marca === ORDEN_PROPIAS.length) return marca * 100;
  const deEmpresa = minusculas(tarjeta.emisor) === 'cabal' && minusculas(tarjeta.titulo).includes('empresa');
  // Brand counts in hundreds, company in tens and holder in units: 0 for the holder's own, 1 for
  // additional, 2 for unknown. A company Cabal credit card of the holder gives 0 + 10 + 0 = 10 and
  // follows a personal additional one with 1. The lower parts reach 12 at most, so they can't
  // outweigh the brand.
  return marca * 100 + Number(deEmpresa) * 10 + Number(tarjeta.adicional ?? 2);
}

function puestoEn(orden: string[], tarjeta: MedioTarjeta): number {
  const puesto = orden.indexOf(`${minusculas(tarjeta.emisor)} ${tipoDe(tarjeta)}`);
  return puesto < 0 ? orden.length : puesto;
}

/**
 * Sorts a copy, so the received list keeps its order, and equal ranks stay as they came because
 * the sort is stable.
 */
const ordenar = <T>(items: T[], puesto: (item: T) => number): T[] => [...items].sort((a, b) => puesto(a) - puesto(b));
