import { Ng2StateDeclaration, loadComponent } from '@uirouter/angular';

export const cuentasStates: Ng2StateDeclaration[] = [
  {
    name: 'banca.cuentas',
    url: '/cuentas',
    params: { mensaje: null, login: null },
    lazyLoad: loadComponent(() => import('./cuentas.ctrl').then((m) => m.CuentasCtrl)),
  },
];
