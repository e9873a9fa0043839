/*
 * Maps the paths of the prepared operations to a list and a detail screen, and imports each
 * screen's code only when its loader runs. The detail is marked once on activa, the parameter that
 * activating passes.
 */
import { branch, screen } from '../core/navigation/states';
import type { DetalleParams } from './op-detalle.ctrl';
import type { ListadoParams } from './operaciones-preparadas.ctrl';

const listado = () => import('./operaciones-preparadas.ctrl').then((m) => m.OperacionesPreparadasCtrl);
const detalle = () => import('./op-detalle.ctrl').then((m) => m.OpDetalleCtrl);

export const operacionesPreparadasStates = {
  'banca.operacionespreparadas': branch('/operacionespreparadas'),
  'banca.operacionespreparadas.listado': screen<ListadoParams>('/listado', listado),
  'banca.operacionespreparadas.detalle': screen<DetalleParams>('/detalle', detalle).once('activa'),
};
