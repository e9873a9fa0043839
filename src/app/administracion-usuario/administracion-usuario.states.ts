/*
 * Links the state names of this feature to their screens, whose code is loaded by dynamic import.
 * Both screens have the path '/', so they differ by state name and parameters.
 */
import { branch, screen } from '../core/navigation/states';
import type { AltaUsuarioParams } from './alta-usuario.ctrl';

export const administracionUsuarioStates = {
  'banca.administracion-usuario': branch('/administracion-usuario'),
  'banca.administracion-usuario.inicio': screen('/', () =>
    import('./administracion-usuario.ctrl').then((m) => m.AdministracionUsuarioCtrl),
  ),
  'banca.administracion-usuario.segundoFactor': screen<AltaUsuarioParams>('/', () =>
    import('./alta-usuario.ctrl').then((m) => m.AltaUsuarioCtrl),
  ),
};
