/*
 * Ties the chances screen to its path and imports its controller on demand.
 */
import { screen } from '../core/navigation/states';

export const chancesStates = {
  'banca.chances-detalle': screen('/chances/detalle', () => import('./chances.ctrl').then((m) => m.ChancesCtrl)),
};
