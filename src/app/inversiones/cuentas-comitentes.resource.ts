/*
 * Declares the requests that the investment screens send to the bank, with the shapes of what goes
 * out and what comes back. The class keeps no data: its fields are functions built once from
 * `Api`, typed first by the request and then by the answer. Fund and MEP operations take two
 * steps. A validation prices the operation, and the creation then sends the request again with the
 * `importeCalculado` and `conversationId` of that answer. Creations answer with a
 * `RespuestaCreacion`, which the signing screen reads.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaCreacion } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';

/** A number, or its text with a decimal point. */
export type Numero = number | string;

/** A custody account with its holdings. */
export interface CuentaConSaldos<Tenencia = TenenciaTitulo | TenenciaFondo> {
  /**
   * Typed as required, yet `cuentasDe` in the screens' base class still drops accounts where it is
   * empty.
   */
  nroCuenta: string;
  estado?: string;
  /**
   * Securities or fund units, depending on the request: `getSaldos` narrows the type to the
   * former, `getSaldosFCI` to the latter.
   */
  saldos?: Tenencia[];
  simboloMoneda?: string;
  saldo?: string;
}

/**
 * Amounts are texts here, unlike those of a fund, and any field may be absent.
 */
export interface TenenciaTitulo {
  nombreEspecie?: string;
  codigoCV?: string;
  codigoMAE?: string;
  concepto?: string;
  cupon?: string;
  valorNominal?: string;
  valorResidual?: string;
  valorEstimado?: string;
}

/**
 * Shared by the list of holdings and by the quote of a single one, so both name these figures
 * alike.
 */
interface SaldoFondo {
  cuotasPartes?: Numero;
  valorCuotaParte?: Numero;
  saldoDisponibleValorizado?: Numero;
}

/**
 * Calls the fund's code `fondo`, where `Fondo` calls it `codigo`. Map one to the other when a
 * rescue starts from a holding.
 */
export interface TenenciaFondo extends SaldoFondo {
  /** The fund's code. */
  fondo: string;
  nombre?: string;
  moneda?: string;
}

/**
 * Its date comes as text, although the period in the request for movements is given in numbers.
 */
export interface MovimientoTitulo {
  fecha?: string;
  especie?: string;
  concepto?: string;
  valorNominal?: string;
  valorResidual?: string;
  moneda?: string;
  cupon?: string;
}

export interface MovimientoFondo {
  fecha?: string;
  especie?: string;
  codigo?: string;
  cantCuotas?: string;
}

/** A custody account to operate with. */
export interface CuentaComitente {
  /**
   * The same number is `nroCuenta` in a `CuentaConSaldos` and `cuentaComitente` in most requests.
   */
  numero: string;
  /** Blocked. The bank spells it so. */
  bloqueda?: boolean;
}

/**
 * One answer type for four requests. The fund forms read `cuentasComitentes` and the survey's
 * state from a first call without parameters, and `cuentasVinculadas` from later calls that name
 * the currency and the custody account.
 */
interface CuentasVinculadas {
  cuentasVinculadas?: CuentaPropia[];
  cuentasComitentes?: CuentaComitente[];
  mensajeCuentaBloqueada?: string;
  /** "N" if the investor's survey has expired. */
  encuestaVigente?: string;
}

/** Fields of a fund that must be sent back when an operation is created. */
interface DatosFondo {
  nombre?: string;
  /**
   * Not always a bare number: "12,5" still needs its currency, while "$ 12,5" and "Sin cotización"
   * are shown as they are.
   */
  cotizacion?: string;
  fechaHoraCotizacion?: string;
  /**
   * Also the filter for linked accounts: the fund forms send it as `moneda`, or leave that out if
   * it is empty.
   */
  simboloMoneda?: string;
  descripcionMoneda?: string;
  codigoInterno?: Numero;
  plazo?: Numero;
  agrupante?: string;
  mercado?: string;
}

export interface Fondo extends DatosFondo {
  /**
   * Letter case varies. The forms ignore it when they look for "FCRD" or for a fund's paragraph,
   * but compare exactly to see whether the chosen fund has changed.
   */
  codigo: string;
  /** May contain HTML. */
  labelProperty?: string;
  linkLeyenda?: string;
  linkURL?: string;
}

/**
 * The fund's quote and the customer's units of it. A rescue in total sends `saldo.cuotasPartes` as
 * its `importe`.
 */
export interface CotizacionTenencia {
  cotizacion?: Fondo;
  saldo?: SaldoFondo;
}

/** The bond through which MEP dollars are bought and sold. */
export interface EspecieMep {
  codigoInterno: Numero;
  nombre?: string;
  /** As shown: "1.234,56". */
  cotizacion?: string;
  fechaHoraCotizacion?: string;
}

/** An operation as the bank has priced it. */
export interface Validacion {
  /**
   * Units that the bank worked out. The creation sends them back as `cuotaPartes`.
   */
  cantidadCuotasPartes?: Numero;
  importeCalculado?: string;
  conversationId?: string;
  alertaTestInversor?: string;
}

