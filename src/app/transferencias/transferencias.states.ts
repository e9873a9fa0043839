/*
 * Maps the state names of the transfers section to paths and lazily loaded screens. Several states
 * share one component: the menu serves three, and the two form components tell the kinds of
 * transfer apart by the preset tipoTransferencia. The detail screen likewise serves three state
 * names, and it depends on a confirmacion parameter that the form passes on.
 */
import { branch, screen } from '../core/navigation/states';
import type { DetalleParams } from './detalle-transferencias.ctrl';
import type { FirmaPendientesParams } from './pendientes/ct-segundo-factor.ctrl';
import type { TransferenciasParams } from './transferencias.ctrl';

/**
 * Each loader imports its module when it is called. The imports of parameter types above are
 * type-only and vanish on compilation, so they don't pull the screens into this module.
 */
const menu = () => import('./menu-transferencias.ctrl').then((m) => m.MenuTransferenciasCtrl);
const mismoBanco = () => import('./mismo-banco.ctrl').then((m) => m.MismoBancoCtrl);
const otrosBancos = () => import('./otros-bancos.ctrl').then((m) => m.OtrosBancosCtrl);
const detalle = () => import('./detalle-transferencias.ctrl').then((m) => m.DetalleTransferenciasCtrl);

/**
 * Fixes the type argument without calling screen, so that every form state has the same parameter
 * type.
 */
const formulario = screen<TransferenciasParams>;
const confirmacion = screen<DetalleParams>('/detalle', detalle).needs('confirmacion', 'banca.transferencias.menu');

/**
 * cuentasPropias and cuentasTerceros start with the same path, but the first has a further segment
 * that accepts cuentaPropia or terceroMismoBanco.
 */
export const transferenciasStates = {
  'banca.transferencias': branch('/transferencias'),
  'banca.transferencias.menu': screen('/menu', menu),
  'banca.transferencias.menuMismoBanco': screen('/orvalenta', menu),
  'banca.transferencias.menuOtrosBancos': screen('/otros', menu),
  'banca.transferencias.cuentasPropias': formulario(
    '/cuentas-propias/{tipoTransferencia:cuentaPropia|terceroMismoBanco}',
    mismoBanco,
  ).preset({ tipoTransferencia: 'cuentaPropia' }),
  'banca.transferencias.cuentasTerceros': formulario('/cuentas-propias', mismoBanco).preset({ tipoTransferencia: 'terceroMismoBanco' }),
  'banca.transferencias.inmediatas': formulario('/inmediatas', otrosBancos).preset({ tipoTransferencia: 'inmediata' }),
  'banca.transferencias.diferidas': formulario('/diferidas', otrosBancos).preset({ tipoTransferencia: 'diferida' }),
  'banca.transferencias.credin': formulario('/credin', otrosBancos).preset({ tipoTransferencia: 'credin' }),
  'banca.transferencias.detalleMismoBanco': confirmacion,
  'banca.transferencias.detalleOtrosBancos': confirmacion,
  'banca.transferencias.detallecredin': confirmacion,
  'banca.transferencias.cuentas-terceros': screen('/cuentas-terceros', () =>
    import('./pendientes/cuentas-terceros.ctrl').then((m) => m.CuentasTercerosCtrl),
  ),
  'banca.transferencias.ct-segundo-factor': screen<FirmaPendientesParams>('/ct-segundo-factor', () =>
    import('./pendientes/ct-segundo-factor.ctrl').then((m) => m.CTSegundoFactorCtrl),
  )
    .once('accountsSelected')
    .needs('accountsSelected', 'banca.transferencias.cuentas-terceros'),
};
