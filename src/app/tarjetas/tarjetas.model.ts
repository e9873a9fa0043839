import type { BankDate } from '../shared/calendar/dates';

/** Amounts are texts as shown, "1.234,56", unless said otherwise. */

/** A credit card account with the figures of its last statement. */
export interface ResumenBuzonTarjeta {
  /** "VI" Visa, "MA" Mastercard; "CB", "AG", "EP" and "MY" Cabal. */
  codigoProducto: string;
  cuentaProducto: string;
  /** Empty until a first statement is issued. */
  fechaCierreActual?: BankDate;
  fechaVencimiento?: BankDate;
  saldoActualPesos?: string;
  saldoActualDolares?: string;
  pagoMinimo?: string;
}

/** The account that the detail screen and the Cabal menu show. */
export interface CuentaTarjeta {
  nroCuenta: string;
  cierre?: BankDate;
  vencimiento?: BankDate;
  tipo: 'visa' | 'masterCard' | 'cabal';
}

export interface MovimientoTarjeta {
  nombreLocal?: string;
  /** Text of a payment in `pagosAnteriores`, which has no merchant. */
  titulo?: string;
  fecha?: BankDate;
  /** "pesos" or "dolares". */
  tipoMoneda?: string;
  importe?: string;
  ticket?: string;
}

interface CuotaPendiente {
  nombreLocal?: string;
  fecha?: BankDate;
  cuotas?: number | string;
  moneda?: string;
  /** Written the other way round: "1,234.56". */
  importe?: string;
}

export interface TarjetaMovimientos {
  numTarjeta: string;
  nombreYApellido?: string;
  movimientos?: MovimientoTarjeta[];
  totalPesos?: string;
  totalDolares?: string;
  autorizaciones?: MovimientoTarjeta[];
  cuotasPendientes?: CuotaPendiente[];
  totalCuotasPesos?: string;
  totalCuotasDolares?: string;
}

export interface UltimosMovimientos {
  /**
   * The account's number. The entry of `tarjetas` with this number is not a card: for Cabal, its first movement is the
   * account's last payment.
   */
  idCuenta?: string;
  tarjetas?: TarjetaMovimientos[];
  pagosAnteriores?: MovimientoTarjeta[];
  totalPesos?: string;
  totalDolares?: string;
}

/** The statements of each card, by its number. */
export type ResumenesVisa = Record<
  string,
  {
    resumen?: {
      dataHeader?: { nombre?: string; apellido?: string; tarjetaActiva?: string };
      content?: { limits?: { descriptionKey: string; value?: string }[] };
    };
  } | null
>;

export interface DisponibleCabal {
  titularTarjeta?: string;
  numeroTarjeta?: string;
  importePesosCompra?: string;
  importePesosCompraCuotas?: string;
  importePesosAnticipo?: string;
  importePesosAnticipoCuotas?: string;
  importeDolaresCompra?: string;
  importeDolaresCompraCuotas?: string;
  importeDolaresAnticipo?: string;
  importeDolaresAnticipoCuotas?: string;
}

interface Plastico {
  apellidoNombre?: string;
  titularidad?: string;
  /** The card's name. */
  tarjeta?: string;
}

export interface TarjetaDebitoCabal extends Plastico {
  numeroTarjetaDebito: string;
  numeroTarjetaDebitoEnmascarada?: string;
  claseTarjeta?: string;
  cuenta?: string;
  habilitadaParaCompra?: boolean;
  limiteRetiroActual?: string;
  limiteRetiroActualDolares?: string;
  limiteCompraActual?: string;
  limiteCompraActualDolares?: string;
}

export interface TarjetaCreditoCabal extends Plastico {
  plastico?: string;
  prefijoTarjeta?: string;
}

export interface ClaseLimiteDebito {
  claseTarjeta: string;
  limiteRetiro?: string;
  limiteRetiroDolar?: string;
  limiteCompra?: string;
  limiteCompraDolar?: string;
}

export interface SolicitudCambioLimite {
  idCuenta: string;
  numeroTarjetaDebito: string;
  importeTotal?: string;
  claseAnterior?: string;
  claseNueva?: string;
  tipoLimite?: 'LTC' | 'LTR';
  tipoVigencia?: 'T24' | 'T48';
  /** 2 for dollars; absent for pesos. */
  moneda?: 2;
  montoTemporal?: string;
}

export interface MovimientoDebito {
  comercio?: string;
  fecha?: BankDate;
  /** The misspelt name is the bank's. */
  tipoMovimieno?: string;
  comprobante?: string;
  importe?: string;
}

export interface CuentaVinculadaDebito {
  number: string;
  /** "$" for pesos. */
  type?: string;
  shortDescription?: string;
  description?: string;
  ctaPrincipalDomestica?: boolean;
  ctaPrincipalExterior?: boolean;
}

export interface CuentaPorHabilitar {
  nroCuenta: string;
  esEmpresa?: boolean;
  listItemTarjetaDTO?: { tarjetaNro: string; esTitular?: boolean; apellidoNombre?: string }[];
}

/** The automatic debit that pays a card's statement. */
export interface DebitoDeResumen {
  id: number | string;
  cuentaTarjeta?: string;
  cuentaFormatoBanca?: string;
  importePesos?: string;
  importeDolar?: string;
  pagoMinimo?: string;
  /** "114" Cabal, "115" Visa, "116" Mastercard. */
  empresa?: string;
}

export interface MotivoReposicion {
  /** May contain HTML. */
  descripcion: string;
  /** The customer has to type the reason. */
  ingresaTexto?: boolean;
}
