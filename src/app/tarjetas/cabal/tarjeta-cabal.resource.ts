/*
 * Declares the bank's Cabal operations as typed functions, one per endpoint. Queries are plain
 * requests. Changes that need no signature are wrapped in `api.act` together with an entry of
 * `CONSULTAS`, the screen where their effect can be checked. The two signed operations carry the
 * second factor in the same request as the data. Being fields and not methods, the functions can
 * be handed over without their object, as `Vigentes` and `TarjetaCabalService.pedir` receive them.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../../core/http/api';
import type { Lookup } from '../../core/http/lost-answer';
import type { RespuestaDesafio, ResultadoFirma, TipoSegundoFactor } from '../../segundo-factor';
import type { DisponibleCabal } from '../tarjetas.model';
import type * as M from './cabal.model';

/** `clave` is the login password or the mobile key's code. */
export interface FactorCabal {
  /**
   * Needed to tell the factors apart, because `firmarCon` writes both the login password and the
   * mobile code to `clave`.
   */
  tipoSegundoFactor: TipoSegundoFactor;
  clave?: string;
  /**
   * `firmarCon` fills this pair from `coordenadaA` and `coordenadaB`, in that order.
   */
  coord1?: string;
  coord2?: string;
}

/**
 * For the requests that identify the account by its number alone, without `componente`.
 */
type Cuenta = Pick<M.DeCuenta, 'nroCuenta'>;

/** The screens where the customer checks a change whose answer was lost. */
export const CONSULTAS = {
  avisos: { texto: 'Avisos de Viaje', state: 'banca.aviso-de-viaje' },
  rubros: { texto: 'Rubros', state: 'banca.tarjeta-cabal-bloqueo-tarjeta' },
  limites: { texto: 'Límites', state: 'banca.tarjeta-cabal-limite-tarjeta' },
  planes: { texto: 'Cuotificaciones', state: 'banca.tarjeta-cabal-cuotificacion' },
  virtuales: { texto: 'Tarjetas Virtuales', state: 'banca.tarjeta-cabal-tvirtual' },
} as const satisfies Record<string, Lookup>;

@Injectable({ providedIn: 'root' })
export class TarjetaCabalResource {
  /**
   * Must stay above the other fields: initialisers run from top to bottom, and the ones below use
   * it at once.
   */
  private readonly api = inject(Api);

  /**
   * Source of `componente`, which the account search copies into the chosen account before any
   * screen's request goes out.
   */
  readonly findCuentasCabal = this.api.post<void, { cuentas?: { numeroCuenta: string; componente?: string }[] }>(
    '/privado/tarjeta/cabal/findCuentas',
  );
  /**
   * Serves twice: the account search calls it to make sure that there are cards, and `PorTarjeta`
   * to get the ones it shows.
   */
  readonly findTarjetasPorCuenta = this.api.post<M.DeCuenta, M.PlasticoCabal[]>('/privado/tarjeta/cabal/findTarjetasPorCuenta');
  readonly findDisponibles = this.api.post<Cuenta, { tarjetas?: DisponibleCabal[] }>('/privado/tarjeta/cabal/disponibles');
  /**
   * Asks for the challenge and takes no data; `pedirFirma` turns the answer into an `Entrega`.
   */
  readonly solicitarFirma = this.api.post<void, RespuestaDesafio>('/privado/tarjeta/cabal/solicitarFirma');

  readonly findPaises = this.api.get<void, { paises?: M.DestinoViaje[] }>('/privado/tarjeta/cabal/findPaises');
  readonly findAvisosViaje = this.api.post<M.DeCuenta, M.AvisoViajeCabal[]>('/privado/tarjeta/cabal/findAvisosViaje');
  /**
   * One notice can cover several cards, hence `idTarjetas`, while the removal below names a single
   * card.
   */
  readonly avisoViaje = this.api.act(
    this.api.post<M.DeCuenta & M.Viaje & { idTarjetas: string[] }, unknown>('/privado/tarjeta/cabal/avisoViaje'),
    CONSULTAS.avisos,
  );
  readonly eliminarAvisoViaje = this.api.act(
    this.api.post<M.DeTarjeta & M.Viaje, unknown>('/privado/tarjeta/cabal/eliminarAvisoViaje'),
    CONSULTAS.avisos,
  );

