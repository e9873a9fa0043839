import { formatAmount, plainNumber, toCents } from '../core/money';
import { entre } from '../shared/dato/filas.component';
import type { OpcionDePago, PosibilidadDePago, Propuesta, SolicitudDePrestamo } from './prestamo.resource';

/** An amount on a proposal, with the ways of paying that very amount: they are shown and requested together. */
export interface Oferta {
  idPropuesta: Propuesta['idPropuesta'];
  monto: number | string;
  /** Never empty. The last one is what the bank suggests. */
  opciones: OpcionDePago[];
}

/** One run through the screens. */
export interface Prestamo {
  horaCorte?: string;
  propuestas: Propuesta[];
  /** For the most that the largest proposal allows, with what else the bank said of it. */
  maxima: Oferta & Pick<PosibilidadDePago, 'montoMaximo' | 'idcuenta'>;
}

export const enPesos = (monto?: string | number): string => entre('$ ', formatAmount(monto));

/** "45,50" goes as "45.50". */
export const normalizarImporte = (valor?: string | number | null): string => plainNumber(String(valor ?? ''));

/** Of equal ones, the first. */
export const laMayor = (propuestas: Propuesta[]): Propuesta =>
  propuestas.reduce((mayor, otra) => ((toCents(otra.montoMaximo) || 0) > (toCents(mayor.montoMaximo) || 0) ? otra : mayor));

/** An option without its instalment can be neither shown nor requested. */
export const opcionesDe = (posibilidad?: PosibilidadDePago): OpcionDePago[] =>
  posibilidad?.opciones?.filter((opcion) => opcion.cantidadCuotas && opcion.importeCuota) ?? [];

export const consultaDe = ({ idPropuesta, monto }: Omit<Oferta, 'opciones'>) => ({
  idPropuesta,
  montoMaximo: normalizarImporte(formatAmount(monto)),
});

export const solicitudDe = (oferta: Oferta, opcion: OpcionDePago, cuenta?: string | number): SolicitudDePrestamo => ({
  idPropuesta: oferta.idPropuesta,
  monto: consultaDe(oferta).montoMaximo,
  cantidadCuotas: opcion.cantidadCuotas,
  impCuota: normalizarImporte(opcion.importeCuota),
  tna: normalizarImporte(opcion.tasaNominalAnual),
  tea: normalizarImporte(opcion.tasaEfectivaAnual),
  cftConIva: normalizarImporte(opcion.costoFinancieroTotalConIVA),
  cftSinIva: normalizarImporte(opcion.costoFinancieroTotalSinIVA),
  tipoTasa: opcion.tipoTasa,
  cuenta,
  conFirma: 's',
});
