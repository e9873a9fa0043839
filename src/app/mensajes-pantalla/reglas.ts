import type { UltimaVista } from '../core/database/pop-up-log';

/** Whether a notification shows on this visit; `reiniciar` does not show it, and counts its days anew. */
export type Decision = 'mostrar' | 'ocultar' | 'reiniciar';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Views are logged in the time of Buenos Aires, written as if it were UTC. */
export const ahoraEnBuenosAires = (): Date => new Date(Date.now() - 3 * HOUR);

const diasDesde = (fecha: string, ahora: Date) => (ahora.getTime() - Date.parse(fecha)) / DAY;

/** A picture comes back in every second window of a day that opens after its `periodicidad`; with 1 it comes once. */
export function reglaPopup(periodicidad: number, vista: UltimaVista | null): Decision {
  if (!vista?.fechaUltimaVista) return 'mostrar';
  // Counted from the device's clock as it is: a picture may come back three hours early.
  const dias = diasDesde(vista.fechaUltimaVista, new Date());
  const mostrado = vista.seMostroPopup === 'true';
  if (periodicidad === 1) return dias < 1 && !mostrado ? 'mostrar' : 'ocultar';
  if (dias < periodicidad) return 'ocultar';
  return dias < periodicidad + 1 && !mostrado ? 'mostrar' : 'reiniciar';
}

/** A banner shows all through the session that brought it; with 2 or 4 also on a day so long after the last time. */
export function reglaAviso(periodicidad: number, vista: UltimaVista | null, idSesion: number): Decision {
  if (!vista?.fechaUltimaVista || vista.idSesionAnterior === idSesion) return 'mostrar';
  const dias = diasDesde(vista.fechaUltimaVista, ahoraEnBuenosAires());
  if (periodicidad === 1 || dias < periodicidad) return 'ocultar';
  return dias < periodicidad + 1 ? 'mostrar' : 'reiniciar';
}
