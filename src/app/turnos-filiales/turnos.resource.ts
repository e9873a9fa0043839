/*
 * Declares the HTTP requests behind the appointment screens and the shape of what they answer.
 * `Api` turns each path into a function whose parameters carry the names of the path's `:`
 * segments. `Respuesta` types the wrapped contents as possibly missing, so `TurnosFilialesService`
 * has to unwrap them before a screen sees them. Booking and cancelling also go through `act`,
 * which receives the `TURNOS` lookup.
 */
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { BankDate } from '../shared/calendar/dates';

/**
 * May be missing, so callers can pass on an optional id such as `tramite?.id` without a check.
 */
export type Id = string | number | null | undefined;

export interface Tramite {
  id: Id;
  area: string;
  nombreTotem: string;
  descripcion?: string;
}

export interface Franja {
  id: Id;
  horaDesde: string;
  horaHasta: string;
  nivelDisponibilidad: 'ALTA' | 'MEDIA' | 'BAJA' | 'COMPLETO';
}

export interface Turno {
  id: Id;
  numero?: Id;
  areaTramite?: string;
  nombreTramite?: string;
  nombreFilial?: string;
  /** The branch's code starts at the sixth character. */
  ouFilial?: string;
  fechaReserva?: BankDate;
  fechaDesdeFH?: string;
  fechaHastaFH?: string;
}

interface PedidoTurno {
  ouFilial: Id;
  idTramite: Id;
  idPersonaDidivi: Id;
  /**
   * Milliseconds since 1970 in UTC: 1 January 2025 goes out as 1735689600000.
   */
  fechaReserva: number;
  idFranjaHoraria: Id;
}

/** If the answer lacks its `Parte`, the reason is in `errorMessage`. */
type Respuesta<Parte extends string, Contenido> = Partial<Record<Parte, Contenido | null>> & { errorMessage?: string };

/**
 * `state` repeats a key of `turnosStates`, so both have to be renamed together.
 */
const TURNOS: Lookup = { texto: 'Turnos Vigentes', state: 'banca.turnosFiliales.turnosVigentes' };

@Injectable({ providedIn: 'root' })
export class TurnosFilialesResource {
  private readonly api = inject(Api);

  /** Each `nombreFilial` begins with the branch's code. */
  readonly getFilialesHabilitadas = this.api.get<void, Respuesta<'turnosFiliales', { turnosFilialesDTO?: { nombreFilial?: string }[] }>>(
    '/privado/turnosFiliales/getFilialesHabilitadas',
  );
  readonly getTramitesDisponibles = this.api.get<
    { ou: Id; idDidivi: Id },
    Respuesta<'turnosTramitesDisponiblesDTO', { turnosTramitesDTO?: Tramite[] }>
  >('/privado/turnosFiliales/getTramitesDisponibles/:ou/:idDidivi');
  /**
   * For branch 12, procedure 3 and customer 77 the path ends in `/12/3/77/` and the day in
   * milliseconds.
   */
  readonly getHorariosFiliales = this.api.get<
    { ou: Id; idTramite: Id; idDidivi: Id; fecha: number },
    Respuesta<'turnosHorarios', { turnosHorariosDTO?: Franja[] }>
  >('/privado/turnosFiliales/getHorariosFiliales/:ou/:idTramite/:idDidivi/:fecha');
  /**
   * The wrapper and the list inside it share one name, so a caller has to read that name twice.
   */
  readonly getAllTurnos = this.api.get<
    { idDidivi: Id },
    Respuesta<'obtenerTurnosDisponiblesDTO', { obtenerTurnosDisponiblesDTO?: Turno[] }>
  >('/privado/turnosFiliales/getAllTurnos/:idDidivi');
  readonly generarTurnos = this.api.act(
    this.api.post<PedidoTurno, Respuesta<'generarTurnosDisponiblesDTO', { generarTurnosDisponiblesDTO?: { numero?: Id } }>>(
      '/privado/turnosFiliales/generarTurnos',
    ),
    TURNOS,
    { speaks: true },
  );
  readonly deleteTurnosFiliales = this.api.act(
    this.api.get<{ id: Id }, unknown>('/privado/turnosFiliales/deleteTurnosFiliales/:id'),
    TURNOS,
  );
  /** Returns the holidays. The last entry is no holiday, but the last day that can be booked. */
  readonly getFeriadosYFechaHasta = this.api.get<{ fechaDesde: string; cantDias: string }, { fecha: BankDate }[]>(
    '/privado/feriados/feriadosyfechahasta/:fechaDesde/:cantDias',
  );
}
