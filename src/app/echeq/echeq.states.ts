/*
 * Maps the names of the eCheq navigation states to their URLs and to the controllers that serve
 * them. Small factories build the entries, so states served by the same controller share one typed
 * declaration. Controllers are loaded with a dynamic `import()` inside a function, and their
 * parameter types with `import type`, so this table pulls no screen code in when it loads. Screens
 * that work on existing data also declare, through `needs`, the parameter they depend on, together
 * with the menu state.
 */
import { branch, screen } from '../core/navigation/states';
import type { AnulacionParams } from './anulacion/echeq-anular.ctrl';
import type { DepositoParams } from './deposito/echeq-depositar.ctrl';
import type { DirectaParams } from './directas/echeq-directa.ctrl';
import type { EmisionParams } from './emision/echeq-emitir.ctrl';
import type { EndosoParams } from './endoso/echeq-endosar.ctrl';
import type { FirmaParams } from './firma/echeq-generic-sf.ctrl';
import type { HabilitacionParams } from './habilitacion/echeq-habilitar-cuenta.ctrl';
import type { ListaParams, OperacionParams } from './operacion';

/**
 * Serves both as a key of the table and as the state given to each `needs` call, so the two can't
 * drift apart.
 */
const MENU = 'banca.cheques.menuChequesElectronicos';

/**
 * Shared by two states, the menu itself and `banca.echeq.alertas`, which therefore load the same
 * controller.
 */
const menu = () => import('./menu/echeq-menu.ctrl').then((m) => m.EcheqMenuCtrl);
const lista = (url: string) => screen<ListaParams>(url, () => import('./lista/echeq-lista.ctrl').then((m) => m.EcheqListaCtrl));
/**
 * The requirement isn't built in here, because the first step opens without an account. Only the
 * detail state adds `needs('cuenta', MENU)`.
 */
const habilitacion = (url: string) =>
  screen<HabilitacionParams>(url, () => import('./habilitacion/echeq-habilitar-cuenta.ctrl').then((m) => m.EcheqHabilitarCuentaCtrl));
/**
 * A function, so that each state gets its own declaration: `emitir` opens with no cheque, as its
 * controller then starts an empty one, while `emitirDetalle` confirms a cheque and so needs it.
 */
const emision = () => screen<EmisionParams>('/emitir', () => import('./emision/echeq-emitir.ctrl').then((m) => m.EcheqEmitirCtrl));
/**
 * One declaration for both the form and its confirmation. They share the URL and the requirement,
 * and the controller tells them apart by the state's name.
 */
const endoso = screen<EndosoParams>('/endosar', () => import('./endoso/echeq-endosar.ctrl').then((m) => m.EcheqEndosarCtrl)).needs(
  'cheque',
  MENU,
);
const anulacion = screen<AnulacionParams>('/anular', () => import('./anulacion/echeq-anular.ctrl').then((m) => m.EcheqAnularCtrl)).needs(
  'cheque',
  MENU,
);
const deposito = (url: string) =>
  screen<DepositoParams>(url, () => import('./deposito/echeq-depositar.ctrl').then((m) => m.EcheqDepositarCtrl)).needs('cheque', MENU);
/**
 * Form, verification and result states of an operation may use the same URL, as `custodiar` does
 * for its three. The controller relies on the state's name and on `params.tipo`, not on the path.
 */
const directa = (url: string) =>
  screen<DirectaParams>(url, () => import('./directas/echeq-directa.ctrl').then((m) => m.EcheqDirectaCtrl)).needs('cheque', MENU);
const decision = (url: string) =>
  screen<OperacionParams>(url, () => import('./decision/echeq-decision.ctrl').then((m) => m.EcheqDecisionCtrl)).needs('cheque', MENU);
/**
 * Needs `entrega` instead of a cheque, since the signing screen works from that alone and takes
 * the rows to show ready-made in `detalle`. Each state built here also needs an entry in
 * `botones`, where the controller looks up its button text by state name; a state without one
 * would get undefined.
 */
const firma = (url: string) =>
  screen<FirmaParams>(url, () => import('./firma/echeq-generic-sf.ctrl').then((m) => m.EcheqGenericSFCtrl)).needs('entrega', MENU);

/**
 * The keys are a contract with the rest of the program: controllers compare the current state with
 * them and navigate to them, `botones` is keyed by them, and `screenParams` takes them as its type
 * argument. Renaming one means changing those uses too. URLs may repeat, as with `emitir` and
 * `emitir-sf`, so a path alone doesn't identify a state.
 */
