/*
 * Shapes an exchange of dollars for the screens and for the create request, without any state of
 * its own. `leerValidacion` takes the bank's answer, refuses it if something needed is missing,
 * and adds the `cotizacionFormat` that `filasDe` later prints, so it has to run before the rows
 * are built. `operacionDe` picks the texts for the direction of the operation. `totalCompra`
 * serves twice: as the test for a complete purchase and as its last row.
 */
import { formatCents, plainDecimal, readDecimal, toCents } from '../../core/money';
import { monedaHablada, tipoHablado } from '../../shared/cuenta/cuenta-texto.component';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { Fila, entre } from '../../shared/dato/filas.component';
import { formatCurrency, formatDecimalNumbers } from '../../shared/formats/importes';
import { frase, unir } from '../../shared/textos';
import { conDecimales } from '../comun/numeros';
import type { CompraVenta } from './moneda-extranjera.resource';

/** A purchase or a sale of dollars, from its form to its confirmation and back. */
export interface DatosCompraVenta {
  compro: boolean;
  /** The reference quote as the menu showed it: "$ 1.234,56". */
  cotizacion: string;
  actividad: string;
  /**
   * Both accounts are optional in the type, but `filasDe` and the create request assume that they
   * are set.
   */
  cuentaOrigen?: CuentaPropia;
  cuentaDestino?: CuentaPropia;
  /** In dollars. */
  montoCompleto: number | null;
  compraVenta?: CompraVenta;
}

export interface CompraVentaParams {
  compro: boolean;
  cotizacion: string;
  /** Set when the customer returns from the confirmation. */
  data?: DatosCompraVenta;
}

/**
 * `compra` and `venta` carry the same keys, so callers read their texts without asking for the
 * direction again. `tasaEspecial` is the name of a method of `MonedaExtranjeraResource`.
 */
const compra = {
  tipo: 'compra',
  tituloVista: 'Compra de Dólares',
  tituloDetalle: 'Detalle de Compra',
  monedaVenta: 'Monto a Comprar',
  monedaCompra: 'Monto a acreditar en Dólares',
  montoDebitado: 'Importe por compra de dólares',
  simboloMonedaVenta: '$',
  tituloCotizacionEspecial: 'Tope máximo de compra:',
  tasaEspecial: 'getTasaCompraEspecial',
} as const;

const venta = {
  tipo: 'venta',
  tituloVista: 'Venta de Dólares',
  tituloDetalle: 'Detalle de Venta',
  monedaVenta: 'Monto a Vender',
  monedaCompra: 'Monto a acreditar en Pesos',
  montoDebitado: 'Monto a Vender',
  simboloMonedaVenta: 'U$S',
  tituloCotizacionEspecial: 'Tope máximo de venta:',
  tasaEspecial: 'getTasaVentaEspecial',
} as const;

export const operacionDe = ({ compro }: { compro: boolean }) => (compro ? compra : venta);

/** In cents, with the taxes. NaN where the bank left one of them out. */
export const totalCompra = ({ importePesos, impuestoPais, impuestoPercepcionRg, percepcionRg5430 }: CompraVenta): number =>
  toCents(importePesos) + toCents(readDecimal(impuestoPais)) + toCents(impuestoPercepcionRg) + toCents(percepcionRg5430);

/** Converts the validation's answer to what the create request needs. `undefined` if data for the confirmation is missing. */
export function leerValidacion(compro: boolean, compraVenta?: CompraVenta): CompraVenta | undefined {
  if (!compraVenta) return undefined;
  // '1.415,50' becomes '1415.50', and '101.0500' stays as it is. A missing quote becomes an empty
  // text.
  const cotizacion = plainDecimal(String(compraVenta.cotizacion ?? ''));
  // 146.55 gives 1465.5, which the next line writes as '1465,5000'. A quote that can't be read
  // gives an empty text instead of 'NaN'.
  const aplicada = readDecimal(cotizacion) * 10;
  const cotizacionFormat = Number.isNaN(aplicada) ? '' : aplicada.toFixed(4).replace('.', ',');
  // A sale depends on its quote alone and sends it back in plain form. A purchase keeps the bank's
  // own `cotizacion` and is judged by its amounts below.
  if (!compro) return cotizacion ? { ...compraVenta, cotizacionFormat, cotizacion } : undefined;
  // NaN survives every addition, so this one test covers the pesos and the three taxes.
  if (Number.isNaN(totalCompra(compraVenta))) return undefined;
  return { ...compraVenta, cotizacionFormat, impuestoPais: String(compraVenta.impuestoPais).trim() };
}

/** The rows of the confirmation or of the result. The result has no balances, because they are no longer correct. */
export function filasDe(datos: DatosCompraVenta, pantalla: 'confirmacion' | 'resultado'): Fila[] {
  // The confirmation may only be opened with both accounts and a validation. Without them the
  // reads below throw.
  const [origen, destino, validada] = [datos.cuentaOrigen!, datos.cuentaDestino!, datos.compraVenta!];
  const { monedaCompra, montoDebitado } = operacionDe(datos);
  const [pesos, dolares] = [validada.importePesos, validada.importeOperacionMonex].map(formatCurrency);
  const antes = pantalla === 'confirmacion';
  const filas = [
    filaCuenta('Cuenta Origen', origen, antes),
    filaCuenta('Cuenta Destino', destino, antes),
    filaImporte('Cotización', '$', conDecimales(validada.cotizacionFormat, 4)),
    filaImporte(monedaCompra, destino.simboloMoneda, datos.compro ? dolares : pesos, true),
    filaImporte(montoDebitado, origen.simboloMoneda || '$', datos.compro ? pesos : dolares),
  ];
  // A sale ends with the five rows above. For a purchase the total adds the taxes to the pesos:
  // 1.000,00 + 0.10 + 1.000.000,20 + 0,00 gives 1.001.000,30.
  if (!datos.compro) return filas;
  return [
    ...filas,
    filaImporte('Percepción RG 5617', '$', formatCurrency(validada.impuestoPercepcionRg)),
    filaImporte('Total operación de cambio', '$', formatCents(totalCompra(validada))),
  ];
}

/**
 * Gives an empty text without an amount, so that the name of the currency is never read out alone.
 */
const hablado = (simbolo: string, importe?: string | null) => (importe ? `${formatDecimalNumbers(importe)} ${monedaHablada(simbolo)}` : '');

const filaImporte = (dato: string, simbolo: string, importe?: string, monto = false): Fila => [
  dato,
  entre(frase`${simbolo} `, importe),
  { leido: hablado(simbolo, importe), monto },
];

/**
 * Without `conSaldo` the balance is an empty text, which removes it from the spoken version as
 * well as from the visible one.
 */
function filaCuenta(dato: string, cuenta: CuentaPropia, conSaldo: boolean): Fila {
  const { tipoYcuentaFormateada, descripcionCorta, cuentaFormateada, simboloMoneda } = cuenta;
  const saldo = conSaldo ? formatCurrency(cuenta.saldo) : '';
  return [
    dato,
    unir([tipoYcuentaFormateada, entre(frase`${simboloMoneda} `, saldo)], '\n'),
    { leido: frase`${tipoHablado(descripcionCorta)} número ${cuentaFormateada}. ${hablado(simboloMoneda, saldo)}` },
  ];
}
