/*
 * Ties the state names of the requests section to their URLs, parameters and screens. The
 * controllers are imported inside functions, so their code is loaded on demand and not with this
 * table. Controllers navigate by these names, so renaming a key means changing those calls too.
 */
import { branch, screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';
import type { ErrorParams } from '../shared/error/error.ctrl';
import type { PedidoChequera } from './chequera/chequeras';

/**
 * One definition is registered under two state names, so paper and digital books share the
 * confirmation screen.
 */
const chequera = screen<PedidoChequera>('/firmar', () =>
  import('./chequera/detalle-solicitud-chequera.ctrl').then((m) => m.DetalleSolicitudChequeraCtrl),
).needs('solicitud', 'banca.solicitudes.solicitudChequera');

/**
 * Both account openings use the same controller, and the preset value tells them apart; "dolar"
 * must stay equal to the text compared there.
 */
const cuenta = (url: string, tipoSolicitud: string) =>
  screen<{ tipoSolicitud: string }>(url, () => import('./cuenta/solicitud-cuenta.ctrl').then((m) => m.SolicitudCuentaCtrl)).preset({
    tipoSolicitud,
  });

export const solicitudesStates = {
  'banca.solicitudes': branch('/solicitudes'),
  'banca.solicitudes.solicitudChequera': screen<Partial<PedidoChequera>>('/addChequeraBoletera', () =>
    import('./chequera/solicitud-chequera.ctrl').then((m) => m.SolicitudChequeraCtrl),
  ),
  'banca.solicitudes.solicitud-sf-chequera': chequera,
  'banca.solicitudes.solicitud-sf-chequera-dig': chequera,
  'banca.solicitudes.solicitudCuentaDolar': cuenta('/addCuentaDolar', 'dolar'),
  'banca.solicitudes.solicitudCuentaComitente': cuenta('/addCuentaComitente', 'comitente'),
  'banca.solicitudes.censoeconomico': screen<ErrorParams>('/addCuentaComitente', () =>
    import('../shared/error/error.ctrl').then((m) => m.ErrorCtrl),
  ).preset({ salida: 'banca.inversiones' }),
  'banca.solicitudes.solicitud-sf': screen<{ entrega: Entrega; comitente: boolean }>('/sign', () =>
    import('./cuenta/solicitud-sf.ctrl').then((m) => m.SolicitudSFCtrl),
  ).needs('entrega', 'banca.cuentas'),
};
