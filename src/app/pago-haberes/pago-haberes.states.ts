/*
 * Ties the state names of the salary section to paths and screens. A company's batch goes from its
 * form to a confirmation, and back to the form under a separate editing path. A person's single
 * salary goes from the list through the form and the detail to the signature. The screens are
 * loaded by dynamic import when needed, so only their types are imported at the top.
 */
import { branch, screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';
import type { DetalleParams } from '../transferencias';
import type { HaberesParams } from './empresa/pago-haberes-empresa.ctrl';
import type { Pago } from './persona/pago';

const menu = 'banca.pago-haberes.menuHaberes';
/**
 * One controller serves both kinds of batch. The preset `tipoTransferencia` tells them apart, so a
 * state that uses this loader has to set it.
 */
const empresa = () => import('./empresa/pago-haberes-empresa.ctrl').then((m) => m.PagoHaberesEmpresaCtrl);
const mismoBanco = (url: string) => screen<HaberesParams>(url, empresa).preset({ tipoTransferencia: 'terceroMismoBancoHaberes' });
const otrosBancos = (url: string) => screen<HaberesParams>(url, empresa).preset({ tipoTransferencia: 'diferidaHaberes' });
/**
 * `needs` pairs the parameter that the screen depends on with a state, here the section's menu.
 * The single-salary screens below pair theirs with the accounts.
 */
const confirmacion = (url: string) =>
  screen<DetalleParams>(url, () => import('../transferencias').then((m) => m.DetalleTransferenciasCtrl)).needs('confirmacion', menu);

/**
 * Other code refers to these keys by name, in `go` and as the type argument of `screenParams`, so
 * renaming one means changing those too.
 */
export const pagoHaberesStates = {
  'banca.pago-haberes': branch('/haberes'),
  'banca.pago-haberes.menuHaberes': screen('/pagoEmpresa/menu', () => import('../transferencias').then((m) => m.MenuTransferenciasCtrl)),
  'banca.pago-haberes.cuentasPropiasTerceros': mismoBanco('/cuentasTerceros/'),
  'banca.pago-haberes.terceroMismoBanco': confirmacion('/terceroMismoBanco/detalle/'),
  'banca.pago-haberes.terceroMismoBancoHaberesEditar': mismoBanco('/cuentasMismoBanco/editar'),
  'banca.pago-haberes.diferidas': otrosBancos('/cuentasOtrosBancos/diferidas'),
  'banca.pago-haberes.diferidaDetalle': confirmacion('/cuentasOtrosBancos/detalle/'),
  'banca.pago-haberes.diferidaHaberesEditar': otrosBancos('/cuentasOtrosBancos/editar/'),

  'banca.pago-haberes.listado': screen('/listado', () =>
    import('./persona/listado-beneficiarios.ctrl').then((m) => m.ListadoBeneficiariosHaberesCtrl),
  ),
  'banca.pago-haberes.pago': screen<{ data: Pago }>('/pago', () =>
    import('./persona/pago-haberes.ctrl').then((m) => m.PagoHaberesCtrl),
  ).needs('data', 'banca.cuentas'),
  'banca.pago-haberes.detalle': screen<{ data: Pago }>('/pago/detalle', () =>
    import('./persona/detalle-pago.ctrl').then((m) => m.DetallePagoCtrl),
  ).needs('data', 'banca.cuentas'),
  'banca.pago-haberes.segundo-factor': screen<{ data: Pago; entrega: Entrega }>('/pago/firma', () =>
    import('./persona/segundo-factor-haberes.ctrl').then((m) => m.SegundoFactorHaberesCtrl),
  ).needs('entrega', 'banca.cuentas'),
};
