/*
 * Registers the supplier payment screens and their routes. Each kind of payment has one form
 * definition, used for both the first visit and the "Editar" state, and the two kinds share one
 * confirmation definition.
 */
import { branch, screen } from '../core/navigation/states';
import type { DetalleParams } from '../transferencias';
import type { ProveedoresParams } from './pago-proveedores.ctrl';

/**
 * The controller is loaded on demand; its types come through `import type`, which adds no runtime
 * dependency.
 */
const formulario = (url: string) =>
  screen<ProveedoresParams>(url, () => import('./pago-proveedores.ctrl').then((m) => m.PagoProveedoresCtrl));
/**
 * The preset value must be a key of `tipos`, since the form looks up its settings with it.
 */
const mismoBanco = formulario('/cuentas-propias/').preset({ tipoTransferencia: 'terceroMismoBancoProveedor' });
const otrosBancos = formulario('/diferidas/').preset({ tipoTransferencia: 'diferidaProveedor' });
/**
 * `continuar` supplies the `confirmacion` that this screen needs.
 */
const confirmacion = screen<DetalleParams>('/detalle/', () => import('../transferencias').then((m) => m.DetalleTransferenciasCtrl)).needs(
  'confirmacion',
  'banca.pago-proveedores.menuProveedores',
);

export const pagoProveedoresStates = {
  'banca.pago-proveedores': branch('/proveedores'),
  'banca.pago-proveedores.menuProveedores': screen('/menuProveedores', () =>
    import('../transferencias').then((m) => m.MenuTransferenciasCtrl),
  ),
  'banca.pago-proveedores.cuentasPropiasTerceros': mismoBanco,
  'banca.pago-proveedores.cuentasPropiasTercerosDetalle': confirmacion,
  'banca.pago-proveedores.cuentasPropiasTercerosEditar': mismoBanco,
  'banca.pago-proveedores.diferidas': otrosBancos,
  'banca.pago-proveedores.diferidaDetalle': confirmacion,
  'banca.pago-proveedores.diferidasEditar': otrosBancos,
};
