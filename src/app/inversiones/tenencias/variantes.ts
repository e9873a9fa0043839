/*
 * Keeps the differences between securities and funds in two objects of the same shape, so that the
 * list and the detail choose one of them once and then work without further distinctions. The
 * names in `saldos` and `movimientos` select the request, and the two functions turn its items
 * into the common `Bloque`. Amounts are formatted here, and the screens only lay them out.
 */
import { Fila, entre } from '../../shared/dato/filas.component';
import { formatCurrency, formatDecimal } from '../../shared/formats/importes';
import { frase } from '../../shared/textos';
import type { MovimientoFondo, MovimientoTitulo, TenenciaFondo, TenenciaTitulo } from '../cuentas-comitentes.resource';

/** A holding or a movement as displayed. Screen readers read a heading's `etiqueta` before its text. */
export interface Bloque {
  titulo: { etiqueta: string; texto?: string };
  subtitulo?: { etiqueta: string; texto: string };
  filas: Fila[];
  /** The holding to rescue. Missing for securities. */
  rescatable?: TenenciaFondo;
}

/** The differences between securities and funds. */
export interface Variante {
  titulo: string;
  /**
   * Must be the exact name of a method of the accounts service, because the screens use it as a
   * key to call it.
   */
  saldos: 'getSaldos' | 'getSaldosFCI';
  movimientos: 'getMovimientosTitulos' | 'getMovimientosFCI';
  /** The number of past days for which movements are requested. */
  dias: number;
  /**
   * Written as a method and not as a property with a function type: TypeScript then accepts an
   * implementation that takes only one of the two kinds. It doesn't check that a holding fits its
   * variant, so the caller has to pair them.
   */
  tenencia(tenencia: TenenciaTitulo | TenenciaFondo): Bloque;
  movimiento(movimiento: MovimientoTitulo | MovimientoFondo): Bloque;
}

/**
 * Joins prefix and value, so 'Cupon' and '12' give 'Cupon 12'. If no text results, the whole
 * subtitle is left out, including its spoken label.
 */
const subtitulo = (etiqueta: string, prefijo: string, valor?: string) => {
  const texto = entre(`${prefijo} `, valor);
  return texto ? { etiqueta, texto } : undefined;
};

export const titulos: Variante = {
  titulo: 'Títulos y Acciones',
  saldos: 'getSaldos',
  movimientos: 'getMovimientosTitulos',
  dias: 30,
  // Only the estimated value is formatted, the other values appear as they came. `datoLeido`
  // replaces a label for screen readers, here so that the abbreviations are spelled out.
  tenencia: (tenencia: TenenciaTitulo) => ({
    titulo: { etiqueta: 'Nombre de tenencia', texto: tenencia.nombreEspecie },
    subtitulo: subtitulo('Cupon de tenencia', 'Cupon -', tenencia.cupon),
    filas: [
      ['Concepto', tenencia.concepto],
      ['Código CV', tenencia.codigoCV, { datoLeido: 'Código C.V.' }],
      ['Código MAE', tenencia.codigoMAE, { datoLeido: 'Código M.A.E.' }],
      ['Valor Nominal', tenencia.valorNominal],
      ['Valor Residual', tenencia.valorResidual],
      ['Valor Estimado', formatCurrency(tenencia.valorEstimado)],
    ],
  }),
  movimiento: (movimiento: MovimientoTitulo) => ({
    titulo: { etiqueta: 'Movimiento', texto: movimiento.especie },
    subtitulo: subtitulo('Cupon de movimiento', 'Cupon', movimiento.cupon),
    filas: [
      ['Fecha', movimiento.fecha],
      ['Moneda', movimiento.moneda],
      ['Concepto', movimiento.concepto],
      ['Valor Nominal', movimiento.valorNominal],
      ['Valor Residual', movimiento.valorResidual],
    ],
  }),
};

export const fondos: Variante = {
  titulo: 'Fondos Comunes de Inversión',
  saldos: 'getSaldosFCI',
  movimientos: 'getMovimientosFCI',
  dias: 365,
  // The amounts carry the fund's own currency in front. `rescatable` keeps the original holding
  // next to the formatted rows, because the rescue screen needs its data.
  tenencia: (tenencia: TenenciaFondo) => ({
    titulo: { etiqueta: 'Nombre de tenencia', texto: ['Fondo -', tenencia.fondo, tenencia.nombre].join(' ') },
    filas: [
      ['Cuotapartes', formatDecimal(tenencia.cuotasPartes)],
      ['Valor Cuotaparte', entre(frase`${tenencia.moneda} `, tenencia.valorCuotaParte)],
      [
        'Saldo Disp. Valorizado',
        entre(frase`${tenencia.moneda} `, formatCurrency(tenencia.saldoDisponibleValorizado)),
        { datoLeido: 'Saldo Disponible Valorizado' },
      ],
    ],
    rescatable: tenencia,
  }),
  // A fund's movement has a code where a security's has a coupon, and counts shares instead of
  // nominal values.
  movimiento: (movimiento: MovimientoFondo) => ({
    titulo: { etiqueta: 'Movimiento', texto: movimiento.especie },
    subtitulo: subtitulo('Código de movimiento', 'Cod:', movimiento.codigo),
    filas: [
      ['Fecha', movimiento.fecha],
      ['Cantidad de Cuotas', movimiento.cantCuotas],
    ],
  }),
};
