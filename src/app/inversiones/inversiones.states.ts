/*
 * Maps the state names of the investments section to their URLs and screens. A screen's code is
 * loaded by a dynamic import, so it isn't needed until the screen is opened; the parameter types
 * come from type-only imports, which leave nothing behind at run time and so don't undo that.
 * Screens that can't work without a certain parameter declare it with `needs`, together with
 * another state of this section. Two helpers build the states that share a component.
 */
import { branch, screen } from '../core/navigation/states';
import type { ErrorParams } from '../shared/error/error.ctrl';
import type { EncuestaParams } from './encuesta/encuesta-inversiones.ctrl';
import type { FirmaParams } from './firma/firma-inversion.ctrl';
import type { RescateParams } from './fondos/rescatar-fci.ctrl';
import type { LiquidacionesParams } from './liquidaciones/detalle-liquidaciones.ctrl';
import type { CompraVentaParams, DatosCompraVenta } from './monex/datos-compra-venta';
import type { DetalleComitentesParams } from './tenencias/detalle-comitentes.ctrl';
import type { Vinculacion } from './vinculacion/vinculacion';

/**
 * Goes with `needs` in both helpers and on the error screen, which also gets it as its preset
 * `salida`.
 */
const MENU = 'banca.inversiones';
/**
 * Goes with `needs` on the currency screens, except for their signing steps, which get the main
 * menu from `firma`.
 */
const MONEX = 'banca.monex.menu';
/**
 * Goes with `needs` on the two screens that work on a selected custody account.
 */
const CONSULTA = 'banca.cuentaComitente.consultaCC';

/**
 * One signing screen serves currency, MEP, funds and account requests, each under its own URL.
 * `tipo` tells it which operation it is finishing: the fund confirmation, for example, passes
 * 'suscribir' or 'rescatar'.
 */
const firma = (url: string) =>
  screen<FirmaParams>(url, () => import('./firma/firma-inversion.ctrl').then((m) => m.FirmaInversionCtrl)).needs('tipo', MENU);

/**
 * One detail screen serves securities and funds, and the URL decides the tab it opens on. The
 * preset doesn't say which of the two kinds is meant, so that has to come with `cuenta`.
 */
const detalle = (url: string, pestana: DetalleComitentesParams['pestana']) =>
  screen<DetalleComitentesParams>(url, () => import('./tenencias/detalle-comitentes.ctrl').then((m) => m.DetalleComitentesCtrl))
    .needs('cuenta', MENU)
    .preset({ pestana });

/**
 * The keys are the names that menus and `navigation.go` use, so renaming one means changing those
 * texts too. The dots express nesting: `banca.cuentaComitente.detalle.tenencias` lies below the
 * branch `banca.cuentaComitente.detalle`, which has a URL part but no screen. The state for
 * rescuing has no `needs`, because its form also works without a chosen holding.
 */
export const inversionesStates = {
  'banca.inversiones': screen('/inversiones', () => import('./inversion.ctrl').then((m) => m.InversionCtrl)),

  'banca.monex': branch(''),
  'banca.monex.menu': screen('/monex', () => import('./monex/menu-monex.ctrl').then((m) => m.MenuMonexCtrl)),
  'banca.monex.compra-venta': screen<CompraVentaParams>('/compra', () =>
    import('./monex/compra-venta.ctrl').then((m) => m.CompraVentaCtrl),
  ).needs('compro', MONEX),
  'banca.monex.detalle-compra': screen<{ data: DatosCompraVenta }>('/detalle', () =>
    import('./monex/detalle-compra-venta.ctrl').then((m) => m.DetalleCompraVentaCtrl),
  ).needs('data', MONEX),
  'banca.monex.segundo-factor': firma('/monex/sf'),
  'banca.monex.dolar-mep': screen<{ compro: boolean }>('/mep', () => import('./mep/dolar-mep.ctrl').then((m) => m.DolarMepCtrl)).needs(
    'compro',
    MONEX,
  ),
  'banca.monex.dolar-mep-sf': firma('/monex/dolar-mep/sf'),

  'banca.cuentaComitente': branch(''),
  'banca.cuentaComitente.listado': screen<{ consultaFci?: boolean; redirigir?: boolean }>('/listado', () =>
    import('./tenencias/lista-cuentas-comitentes.ctrl').then((m) => m.ListaCuentasComitentesCtrl),
  ),
  'banca.cuentaComitente.detalle': branch('/detalle'),
  'banca.cuentaComitente.detalle.tenencias': detalle('/tenencias', 'Tenencias'),
  'banca.cuentaComitente.detalle.movimientos': detalle('/movimientos', 'Últimos Movimientos'),
  'banca.cuentaComitente.detalle-fci': branch('/detalle-fci'),
  'banca.cuentaComitente.detalle-fci.tenencias-fci': detalle('/tenencias-fci', 'Tenencias'),
  'banca.cuentaComitente.detalle-fci.movimientos-fci': detalle('/movimientos-fci', 'Últimos Movimientos'),

  'banca.cuentaComitente.suscribir': screen('/suscribirFCI', () => import('./fondos/suscribir-fci.ctrl').then((m) => m.SuscribirFciCtrl)),
  'banca.cuentaComitente.rescatar': screen<RescateParams>('/rescatarFCI', () =>
    import('./fondos/rescatar-fci.ctrl').then((m) => m.RescatarFciCtrl),
  ),
  'banca.cuentaComitente.segundoFactorFCI': firma('/segundoFactorFCI'),
  'banca.cuentaComitente.encuesta': screen<EncuestaParams>('/encuestaInversiones', () =>
    import('./encuesta/encuesta-inversiones.ctrl').then((m) => m.EncuestaInversionesCtrl),
  ),

  'banca.cuentaComitente.liquidaciones': screen('/liquidaciones', () =>
    import('./liquidaciones/liquidaciones.ctrl').then((m) => m.LiquidacionesCtrl),
  ),
  'banca.cuentaComitente.liquidacionesDetalle': screen<LiquidacionesParams>('/detalle-liquidaciones', () =>
    import('./liquidaciones/detalle-liquidaciones.ctrl').then((m) => m.DetalleLiquidacionesCtrl),
  ).needs('cuenta', 'banca.cuentaComitente.liquidaciones'),

  'banca.cuentaComitente.consultaCC': screen('/consulta-comitente', () =>
    import('./vinculacion/consulta-comitente.ctrl').then((m) => m.ConsultaComitenteCtrl),
  ),
  'banca.cuentaComitente.gestionCC': screen<Vinculacion>('/gestion-comitente', () =>
    import('./vinculacion/gestion-comitente.ctrl').then((m) => m.GestionComitenteCtrl),
  ).needs('cuentaSeleccionada', CONSULTA),
  'banca.cuentaComitente.detalleCC': screen<Vinculacion>('/detalle-comitente', () =>
    import('./vinculacion/revision-comitente.ctrl').then((m) => m.RevisionComitenteCtrl),
  ).needs('cuentaSeleccionada', CONSULTA),
  'banca.cuentaComitente.solicitud': firma('/confirmar-solicitud'),
  'banca.cuentaComitente.error': screen<ErrorParams>('/comitente-error', () =>
    import('../shared/error/error.ctrl').then((m) => m.ErrorCtrl),
  )
    .needs('fallo', MENU)
    .preset({ salida: MENU }),
};
