/*
 * The addresses of the two linking screens, whose code loads on demand. The list declares
 * `adhesionList` as needed, since it has no request to fetch it.
 */
import { branch, screen } from '../core/navigation/states';
import type { CuentaVinculable } from './adhesion.service';

export const adhesionStates = {
  'banca.adhesion': branch('/adhesion'),
  'banca.adhesion.vincularCuentas': screen('/vincularCuentas', () => import('./vincular-cuentas.ctrl').then((m) => m.VincularCuentasCtrl)),
  'banca.adhesion.listado': screen<{ adhesionList: CuentaVinculable[] }>('/lista', () =>
    import('./adhesion.ctrl').then((m) => m.Adhesion),
  ).needs('adhesionList', 'banca.cuentas'),
};
