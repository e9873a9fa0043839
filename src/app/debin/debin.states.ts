/*
 * Maps state names to the DEBIN screens, giving each its URL, the type of its parameters and a
 * function that imports its controller. The imports run only when that function is called, and the
 * types at the top are erased, so no controller is loaded together with this table. Screens that
 * serve two purposes are built by small helpers that preset a flag. The others are declared in
 * place, and those that cannot work without some data name the parameter through needs.
 */
import { screen } from '../core/navigation/states';
import type { Debin, Lado, Recurrencia } from './debin.model';
import type { Firmas } from './debin-sf.ctrl';
import type { ResultadoDebin } from './orden/debin-creado.ctrl';
import type { PreautorizacionParams } from './preautorizaciones/preautorizacion';
import type { Accion } from './recurrencias/recurrencia';

/**
 * Passed to needs beside every required parameter, so it must stay equal to the menu's key in
 * debinStates.
 */
const MENU = 'banca.menuDebin';

/**
 * One controller serves two lists. With aceptacion true it queries side C, the DEBINs to pay; with
 * false it queries side V. The tab is optional and is used, for example, by the Lookup that goes
 * with a rejected DEBIN.
 */
const listado = (url: string, aceptacion: boolean) =>
  screen<{ aceptacion: boolean; listadoTabSelected?: 'Pendientes' | 'Otros' }>(url, () =>
    import('./consulta/listado-debin.ctrl').then((m) => m.ListadoDebinCtrl),
  ).preset({ aceptacion });

/**
 * The flag has to match the list the customer comes from, which is why each list has its own
 * detail state. estadoPrevio carries the side, and the screen uses it to show the other party.
 */
const detalle = (url: string, aceptacion: boolean) =>
  screen<{ aceptacion: boolean; debin: Debin; estadoPrevio?: Lado }>(url, () =>
    import('./consulta/detalle-debin.ctrl').then((m) => m.DetalleDebinCtrl),
  )
    .needs('debin', MENU)
    .preset({ aceptacion });

/**
 * With pendientes true the list keeps only items that still wait for an answer, whatever status an
 * earlier filter had.
 */
const preautorizaciones = (url: string, pendientes: boolean) =>
  screen<{ pendientes: boolean }>(url, () =>
    import('./preautorizaciones/preautorizaciones.ctrl').then((m) => m.PreautorizacionesCtrl),
  ).preset({ pendientes });

/**
 * The flag also separates the ways back: after a rejection, the pending detail returns to
 * banca.irAceptarRechazarPreautorizaciones.
 */
const preautorizacion = (url: string, pendiente: boolean) =>
  screen<PreautorizacionParams & { pendiente: boolean }>(url, () =>
    import('./preautorizaciones/detalle-preautorizacion.ctrl').then((m) => m.DetallePreautorizacionCtrl),
  )
    .needs('preautorizacionData', MENU)
    .preset({ pendiente });

/**
 * The type argument cannot be inferred, as there is no value to infer it from, so each call must
 * name its kind of signature. The four resulting states share one controller and one URL; only the
 * state name and the parameters tell them apart.
 */
const firma = <Tipo extends keyof Firmas>() =>
  screen<Firmas[Tipo]>('/debin-sf', () => import('./debin-sf.ctrl').then((m) => m.DebinSFCtrl)).needs('entrega', MENU);

/**
 * The keys are what navigation calls and the Lookups of DebinResource use, so a rename must reach
 * them too. Names and URLs do not always match: banca.motivoReversoDebinPreautorizacion opens
 * /motivoReversoDebin. There is no type annotation, so the exact keys and the parameters of each
 * screen stay in the inferred type.
 */
