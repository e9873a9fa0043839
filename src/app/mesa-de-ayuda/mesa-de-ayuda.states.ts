/*
 * Registers the help desk's screen, with its code imported on demand.
 */
import { screen, withPublicTwins } from '../core/navigation/states';

export const mesaAyudaStates = withPublicTwins({
  'banca.mesaayuda': screen('/mesaayuda', () => import('./ayuda.ctrl').then((m) => m.AyudaCtrl)),
});
