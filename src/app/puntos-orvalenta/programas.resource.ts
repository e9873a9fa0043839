/*
 * Describes the data of both reward programmes and the requests that fetch or change it. Each
 * request is a field holding a function, built once when its service is created and called by the
 * screens. `ProgramaResource` builds the shared ones from a base path, and each subclass adds its
 * own. Requests that change something, such as joining or exchanging, go through `api.act` with a
 * `Lookup`.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { BankDate } from '../shared/calendar/dates';

/** A figure that is shown as the bank sends it. */
export type Cifra = number | string | null | undefined;
/** False if the bank did not send the figure, which is different from 0. */
export const conocida = (cifra: Cifra): boolean => String(cifra ?? '').trim() !== '';
/**
 * Ids may be numbers or text, so convert them before comparing, as `Canje` does with `idRubro`.
 */
type Id = number | string;

export interface Pregunta {
  cabecera: string;
  cuerpo: string;
}

export interface Interes {
  descripcion: string;
}

export interface Puntos {
  acumMesAnt?: Cifra;
  puntosMesCur?: Cifra;
  puntosCanjeadosMes?: Cifra;
  fechaVencimiento?: BankDate;
  puntosAVencer?: Cifra;
}

export type Millas = Partial<
  Record<'totalMensual' | 'totalMensualBonus' | 'totalAnual' | 'totalDesdeAdhesion' | 'totalDesdeAdhesionBonus', Cifra>
>;

export interface Rubro {
  idRubro: Id;
  /** May contain HTML. */
  nombre: string;
}

export interface Rango {
  idRango: Id;
  nombre: string;
}

export interface Recompensa {
  idRecompensa: Id;
  nombre: string;
  valorPuntos: Cifra;
  stock: Cifra;
  urlimagenGde?: string;
  /** The following fields come only with the reward's detail. */
  idTipoRecompensa?: Id;
  descripcion?: string;
  /**
   * If `domicilio` is true, confirming leads to one more screen instead of sending the order.
   */
  requiereDomicilio?: { domicilio?: boolean };
  /**
   * The `codigo` of the first entry is sent as `codigoSube` when the order has no delivery
   * details.
   */
  datosAdicionales?: { codigo: Id }[] | null;
}

export interface Provincia {
  businessPK: Id;
  description: string;
}

/**
 * A name added here also needs an empty value in the `sinEntrega` of `Canje`, whose type requires
 * all of them.
 */
type CampoDeEntrega = 'calle' | 'calle1' | 'calle2' | 'altura' | 'piso' | 'dto' | 'cp' | 'localidad' | 'provincia' | 'codArea' | 'telefono';
export type DatosDeEntrega = Partial<Record<CampoDeEntrega, string | number>>;

export interface PedidoCanje extends DatosDeEntrega, Pick<Recompensa, 'idRecompensa' | 'idTipoRecompensa'> {
  codigoSube: Id;
  /**
   * The card's prefix and the typed digits together, or empty if the order has no card.
   */
  codigoTarjeta: string;
  /**
   * The category's name, not its id.
   */
  rubro: string;
  cantidad: number;
}

/** The requests that the points programme and the miles programme share. */
export class ProgramaResource {
  /**
   * Set before the constructor's body and before the subclasses' fields, which all build their
   * requests with it.
   */
  protected readonly api = inject(Api);
  readonly baja;
  readonly faq;
  readonly bases;

  constructor(path: string, lookup: Lookup) {
    // Leaving a programme is a GET, yet it changes something, so it is wrapped like the other
    // actions.
    this.baja = this.api.act(this.api.get<void, unknown>(`${path}/baja`), lookup);
    this.faq = this.api.get<void, { contenidos?: Pregunta[] }>(`${path}/faq`, { quiet: true });
    this.bases = this.api.get<void, { bases?: string }>(`${path}/bases`);
  }
}

const PUNTOS: Lookup = { texto: 'Puntos', state: 'banca.programa.menu' };
const MILLAS: Lookup = { ...PUNTOS, texto: 'Millas' };

@Injectable({ providedIn: 'root' })
export class PuntosOrvalentaResource extends ProgramaResource {
  readonly aptaPuntos = this.api.get<void, unknown>('/privado/puntos/aptaPuntos');
  readonly getPuntos = this.api.get<void, { puntos?: Puntos }>('/privado/puntos');
  readonly getSaldo = this.api.get<void, { saldo?: { balance?: Cifra } }>('/privado/puntos/saldo');
  readonly adherir = this.api.act(
    this.api.post<{ correo: string; aceptaComunicacion: boolean; intereses: Interes[] }, { alta?: { nroCuentaPuntos?: Id } }>(
      '/privado/puntos/adherir',
    ),
    PUNTOS,
    { speaks: true },
  );
  readonly getDatosInteres = this.api.get<void, { datoInteres?: { datosInteres?: Interes[] } }>('/privado/puntos/datosInteres');
  /**
   * The outer `rubros` wraps both lists, the categories and the ranges, which is why `FiltrosCtrl`
   * unwraps it once before reading either.
   */
  readonly getRubros = this.api.get<void, { rubros?: { rubros?: Rubro[]; rangos?: Rango[] } }>('/privado/puntos/rubros');
  /**
   * The argument's keys have the same names as the placeholders in the path; rename them together.
   */
  readonly getCatalogo = this.api.get<{ idRubro: Id; idRango: Id }, { catalogo?: { recompensas?: Recompensa[] } }>(
    '/privado/puntos/catalogo/:idRubro/:idRango',
  );
  readonly getDetalle = this.api.get<{ idRecompensa: Id }, { detalle?: Recompensa }>('/privado/puntos/catalogo/detalle/:idRecompensa');
  readonly getProvincias = this.api.get<void, { provincias?: Provincia[] }>('/privado/puntos/provincias');
  /** The text of a success comes as `errorMessage`. */
  readonly canjear = this.api.act(this.api.post<PedidoCanje, { errorMessage?: string }>('/privado/puntos/canjear'), PUNTOS);

  constructor() {
    super('/privado/puntos', PUNTOS);
  }
}

@Injectable({ providedIn: 'root' })
export class MillasResource extends ProgramaResource {
  readonly aptaMillas = this.api.get<void, { persona?: { adherido?: boolean; habilitado?: boolean } }>('/privado/millas/aptaMillas');
  /**
   * Not shared in the base class because the answer differs: a set of totals here, a single
   * balance for the points.
   */
  readonly getSaldo = this.api.get<void, { millas?: Millas }>('/privado/millas/saldo');
  readonly adherir = this.api.act(this.api.post<{ correo: string }, unknown>('/privado/millas/adherir'), MILLAS);

  constructor() {
    super('/privado/millas', MILLAS);
  }
}