  /**
   * `rubros` may be null as well as absent, so callers pass it through `listaDe` or `itemsDe`.
   */
  readonly findRubroPorTarjeta = this.api.post<M.DeTarjeta, { rubros?: M.RubroCabal[] | null }>(
    '/privado/tarjeta/cabal/findRubroPorTarjeta',
  );
  /** `activos` are the texts "true" and "false". */
  readonly bloquearRubro = this.api.act(
    this.api.post<M.DeTarjeta & { idRubros: M.RubroCabal['id'][]; activos: string[] }, unknown>('/privado/tarjeta/cabal/bloquearRubro'),
    CONSULTAS.rubros,
  );
  /**
   * The inner `limites` holds the categories with a limit of their own; beside it come the general
   * minimum and maximum. Hence the double `limites` when reading the answer.
   */
  readonly findLimites = this.api.post<M.DeTarjeta, { limites?: M.LimitesCabal }>('/privado/tarjeta/cabal/findLimites');
  /**
   * Changes one category per call. The type admits only true for `rubroActivo`, so this request
   * can't be used to block a category; `bloquearRubro` does that.
   */
  readonly modificarLimite = this.api.act(
    this.api.post<M.DeTarjeta & { limite: number; idRubro: M.RubroCabal['id']; rubroActivo: true }, unknown>(
      '/privado/tarjeta/cabal/modificarLimite',
    ),
    CONSULTAS.limites,
  );

  readonly findCuotificaciones = this.api.post<M.DeCuenta, M.CuotificacionVigente[]>('/privado/tarjeta/cabal/findCuotificaciones');
  /**
   * `cuotasRestantes` goes back as the bank listed it, number or text, without conversion.
   */
  readonly cancelarCuotificacion = this.api.act(
    this.api.post<M.DeTarjeta & { idCuotificacion: number | string; cuotasRestantes: number | string }, unknown>(
      '/privado/tarjeta/cabal/cancelarCuotificacion',
    ),
    CONSULTAS.planes,
  );
  readonly findInformacionDeCuenta = this.api.post<M.DeCuenta, { cuotificacion?: M.CondicionesCuotificacion }>(
    '/privado/tarjeta/cabal/findInformacionDeCuenta',
  );
  /**
   * Takes the request without card data or factor and answers with the figures of the plan.
   */
  readonly validarCuotificacion = this.api.post<M.PedidoCuotificacion, { calculo?: M.Calculo }>(
    '/privado/tarjeta/cabal/validarCuotificacion',
  );
  /**
   * Repeats the request that was validated and adds the factor and the data typed from the card.
   * It isn't wrapped in `api.act`: its answer has the shape that `firmarCon` interprets, where a
   * `mensaje` means that the operation wasn't done.
   */
  readonly firmarCuotificacion = this.api.post<
    FactorCabal & M.PedidoCuotificacion & { CVV2: string; vencimiento: string },
    ResultadoFirma & { cuotificacion?: M.Calculo }
  >('/privado/tarjeta/cabal/firmarCuotificacion');

  readonly findTarjetasVirtuales = this.api.post<M.DeCuenta, M.TarjetaVirtualCabal[]>('/privado/tarjeta/cabal/findTarjetasVirtuales');
  /**
   * Here `idTarjeta` is the virtual card's own, whereas the creation below takes that of the
   * physical card.
   */
  readonly eliminarTarjetaVirtual = this.api.act(
    this.api.post<M.DeTarjeta, unknown>('/privado/tarjeta/cabal/eliminarTarjetaVirtual'),
    CONSULTAS.virtuales,
  );
  /**
   * Signs and creates in one call, so a repeated call is a new request for a card. `pan` and `cvv`
   * are optional because an answer may come without them.
   */
  readonly crearTarjetaVirtual = this.api.post<
    FactorCabal & M.DeTarjeta & { limite: number; vencimiento: string },
    ResultadoFirma & { pan?: string; cvv?: string }
  >('/privado/tarjeta/cabal/firmarAltaTarjetaVirtual');

  /** Between two instants, in ISO form. */
  readonly findDebitosAutomaticos = this.api.post<Cuenta & { fechaDesde: string; fechaHasta: string }, { debitos?: M.DebitoAutomatico[] }>(
    '/privado/tarjeta/cabal/findDebitosAutomaticos',
  );
  readonly findInformeAnual = this.api.post<Cuenta, { consumosProcesados?: M.ConsumoPeriodo[] }>('/privado/tarjeta/cabal/findInformeAnual');
}
