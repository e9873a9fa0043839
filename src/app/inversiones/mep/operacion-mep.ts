/*
 * Holds what a purchase and a sale share and where they differ, for both the form and the
 * confirmation. `lados` is indexed by `tipoAccion`; its `cuentas` and `especies` are names of
 * resource methods that the form calls, and `as const` keeps them literal so that such a call
 * type-checks. The form builds an `OperacionMep` after validation, and `filasDe` turns it into
 * rows, which the confirmation also passes on to the result screen.
 */
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import { Fila, entre } from '../../shared/dato/filas.component';
import { formatCurrency } from '../../shared/formats/importes';
import type { EspecieMep, PedidoMep, Validacion } from '../cuentas-comitentes.resource';

/**
 * These texts are also the keys of `preguntas` and the values of `obtiene`, so their spelling must
 * agree in those places.
 */
export type Moneda = 'Dólares' | 'Pesos';

/** The differences between a purchase and a sale. */
export const lados = {
  compra: {
    titulo: 'Compra Dólar MEP',
    cuentas: 'getCuentasVinculadasTitulos',
    especies: 'getEspeciesTitulosDolarMEP',
    monedaCuenta: '1',
    obtiene: 'Dólares',
    preguntas: { Dólares: '¿Cuántos dólares querés comprar?', Pesos: '¿Cuántos pesos querés invertir?' },
    infoCard: 'El monto de la compra lo verás acreditado en tu caja de ahorro en dólares al final del siguiente día hábil',
    declaraciones: 'DD_JJ_DOLAR_MEP',
  },
  venta: {
    titulo: 'Venta Dólar MEP',
    cuentas: 'getCuentasDolaresVinculadasTitulos',
    especies: 'getEspeciesTitulosVentaDolarMEP',
    monedaCuenta: '2',
    obtiene: 'Pesos',
    preguntas: { Dólares: '¿Cuántos dólares querés vender?', Pesos: '¿Cuántos pesos querés recibir?' },
    infoCard:
      'El monto de la\u00a0venta\u00a0lo verás acreditado en tu caja de ahorro en\u00a0pesos en el momento de finalizar la operación.',
    declaraciones: 'DD_JJ_DOLAR_MEP_venta',
  },
} as const;

export const condiciones = [
  'Esta operación se mantendrá en cuánto y en tanto se mantengan las condiciones de cotización y disponibilidad al momento de la firma.',
  'El precio se determinará a partir del momento de la activación de la operación, de acuerdo a las condiciones de mercado.',
];

export const sinComisiones =
  'El valor de referencia para la compra o para la venta de Dólar MEP es sólo estimativo y no incluye comisiones.';

/** A purchase or a sale that the bank has priced. */
export interface OperacionMep {
  pedido: PedidoMep;
  cuentaVinculada: CuentaPropia;
  especie: EspecieMep;
  /** The amount that the customer gets, estimated here. `validacion` has the bank's amount to pay. */
  obtenido: number;
  /**
   * Its `importeCalculado` and `conversationId` are sent back when the operation is created.
   */
  validacion: Validacion;
}

/** The rows of the verification and of the result. */
export function filasDe({ pedido: { tipoAccion }, especie, obtenido, validacion }: OperacionMep): Fila[] {
  // The amount obtained comes first, the amount to pay second. In a purchase that already means
  // dollars, pesos. In a sale it means pesos, dollars, so the pair is reversed: 125.000,00
  // obtained and 7,00 to pay become 7,00 dollars and 125.000,00 pesos.
  const importes = [obtenido, validacion.importeCalculado].map(formatCurrency);
  const [dolares, pesos] = tipoAccion === 'compra' ? importes : importes.reverse();
  return [
    ['Tipo de Operación', lados[tipoAccion].titulo],
    ['Monto en Dólares (Estimado)', entre('U$S ', dolares), { monto: true }],
    ['Monto en Pesos (Estimado)', entre('$ ', pesos)],
    ['Moneda', lados[tipoAccion].obtiene],
    ['Plazo', 'Contado inmediato'],
    ['Fecha y hora de cotización', especie.fechaHoraCotizacion, { datoLeido: 'Fecha y hora de la cotizacion' }],
  ];
}
