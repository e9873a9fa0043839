import { screen } from '../core/navigation/states';

export const debinStates = {
  'banca.menuDebin': screen('/menuDebin', () => import('./menu-debin.ctrl').then((m) => m.MenuDebinCtrl)),
};
