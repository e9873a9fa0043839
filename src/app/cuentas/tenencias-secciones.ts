/*
 * Turns the bank's yearly holdings into plain titles and pairs of texts, so that the template can
 * show every kind of holding in the same way. `secciones` builds the content and `fechaInforme`
 * the date above it, both from the same answer and without changing it. Either can be called
 * without data.
 */
import { dayOf, formatDay, today } from '../shared/calendar/dates';
import type { TenenciasAnuales } from '../shared/cuenta/cuentas.service';
import { formatCurrency } from '../shared/formats/importes';
import { frase } from '../shared/textos';

/** A section of the holdings statement: its title, and each record as names and values. */
export interface Seccion {
  titulo: string;
  /**
   * Three levels: the section's records, the lines of a record, and the name with its value.
   */
  registros: [nombre: string, valor: string][][];
}

/**
 * Expects a day that starts with the year, such as "2019-12-31".
 */
const year = (day: string) => Number(day.slice(0, 4));

const fecha = (instante: number) => formatDay(dayOf(instante));

/**
 * The four sections are always there and in this order, with no records where the bank sent no
 * list. TenenciasComponent counts on the mortgage loans being last.
 */
export const secciones = ({ saldosCuentas, plazosFijos, cuentaTitulos, prestamosBSPS }: TenenciasAnuales = {}): Seccion[] => [
  {
    titulo: 'Cuentas',
    registros: (saldosCuentas ?? []).map((c) => [
      [frase`${c.tipoCtaDescripcionCorta} ${c.sucursal}-${c.numeroCuenta}`, c.cbu],
      ['Saldo', frase`${String(c.tipoCtaDescripcionCorta ?? '').slice(2, 4)} ${formatCurrency(c.saldoCuenta)}`],
    ]),
  },
  {
    titulo: 'Plazos Fijos',
    registros: (plazosFijos ?? []).map((p) => [
      ['Nro. Certificado', p.numeroCertificado],
      ['Vencimiento', fecha(p.fechaVencimiento)],
      ['Capital', frase`${p.moneda} ${formatCurrency(p.capital)}`],
      ['Monto a Reembolsar', frase`${p.moneda} ${formatCurrency(p.montoReembolso)}`],
    ]),
  },
  {
    titulo: 'Cuentas Comitentes',
    registros: (cuentaTitulos ?? []).map((t) => [
      ['Cuenta', frase`${t.cuentaTipo} ${t.cuentaSucursal}-${t.cuentaNumero}`],
      ['Tipo de especie', t.especieTipo],
      ['Nombre', t.especieNombre],
      ['Cantidad / Cuota Parte', t.especieCantidad],
      ['Cotización', t.especieCotizacion],
      ['Monto', t.especieImporte],
    ]),
  },
  {
    titulo: 'Créditos Hipotecarios',
    registros: (prestamosBSPS ?? []).map((p) => [
      ['Nombre Producto', p.nombreProducto],
      ['Número de Prestamo', p.nroPrestamo],
      ['Moneda', p.moneda === '$' ? 'Pesos' : 'Dolares'],
      ['Saldo Capital', frase`${p.moneda}${formatCurrency(p.saldoCapital)}`],
      ['Saldo Interes', frase`${p.moneda}${formatCurrency(p.saldoInteres)}`],
      ['Fecha', fecha(p.fecha)],
    ]),
  },
];

/** December 31st of the first record's year, or of last year if there are no records. Years are counted in the bank's time zone. */
export function fechaInforme({ saldosCuentas, plazosFijos, cuentaTitulos, prestamosBSPS }: TenenciasAnuales = {}): string {
  // Only the first record of each list is asked. An empty or missing list gives undefined and
  // passes the question on to the next one.
  const informada =
    saldosCuentas?.[0]?.fechaInformada ??
    plazosFijos?.[0]?.fechaInformada ??
    prestamosBSPS?.[0]?.fecha ??
    cuentaTitulos?.[0]?.fechaInformada;
  // A first record from 2019 gives 31/12/2019; without records, any day of 2026 gives 31/12/2025.
  return `31/12/${informada ? year(dayOf(informada)) : year(today()) - 1}`;
}
