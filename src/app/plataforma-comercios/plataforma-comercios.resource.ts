/*
 * Declares the merchant platform's requests to the bank and the shapes they send and receive. One
 * `Consulta` serves the daily credits, the totals and the CSV, so all three can describe the same
 * selection. An advance draws on the rates, earlier requests, merchants and limit before its
 * operation is created. Nearly every field of an answer is optional, so callers have to allow for
 * gaps.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaCreacion } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';

/**
 * The bank may send a number as text. Convert before comparing: a currency of "0" and one of 0
 * both mean pesos.
 */
type Valor = string | number;

export interface CuentaComercio {
  sucursal?: { numero?: Valor; banco?: { codBanco: string; sistema: string } };
  tipoCuenta?: { descripcionCorta?: string; descripcionLarga?: string; moneda?: string; entero?: number };
  numero?: Valor;
  digitoVerificador?: Valor;
}

/** Null asks for all. Days go as "2026-12-24". */
export interface Consulta {
  /** The last "7" days, "3" months or 6 months; null if `desde` and `hasta` are set. */
  flag: '7' | '3' | 6 | null;
  /**
   * Goes together with `hasta`: either both days are set or both are null, since the filter form
   * keeps back half a range.
   */
  desde: string | null;
  hasta: string | null;
  moneda: number | null;
  cuentas: CuentaComercio[] | null;
  /**
   * `marca` is a number here, such as 3 for Payway, unlike the letters in `Comercio.marca`.
   */
  procesadoras: { nombre: string; marca: number | null }[] | null;
  marcaTarjetaSimplificado: string[] | null;
  comercios: { nroComercio: string }[] | null;
  conInventarioPermanente?: null;
}

/** `moneda` is 0 for pesos and 20 for dollars. */
export interface Importe {
  monto?: Valor;
  moneda?: Valor;
}

/** What was credited on one day in one currency. */
export interface AcreditacionDiaria {
  fecha?: { string?: string };
  neto?: Importe;
  cantLiquidaciones?: Valor;
}

export interface MedioDePago {
  marca?: Valor;
  descripcion?: string;
  marcaTarjeta?: string;
  tipoTarjeta?: string;
}

export interface Liquidacion {
  fecha?: { string?: string };
  nroLiquidacion?: Valor;
  nroComercio?: Valor;
  procesadora?: { nombre?: string };
  medioDePago?: MedioDePago;
  neto?: Importe;
}

/**
 * Adds to a settlement's row the account and the amounts that lie between gross and net.
 */
export interface DetalleLiquidacion extends Liquidacion {
  cuenta?: CuentaComercio;
  tipoDeCupon?: string;
  bruto?: Importe;
  /** The fees. */
  descuento?: Importe;
  impuestos?: Importe;
  costoFinanciero?: Importe;
}

export interface Totales {
  totalNeto?: Importe;
  totalBruto?: Importe;
  totalComisiones?: Importe;
  totalImpuestos?: Importe;
  totalCFT?: Importe;
  acreditacionesDetalladas?: Liquidacion[];
}

/**
 * Identifies one settlement to the bank. The day is plain text here, whereas a `Liquidacion` wraps
 * it in an object.
 */
export type PedidoLiquidacion = { nroComercio?: Valor; marca?: Valor; fecha?: string; nroLiquidacion?: Valor };

export interface OpcionesDeFiltro {
  cuentas?: CuentaComercio[];
  procesadoras?: { nombre: string }[];
  marcaTarjetaSimplificado?: string[];
}

/** The rates of an advance and a worked example, as they are shown. */
export type Tasas = Partial<
  Record<
    'montoVenta' | 'arancel' | 'plazoPago' | 'montoNeto' | 'costoAnticipoTasa' | 'tna' | 'tea' | 'cftea' | 'costoAnticipo' | 'costoTotal',
    Valor
  >
>;

export interface Comercio {
  nroComercio: string;
  /** Stands for the acquirer: "MA" Fiserv, "VI" Payway, "CB" Cabal. */
  marca?: string;
  filial?: Valor;
}

/**
 * Amounts travel as text in whole units with a decimal point, although the limit is held in cents:
 * 123456700 is sent as "1234567.0". Lines of 500000 and 600001 give an `importeTotal` of
 * "1100001.0". The day is written as "01/03/2027".
 */
