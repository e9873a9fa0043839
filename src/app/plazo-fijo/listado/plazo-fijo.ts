import { DatosFactor, TipoSegundoFactor, clavesNumeradas } from '../../segundo-factor';
import { instantOf } from '../../shared/calendar/dates';

const CIRCULARES_UVA = [98, 108];
const DIAS_SIN_PRECANCELAR = 30;

/** A deposit in force. Amounts and rates come as they are shown. */
export interface PlazoFijo {
  denominacionComercial?: string;
  nroOperacion?: number | string;
  fechaVencimiento?: number | string;
  /** When it was constituted. */
  fechaValor?: number | string;
  /** "ARS" for pesos. */
  moneda?: string;
  capitalAjustado?: string;
  montoReembolso?: string;
  plazo?: number;
  interesesCapitalizar?: { tasa?: string; importeInteres?: string }[];
  pago?: string;
  nroCircular?: number;
  precancelable?: boolean;
}

/** Both texts are HTML. */
export interface Especificacion {
  cabecera?: string;
  cuerpo?: string;
}

export const isUVA = (circular?: number | string): boolean => CIRCULARES_UVA.some((uva) => uva === Number(circular));

export const puedePrecancelar = ({ fechaValor }: PlazoFijo, ahora: number): boolean =>
  instantOf(fechaValor) + DIAS_SIN_PRECANCELAR * 86_400_000 < ahora;

/** The bank wants null for every factor but the one that signs. */
export function cuerpoPrecancelacion({ nroOperacion }: PlazoFijo, factor: DatosFactor, tipo: TipoSegundoFactor) {
  return { ...clavesNumeradas(null, tipo, factor), nroOperacion };
}