interface PedidoFondo {
  /** When a fund is sold ("rescate"), this is the account that receives the money. */
  idCuentaDebito: string;
  cuentaComitente: string;
  codigoEspecie: string;
  importe: Numero;
}

/**
 * A rescue by amount of 25 sends `rescatePorMonto` 25, an empty `importe` and the flag true. One
 * of 25 units sends `importe` 25, an empty `rescatePorMonto` and the flag false. A total rescue is
 * one by units with the whole holding, such as "10.5".
 */
interface PedidoRescate extends PedidoFondo {
  rescatePorMonto: Numero;
  isRescatePorMonto: boolean;
}

/**
 * Subscriptions are created with this type too, so they must also fill in the two fields of a
 * rescue.
 */
interface CreacionFondo extends PedidoRescate, DatosFondo, Pick<Validacion, 'importeCalculado' | 'conversationId'> {
  cuotaPartes?: Numero;
}

/**
 * Common to validation and creation, so that both state the same price and amounts. A customer who
 * types 500 in the currency to pay with gives `cantidadVETitulos` 500 and `cantidadVN` 0.
 */
export interface PedidoMep {
  cuentaComitente: string;
  /** The quote, without points between its thousands: "1234,56". */
  precioVN: string;
  /** The amount, if the customer typed it in the currency to pay with; else 0. */
  cantidadVETitulos: number;
  /** The amount, if the customer typed it in the currency to receive; else 0. */
  cantidadVN: number;
  tipoAccion: 'compra' | 'venta';
}

/**
 * Names the bank account by type, branch and number, where the creation sends only its id.
 */
interface ValidacionMep extends PedidoMep {
  tipoCuenta?: string;
  sucursalCuenta?: string;
  numeroCuenta?: string;
  /**
   * Text here but a `Numero` in the species and in the creation, so a numeric code must be
   * converted first.
   */
  codInternoEspecie: string;
}

interface CreacionMep extends PedidoMep, Pick<Validacion, 'importeCalculado' | 'conversationId'> {
  idCuentaDebito: string;
  fechaHoraCotizacion?: string;
  nombreEspecie?: string;
  codInternoEspecie: Numero;
}

/** A bank account that is linked to a custody account, or could be. */
export interface CuentaOperativa {
  /** A code that may come with blanks. */
  tipoCuenta: string;
  /** Ends in the check digit. */
  nroCuenta: string;
  sucursalCuenta: string;
  vinculada?: boolean;
}

/**
 * Each entry has its own action, so one request can link some accounts and unlink others.
 */
export interface Vinculo {
  cuentaComitente: string;
  targetAccountNumberWithFormat: string;
  targetAccountShortDescription?: string;
  /** The bank spells it so. */
  targetAccountTypeBusinesPK: string;
  tipoAccion: 'Vincular' | 'Desvincular';
}

export interface TipoComprobante {
  id: Numero;
  codigoComprobanteBuzon: Numero;
  descripcion: string;
}

/**
 * The description is nested in an object that may be absent.
 */
export interface TipoOperacion {
  codigoOperacionBuzon: Numero;
  tipoOperacion?: { descripcion: string };
}

export interface Liquidacion {
  id: Numero;
  comprobanteDescripcion?: string;
  fechaVigencia?: BankDate;
}

/**
 * `id` and `idOpcion` are what the survey sends back, the latter as `opts`.
 */
export interface Pregunta {
  id: number;
  textoPregunta: string;
  opciones?: { idOpcion: number; textoOpcion: string }[];
}

/**
 * Optional because the custody accounts are themselves requested before one has been chosen.
 */
type Comitente = { cuentaComitente?: string };
type Estado = { numCuenta: string; estado?: string };
/**
 * Generic because movements take the dates as numbers and vouchers take them as text.
 */
type Periodo<Fecha> = { fechaDesde: Fecha; fechaHasta: Fecha };
/**
 * Part of each `create` request, whose address has a segment of this name.
 */
type ConFirma = { conFirma: boolean };
/**
 * An answer can arrive without `resultado`. The fund forms then show a failure and no
 * confirmation.
 */
type Validado = { resultado?: Validacion };
type Especies<T> = { especies?: T[] };

@Injectable({ providedIn: 'root' })
export class CuentasComitentesResource {
  /**
   * Must stay above the requests: class fields are set up in the order they are written, and those
   * below use it at once.
   */
  private readonly api = inject(Api);

  readonly getCensoEconomico = this.api.get<void, { resultado?: boolean }>('/privado/titulos/debeRealizarCensoEconomico');

