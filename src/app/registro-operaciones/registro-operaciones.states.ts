/*
 * Declares the operation log's routes: a branch and its list screen, loaded lazily.
 */
import { branch, screen } from '../core/navigation/states';

export const registroOperacionStates = {
  'banca.registrooperacion': branch('/registrooperacion'),
  'banca.registrooperacion.listado': screen('/listado', () => import('./registro-operaciones.ctrl').then((m) => m.RegistroOperacionCtrl)),
};
