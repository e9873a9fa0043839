/*
 * Maps the proof of life's states to paths and to screens that are loaded when needed. Signing
 * depends on `entrega`, and names the statement, where it is made, as the state to fall back on.
 */
import { branch, screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';

export const feDeVidaStates = {
  'banca.fe-de-vida': branch('/feDeVida'),
  'banca.fe-de-vida.intro': screen('/intro', () => import('./fe-vida.ctrl').then((m) => m.FeVidaCtrl)),
  'banca.fe-de-vida.ddjj': screen('/ddjj', () => import('./declaracion.ctrl').then((m) => m.DeclaracionCtrl)),
  'banca.fe-de-vida.sf': screen<{ entrega: Entrega }>('/feVidaSf', () => import('./fe-vida-sf.ctrl').then((m) => m.FeVidaSFCtrl)).needs(
    'entrega',
    'banca.fe-de-vida.ddjj',
  ),
};
