import { branch, screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';

const feVida = (url: string, declaracion: boolean) =>
  screen<{ declaracion: boolean }>(url, () => import('./fe-vida.ctrl').then((m) => m.FeVidaCtrl)).preset({ declaracion });

export const feDeVidaStates = {
  'banca.fe-de-vida': branch('/feDeVida'),
  'banca.fe-de-vida.intro': feVida('/intro', false),
  'banca.fe-de-vida.ddjj': feVida('/ddjj', true),
  'banca.fe-de-vida.sf': screen<{ entrega: Entrega }>('/feVidaSf', () => import('./fe-vida-sf.ctrl').then((m) => m.FeVidaSFCtrl)).needs(
    'entrega',
    'banca.fe-de-vida.ddjj',
  ),
};
