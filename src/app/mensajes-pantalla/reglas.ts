import type { UltimaVista } from '../core/database/pop-up-log';

/** Whether to show a notification on this visit. `reiniciar` hides it and starts to count its days again. */
export type Decision = 'mostrar' | 'ocultar' | 'reiniciar';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Views are logged in the time of Buenos Aires, written as if it were UTC. */
export const ahoraEnBuenosAires = (): Date => new Date(Date.now() - 3 * HOUR);

const diasDesde = (fecha: string, ahora: Date) => (ahora.getTime() - Date.parse(fecha)) / DAY;

/**
 * With `periodicidad` 1, a picture is shown only once. Otherwise the first visit after that many days shows nothing and
 * restarts the count (`reiniciar`), and the picture is shown again on a visit exactly that many days after a restart.
 */
export function reglaPopup(periodicidad: number, vista: UltimaVista | null): Decision {
  if (!vista?.fechaUltimaVista) return 'mostrar';
  // Unlike `reglaAviso`, this compares with UTC, not with Buenos Aires time: a picture may be shown three hours early.
  const dias = diasDesde(vista.fechaUltimaVista, new Date());
  const mostrado = vista.seMostroPopup === 'true';
  if (periodicidad === 1) return dias < 1 && !mostrado ? 'mostrar' : 'ocultar';
  if (dias < periodicidad) return 'ocultar';
  return dias < periodicidad + 1 && !mostrado ? 'mostrar' : 'reiniciar';
}

/**
 * A banner is shown during the whole session that first brought it. With `periodicidad` 2 or 4, it is shown again on a visit
 * exactly that many days after its last view; a later visit only restarts the count.
 */
export function reglaAviso(periodicidad: number, vista: UltimaVista | null, idSesion: number): Decision {
  if (!vista?.fechaUltimaVista || vista.idSesionAnterior === idSesion) return 'mostrar';
  const dias = diasDesde(vista.fechaUltimaVista, ahoraEnBuenosAires());
  if (periodicidad === 1 || dias < periodicidad) return 'ocultar';
  return dias < periodicidad + 1 ? 'mostrar' : 'reiniciar';
}
