/*
 * Declares the routes of the shop screens: a parent at '/red' with a list and a detail by `id`,
 * each loaded lazily.
 */
import { branch, screen, withPublicTwins } from '../core/navigation/states';

export const redStates = withPublicTwins({
  'banca.red': branch('/red', () => import('./red.ctrl').then((m) => m.RedCtrl)),
  'banca.red.listado': screen('/listado', () => import('./listado.ctrl').then((m) => m.RedListadoCtrl)),
  'banca.red.detalle': screen<{ id: string | number }>('/detalle/:id', () => import('./detalle.ctrl').then((m) => m.RedDetalleCtrl)),
});
