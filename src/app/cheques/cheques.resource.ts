/*
 * Declares the requests of the cheque screens and the shapes of what they send and receive. Each
 * request is built once from `Api` as a field that the screens call like a method. Those that
 * change something at the bank are wrapped in `act` with a `Lookup`, which names the screen where
 * the customer can check what happened if the answer is lost. Most fields of the answers are
 * optional, so the callers supply the defaults.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { Verdict } from '../core/http/outcome';
import type { RespuestaDesafio, TipoSegundoFactor } from '../segundo-factor';
import type { BankDate } from '../shared/calendar/dates';

export interface ChequeFisico {
  nroCheque?: string;
  /** The number, if `nroCheque` is missing. */
  cheque?: string;
  importe?: string;
  fecha?: BankDate;
  bcoEmisor?: string;
  motivo?: string;
  /** Only for a cheque that waits to be credited: day of the deposit, issuing bank, its branch, and days of clearing. */
  fechaDep?: BankDate;
  origen?: string;
  localidad?: string;
  clearing?: string | number;
}

/** A list of rejected cheques has the last three totals, any other list only the first two. */
export interface ListaDeCheques {
  /**
   * Not always a list: a single cheque may come as a bare object, and the field is missing if
   * there are none. `resumir` evens this out.
   */
  cheques?: ChequeFisico[];
  importeTotalValores?: number;
  /**
   * If it is missing, `resumir` counts the cheques received.
   */
  cantidadTotalValores?: number;
  importeTotalRechazados?: number;
  cantidadTotalRechazos?: number;
  importeTotalMultas?: number;
}

export interface CuentaDeOperador {
  id: string | number;
  nombre?: string;
  shortDescription: string;
  bank: string;
  sucursal: string;
  /** The account number. Its last digit is the check digit. */
  number: string;
  moneda?: { symbol?: string };
}

export interface Terminos {
  /**
   * Every level down to `cuenta` may be missing, so a reader needs `?.` at each step.
   */
  cuentas?: { permisos?: { cuentas?: { cuenta?: CuentaDeOperador }[]; esAdministrador?: boolean } };
  solicitarTerminosYCondiciones?: boolean;
}

/**
 * Answer of `getAccountsAndPermissions`. It carries the same `Terminos` as
 * `checkearTerminosYcondiciones`, but under another name and next to the settings for the
 * pictures.
 */
interface CuentasPorOperador {
  /** "OK" if the request succeeded. */
  errorMessage?: string;
  imagenResolucionWidth?: number;
  imagenResolucionHeight?: number;
  imagenCompresion?: number;
  cuentasPorOperador?: Terminos;
}

/**
 * The type requires all the fields, whatever `tipoSegundoFactor` is, so the caller has to give a
 * text for each.
 */
interface Aceptacion {
  tipoSegundoFactor: TipoSegundoFactor;
  coordenada1: string;
  coordenada2: string;
  claveIngreso: string;
  claveMovil: string;
}

/**
 * A limit that is missing must be told apart from a limit of zero. Amounts come as texts, numbers
 * of cheques as numbers.
 */
export interface ParametrosDeposito {
  /** In megabytes. */
  tamanoMaxImagen?: number;
  importePorCheque?: string;
  importePorDia?: string;
  importePorMes?: string;
  chequesPorDia?: number;
  chequesPorMes?: number;
}

/** Pictures travel as Base64 texts. */
export interface SolicitudDeposito {
  fotoFrente: string;
  fotoDorso: string;
  nroCheque: string;
  sucursalDestino?: string;
  cuentaDestino: string;
  tipoOp: 'alDia' | 'diferido';
  /**
   * The amount goes as two texts, split at the decimal sign: 1500,25 is sent as "1500" and "25".
   */
  montoParteEntera: string;
  montoParteDecimal: string;
  autorizado: boolean;
  fotoEnVivo: boolean;
}

interface Operador {
  nombre?: string;
  apellido?: string;
}

/**
 * Only `id` is certain to be there. A screen that shows the other fields must allow for gaps.
 */
export interface DepositoDigitalizado {
  id: number;
  cuentaDepositoDesc?: string;
  importe?: number;
  estado?: string;
  /** The reason for its state. */
  ayuda?: string | null;
  operatoria?: string;
  numeroDeposito?: string | number;
  fechaCaptura?: BankDate;
  fechaCompensacion?: BankDate;
  fechaIngreso?: BankDate;
  fechaPresentacion?: BankDate;
  operadorCargaId?: Operador;
  operadorAutorizaRechazaId?: Operador;
  /** The parts of the cheque's machine-readable line. */
  cmc7Banco?: string;
  cmc7Sucursal?: string;
  cmc7Postal?: string;
  cmc7Cheque?: string;
  cmc7Cuenta?: string;
}

/** Result for one deposit after an administrator's decision. */
export interface Decision {
  cheque?: string;
  estado?: string;
  mensaje?: string;
}

export interface EstadoGUV {
  businessID: string;
  descripcion: string;
  ayuda?: string;
  tipo?: string;
}

