/*
 * Maps the state names of the merchant platform to their paths and controllers. Data travels in
 * the parameters: the search and totals go from the list to a day and on to a settlement, and an
 * advance passes from its set-up to the detail and then the signature. A screen that cannot be
 * drawn without such data names the parameter in `needs`, along with the menu to fall back on.
 */
import { branch, screen } from '../core/navigation/states';
import type { Entrega } from '../segundo-factor';
import type { ErrorParams } from '../shared/error/error.ctrl';
import type { Busqueda } from './acreditaciones/consulta';
import type { Adelanto, Impedimento } from './adelanto/adelanto';
import type { DetalleLiquidacion, PedidoLiquidacion, Tasas, Totales } from './plataforma-comercios.resource';

const MENU = 'banca.plataforma-comercios.submenu';
/**
 * Carries `busqueda` along with the totals so that the way back can restore the list under the
 * same filter. The settlement screen takes a whole `Dia` for its own way back.
 */
type Dia = { busqueda: Busqueda; totales: Totales };

/**
 * Controllers appear inside `import()` and models as types, so loading this table does not load
 * the screens; a plain import of a controller would undo that. The keys are the names that `go`
 * and `screenParams` use, so a renamed state has to be changed there too.
 */
export const plataformaComerciosStates = {
  'banca.plataforma-comercios': branch('/plataforma-comercios'),
  'banca.plataforma-comercios.submenu': screen('/acreditaciones', () => import('./submenu.ctrl').then((m) => m.SubmenuComerciosCtrl)),
  'banca.plataforma-comercios.paxumo': screen('/Paxumo', () => import('./paxumo.ctrl').then((m) => m.PaxumoCtrl)),
  'banca.plataforma-comercios.errorPc': screen<ErrorParams>('/error', () =>
    import('../shared/error/error.ctrl').then((m) => m.ErrorCtrl),
  ).preset({ salida: 'banca.cuentas' }),

  'banca.plataforma-comercios.acreditaciones': screen<{ busqueda?: Busqueda }>('/acreditaciones', () =>
    import('./acreditaciones/acreditaciones.ctrl').then((m) => m.AcreditacionesCtrl),
  ),
  'banca.plataforma-comercios.AcreditacionesDetalle': screen<Dia>('/detalle-acreditaciones', () =>
    import('./acreditaciones/dia.ctrl').then((m) => m.DiaCtrl),
  ).needs('totales', MENU),
  'banca.plataforma-comercios.liquidacionesDetalle': screen<{ dia: Dia; pedido: PedidoLiquidacion; liquidacion: DetalleLiquidacion }>(
    '/liquidacionesDetalle',
    () => import('./acreditaciones/liquidacion.ctrl').then((m) => m.LiquidacionCtrl),
  ).needs('liquidacion', MENU),

  'banca.plataforma-comercios.adelanto-cupones': screen<{ datosCupon: Tasas }>('/adelanto-cupones', () =>
    import('./adelanto/introduccion.ctrl').then((m) => m.AdelantoCuponesCtrl),
  ).needs('datosCupon', MENU),
  'banca.plataforma-comercios.configurar-adelanto-cupones': screen<{ adelanto: Adelanto | Impedimento }>(
    '/configurar-adelanto-cupones',
    () => import('./adelanto/configurar.ctrl').then((m) => m.ConfigurarAdelantoCtrl),
  ).needs('adelanto', MENU),
  'banca.plataforma-comercios.solicitar-adhesion': screen('/solicitar-adhesion', () =>
    import('./adelanto/adhesion.ctrl').then((m) => m.AdhesionSolicitadaCtrl),
  ).onlyFrom('banca.plataforma-comercios.configurar-adelanto-cupones', MENU),
  'banca.plataforma-comercios.adelanto-cupones-detalle': screen<{ adelanto: Adelanto }>('/adelanto-cupones-detalle', () =>
    import('./adelanto/detalle.ctrl').then((m) => m.DetalleFirmaCupones),
  ).needs('adelanto', MENU),
  'banca.plataforma-comercios.adelanto-cupones-sf': screen<{ entrega: Entrega }>('/adelanto-cupones-sf', () =>
    import('./adelanto/firma.ctrl').then((m) => m.AdelantoCuponesSFCtrl),
  ).needs('entrega', MENU),
};
