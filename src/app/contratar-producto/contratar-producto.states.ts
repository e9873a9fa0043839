/*
 * Maps the contracting screens to their paths and loads each controller through a dynamic import.
 * The terms and signature screens take a `producto`, and both name the list beside that
 * requirement.
 */
import { branch, screen } from '../core/navigation/states';
import type { Producto } from './contratar-producto.service';

const listado = 'banca.contratarProducto.listado';
/**
 * Fixes the parameter type without calling `screen`, so both routes share it.
 */
const conProducto = screen<{ producto: Producto }>;

export const contratarProductoStates = {
  'banca.contratarProducto': branch('/contratarProducto'),
  'banca.contratarProducto.listado': screen('/listado', () => import('./listado.ctrl').then((m) => m.ContratarProductoCtrl)),
  'banca.contratarProducto.tyc': conProducto('/tyc', () => import('./tyc.ctrl').then((m) => m.ContratarProductoTycCtrl)).needs(
    'producto',
    listado,
  ),
  'banca.contratarProducto.sf': conProducto('/sf', () => import('./sf.ctrl').then((m) => m.ContratarProductoSFCtrl)).needs(
    'producto',
    listado,
  ),
};
