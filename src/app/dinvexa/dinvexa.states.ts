/*
 * Ties the cash order states to their addresses and loads each screen's code only when its state
 * is opened.
 */
import { branch, screen } from '../core/navigation/states';
import type { Borrador, Listas } from './orden';

const LISTADO = 'banca.dinvexa.listado';
type Params = { listas: Listas; data: Borrador };

/**
 * The confirmation destructures `data` as soon as it is created, so it can't open without a draft.
 */
export const dinvexaStates = {
  'banca.dinvexa': branch('/dinvexa'),
  'banca.dinvexa.listado': screen<{ listas?: Listas }>('/dinvexa/listado', () => import('./listado.ctrl').then((m) => m.DinvexaCtrl)),
  'banca.dinvexa.nuevaOrdenDinvexa': screen<Params>('/dinvexa/nueva', () => import('./nueva.ctrl').then((m) => m.NuevaOrdenCtrl)).needs(
    'data',
    LISTADO,
  ),
  'banca.dinvexa.detalleOrdenDinvexa': screen<Params>('/dinvexa/detalle', () =>
    import('./detalle.ctrl').then((m) => m.DinvexaDetalleCtrl),
  ).needs('data', LISTADO),
};
