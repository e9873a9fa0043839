/*
 * Maps the state names of the payments area to URL paths and to components that are imported only
 * when a state is entered. The paying steps run from the agenda to the bill's form, the
 * confirmation and the second factor. Each step hands its `Pago` to the next as a navigation
 * parameter, not through the URL.
 */
import { branch, screen } from '../core/navigation/states';
import type { ResultadoAdhesionParams } from './adhesiones/resultado-adhesion.ctrl';
import type { Factura } from './pago-servicios.resource';
import type { PagarParams } from './pago/pagar.ctrl';
import type { Pago } from './pago/pago';
import type { PagoFirmaParams } from './pago/pago-sf.ctrl';

/**
 * Must equal the agenda's key below. The payment controllers repeat this string, so a renamed
 * state has to change there as well.
 */
const proximos = 'banca.pagoservicios.listados.proximos';

/**
 * The controllers pass these keys to `screenParams`, and the type argument of `screen` describes
 * what they read there. The form, confirmation and second-factor screens dereference their
 * parameters while being built, hence the `needs` calls. Paths may nest where names don't:
 * `/detalle/pago` is a sibling state of `/detalle`.
 */
export const pagoServiciosStates = {
  'banca.pagos': branch('/pagos'),
  'banca.pagos.menu': screen('/menu', () => import('./menu-pagos.ctrl').then((m) => m.MenuPagosCtrl)),
  'banca.pagoservicios': branch('/pagoservicios', () => import('../shared/adhesiones/tarjeta-debito').then((m) => m.ConTarjetaComponent)),
  'banca.pagoservicios.listados': branch('', () => import('./listados.component').then((m) => m.ListadosComponent)),
  'banca.pagoservicios.listados.proximos': screen<{ agenda?: Factura[] }>('/agenda', () =>
    import('./agenda.ctrl').then((m) => m.AgendaCtrl),
  ),
  'banca.pagoservicios.listados.consulta': screen('/consulta', () => import('./adhesiones/adheridos.ctrl').then((m) => m.AdheridosCtrl)),
  'banca.pagoservicios.detalle-proximos': screen<PagarParams>('/detalle', () =>
    import('./pago/pagar.ctrl').then((m) => m.PagoServiciosPagarCtrl),
  ).needs('data', proximos),
  'banca.pagoservicios.detalle-pago': screen<{ data: Pago }>('/detalle/pago', () =>
    import('./pago/detalle-pago.ctrl').then((m) => m.DetallePagoCtrl),
  ).needs('data', proximos),
  'banca.pagoservicios.segundo-factor': screen<PagoFirmaParams>('/detalle/segundo-factor', () =>
    import('./pago/pago-sf.ctrl').then((m) => m.PagoServiciosSFCtrl),
  ).needs('entrega', proximos),
  'banca.pagoservicios.adherir-servicio': screen('/adherir-servicio', () =>
    import('./adhesiones/adherir-servicios.ctrl').then((m) => m.AdherirServiciosCtrl),
  ),
  'banca.pagoservicios.resultado-adhesion': screen<ResultadoAdhesionParams>('/resultado-adhesion', () =>
    import('./adhesiones/resultado-adhesion.ctrl').then((m) => m.ResultadoAdhesionCtrl),
  ).needs('resultado', proximos),
};
