import { Ng2StateDeclaration, Transition, UIView, loadComponent } from '@uirouter/angular';

const menu = { lazyLoad: loadComponent(() => import('./menu-transferencias.ctrl').then((m) => m.MenuTransferenciasCtrl)) };
const mismoBanco = { lazyLoad: loadComponent(() => import('./mismo-banco.ctrl').then((m) => m.MismoBancoCtrl)) };
const otrosBancos = { lazyLoad: loadComponent(() => import('./otros-bancos.ctrl').then((m) => m.OtrosBancosCtrl)) };

/** There is nothing to confirm where nothing was entered. */
const confirmacion = {
  url: '/detalle',
  params: { tipoTransferencia: null, data: null },
  redirectTo: (change: Transition) => (change.params()['data'] ? undefined : 'banca.transferencias.menu'),
  lazyLoad: loadComponent(() => import('./detalle-transferencias.ctrl').then((m) => m.DetalleTransferenciasCtrl)),
};

export const transferenciasStates: Ng2StateDeclaration[] = [
  { name: 'banca.transferencias', url: '/transferencias', abstract: true, component: UIView },
  { name: 'banca.transferencias.menu', url: '/menu', ...menu },
  { name: 'banca.transferencias.menuMismoBanco', url: '/orvalenta', ...menu },
  { name: 'banca.transferencias.menuOtrosBancos', url: '/otros', ...menu },
  {
    name: 'banca.transferencias.cuentasPropias',
    url: '/cuentas-propias/{tipoTransferencia:cuentaPropia|terceroMismoBanco}',
    params: { tipoTransferencia: 'cuentaPropia', data: null },
    ...mismoBanco,
  },
  {
    name: 'banca.transferencias.cuentasTerceros',
    url: '/cuentas-propias',
    params: { tipoTransferencia: 'terceroMismoBanco', data: null },
    ...mismoBanco,
  },
  {
    name: 'banca.transferencias.inmediatas',
    url: '/inmediatas',
    params: { tipoTransferencia: 'inmediata', data: null },
    ...otrosBancos,
  },
  { name: 'banca.transferencias.diferidas', url: '/diferidas', params: { tipoTransferencia: 'diferida', data: null }, ...otrosBancos },
  { name: 'banca.transferencias.credin', url: '/credin', params: { tipoTransferencia: 'credin', data: null }, ...otrosBancos },
  { name: 'banca.transferencias.detalleMismoBanco', ...confirmacion },
  { name: 'banca.transferencias.detalleOtrosBancos', ...confirmacion },
  { name: 'banca.transferencias.detallecredin', ...confirmacion },
];
