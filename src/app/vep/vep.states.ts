/*
 * Defines the screens of the VEP section: for each state name an address, the type of its
 * parameters and a component that is downloaded on demand. Several states share a component and
 * differ by their name, a preset or the parameters they receive. `needs` names a parameter that
 * comes from an earlier screen, together with a state that can be opened without one.
 */
import { branch, screen } from '../core/navigation/states';
import type { Origen } from './consulta/consulta';
import type { ListaParams } from './consulta/volantes.ctrl';
import type { ResultadoAdhesion } from './contribuyentes/detalle-adhesion.ctrl';
import type { Datos, DatosTerceros } from './datos';
import type { FirmaParams, PagoParams } from './pago/pago';

/**
 * The name of a state, unlike the parameter 'consulta' that the lists need.
 */
const consulta = 'banca.pagosVEP.VEP-ConsultayPago';
const contribuyentes = 'banca.pagosVEP.VEP-AFIP-Contribuyentes';

/**
 * Both menus load the same component, which compares the current state's name to know which one to
 * show.
 */
const menu = (url: string) => screen<Datos>(url, () => import('./vep.ctrl').then((m) => m.VEPCtrl));
/**
 * The preset gives the shared search screen its `origen`, so the menu entries don't have to pass
 * it.
 */
const origen = (url: string, origen: Origen) =>
  screen<Datos & { origen: Origen }>(`/VEP/ConsultayPago/${url}`, () =>
    import('./consulta/origen.ctrl').then((m) => m.ConsultaPagoVEPCtrl),
  ).preset({ origen });
/**
 * The four lists differ only in address here; which slips they show depends on the `consulta` they
 * are given.
 */
const lista = (url: string) =>
  screen<ListaParams>(`/VEP/ConsultayPago/${url}`, () => import('./consulta/volantes.ctrl').then((m) => m.VolantesCtrl)).needs(
    'consulta',
    consulta,
  );

/**
 * Screens navigate by these keys as plain strings, so a renamed key must change there too. The
 * choice of account and the confirmation have the same address, and only the state name tells them
 * apart. `Required` makes the account mandatory in the type of the confirmation's parameters,
 * while it is optional in the step before.
 */
export const vepStates = {
  'banca.pagosVEP': branch('/PAGOS'),
  'banca.pagosVEP.VEP': menu('/VEP'),
  'banca.pagosVEP.VEP-ConsultayPago': menu('/VEP/ConsultayPago'),
  'banca.pagosVEP.VEP-GeneradoUsuario': origen('GeneradosUsuario', 'usuario'),
  'banca.pagosVEP.VEP-GeneradoTerceros': origen('GeneradosTerceros', 'terceros'),
  'banca.pagosVEP.VEP-GeneradoPorUnTercero': origen('GeneradoPorUnTercero', 'porUnTercero'),
  'banca.pagosVEP.VEP-GeneradoUsuario-PagosPendientes': lista('GeneradosUsuario/PagoPendientes'),
  'banca.pagosVEP.VEP-GeneradoUsuario-Efectuados': lista('GeneradosUsuario/PagoEfectuados'),
  'banca.pagosVEP.VEP-GeneradoTerceros-PagosPendientes': lista('GeneradosTerceros/PagoPendientes'),
  'banca.pagosVEP.VEP-GeneradoTerceros-Efectuados': lista('GeneradosTerceros/PagoEfectuados'),
  'banca.pagosVEP.pagoVEP': screen<PagoParams>('/VEP/ConsultayPago/pagoVEP', () =>
    import('./pago/confeccion.ctrl').then((m) => m.ConfeccionPagoVEPCtrl),
  ).needs('pago', consulta),
  'banca.pagosVEP.detallePagoVEP': screen<Required<PagoParams>>('/VEP/ConsultayPago/pagoVEP', () =>
    import('./pago/detalle.ctrl').then((m) => m.DetallePagoVEPCtrl),
  ).needs('pago', consulta),
  'banca.pagosVEP.segundo-factor': screen<FirmaParams>('/detalle/pago', () =>
    import('./pago/segundo-factor.ctrl').then((m) => m.VEPSegundoFactorCtrl),
  ).needs('entrega', consulta),
  'banca.pagosVEP.VEP-AFIP-Contribuyentes': screen<Datos>('/VEP/AFIP-Contribuyentes', () =>
    import('./contribuyentes/contribuyentes.ctrl').then((m) => m.ContribuyentesCtrl),
  ),
  'banca.pagosVEP.VEP-Adhesion': screen<{ data: DatosTerceros }>('/VEP/AdhesionContribuyente', () =>
    import('./contribuyentes/adhesion.ctrl').then((m) => m.AdhesionVEPCtrl),
  ).needs('data', contribuyentes),
  'banca.pagosVEP.detalleAdhesionContribuyente': screen<ResultadoAdhesion>('/VEP/AdhesionContribuyente/Detalle', () =>
    import('./contribuyentes/detalle-adhesion.ctrl').then((m) => m.DetalleAdhesionVEPCtrl),
  ).needs('mensajeVEP', contribuyentes),
};
