import { amountToSend, plainDecimal, readAmount, toCents } from '../core/money';
import type { OpcionDePago, PosibilidadDePago, Propuesta, SolicitudDePrestamo } from './prestamo.resource';

/** An amount that a proposal allows, with the bank's payment options for exactly this amount. */
export interface Oferta {
  idPropuesta: Propuesta['idPropuesta'];
  monto: number | string;
  /** Never empty. The last one is what the bank suggests. */
  opciones: OpcionDePago[];
}

/** The data of one loan request. Each screen passes it on. */
export interface Prestamo {
  horaCorte?: string;
  propuestas: Propuesta[];
  /** The offer for the maximum amount of the largest proposal, with more data from the same answer. */
  maxima: Oferta & Pick<PosibilidadDePago, 'montoMaximo' | 'idcuenta'>;
}

/**
 * The amount that the customer typed in place of the maximum. It fills the field again when they return from the instalments;
 * otherwise null.
 */
export const montoMenor = ({ data, oferta }: { data: Prestamo; oferta?: Oferta }): number | null =>
  oferta && oferta !== data.maxima ? readAmount(oferta.monto) : null;

/** "45,50" goes as "45.50". */
const normalizar = (tasa?: string | number | null): string => plainDecimal(String(tasa ?? ''));

/** The proposal with the highest maximum amount; of equal ones, the first. */
export const laMayor = (propuestas: Propuesta[]): Propuesta =>
  propuestas.reduce((mayor, otra) => ((toCents(otra.montoMaximo) || 0) > (toCents(mayor.montoMaximo) || 0) ? otra : mayor));

/** An option without its instalment can be neither shown nor requested. */
export const opcionesDe = (posibilidad?: PosibilidadDePago): OpcionDePago[] =>
  posibilidad?.opciones?.filter((opcion) => opcion.cantidadCuotas && opcion.importeCuota) ?? [];

export const consultaDe = ({ idPropuesta, monto }: Omit<Oferta, 'opciones'>) => ({
  idPropuesta,
  montoMaximo: amountToSend(monto),
});

export const solicitudDe = (oferta: Oferta, opcion: OpcionDePago, cuenta?: string | number): SolicitudDePrestamo => ({
  idPropuesta: oferta.idPropuesta,
  monto: consultaDe(oferta).montoMaximo,
  cantidadCuotas: opcion.cantidadCuotas,
  impCuota: amountToSend(opcion.importeCuota),
  tna: normalizar(opcion.tasaNominalAnual),
  tea: normalizar(opcion.tasaEfectivaAnual),
  cftConIva: normalizar(opcion.costoFinancieroTotalConIVA),
  cftSinIva: normalizar(opcion.costoFinancieroTotalSinIVA),
  tipoTasa: opcion.tipoTasa,
  cuenta,
  conFirma: 's',
});
