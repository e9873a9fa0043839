import { expect, it, vi } from 'vitest';
import { ahoraEnBuenosAires, reglaAviso, reglaPopup } from './reglas';

const now = Date.parse('2026-12-24T12:00:00Z');

/** The log's entry of a notification that was last seen `dias` days ago. */
function vista(dias: number, more: { mostrado?: boolean; idSesionAnterior?: number } = {}) {
  vi.useFakeTimers({ now: now - dias * 86_400_000 });
  const fechaUltimaVista = ahoraEnBuenosAires().toISOString();
  vi.setSystemTime(now);
  return { fechaUltimaVista, seMostroPopup: String(!!more.mostrado), idSesionAnterior: more.idSesionAnterior ?? 1 };
}

it.each([
  [1, 0.5, true, 'ocultar'],
  [2, 1.8, false, 'ocultar'],
  [2, 1.9, false, 'mostrar'],
  [2, 2.5, true, 'reiniciar'],
  [2, 3.5, false, 'reiniciar'],
  [4, 3, false, 'ocultar'],
  [4, 4.5, false, 'mostrar'],
])('a picture of every %i days, seen %f days ago, shown then: %s: %s', (periodicidad, dias, mostrado, decision) => {
  expect(reglaPopup(periodicidad, vista(dias, { mostrado }))).toBe(decision);
});

it.each([
  [1, 0.1, 7, 'mostrar'],
  [1, 0.1, 8, 'ocultar'],
  [2, 1.9, 8, 'ocultar'],
  [2, 2.5, 8, 'mostrar'],
  [2, 4, 8, 'reiniciar'],
  [2, 4, 7, 'mostrar'],
  [4, 4.5, 8, 'mostrar'],
])('a banner of every %i days, seen %f days ago in session 7, in session %i: %s', (periodicidad, dias, idSesion, decision) => {
  expect(reglaAviso(periodicidad, vista(dias, { idSesionAnterior: 7 }), idSesion)).toBe(decision);
});
