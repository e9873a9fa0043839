/*
 * Declares the bank's endpoints for discounting and negotiating cheques, with the types of their
 * queries and answers. Each field of the service is a function made by Api: get for the queries,
 * create for the three operations that answer with a RespuestaCreacion. The electronic cheque
 * calls come first and the paper cheque calls last. Nearly all answer fields are optional, so
 * callers must handle missing ones.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Verdict } from '../core/http/outcome';
import type { FechaServidor } from '../core/user/user.model';
import type { Cheque } from '../echeq';
import type { RespuestaCreacion } from '../segundo-factor';

/**
 * The answers may hold a number or its text, so convert a value before calculating or comparing
 * with it.
 */
type Valor = string | number;

/** Days are sent as "20261224". Unused filters are sent as empty texts, but unused amounts are left out. */
export interface ConsultaEcheqs {
  /**
   * The Desde and Hasta fields are the two ends of a range, for the issue day, the payment day and
   * the amount.
   */
  fechaEmisionDesde: string;
  fechaEmisionHasta: string;
  fechaPagoDesde: string;
  fechaPagoHasta: string;
  nroCheque: string;
  cuitEmisor: string;
  cuitEndosante: string;
  importeDesde?: number;
  importeHasta?: number;
  tipoDescOrNeg: string;
  tipoDescuento: string;
}

export interface TasaDeReferencia {
  tasa?: Valor;
  idSubOperacion?: Valor;
}

/** The conditions agreed at a branch. The last three apply only to cheques in custody. */
export interface Condiciones {
  tasa?: Valor;
  nroOperacion?: Valor;
  comisionRechazo?: Valor;
  comisionAdmCabaGba?: Valor;
  comisionAdmInterior?: Valor;
  costoRescateSocio?: Valor;
  comisionGestionCabaGba?: Valor;
  comisionGestionInterior?: Valor;
  costoRescateAutomatico?: Valor;
}

/**
 * Each Descuento carries these declarations back, paired with the customer's answer in
 * cumpleCondicion.
 */
export interface Ddjj {
  id?: Valor;
  texto?: string;
  titulo?: string;
  orden?: number;
  fechaDesde?: unknown;
  fechaHasta?: unknown;
}

/**
 * The part shared by both electronic operations. A negotiation sends just this, and Descuento adds
 * the kind, the operation number and the declarations.
 */
export interface Negociacion {
  /** As shown: "1.234,56". */
  montoTotal: string;
  cheques: Record<string, string>[];
  idCuentaOrigen: string;
  idSubOperacion: Valor;
}

export interface Descuento extends Negociacion {
  /** 1 from custody, else 0. */
  tipoDescuento: number;
  cnNroOperacion: Valor;
  /**
   * "S" or "N" for each declaration, with the declaration itself beside it.
   */
  echeqDescuentoDJOperacionlist: { cumpleCondicion: 'S' | 'N'; ddjj: Ddjj }[];
}

/** A paper cheque for a later date ("cheque de pago diferido", CPD), in the bank's custody. */
export interface ChequeCpd {
  nroCheque?: Valor;
  /** As shown: "1.234,56". */
  importe?: string;
  fechaVto?: FechaServidor;
  /**
   * The cheque selection sorts by this day and uses fechaVto when it is missing, while the request
   * to the bank sends fechaVto.
   */
  fechaPago?: FechaServidor;
  cuenta?: Valor;
  banco?: Valor;
  sucursal?: Valor;
  nroOperacion?: Valor;
  idOperCheque?: Valor;
  /** "Y" when it was deposited from a phone. */
  icCelular?: string;
}

/**
 * What descuentoDe builds from the customer's choice. Unlike ChequeCpd, its amounts are already
 * converted for sending.
 */
export interface DescuentoCpd {
  idCuentaOrigen: string;
  importeTotal: string;
  cheques: Record<string, Valor>[];
}

/**
 * Added to the body types of the three creations, whose paths each have a :conFirma segment. It
 * tells whether the operation is created with a signature.
 */
type ConFirma = { conFirma: boolean };

@Injectable({ providedIn: 'root' })
export class DescuentosResource {
  private readonly api = inject(Api);

  /**
   * Quiet, so it shows no loading overlay: the search screen calls it as soon as it is built.
   */
  readonly getLimites = this.api.get<void, { limites?: { cantMaximaActivos?: Valor } }>('/privado/echeq/find-limites', { quiet: true });
  readonly getCargaCheques = this.api.get<ConsultaEcheqs, { cheques?: Cheque[] }>('/privado/echeq/cargaCheques');
  readonly findTasa = this.api.get<{ accountId: string; tipoDescOrNeg: string; tipoDescuento: string }, TasaDeReferencia>(
    '/privado/echeq/findTasa',
  );
  /** Sent while the customer is typing the number, so it shows no loading overlay. */
  readonly operacionDDIF = this.api.get<
    { nroOperacion: string; tipoDescuento: string },
    Verdict & { tasa?: Valor; cnNroOperacion?: Valor }
  >('/privado/echeq/OperacionDDIF', { quiet: true });
  readonly findCondiciones = this.api.get<{ nroOperacion: string; tasaPactada?: number }, Verdict & { condiciones?: Condiciones[] }>(
    '/privado/echeq/find-condiciones',
  );
  /**
   * The declarations may arrive as a list or as a single object, so a caller must accept both.
   */
  readonly getDDJJDescuento = this.api.get<void, { ddjjs?: Ddjj[] | Ddjj }>('/privado/echeq/DDJJDescuento');
  readonly generarOperacionDescuento = this.api.create<Descuento & ConFirma, RespuestaCreacion>(
    '/privado/echeq/generar-operacion-descuento/:conFirma',
  );
  readonly generarOperacionNegociado = this.api.create<Negociacion & ConFirma, RespuestaCreacion>(
    '/privado/echeq/operacion-negociado/:conFirma',
  );

  /**
   * The rate can be missing or unreadable. descontarCpd checks it before the first screen opens.
   */
  readonly getTasaCpd = this.api.get<void, { tasa?: Valor }>('/privado/echeq/tasaCpd');
  readonly getChequesCpd = this.api.get<{ numeroCuenta?: string; tipoCuenta?: string }, { cheques?: ChequeCpd[] }>(
    '/privado/echeq/cargaChequesCpd',
  );
  /**
   * Both texts are optional. The cheque selection prefers mensaje and uses aviso when it is empty.
   */
  readonly getAvisoCpd = this.api.get<void, { mensaje?: string; aviso?: string }>('/privado/echeq/avisoCpd');
  readonly generarOperacionCPD = this.api.create<DescuentoCpd & ConFirma, RespuestaCreacion>(
    '/privado/echeq/operacion-cheque-CPD/:conFirma',
  );
}
