/*
 * Registers the `banca.resumen` branch and its two screens, each loaded on demand. The query
 * screen declares `data` as needed and names the start screen beside it.
 */
import { branch, screen } from '../core/navigation/states';
import type { FiltroResumen } from './filtro-resumen';

export const resumenStates = {
  'banca.resumen': branch('/resumen'),
  'banca.resumen.inicio': screen<{ data?: FiltroResumen }>('/inicio/', () => import('./resumen.ctrl').then((m) => m.ResumenCtrl)),
  'banca.resumen.consulta': screen<{ data: FiltroResumen }>('/consulta/', () =>
    import('./consulta.ctrl').then((m) => m.ConsultaCtrl),
  ).needs('data', 'banca.resumen.inicio'),
};
