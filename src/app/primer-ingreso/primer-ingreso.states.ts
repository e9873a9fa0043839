import { Ng2StateDeclaration, UIView, loadComponent } from '@uirouter/angular';

export const primerIngresoStates: Ng2StateDeclaration[] = [
  { name: 'banca.primer-ingreso', url: '/primer-ingreso', abstract: true, component: UIView },
  {
    name: 'banca.primer-ingreso.tyc-activo',
    url: '/tyc-activo',
    params: { previousState: null },
    lazyLoad: loadComponent(() => import('./tyc-activo.ctrl').then((m) => m.TyCActivoPICtrl)),
  },
  {
    name: 'banca.primer-ingreso.tyc-inactivo',
    url: '/tyc-inactivo',
    lazyLoad: loadComponent(() => import('./tyc-inactivo.ctrl').then((m) => m.TyCInactivoPICtrl)),
  },
  {
    name: 'banca.primer-ingreso.tyc-firma',
    url: '/firma',
    params: { response: null },
    lazyLoad: loadComponent(() => import('./tyc-firma.ctrl').then((m) => m.TyCFirmaPICtrl)),
  },
  {
    name: 'banca.primer-ingreso.tyc-cel-cert',
    url: '/cel-cert',
    params: { celular: null },
    lazyLoad: loadComponent(() => import('./tyc-cel-cert.ctrl').then((m) => m.TyCInactivoCelCertCtrl)),
  },
  {
    name: 'banca.primer-ingreso.tyc-firmantes-pendientes',
    url: '/firmantes-pendientes',
    lazyLoad: loadComponent(() => import('./tyc-firmantes-pendientes.ctrl').then((m) => m.TyCFirmantesPendientesCtrl)),
  },
  {
    name: 'banca.primer-ingreso.tyc-final',
    url: '/tyc-final',
    params: { response: null },
    lazyLoad: loadComponent(() => import('./tyc-final.ctrl').then((m) => m.TyCFinalCtrl)),
  },
  {
    name: 'banca.primer-ingreso.tyc-spinner',
    url: '/tyc-spinner',
    lazyLoad: loadComponent(() => import('./tyc-spinner.ctrl').then((m) => m.TyCSpinnerCtrl)),
  },
];