export const debinStates = {
  'banca.menuDebin': screen('/menuDebin', () => import('./menu-debin.ctrl').then((m) => m.MenuDebinCtrl)),

  'banca.debinAdhesion': screen('/debinAdhesion', () => import('./adhesion/adhesion-debin.ctrl').then((m) => m.AdhesionDebinCtrl)),
  'banca.debinAdhesiones': screen('/debinAdhesiones', () => import('./adhesion/adhesiones-debin.ctrl').then((m) => m.AdhesionesDebinCtrl)),
  'banca.ordenDeDebin': screen('/ordenDeDebin', () => import('./orden/orden-debin.ctrl').then((m) => m.OrdenDebinCtrl)),
  'banca.debinCreado': screen<{ debinData: ResultadoDebin }>('/debinCreado', () =>
    import('./orden/debin-creado.ctrl').then((m) => m.DebinCreadoCtrl),
  ).needs('debinData', MENU),

  'banca.consultaPorEstados': listado('/consultaPorEstados', false),
  'banca.debinSolicitudRecibida': detalle('/debinSolicitudRecibida', false),

  'banca.listadoAceptacionDeDebin': listado('/listadoAceptacionDeDebin', true),
  'banca.solicitudRecibidaDesdeAceptacion': detalle('/solicitudRecibidaDesdeAceptacion', true),
  'banca.detalleConfirmacionDebin': screen<{ debin: Debin }>('/detalleConfirmacionDebin', () =>
    import('./aceptacion/confirmacion-debin.ctrl').then((m) => m.ConfirmacionDebinCtrl),
  ).needs('debin', MENU),
  'banca.motivoRechazoDebin': screen<{ debinData: Debin }>('/motivoRechazoDebin', () =>
    import('./aceptacion/rechazo-debin.ctrl').then((m) => m.RechazoDebinCtrl),
  ).needs('debinData', MENU),
  'banca.debin-segundo-factor': firma<'aceptacion'>(),

  'banca.motivoReversoDebinPreautorizacion': screen<{ debinData: Debin }>('/motivoReversoDebin', () =>
    import('./contracargo/motivo-reverso.ctrl').then((m) => m.MotivoReversoCtrl),
  ).needs('debinData', MENU),
  'banca.detalleContracargoDebin': screen<{ debinData: Debin }>('/detalleContracargoDebin', () =>
    import('./contracargo/detalle-contracargo.ctrl').then((m) => m.DetalleContracargoCtrl),
  ).needs('debinData', MENU),
  'banca.aceptarContracargoDebin': screen<{ contracargo: Debin }>('/aceptarContracargo', () =>
    import('./contracargo/confirmacion-contracargo.ctrl').then((m) => m.ConfirmacionContracargoCtrl),
  ).needs('contracargo', MENU),
  'banca.debin-contracargo-segundo-factor': firma<'contracargo'>(),

  'banca.autorizaRechazaRecurrencia': screen('/autorizaRechazaRecurrencia', () =>
    import('./recurrencias/recurrencias.ctrl').then((m) => m.RecurrenciasCtrl),
  ),
  'banca.detallesOperacion': screen<{ data: Recurrencia; botonSeleccionado: Accion }>('/detallesOperacion', () =>
    import('./recurrencias/confirmacion-recurrencia.ctrl').then((m) => m.ConfirmacionRecurrenciaCtrl),
  ).needs('data', MENU),
  'banca.debinRecurrencia-segundo-factor': firma<'debinRecurrente'>(),

  'banca.irAConsultaPorEstadoPreautorizaciones': preautorizaciones('/consultaPorEstadoPreautorizaciones', false),
  'banca.irADetallePreautorizacion': preautorizacion('/detallePreautorizacion', false),
  'banca.irAceptarRechazarPreautorizaciones': preautorizaciones('/aceptarRechazarPreautorizaciones', true),
  'banca.irADetalleAceptacionPreautorizacion': preautorizacion('/detalleAceptacionPreautorizacion', true),
  'banca.irADetalleConfirmacionPreautorizacion': screen<PreautorizacionParams>('/detalleConfirmacionPreautorizacion', () =>
    import('./preautorizaciones/confirmacion-preautorizacion.ctrl').then((m) => m.ConfirmacionPreautorizacionCtrl),
  ).needs('preautorizacionData', MENU),
  'banca.debin-preautorizacion-segundo-factor': firma<'preautorizacion'>(),
};
