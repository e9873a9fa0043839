/*
 * Builds the rows that describe a deposit, both before it is created and afterwards. One function
 * serves the two cases so that their order and texts stay together; the presence of `hecho`
 * decides between them. The figures come from the bank's validation, while account, type, period
 * and term come from the form. A row that doesn't apply keeps its place in the array with `false`
 * or an empty value instead of being left out.
 */
import { formatDay } from '../../shared/calendar/dates';
import { Fila, entre, porciento } from '../../shared/dato/filas.component';
import { formatCurrency, formatDecimal } from '../../shared/formats/importes';
import { itemsDe } from '../../shared/list/listas';
import { isUVA } from '../listado/plazo-fijo';
import type { Nuevo, NuevoValidado, Renovacion } from './nuevo';

/** More data for the result: the operation's number and, after it has loaded, the receipt. */
export interface Constituido {
  idOperacion?: number;
  comprobante?: {
    fechaDeConstitucion?: number | string;
    titulares?: string;
    nroCertificadoPlazoFijo?: unknown;
    /**
     * Shown as the certificate's number, but only if `nroCertificadoPlazoFijo` has a value.
     */
    nroOperacion?: number | string;
  };
}

/**
 * Takes the place of the amount to be repaid for a deposit in UVAs, as that amount depends on the
 * value of the UVA on the maturity day.
 */
const reembolsoUVA =
  'Equivalente al valor de la cantidad de UVAs depositadas, según el valor de cada UVA al día del vencimiento, más los intereses pactados.';

const renovacion = ({ capitalizaInteresesRenovacion, plazoRenovacion, cantidadRenovaciones }: Renovacion): Fila[] => [
  ['Renueva', 'Sí'],
  ['Capitaliza Intereses', capitalizaInteresesRenovacion ? 'Si' : 'No'],
  ['Plazo de Renovación', plazoRenovacion],
  ['Cant. de Renovaciones', cantidadRenovaciones],
];

/** The rows of the confirmation, or with `hecho` those of the result. */
export function filasDelPlazo({ cuenta, tipo, ...nuevo }: Nuevo, validado: NuevoValidado, hecho?: Constituido): Fila[] {
  const { altaPlazoFijo: alta, reembolso } = validado;
  const importe = (monto?: string | number) => entre(`${validado.monedaSimbolo ?? ''} `, formatCurrency(monto));
  const comprobante = hecho?.comprobante;
  // Decided by the id in the validated deposit, not by the type chosen in the form.
  const uva = isUVA(alta.idCircular);
  const valorUVA = formatDecimal(alta.tasaIndice);
  // The renewal is read from two places: before the creation from `altaPlazoFijo`, whose flag is
  // `renovacion`, and afterwards from the top level of the validation, whose flag is `renueva`.
  const [renueva, terminos] = hecho ? [validado.renueva, validado] : [alta.renovacion, alta];
  // Used when the bank's flag for renewal is off. If the customer didn't ask for renewal the value
  // is 'No'; if they did, it is 'Si' in the confirmation and `false` in the result.
  const sinRenovacion: Fila = ['Renueva', nuevo.renueva ? !hecho && 'Si' : 'No'];
  // Empty unless the type can be cancelled early. Below, each period adds three rows, so two
  // periods add six.
  const precancelables = tipo?.isPrecancelable ? itemsDe(validado.periodosPrecancelables) : [];
  return [
    ['Fecha', formatDay(comprobante?.fechaDeConstitucion)],
    ['Nro.Transacción', hecho?.idOperacion],
    ['Cuenta Origen', cuenta?.tipoYcuentaFormateada],
    ['Titulares', comprobante?.titulares],
    ['Certificado', !!comprobante?.nroCertificadoPlazoFijo && comprobante.nroOperacion],
    ['Monto Depositado', importe(alta.monto), { monto: true }],
    ['Cantidad Equivalente en UVAs', uva && entre('', formatDecimal(validado.cantEquivalenteUVAs), ' UVA(s)')],
    ['Valor UVA', uva && entre('$ ', valorUVA), { leido: `${valorUVA} pesos` }],
    ['Tasa variable inicial', !hecho && tipo?.isTasaVariable && porciento(tipo.tasaEncuesta)],
    ['Interés', importe(validado.interes)],
    ...itemsDe(validado.impuestos).map((impuesto): Fila => [impuesto.nombre ?? '', importe(impuesto.importe)]),
    ['Monto a Reembolsar', uva && reembolso ? reembolsoUVA : importe(reembolso)],
    ['Fecha de emisión', formatDay(validado.fechaEmision)],
    ['Plazo en días', !!hecho && !!nuevo.periodo && nuevo.diasPlazo],
    ['Fecha de vencimiento', formatDay(validado.fechaVencimiento)],
    ['Período', nuevo.periodo],
    ['T.N.A/Tasa Fija Adicional', porciento(validado.tasaNominalAnual), hecho ? {} : rectificacion(validado)],
    ['T.E.M', porciento(validado.tasaEfectivaMensual)],
    ...(renueva ? renovacion(terminos) : [sinRenovacion]),
    ['', validado.instruccionAplicacion],
    ...precancelables.flatMap(({ cantDias, tasaAcordada }): Fila[] => [
      ['', !!hecho && 'Precancelable'],
      [hecho ? 'Cantidad de días' : 'Cantidad de dís', cantDias],
      ['Tasa acordada', tasaAcordada],
    ]),
  ];
}

/**
 * Options for the row of the rate, used only before the creation. The message is attached when at
 * least one of the two flags is set; otherwise `nota` is `undefined`, even if the bank sent a
 * text.
 */
const rectificacion = ({ tnaRectificada, tnaRectificadaInferior, tnaRectificadaMensaje }: NuevoValidado): Fila[2] => ({
  destacada: tnaRectificada,
  adversa: tnaRectificadaInferior,
  nota: tnaRectificada || tnaRectificadaInferior ? tnaRectificadaMensaje : undefined,
});