export const echeqStates = {
  [MENU]: screen('/', menu),
  'banca.echeq': branch('/echeq'),
  'banca.echeq.menuConsultaEcheq': screen('/menuConsultar', () => import('./menu/menu-consulta.ctrl').then((m) => m.MenuConsultaCtrl)),
  'banca.echeq.recibidos': lista('/recibidos'),
  'banca.echeq.generados': lista('/generados'),
  'banca.echeq.alertas': screen('/detalle-alertas', menu),

  'banca.echeq.emitir': emision(),
  'banca.echeq.emitirDetalle': emision().needs('cheque', MENU),
  'banca.echeq.emitir-sf': firma('/emitir'),
  'banca.echeq.adhesionEcheq': screen('/adhesionEcheq', () => import('./adhesion/echeq-adhesion.ctrl').then((m) => m.EcheqAdhesionCtrl)),
  'banca.echeq.adhesionEcheq-sf': firma('/adhesionEcheq'),
  'banca.echeq.habilitarCuenta': habilitacion('/habilitar-cuenta'),
  'banca.echeq.habilitarCuentaDetalle': habilitacion('/habilitarCuenta-detalle').needs('cuenta', MENU),
  'banca.echeq.habilitarCuenta-sf': firma('/habilitarCuenta-sf'),

  'banca.echeq.repudiarOAceptar': directa('/repudiarOaceptar'),
  'banca.echeq.repudiarOAceptarDetalle': directa('/repudiarOaceptar'),
  'banca.echeq.endosar': endoso,
  'banca.echeq.endosarDetalle': endoso,
  'banca.echeq.endosar-sf': firma('/endosar'),
  'banca.echeq.depositar': deposito('/depositar'),
  'banca.echeq.depositarDetalle': deposito('/depositar-detalle'),
  'banca.echeq.depositar-multiples': deposito('/depositar-multiples'),
  'banca.echeq.depositarMultiplesDetalle': deposito('/depositar-multiple-detalle'),
  'banca.echeq.depositar-sf': firma('/depositar-sf'),
  'banca.echeq.custodiar': directa('/custodiar'),
  'banca.echeq.custodiarDetalleEdicion': directa('/custodiar'),
  'banca.echeq.custodiarDetalleResultado': directa('/custodiar'),
  'banca.echeq.rescatar': directa('/rescatar'),
  'banca.echeq.rescatarDetalleResultado': directa('/rescatar'),
  'banca.echeq.aceptarDevolucion': decision('/aceptarDevolucion'),
  'banca.echeq.aceptarDevolucion-sf': firma('/aceptarDevolucion'),
  'banca.echeq.rechazarDevolucion': decision('/rechazarDevolucion'),
  'banca.echeq.rechazarDevolucion-sf': firma('/rechazarDevolucion'),
  'banca.echeq.aceptarAcuerdo': decision('/aceptarAcuerdo'),
  'banca.echeq.aceptarAcuerdo-sf': firma('/aceptarAcuerdo'),
  'banca.echeq.rechazarAcuerdo': decision('/rechazarDevolucion'),
  'banca.echeq.rechazarAcuerdo-sf': firma('/rechazarDevolucion'),

  'banca.echeq.anular': anulacion,
  'banca.echeq.anularDetalle': anulacion,
  'banca.echeq.anular-sf': firma('/anular'),
  'banca.echeq.solicitarDevolucion': directa('/solDevolucion'),
  'banca.echeq.solicitarDevolucionDetalle': directa('/solDevolucionDetalle'),
  'banca.echeq.devolucionConfirmar': directa('/solDevolucionConfirmar'),
  'banca.echeq.anularDevolucion': directa('/anularDevolucion'),
  'banca.echeq.anularDevolucionResultado': directa('/anularDevolucion'),
  'banca.echeq.solicitarAcuerdo': directa('/solicitarAcuerdo'),
  'banca.echeq.solicitarAcuerdoDetalle': directa('/solicitarAcuerdo'),
  'banca.echeq.acuerdoConfirmar': directa('/solicitarAcuerdo'),
  'banca.echeq.anularAcuerdo': directa('/anularAcuerdo'),
  'banca.echeq.anularAcuerdoResultado': directa('/anularAcuerdo'),
};
