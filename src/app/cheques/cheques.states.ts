/*
 * Maps the state names of the cheque screens to their URLs, to the params they take and to the
 * components that are loaded on demand. A screen that can't work without a certain param names it
 * in `needs`, along with the menu that opens in its place. The steps of "Cheque Móvil" that take
 * no params are declared with `paso` instead, which limits where they can be opened from. Several
 * states share one component, which then depends on the current state to know what to show.
 */
import { branch, screen } from '../core/navigation/states';
import type { RespuestaDesafio } from '../segundo-factor';
import type { Lado } from './cheque-movil/deposito/deposito.service';
import type { Origen } from './cheque-movil/entrada';
import type { Decision, DepositoDigitalizado } from './cheques.resource';
import type { Consulta, TipoDeLista } from './consulta/listas';

/**
 * Serves four states. `ChequesCtrl` picks the menu by the name of the current state, so a new
 * state that uses this also needs an entry in `MENUS`.
 */
const menu = () => import('./menu-cheques.ctrl').then((m) => m.ChequesCtrl);
/**
 * Serves the four states that scan or import the front or the back. They take no params, so the
 * state itself is all that tells them apart.
 */
const captura = () => import('./cheque-movil/deposito/captura.ctrl').then((m) => m.CapturaCtrl);
/**
 * Both an origin that `paso` accepts and the place to go if a screen's data is missing.
 */
const chequeMovil = 'banca.cheques.menuChequeMovil';

/** A screen of "Cheque Móvil". It needs the data of earlier screens, so it opens only from other cheque screens. */
const paso = <Params extends object = Record<string, never>>(...declared: Parameters<typeof screen>) =>
  screen<Params>(...declared).onlyFrom('banca.cheques', chequeMovil);

/**
 * The previous screen has to pass what `needs` names. `listado`, for example, needs the `consulta`
 * that `indicarcuenta` hands over after a query, and without it the menu of physical cheques
 * opens. `segundofactor` names only `sfResponse`, because the terms screen passes `origen` in the
 * same call. `menusiguiente` needs nothing: without `chequesPropios` it shows the menu for third
 * parties' cheques.
 */
export const chequesStates = {
  'banca.cheques': branch('/cheques'),
  'banca.cheques.menu': screen('/menu', menu),
  'banca.cheques.menuChequesFisicos': screen('/fisicos', menu),
  'banca.cheques.menuChequeMovil': screen('/movil', menu),
  'banca.cheques.menusiguiente': screen<{ chequesPropios?: boolean }>('/listas', menu),

  'banca.cheques.indicarcuenta': screen<TipoDeLista & { consulta?: Consulta }>('/cuenta', () =>
    import('./consulta/indicar-cuenta.ctrl').then((m) => m.ChequesIndicarCuentaCtrl),
  ).needs('tipoCheque', 'banca.cheques.menuChequesFisicos'),
  'banca.cheques.listado': screen<TipoDeLista & { consulta: Consulta }>('/listado', () =>
    import('./consulta/listado.ctrl').then((m) => m.ChequesListadoCtrl),
  ).needs('consulta', 'banca.cheques.menuChequesFisicos'),

  'banca.cheques.terminosYcondiciones': screen<{ origen: Origen }>('/terminos', () =>
    import('./cheque-movil/terminos/terminos.ctrl').then((m) => m.ChequesTerminosCondicionesCtrl),
  ).needs('origen', chequeMovil),
  'banca.cheques.segundofactor': screen<{ origen: Origen; sfResponse: RespuestaDesafio }>('/terminos-firma', () =>
    import('./cheque-movil/terminos/firma.ctrl').then((m) => m.ChequesSegundoFactorCtrl),
  ).needs('sfResponse', chequeMovil),

  'banca.cheques.constituirdeposito': paso('/deposito', () =>
    import('./cheque-movil/deposito/formulario.ctrl').then((m) => m.ConstituirDepositoCtrl),
  ),
  'banca.cheques.scanCheck': paso('/escanear-frente', captura),
  'banca.cheques.scanBackCheck': paso('/escanear-dorso', captura),
  'banca.cheques.importFront': paso('/importar-frente', captura),
  'banca.cheques.importBack': paso('/importar-dorso', captura),
  'banca.cheques.cameraPreview': screen<{ lado: Lado }>('/camara', () =>
    import('./cheque-movil/deposito/camara.ctrl').then((m) => m.CameraPreviewCtrl),
  ).needs('lado', chequeMovil),
  'banca.cheques.detalleDeposito': paso('/detalle-deposito', () =>
    import('./cheque-movil/deposito/confirmacion.ctrl').then((m) => m.ConfirmarDepositoCtrl),
  ),
  'banca.cheques.chequeDepositado': screen<{ mensajeEstado: string }>('/depositado', () =>
    import('./cheque-movil/deposito/resultado.ctrl').then((m) => m.ChequeDepositadoCtrl),
  ).needs('mensajeEstado', chequeMovil),

  'banca.cheques.pendientes': paso('/pendientes', () =>
    import('./cheque-movil/seguimiento/pendientes.ctrl').then((m) => m.ListaChequesDigitalesCtrlPendientes),
  ),
  'banca.cheques.autorizadoRechazadoBatch': screen<{ autorizado: boolean; data: Decision[] }>('/decididos', () =>
    import('./cheque-movil/seguimiento/decididos.ctrl').then((m) => m.AutorizarRechazarBatchCtrl),
  ).needs('data', chequeMovil),
  'banca.cheques.digitalizados': paso('/digitalizados', () =>
    import('./cheque-movil/seguimiento/filtro.ctrl').then((m) => m.FiltroChequesDigitalesCtrl),
  ),
  'banca.cheques.filtered': screen<{ data: DepositoDigitalizado[] }>('/encontrados', () =>
    import('./cheque-movil/seguimiento/encontrados.ctrl').then((m) => m.ListaChequesDigitalesCtrl),
  ).needs('data', chequeMovil),
  'banca.cheques.fullDepositDetail': screen<{ nroCheque: string }>('/detalle-completo', () =>
    import('./cheque-movil/seguimiento/detalle-completo.ctrl').then((m) => m.DetalleDepositoCtrl),
  ).needs('nroCheque', chequeMovil),
};
