import { branch, screen } from '../core/navigation/states';

export const claveMovilStates = {
  'banca.seguridad-movil': branch('/seguridad-movil'),
  'banca.seguridad-movil.menu': screen('/menu-seguridad-movil-menu', () =>
    import('./menu-seguridad-movil.ctrl').then((m) => m.MenuSeguridadMovilCtrl),
  ),
};