/** Days are sent as "20261224". The lists of third parties' cheques don't need them. */
export type PorCuenta = { accountId: string; fechaDesde?: string; fechaHasta?: string };
type Depositos = { chequeMovilDepositosDTO?: DepositoDigitalizado[] };
/**
 * Joins the verdict on the request as a whole with the results for the single deposits. The list
 * may be missing, for example if the whole request is refused.
 */
type Decisiones = Verdict & { estado?: Decision[] };
type Imagenes = { front?: string; back?: string };

/**
 * Used if an answer is lost and nobody knows whether the bank carried out the request. The menu it
 * leads to has the entry for the digitized cheques, where the customer can look.
 */
const DEPOSITOS: Lookup = { texto: 'Cheques Digitalizados', state: 'banca.cheques.menuChequeMovil' };

@Injectable({ providedIn: 'root' })
export class ChequesResource {
  /**
   * Has to stay the first field: the others are initialized after it, in order, and call it at
   * once.
   */
  private readonly api = inject(Api);

  /**
   * This request and the next three must keep the same parameter and answer types, because
   * `ChequesIndicarCuentaCtrl` calls whichever of them the `accion` in `LISTAS` names. Renaming
   * one means changing that table too.
   */
  readonly findChequesPropiosIngresadosPorCamara = this.api.get<PorCuenta, ListaDeCheques>(
    '/privado/cheques/findChequesPropiosIngresadosPorCamara',
  );
  readonly findChequesPropiosRechazados = this.api.get<PorCuenta, ListaDeCheques>('/privado/cheques/findChequesPropiosRechazados');
  readonly findChequesTercerosPendientesAcreditacion = this.api.get<PorCuenta, ListaDeCheques>(
    '/privado/cheques/findChequesTercerosPendientesAcreditacion',
  );
  readonly findChequesTercerosRechazados = this.api.get<PorCuenta, ListaDeCheques>('/privado/cheques/findChequesTercerosRechazados');

  readonly checkHabilitacionbyAdhType = this.api.get<void, { habilitado?: boolean }>('/privado/cheques/checkHabilitacionbyAdhType');
  readonly getAccountsAndPermissions = this.api.get<void, CuentasPorOperador>('/privado/cheques/getCuentasPorOperador');
  readonly checkearTerminosYcondiciones = this.api.get<void, { terminosYCondiciones?: Terminos }>(
    '/privado/cheques/checkearTerminosYcondiciones',
  );
  readonly solicitarFirma = this.api.get<void, RespuestaDesafio>('/privado/cheques/solicitarFirma');
  /**
   * Leads to the same menu as the deposits, but with a notice of its own, since here the terms are
   * in question and not a cheque.
   */
  readonly aceptarTerminosYcondiciones = this.api.act(
    this.api.post<Aceptacion, Verdict>('/privado/cheques/aceptarTerminosYcondiciones'),
    { ...DEPOSITOS, aviso: 'Los términos y condiciones ya están aceptados.' },
    { hears: true },
  );

  readonly getParametrosDeposito = this.api.get<void, ParametrosDeposito>('/privado/cheques/getParametrosDeposito');
  /**
   * Takes a text and gives one back under the same name, `cheque`. It is posted without `act`, so
   * it has no lookup for a lost answer.
   */
  readonly getChequeByN = this.api.post<{ cheque: string }, { cheque?: string }>('/privado/cheques/blancoynegro');
  readonly constituirDeposito = this.api.act(
    this.api.post<SolicitudDeposito, Decisiones>('/privado/cheques/constituirDeposito'),
    DEPOSITOS,
    { speaks: true },
  );

  /**
   * The type admits only `true`, so this request can't serve for the other deposits. Those are
   * searched by account, days and state with `getDepositosGUV`.
   */
  readonly getDepositosPendientes = this.api.get<{ isPending: true }, Depositos>('/privado/cheques/getDepositos');
  readonly autorizarDeposito = this.api.act(
    this.api.post<{ idsDeposito: number[] }, Decisiones>('/privado/cheques/autorizarDeposito'),
    DEPOSITOS,
    { speaks: true },
  );
  /**
   * Has the same body and answer as `autorizarDeposito`, so a caller can choose between the two
   * and treat the result alike.
   */
  readonly noAutorizarDeposito = this.api.act(
    this.api.post<{ idsDeposito: number[] }, Decisiones>('/privado/cheques/noAutorizarDeposito'),
    DEPOSITOS,
    { speaks: true },
  );
  /**
   * The request names one side of the cheque, although the answer type has room for both pictures.
   */
  readonly getImagenChequeColor = this.api.get<{ idCheque: number; frenteDorso: 'FRENTE' | 'DORSO' }, Imagenes>(
    '/privado/cheques/findImagenChequeColor',
  );
  /**
   * Finds the deposit by the text `nroCheque`, not by the numeric id that `getImagenChequeColor`
   * takes.
   */
  readonly getDetalleDeposito = this.api.get<{ nroCheque: string }, Imagenes>('/privado/cheques/getDetalleDeposito');
  readonly getEstadosGUV = this.api.get<void, { estadosGUV?: EstadoGUV[] }>('/privado/cheques/findEstadosGUV');
  readonly getDepositosGUV = this.api.post<{ fechaDesde: string; fechaHasta: string; idCuenta: string; estadoCheque: string }, Depositos>(
    '/privado/cheques/findDepositosGUV',
  );
}