export interface SolicitudDeAdelanto {
  arancel?: Valor;
  importeTotal: string;
  montoPrecalificado: string;
  precalificado: 'Si';
  fechaVigencia: string;
  cuentaComercio: string;
  /**
   * `adquiriente` is the acquirer's name, not its two letters. The branch is padded to three
   * digits, so 7 becomes "007" while 1234 stays as it is; for Fiserv it is empty. Here
   * `montoSolicitado` has two decimals, as in "500000.00".
   */
  cupones: { adquiriente: string; filialComercio: string; montoSolicitado: string; nroComercioCUIT: string }[];
}

/**
 * Both flags can be true at once, and then the pending request takes precedence. `mensaje` may
 * hold a title and a text separated by a semicolon.
 */
type SolicitudPrevia = { tieneVrqPendiente?: boolean; tieneVrqActivo?: boolean; mensaje?: string };
/**
 * `monto` is formatted text: "1.234,56" stands for 123456 cents, and "N/D" means that there is no
 * limit to work with.
 */
type Cupo = { consultaCupoMasivoDTO?: { monto?: string; fechaVigencia?: BankDate }; fechaVigencia?: BankDate };

/** The menu to open if the answer to `postAdhesionVRQ` is lost: its entry for the advance checks for earlier requests. */
const ADELANTO: Lookup = { texto: 'Pago Anticipado de Cupones', state: 'banca.plataforma-comercios.submenu' };

@Injectable({ providedIn: 'root' })
export class PlataformaComerciosResource {
  private readonly api = inject(Api);

  readonly getComercioData = this.api.get<void, { filtros?: OpcionesDeFiltro }>('/privado/plataformaComercio/plataformaComercio', {
    quiet: true,
  });
  readonly getAcreditaciones = this.api.post<Consulta, { acreditaciones?: { acreditaciones?: AcreditacionDiaria[] } }>(
    '/privado/plataformaComercio/acreditaciones',
  );
  readonly postAcreditacionesTotales = this.api.post<Consulta, { liquidacionesTotales?: Totales }>(
    '/privado/plataformaComercio/acreditacionesTotales',
  );
  readonly postAcreditacionParticular = this.api.post<PedidoLiquidacion, { acreditacion?: DetalleLiquidacion }>(
    '/privado/plataformaComercio/acreditacionParticular',
  );
  readonly postCsv = this.api.post<Consulta, Blob>('/privado/plataformaComercio/generarCsv', { file: true });

  readonly getTasaCupones = this.api.get<void, { consultaPagoQuelvarCuponesDTO?: Tasas }>(
    '/privado/plataformaComercio/consultaPagoQuelvarCuponesTasas',
  );
  readonly consultaOperacionVrq = this.api.get<void, { solicitudPreviaVRQ?: SolicitudPrevia }>(
    '/privado/plataformaComercio/consultaSolicitudesPreviasVRQ',
  );
  readonly getComercio = this.api.get<{ nroComercio?: string }, { comerciosDTO?: { comercios?: Comercio[]; cuentas?: CuentaPropia[] } }>(
    '/privado/plataformaComercio/findcomercio',
  );
  readonly getLimiteMonto = this.api.get<void, Cupo>('/privado/plataformaComercio/consultaCupoMasivo');
  readonly postAdhesionVRQ = this.api.act(
    this.api.post<{ tieneComercio: 'SI' | 'NO' }, Verdict>('/privado/plataformaComercio/sendMailSolicitarAdhesionVRQ'),
    ADELANTO,
    { speaks: true },
  );
  /**
   * `conFirma` fills the placeholder in the path, so false leads to an address that ends in
   * "/false".
   */
  readonly generarOperacionCupones = this.api.create<SolicitudDeAdelanto & { conFirma: boolean }, RespuestaCreacion>(
    '/privado/plataformaComercio/crearOperacionPagoQuelvarCupones/:conFirma',
  );

  /** The address in the answer may log in anybody who opens it. */
  readonly postPaxumo = this.api.post<void, { url?: string }>('/privado/plataformaComercio/accesoPlataformaPaxumo');
}
