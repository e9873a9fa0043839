/*
 * Maps two child paths under one account's route to the same lazily imported screen; they differ
 * only in the `pestana` value preset for it.
 */
import { branch, screen } from '../core/navigation/states';
import type { MovimientosParams } from './movimientos.ctrl';

const movimientos = (url: string, pestana: MovimientosParams['pestana']) =>
  screen<MovimientosParams>(url, () => import('./movimientos.ctrl').then((m) => m.MovimientosCtrl)).preset({ pestana });

export const movimientosStates = {
  'banca.movimientos': branch('/movimientos/:idCuenta'),
  'banca.movimientos.ultimos': movimientos('/ultimos', 'getUltimos'),
  'banca.movimientos.mesAnterior': movimientos('/mesanterior', 'mesAnterior'),
};
