/*
 * Lays out the surplus payment as a form, a confirmation, a signing screen and an error screen,
 * each imported when its loader runs. The form can open without data, for a new batch. Each of the
 * others names a parameter that it needs, paired with the transfers menu.
 */
import { branch, screen } from '../core/navigation/states';
import type { Lote } from '../pago-haberes';
import type { Entrega } from '../segundo-factor';

const menu = 'banca.transferencias.menu';

export const pagoExcedentesStates = {
  'banca.pago-excedentes': branch('/excedentes'),
  'banca.pago-excedentes.cuentaDebitar': screen<{ data?: Lote }>('/cuentasTerceros/', () =>
    import('./pago-excedente-empresa.ctrl').then((m) => m.PagoExcedenteEmpresaCtrl),
  ),
  'banca.pago-excedentes.detalleOperacion': screen<{ data: Lote }>('/cuentasTerceros/DetalleExcedentes', () =>
    import('./detalle-pago-excedente.ctrl').then((m) => m.DetallePagoExcedente),
  ).needs('data', menu),
  'banca.pago-excedentes.sf': screen<{ entrega: Entrega }>('/pago-excedentes-sf', () =>
    import('./pago-excedentes-sf.ctrl').then((m) => m.PagoExcedentesSFCtrl),
  ).needs('entrega', menu),
  'banca.pago-excedentes.error': screen<{ mensaje: string; data: Lote }>('/pago-excedentes-error', () =>
    import('./excedentes-error.ctrl').then((m) => m.ExcedentesErrorCtrl),
  ).needs('mensaje', menu),
};
