/*
 * Serves branch appointments: a client asks for branches, procedures, non-working days and time
 * slots, and then books, lists or cancels. Bookings live in a per-customer list, which `reservar`
 * fills both on request and once during registration for two of the usual customers. The slots are
 * the same for every branch, procedure and future day, and booking one doesn't use it up.
 */
import type { Franja, Turno, TurnosFilialesResource as Turnos } from '../../src/app/turnos-filiales/turnos.resource';
import { Api, Bank, Cliente, dia, diaDe, diaHabil, esHabil, hoy, instante, refuse, stateOf, sucursales } from '../ground';

/**
 * The order matters, because a branch offers the first entries up to its count: '004' has 2 and so
 * offers Depósitos and Extracciones.
 */
const tramites = [
  { id: 1, area: 'Caja', nombreTotem: 'Depósitos', descripcion: 'A' },
  { id: 2, area: 'Caja', nombreTotem: 'Extracciones', descripcion: 'A' },
  { id: 3, area: 'Plataforma', nombreTotem: 'Retiro de tarjetas', descripcion: 'B' },
  { id: 4, area: 'Tesoro', nombreTotem: 'Cajas de seguridad', descripcion: 'C' },
];

/** The branches that take appointments, and how many of the procedures each offers. */
const habilitadas: Record<string, number> = { '001': 4, '002': 3, '004': 2, '006': 3 };

/**
 * Gives ids 1 to 5 with half-hour slots from 10:00 to 10:30 up to 14:00 to 14:30.
 */
const franjas = (['ALTA', 'MEDIA', 'BAJA', 'COMPLETO', 'ALTA'] as const).map((nivelDisponibilidad, i): Franja => ({
  id: i + 1,
  horaDesde: `${10 + i}:00`,
  horaHasta: `${10 + i}:30`,
  nivelDisponibilidad,
}));

/**
 * `fijo` marks an appointment that can't be cancelled.
 */
const turnosDe = stateOf<Cliente, (Turno & { fijo?: boolean })[]>(() => []);

export function turnosFiliales(api: Api, bank: Bank): void {
  function reservar(cliente: Cliente, ou: unknown, idTramite: unknown, fecha: string, franja: Franja, fijo = false) {
    // Compared strictly with the numeric ids, so a procedure id sent as text is refused.
    const tramite = tramites.find(({ id }) => id === idTramite) ?? refuse('El trámite no existe.');
    const id = bank.nuevoId();
    turnosDe(cliente).push({
      id, fijo, numero: `T${id}`, areaTramite: tramite.area, nombreTramite: tramite.nombreTotem, ouFilial: `OU-F-${ou}`,
      nombreFilial: sucursales.find(({ businessPK }) => businessPK === ou)?.description,
      fechaReserva: instante(fecha), fechaDesdeFH: franja.horaDesde, fechaHastaFH: franja.horaHasta,
    }); // prettier-ignore
    return `T${id}`;
  }

  // Runs at registration, so both customers start with an appointment: procedure 3 in the last
  // slot, at 14:00, marked as `fijo`.
  for (const { cliente } of [bank.habituales.elena, bank.habituales.bruno]) reservar(cliente, '002', 3, diaHabil(dia(1)), franjas[4], true);

  api.get<Turnos['getFilialesHabilitadas']>('/privado/turnosFiliales/getFilialesHabilitadas', () => ({
    turnosFiliales: { turnosFilialesDTO: Object.keys(habilitadas).map((codigo) => ({ nombreFilial: `${codigo} - Filial` })) },
  }));

  api.get<Turnos['getTramitesDisponibles']>('/privado/turnosFiliales/getTramitesDisponibles/:ou/:idDidivi', ({ params }) => ({
    turnosTramitesDisponiblesDTO: { turnosTramitesDTO: tramites.slice(0, habilitadas[params.ou]) },
  }));

  api.get<Turnos['getFeriadosYFechaHasta']>('/privado/feriados/feriadosyfechahasta/:fechaDesde/:cantDias', ({ params }) => {
    // Turns eight digits in a row into the hyphenated form that is passed to `dia`.
    const desde = params.fechaDesde.replace(/(....)(..)(..)/, '$1-$2-$3');
    // Offsets start at 1, so the start date itself is left out; a count of 3 gives the three days
    // after it.
    const dias = Array.from({ length: Number(params.cantDias) }, (_, i) => dia(i + 1, desde));
    // The last element is the end of the range even if it is a working day, and if it isn't, that
    // day appears twice. A client must tell it by its position. The count has to be at least 1 for
    // there to be a last day.
    return [...dias.filter((fecha) => !esHabil(fecha)), dias.at(-1)!].map((fecha) => ({ fecha: instante(fecha) }));
  });

  // Today has no free times.
  api.get<Turnos['getHorariosFiliales']>('/privado/turnosFiliales/getHorariosFiliales/:ou/:idTramite/:idDidivi/:fecha', ({ params }) => ({
    turnosHorarios: { turnosHorariosDTO: diaDe(params.fecha) > hoy() ? franjas : [] },
  }));

  api.post<Turnos['generarTurnos']>('/privado/turnosFiliales/generarTurnos', ({ usuario: { cliente }, body }) => {
    const fecha = diaDe(body.fechaReserva);
    const franja = franjas.find(({ id }) => id === body.idFranjaHoraria) ?? refuse('La franja horaria no existe.');
    // Compares with `instante(fecha)` because that is how `reservar` stores the day. The branch
    // plays no part: one customer can't hold two appointments at the same time anywhere.
    if (turnosDe(cliente).some((turno) => turno.fechaReserva === instante(fecha) && turno.fechaDesdeFH === franja.horaDesde)) {
      return { generarTurnosDisponiblesDTO: null, errorMessage: 'Usted ya tiene un turno en ese horario.' };
    }
    const numero = reservar(cliente, body.ouFilial, body.idTramite, fecha, franja);
    return { generarTurnosDisponiblesDTO: { generarTurnosDisponiblesDTO: { numero } } };
  });

  api.get<Turnos['getAllTurnos']>('/privado/turnosFiliales/getAllTurnos/:idDidivi', ({ usuario }) => ({
    obtenerTurnosDisponiblesDTO: { obtenerTurnosDisponiblesDTO: turnosDe(usuario.cliente) },
  }));

  api.get<Turnos['deleteTurnosFiliales']>('/privado/turnosFiliales/deleteTurnosFiliales/:id', ({ usuario, params }) => {
    const propios = turnosDe(usuario.cliente);
    // A fixed appointment is skipped here, so it gets the same answer as an unknown id. The check
    // for a negative index must come before the splice, which would otherwise remove the last
    // appointment.
    const lugar = propios.findIndex(({ id, fijo }) => String(id) === params.id && !fijo);
    if (lugar < 0) return { errorCode: -1, errorMessage: 'El turno ya no puede cancelarse.' };
    propios.splice(lugar, 1);
    return { errorCode: 0 };
  });
}
