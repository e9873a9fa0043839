import type { BankDate } from '../../shared/calendar/dates';
import { itemsDe } from '../../shared/list/listas';

/**
 * Amounts are numbers, or texts with a decimal point ("100.00"); in pesos, unless the field's name says dollars. Expiry dates
 * are "YYMM".
 */
type Importe = number | string;

/** An account and the number of one of its holders: "01" is the main holder. */
export interface DeCuenta {
  nroCuenta: string;
  componente?: string;
}

export interface DeTarjeta extends DeCuenta {
  idTarjeta: string;
}

export interface PlasticoCabal {
  idTarjeta: string;
  /** The number, as it is to be shown. */
  pan?: string;
  nombre?: string;
  componente?: string;
  descripcionComponente?: string;
  /** "TC" credit, "TD" debit. */
  producto?: string;
}

export const deCredito = (tarjetas?: PlasticoCabal[]) => itemsDe(tarjetas).filter(({ producto }) => producto === 'TC');

export interface DestinoViaje {
  id: number | string;
  pais: string;
}

/** Days are sent as "20261224". */
export interface Viaje {
  fechaDesde: string;
  fechaHasta: string;
  pais: DestinoViaje['id'];
}

export interface AvisoViajeCabal {
  pais: DestinoViaje['id'];
  nombrePais?: string;
  fechaDesde: BankDate;
  fechaHasta: BankDate;
  producto?: string;
  pan_DTO?: PlasticoCabal[];
}

export interface RubroCabal {
  id: number | string;
  descripcion?: string;
  /** Purchases are allowed. */
  activo?: boolean;
}

export interface Topes {
  limiteMinimo?: Importe;
  limiteMaximo?: Importe;
}

export interface LimiteRubroCabal extends Topes {
  idRubro: RubroCabal['id'];
  descripcionRubro?: string;
  limite?: Importe;
}

/** `limiteMinimo` and `limiteMaximo` are the bounds for a category that is missing in `limites`. */
export interface LimitesCabal extends Topes {
  limites?: LimiteRubroCabal[] | null;
}

export interface CondicionesCuotificacion {
  importeMinimo?: Importe;
  importeMaximo?: Importe;
  cuotasMinimo?: number | string;
  cuotasMaximo?: number | string;
  comercio?: number | string;
  pan_DTO?: PlasticoCabal[];
}

export interface CuotificacionVigente {
  id: number | string;
  idTarjeta: string;
  importeOriginal?: Importe;
  cuota?: Importe;
  cuotasOriginal: number | string;
  cuotasRestantes: number | string;
}

export interface PedidoCuotificacion extends DeTarjeta {
  monto: number;
  /** Two digits. */
  cuotas: string;
  nroComercio?: number | string;
}

export interface Calculo {
  intereses?: Importe;
  ivaintereses?: Importe;
  montoTotal?: Importe;
  montoCuota?: Importe;
  tna?: number | string;
  tem?: number | string;
  cft?: number | string;
}

export interface TarjetaVirtualCabal {
  idTarjeta: string;
  limite?: Importe;
  pan?: string;
  vencimiento?: string;
  cvv?: string;
}

export interface DebitoAutomatico {
  fechaFacturacion?: BankDate;
  nombreComercio?: string;
  /** As shown: "1.234,56". */
  importe?: string;
  nroComercio?: number | string;
  nombre?: string;
  tarjetaUltimosCuatroNum?: string;
}

export type Concepto = 'importeCuotas' | 'pagos' | 'intereses' | 'pagoMinimo' | 'limite' | 'saldo';

/** A month of the account. `periodo` is its name, such as "11 - 2026". */
export type ConsumoPeriodo = { periodo?: string } & Partial<Record<`${Concepto}En${'Pesos' | 'Dolares'}`, Importe>>;
