import { Ng2StateDeclaration, UIView, loadComponent } from '@uirouter/angular';

export const claveMovilStates: Ng2StateDeclaration[] = [
  { name: 'banca.seguridad-movil', url: '/seguridad-movil', abstract: true, component: UIView },
  {
    name: 'banca.seguridad-movil.menu',
    url: '/menu-seguridad-movil-menu',
    lazyLoad: loadComponent(() => import('./menu-seguridad-movil.ctrl').then((m) => m.MenuSeguridadMovilCtrl)),
  },
];
