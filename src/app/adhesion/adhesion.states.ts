import { Ng2StateDeclaration, UIView, loadComponent } from '@uirouter/angular';

export const adhesionStates: Ng2StateDeclaration[] = [
  { name: 'banca.adhesion', url: '/adhesion', abstract: true, component: UIView },
  {
    name: 'banca.adhesion.listado',
    url: '/lista',
    params: { adhesionList: null },
    lazyLoad: loadComponent(() => import('./adhesion.ctrl').then((m) => m.Adhesion)),
  },
  {
    name: 'banca.adhesion.vincularCuentas',
    url: '/vincularCuentas',
    lazyLoad: loadComponent(() => import('./vincular-cuentas.ctrl').then((m) => m.VincularCuentasCtrl)),
  },
];
