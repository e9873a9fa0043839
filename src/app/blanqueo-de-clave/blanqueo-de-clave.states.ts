import { Ng2StateDeclaration, Transition, loadComponent } from '@uirouter/angular';

/** Who comes from elsewhere has no reset in progress, and starts with the first screen. */
const redirectTo = (change: Transition) => (change.from().name!.startsWith('blanqueo-de-clave') ? undefined : 'blanqueo-de-clave.dni');

export const blanqueoDeClaveStates: Ng2StateDeclaration[] = [
  {
    name: 'blanqueo-de-clave',
    url: '/blanqueo-de-clave',
    abstract: true,
    lazyLoad: loadComponent(() => import('./blanqueo.component').then((m) => m.BlanqueoComponent)),
  },
  {
    name: 'blanqueo-de-clave.dni',
    url: '/dni',
    params: { nroDocumento: '' },
    lazyLoad: loadComponent(() => import('./blanqueo-de-clave.ctrl').then((m) => m.BlanqueoDeClaveCtrl)),
  },
  {
    name: 'blanqueo-de-clave.tarjeta',
    url: '/tarjeta',
    redirectTo,
    lazyLoad: loadComponent(() => import('./blanqueo-de-clave-tarjeta.ctrl').then((m) => m.BlanqueoDeClaveTarjetaCtrl)),
  },
  {
    name: 'blanqueo-de-clave.ingresar-clave',
    url: '/ingresarclave',
    redirectTo,
    lazyLoad: loadComponent(() => import('./blanqueo-de-clave-ingresar-clave.ctrl').then((m) => m.BlanqueoDeClaveIngresarClaveCtrl)),
  },
  {
    name: 'blanqueo-de-clave.pin',
    url: '/ingresarpin',
    redirectTo,
    lazyLoad: loadComponent(() => import('./blanqueo-de-clave-pin.ctrl').then((m) => m.BlanqueoDeClavePinCtrl)),
  },
  {
    name: 'blanqueo-de-clave.exitoso',
    url: '/blanqueoexitoso',
    redirectTo,
    params: { mensajeError: '' },
    lazyLoad: loadComponent(() => import('./blanqueo-de-clave-exitoso.ctrl').then((m) => m.BlanqueoDeClaveExitosoCtrl)),
  },
  {
    name: 'blanqueo-de-clave.error',
    url: '/blanqueoerror',
    params: { error: null },
    lazyLoad: loadComponent(() => import('./blanqueo-de-clave-error.ctrl').then((m) => m.BlanqueoDeClaveErrorCtrl)),
  },
];