  readonly getSaldos = this.api.get<void, { cuentas?: CuentaConSaldos<TenenciaTitulo>[] }>('/privado/titulos/getSaldos');
  readonly getSaldosFCI = this.api.get<void, { cuentas?: CuentaConSaldos<TenenciaFondo>[] }>('/privado/titulos/getSaldosFCI');
  /**
   * The answer is `unknown`, so a caller must check its type before reading anything from it.
   */
  readonly getEstadoCuentaComitente = this.api.get<Estado, unknown>('/privado/titulos/estadoCuenta');
  readonly getMovimientosTitulos = this.api.get<Estado & Periodo<number>, { movimientos?: MovimientoTitulo[] }>(
    '/privado/titulos/getMovimientos',
  );
  readonly getMovimientosFCI = this.api.get<Estado & Periodo<number>, { movimientos?: MovimientoFondo[] }>(
    '/privado/titulos/getMovimientosFCI',
  );

  readonly postCuentasVinculadas = this.api.post<{ numCuentaComitente: string }, { cuentas?: CuentaOperativa[] }>(
    '/privado/titulos/buscarCuentasVinculadasOperativas',
  );
  readonly postVincularCuentas = this.api.create<ConFirma & { cuentaComitente: string; cuentas: Vinculo[] }, RespuestaCreacion>(
    '/privado/titulos/vincularCtasComitente/:conFirma',
  );

  readonly getCuentasVinculadasFCIV2 = this.api.get<Comitente & { moneda?: string }, CuentasVinculadas>(
    '/privado/titulos/getCuentasVinculadasFCI/v2',
  );
  readonly getCuentasVinculadasFCIByCuentaComitente = this.api.get<Comitente, CuentasVinculadas>(
    '/privado/titulos/getCuentasVinculadasFCIByCuentaComitente',
  );
  readonly getFondosCI = this.api.get<Comitente, Especies<Fondo>>('/privado/titulos/getFondosCI');
  readonly findCotizacionTenencia = this.api.get<Comitente & { codigoEspecie: string }, CotizacionTenencia>(
    '/privado/titulos/findCotizacionTenencia',
  );
  readonly validarSuscripcionFCI = this.api.post<PedidoFondo, Validado>('/privado/titulos/validarSuscripcion');
  readonly validarRescateFCI = this.api.post<PedidoRescate, Validado>('/privado/titulos/validarRescate');
  readonly crearSuscripcionFCI = this.api.create<ConFirma & CreacionFondo, RespuestaCreacion>(
    '/privado/titulos/crearOperacionSuscribir/:conFirma',
  );
  readonly crearRescateFCI = this.api.create<ConFirma & CreacionFondo, RespuestaCreacion>(
    '/privado/titulos/crearOperacionRescatar/:conFirma',
  );

  readonly getEncuesta = this.api.get<void, { encuesta?: { preguntas?: Pregunta[] } }>('/privado/titulos/encuesta');
  /**
   * A refusal can carry `mensajeEncuesta` too, so the survey screen reads the answer even then.
   */
  readonly actualizarEncuesta = this.api.post<
    { respuestas: { id: number; opts?: number }[] },
    Verdict & { perfil?: string; mensajeEncuesta?: string }
  >('/privado/titulos/actualizarEncuesta');

  readonly getTiposOperaciones = this.api.get<void, { tiposOperaciones?: TipoOperacion[] }>(
    '/privado/tituloLiquidacion/getTiposOperaciones',
  );
  readonly getTiposComprobantes = this.api.get<void, { tiposComprobantes?: TipoComprobante[] }>(
    '/privado/tituloLiquidacion/getTiposComprobantes',
  );
  readonly getComprobantes = this.api.get<
    Comitente & Periodo<string> & { tipoOperacion: Numero; tipoComprobante: Numero },
    { documentos?: Liquidacion[] }
  >('/privado/tituloLiquidacion/getComprobantes');

  readonly getCuentasVinculadasTitulos = this.api.get<void, CuentasVinculadas>('/privado/titulos/getCuentasVinculadasTitulos');
  readonly getCuentasDolaresVinculadasTitulos = this.api.get<void, CuentasVinculadas>(
    '/privado/titulos/getCuentasDolaresVinculadasTitulos',
  );
  readonly getEspeciesTitulosDolarMEP = this.api.get<void, Especies<EspecieMep>>('/privado/titulos/v2/getEspeciesTitulosDolarMEP');
  readonly getEspeciesTitulosVentaDolarMEP = this.api.get<void, Especies<EspecieMep>>(
    '/privado/titulos/v2/getEspeciesTitulosVentaDolarMEP',
  );
  /**
   * Comes before `crearOperacionDolarMEP`, which needs the calculated amount and conversation id
   * from this answer.
   */
  readonly validarOperacionDolarMepV2 = this.api.post<ValidacionMep, Validado>('/privado/titulos/v2/validarOperacionDolarMEP');
  readonly crearOperacionDolarMEP = this.api.create<ConFirma & CreacionMep, RespuestaCreacion>(
    '/privado/titulos/v2/crearOperacionDolarMEP/:conFirma',
  );
}
