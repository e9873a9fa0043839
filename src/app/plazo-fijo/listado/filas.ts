/*
 * Turns a deposit into label and value rows: `resumen` gives the short set and `detalle` the
 * longer one. Both build dates and amounts through the same small helpers, which pair the visible
 * text with a `leido` text in words. Nothing is stored, and the deposit isn't changed.
 */
import { BankDate, dayInWords, dayOf, formatDay } from '../../shared/calendar/dates';
import { Fila, entre } from '../../shared/dato/filas.component';
import { formatCurrency, formatDecimalNumbers } from '../../shared/formats/importes';
import { PlazoFijo, isUVA } from './plazo-fijo';

const fecha = (dato: string, momento: BankDate): Fila => [dato, formatDay(dayOf(momento)), { leido: dayInWords(momento) }];

/**
 * Currencies other than ARS and USD show their own code.
 */
const signo = ({ moneda }: PlazoFijo) => entre('', moneda === 'ARS' ? '$' : moneda === 'USD' ? 'U$S' : moneda, ' ');

const importe = (dato: string, plazo: PlazoFijo, monto?: string): Fila => [
  dato,
  entre(signo(plazo), formatCurrency(monto)),
  { leido: `${formatDecimalNumbers(formatCurrency(monto))} ${plazo.moneda === 'ARS' ? 'pesos' : 'dólares'}` },
];

export const resumen = (plazo: PlazoFijo): Fila[] => [
  ['Nro. Certificado', plazo.nroOperacion],
  fecha('Vencimiento: ', plazo.fechaVencimiento),
  importe('Monto inicial', plazo, plazo.capitalAjustado),
  importe('Monto al vencimiento', plazo, plazo.montoReembolso),
];

export function detalle(plazo: PlazoFijo): Fila[] {
  // Only the first interest entry counts. The empty object keeps a missing or empty list from
  // throwing, and leaves both values undefined.
  const { tasa, importeInteres } = plazo.interesesCapitalizar?.[0] ?? {};
  const segunValor = ' - Según valor al día hábil bancario de la fecha de la imposición.';
  return [
    fecha('Fecha de constitución', plazo.fechaValor),
    ['Plazo', plazo.plazo],
    ['TNA', entre('', tasa, ' %'), { leido: `Tasa Nominal Anual: ${formatDecimalNumbers(tasa)} porciento.` }],
    importe('Interés', plazo, importeInteres),
    ['Acción al vencimiento', plazo.pago],
    ['Capital Ajustado UVA', isUVA(plazo.nroCircular) && entre(signo(plazo), formatCurrency(plazo.capitalAjustado), segunValor)],
  ];
}
