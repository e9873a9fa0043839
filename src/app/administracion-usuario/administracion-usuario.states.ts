import { Ng2StateDeclaration, UIView, loadComponent } from '@uirouter/angular';

export const administracionUsuarioStates: Ng2StateDeclaration[] = [
  { name: 'banca.administracion-usuario', url: '/administracion-usuario', abstract: true, component: UIView },
  {
    name: 'banca.administracion-usuario.inicio',
    url: '/',
    lazyLoad: loadComponent(() => import('./administracion-usuario.ctrl').then((m) => m.AdministracionUsuarioCtrl)),
  },
  {
    name: 'banca.administracion-usuario.segundoFactor',
    url: '/',
    params: { usuario: null, response: null, modificado: null },
    lazyLoad: loadComponent(() => import('./alta-usuario.ctrl').then((m) => m.AltaUsuarioCtrl)),
  },
];
