import { Ng2StateDeclaration, loadComponent } from '@uirouter/angular';

export const debinStates: Ng2StateDeclaration[] = [
  {
    name: 'banca.menuDebin',
    url: '/menuDebin',
    lazyLoad: loadComponent(() => import('./menu-debin.ctrl').then((m) => m.MenuDebinCtrl)),
  },
];
