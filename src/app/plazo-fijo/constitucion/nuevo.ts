import { toCents } from '../../core/money';
import { addDays, today } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';

type Cifra = number | string;

export interface Tramo {
  /** The upper amount of this band of the table of rates. */
  monto?: Cifra;
  plazo?: Cifra;
  tasa?: Cifra;
}

/** A type of deposit that the bank offers for an account. */
export interface Circular {
  idCircular: Cifra;
  descripcionComercial?: string;
  montoMinimo?: Cifra;
  tipoMoneda?: string;
  plazoMinimo?: Cifra;
  plazoMaximo?: Cifra;
  tramos?: Tramo[];
  isPrecancelable?: boolean;
  tramosPrecancelacion?: Tramo[];
  indiceInicial?: Cifra;
  isTasaVariable?: boolean;
  tasaEncuesta?: Cifra;
  isCEDIP?: boolean;
  isRenovable?: boolean;
  plazosSubperiodicos?: { diasPlazo: Cifra; subperiodo: Cifra }[];
}

/** The data of the form. It is passed to the confirmation and back, so that the lists aren't requested again. */
export interface Nuevo {
  /** The form creates both lists when it opens. */
  cuentas?: Listado<CuentaPropia>;
  circulares?: Listado<Circular>;
  diasDeshabilitados: string[];
  cuenta?: CuentaPropia;
  tipo?: Circular;
  monto?: number | null;
  diasPlazo?: number | null;
  periodo?: Cifra;
  renueva: boolean;
  capitaliza?: boolean;
  plazoRenovacion?: number | null;
  cantRenovacion?: number | null;
}

export interface Renovacion {
  capitalizaInteresesRenovacion?: boolean;
  plazoRenovacion?: Cifra;
  cantidadRenovaciones?: Cifra;
}

/** The deposit as the bank has priced it. */
export interface NuevoValidado extends Renovacion {
  altaPlazoFijo: Renovacion & {
    monto?: Cifra;
    tasaIndice?: Cifra;
    idCircular?: Cifra;
    idCuentaDebito?: Cifra;
    plazo?: Cifra;
    renovacion?: boolean;
  };
  monedaSimbolo?: string;
  interes?: Cifra;
  impuestos?: { nombre?: string; importe?: Cifra }[];
  reembolso?: Cifra;
  fechaEmision?: Cifra;
  fechaVencimiento?: Cifra;
  fechaAltaRectificada?: unknown;
  montoAjustado?: Cifra;
  tasaNominalAnual?: Cifra;
  tasaEfectivaMensual?: Cifra;
  nombreTasaEncuesta?: string;
  instruccionAplicacion?: string;
  tnaRectificada?: boolean;
  tnaRectificadaInferior?: boolean;
  tnaRectificadaMensaje?: string;
  denominacionComercial?: string;
  cantEquivalenteUVAs?: Cifra;
  plazoPreCancelacion?: Cifra;
  tasaPreCancelacion?: Cifra;
  periodosPrecancelables?: { cantDias?: Cifra; tasaAcordada?: Cifra }[];
  renueva?: boolean;
}

/** Number of days from today for which holidays are requested. */
export const DIAS_CON_FERIADOS = 730;

export const conSubperiodos = (tipo?: Circular): boolean => Number(tipo?.idCircular) === 31;

export const limitesDelPlazo = (tipo?: Circular) => ({
  minimo: Number(tipo?.plazoMinimo ?? 0),
  maximo: Number(tipo?.plazoMaximo ?? DIAS_CON_FERIADOS),
});

export function plazoAdmitido(tipo: Circular | undefined, dias?: number | null): boolean {
  const { minimo, maximo } = limitesDelPlazo(tipo);
  return !!dias && dias >= minimo && dias <= maximo;
}

/** The maturity day, or `undefined` if the term isn't allowed or ends on a holiday. Weekends are refused by the bank. */
export function vencimiento({ tipo, diasPlazo, diasDeshabilitados }: Nuevo): string | undefined {
  if (!plazoAdmitido(tipo, diasPlazo)) return undefined;
  const dia = addDays(today(), diasPlazo!);
  return diasDeshabilitados.includes(dia) ? undefined : dia;
}

/** The sub-periods for the typed term or, if the type's table doesn't contain it, for the next shorter one. */
export function subperiodos({ tipo, diasPlazo }: Nuevo): Cifra[] {
  const alcanzados = itemsDe(tipo?.plazosSubperiodicos).filter((fila) => Number(fila.diasPlazo) <= Number(diasPlazo));
  const umbral = Math.max(...alcanzados.map((fila) => Number(fila.diasPlazo)));
  return alcanzados
    .filter((fila) => Number(fila.diasPlazo) === umbral)
    .map(({ subperiodo }) => subperiodo)
    .sort((a, b) => Number(a) - Number(b));
}

/** The bands of the table of rates, grouped by their upper amount in cents, the lowest first. */
export function tramosPorMonto({ tramos }: Circular): { hasta: number; tramos: Tramo[] }[] {
  const topes = [...new Set(itemsDe(tramos).map(({ monto }) => toCents(monto)))].sort((a, b) => a - b);
  return topes.map((hasta) => ({ hasta, tramos: itemsDe(tramos).filter(({ monto }) => Object.is(toCents(monto), hasta)) }));
}

export const cuerpoValidacion = ({ cuenta, tipo, ...nuevo }: Nuevo) => ({
  plazo: nuevo.diasPlazo ?? undefined,
  idCircular: tipo?.idCircular,
  monedaCertificado: cuenta?.moneda,
  idCuentaDebito: cuenta?.id,
  tipoCuentaDebito: cuenta?.tipo,
  sucursalCuentaDebito: cuenta?.sucursal,
  numeroCuentaDebito: cuenta?.numero,
  monto: String(toCents(nuevo.monto) / 100).replace('.', ','),
  cantidadSubPeriodos: nuevo.periodo,
  tasaIndice: tipo?.indiceInicial,
  renovacion: nuevo.renueva,
  plazoRenovacion: nuevo.plazoRenovacion ?? undefined,
  cantidadRenovaciones: nuevo.cantRenovacion ?? undefined,
  capitalizaInteresesRenovacion: nuevo.capitaliza,
});

// prettier-ignore
const devueltos = [
  'fechaVencimiento', 'fechaAltaRectificada', 'montoAjustado', 'reembolso', 'fechaEmision', 'tasaNominalAnual', 'tasaEfectivaMensual',
  'nombreTasaEncuesta', 'instruccionAplicacion', 'tnaRectificada', 'tnaRectificadaMensaje', 'monedaSimbolo', 'impuestos',
  'denominacionComercial', 'altaPlazoFijo', 'interes', 'cantEquivalenteUVAs', 'plazoPreCancelacion', 'tasaPreCancelacion',
] as const;

/** The validation's conditions are sent back unchanged. */
export const cuerpoCreacion = ({ tipo }: Nuevo, validado: NuevoValidado, conFirma: boolean) => ({
  ...(Object.fromEntries(devueltos.map((campo) => [campo, validado[campo]])) as Pick<NuevoValidado, (typeof devueltos)[number]>),
  conFirma,
  tasaVariable: tipo?.isTasaVariable,
  descripcionCircular: tipo?.descripcionComercial,
});
