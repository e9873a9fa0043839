import { branch, screen } from '../core/navigation/states';

export const segurosStates = {
  'banca.seguros': branch('/seguros'),
  'banca.seguros.home': screen('/home', () => import('./seguro.ctrl').then((m) => m.SeguroCtrl)),
};
