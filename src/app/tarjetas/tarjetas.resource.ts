/*
 * Declares the HTTP calls about debit and credit cards as ready-made fields of one injectable.
 * Each field is built once from the shared `Api` with a path and the types of its request and
 * answer, and a screen then calls it like a function. Nothing is kept here between calls, so what
 * an answer means, and what to do when a list is missing, is up to the screens.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { RespuestaCreacion, RespuestaDesafio } from '../segundo-factor';
import type * as M from './tarjetas.model';

/**
 * The list is optional because an answer may come without it, so a reader has to allow for
 * undefined as well as for an empty array.
 */
type Tarjetas<T> = { tarjetas?: T[] };
type Limites = { limites?: M.ClaseLimiteDebito[] };
/** Expiry dates travel as "YYMM". */
type Habilitacion = { numeroTarjeta: string; sourceAccountId: string | null; conFirma: true };
/**
 * Joined with `Habilitacion` to make the body that enables a credit card. A debit card sends its
 * expiry as `vencimiento` instead.
 */
type HabilitacionCredito = { fechaVencimiento: string; apellidoNombre?: string; titular?: boolean; empresa?: boolean; cuenta: string };
/**
 * Just the id and card account of each debit go out. `idCuentaOrigen` is the number 0 when the
 * customer has no account to name.
 */
type StopDebit = { listaStopDebit: Pick<M.DebitoDeResumen, 'id' | 'cuentaTarjeta'>[]; idCuentaOrigen: string | 0 };

/** Fields that this change doesn't use are sent as a blank or 0. */
interface CambioCuenta {
  sourceAccountId: string;
  numeroTarjetaDebito: string;
  tarjeta: string;
  ctaPrincipalDomestica: string;
  /**
   * A single space when no account abroad is chosen.
   */
  ctaPrincipalExterior: string;
  cuentaNueva: ' ';
  descCuentaNueva: ' ';
  descTipoCuentaNueva: ' ';
  amount: 0;
  cuenta: 0;
}

@Injectable({ providedIn: 'root' })
export class TarjetasResource {
  /**
   * Has to stay above the fields that follow: class fields are initialised in order, and those
   * read `this.api` while the instance is being built.
   */
  private readonly api = inject(Api);

  readonly getResumenesBuzon = this.api.get<void, Tarjetas<M.ResumenBuzonTarjeta>>('/privado/tarjeta/resumenBuzon');
  /** Mastercard accounts are requested as "cabal" too. */
  readonly getMovimientosCuenta = this.api.post<{ tipo: 'visa' | 'cabal'; nroCuenta: string }, M.UltimosMovimientos>(
    '/privado/tarjeta/:tipo/movimientosCuenta',
  );
  /** The limits of the given Visa cards. Those of Cabal cards come from `findDisponibles`. */
  readonly getResumen = this.api.post<string[], M.ResumenesVisa>('/privado/tarjeta/visa/resumen');

  readonly getTarjetasDebito = this.api.get<void, Tarjetas<M.TarjetaDebitoCabal>>('/privado/debito/tarjetas');
  readonly getLimitesTarjetas = this.api.get<void, Limites>('/privado/debito/limites');
  readonly getLimitesTemporalesRetiro = this.api.get<void, Limites>('/privado/debito/limitesTemporalesRetiro');
  readonly solicitarCambio = this.api.create<M.SolicitudCambioLimite, RespuestaCreacion>('/privado/debito/solicitud');
  /**
   * Purchases come grouped under a key per card, so sorting them by date is done within each
   * group.
   */
  readonly getMovimientos = this.api.get<{ idCuenta: string }, { movimientosTarjeta?: Record<string, M.MovimientoDebito[]> }>(
    '/privado/debito/movimientos/:idCuenta',
  );
  readonly getCuentasVinculadas = this.api.get<{ numeroTarjeta: string }, { cuentas?: M.CuentaVinculadaDebito[] }>(
    '/privado/debito/cuentasVinculadas/:numeroTarjeta',
  );
  readonly cambioCuentaTarjetaDebito = this.api.create<CambioCuenta, RespuestaCreacion>('/privado/debito/cambioCuentaTarjetaDebito/true');
  readonly habilitarTarjetaDebito = this.api.create<Habilitacion & { vencimiento: string }, RespuestaCreacion>(
    '/privado/debito/habilitartd',
  );
  readonly denunciarTarjetaDebito = this.api.create<{ numeroTarjeta: string; codigoMotivo: string }, RespuestaCreacion>(
    '/privado/debito/denunciar',
  );

  readonly findTarjetasPorHabilitar = this.api.get<void, Tarjetas<M.CuentaPorHabilitar>>('/privado/tarjeta/cabal/findTarjetasPorHabilitar');
  readonly validarFechaVtoTC = this.api.post<{ nroTarjeta: string; fechaVto: string; cuenta: string }, { fechaValida?: boolean }>(
    '/privado/tarjeta/cabal/validarFechaVtoTC',
  );
  readonly habilitarTarjetaCredito = this.api.create<Habilitacion & HabilitacionCredito, RespuestaCreacion>(
    '/privado/tarjeta/cabal/habilitarTC',
  );

  readonly findStopDebit = this.api.get<void, { listaStopDebit?: M.DebitoDeResumen[] }>('/privado/stopdebit/findStopDebit');
  /** Creates the operation that stops automatic debits of card statements. */
  readonly aceptarTyC = this.api.create<StopDebit, RespuestaCreacion>('/privado/stopdebit/solicitudStopDebit/s');

  readonly getTarjetasCredito = this.api.get<void, Tarjetas<M.TarjetaCreditoCabal>>('/privado/tarjeta/cabal/tarjetas');
  readonly motivosReposicion = this.api.get<void, { motivos?: M.MotivoReposicion[] }>('/privado/solicitud/motivosReposicion');
  /**
   * The challenge is at the top level here, not inside `solicitarFirmaResponse`. An answer without
   * `idOperacion` means that no operation was created to sign.
   */
  readonly solicitudResposicionTarjetaSegura = this.api.create<
    { ultimosNrosTarjeta: string; nombre?: string; motivo: string },
    RespuestaDesafio & { idOperacion?: number }
  >('/privado/solicitud/reposicion');
}
