/*
 * Maps the name of each card state to its URL, its controller and the parameters it takes.
 * `preset` fixes a parameter for the state, so one controller can serve several, and `needs` names
 * a parameter the screen can't work without, with the state to fall back on. An operation usually
 * runs from a list to a detail screen and on to a signing state, handing its data over as
 * parameters and not in the URL. The controllers are loaded through dynamic imports, and the
 * imports from them at the top are types, which vanish at run time.
 */
import { branch, screen } from '../core/navigation/states';
import type { Cuenta } from '../core/user/user.model';
import { cabalStates } from './cabal/cabal.states';
import type { CambioCuentaPrincipal } from './cuenta-principal/cambio-cuenta';
import type { DenunciaParams } from './denuncia/denuncia-debito-detalle.ctrl';
import type { DetalleParams } from './detalle/detalle-tarjetas.ctrl';
import type { FirmaParams } from './firma/firma-tarjeta.ctrl';
import type { ErrorHabilitar } from './habilitar/habilitar-error.ctrl';
import type { HabilitarDetalleParams } from './habilitar/habilitar-plastico-detalle.ctrl';
import type { CambioLimiteDebito } from './limites/cambio-limite';
import type { Reposicion, SolicitudParams } from './reposicion/reposicion';
import type { DebitoDeResumen } from './tarjetas.model';

/**
 * The usual fallback. This state has no `needs` of its own, so falling back on it can't set off
 * another fallback.
 */
const LISTADO = 'banca.tarjetas-listado';

/**
 * Comes from `preset` in the states below that use it, so a caller doesn't have to pass it.
 */
type Tipo = { tipo: 'debito' | 'credito' };

/**
 * Three states open the same controller on a different tab. The account number has to come from
 * the caller, as the URL doesn't contain it.
 */
const detalle = (url: string, tab: DetalleParams['tab']) =>
  screen<DetalleParams>(url, () => import('./detalle/detalle-tarjetas.ctrl').then((m) => m.DetalleTarjetasCtrl))
    .preset({ tab })
    .needs('nroCuenta', LISTADO);

/**
 * The six signing states below share one screen, and `operacion` tells it what is being signed.
 * `entrega` comes from the screen that asked for the operation, and holds either `{ operacion }`
 * or an error with its message. Someone who arrives without it is sent to `sinEntrega`, the card
 * list unless the state names another.
 */
const firma = (url: string, operacion: FirmaParams['operacion'], sinEntrega = LISTADO) =>
  screen<FirmaParams>(url, () => import('./firma/firma-tarjeta.ctrl').then((m) => m.FirmaTarjetaCtrl))
    .preset({ operacion })
    .needs('entrega', sinEntrega);

/**
 * This is `screen` itself with its type parameter filled in, not a call. The five limit states
 * thus agree on one `data`, the change that is handed from step to step.
 */
const limite = screen<{ data: CambioLimiteDebito }>;
/**
 * This loader and the four below are each used by two states. The import has to stay inside the
 * function: at the top of the module it would load the screen together with this table.
 */
const detalleLimite = () => import('./limites/detalle-limite.ctrl').then((m) => m.DetalleLimiteCtrl);
/**
 * `tipo` makes the difference between the two states: it decides which list the screen requests
 * and which expiry dates it accepts.
 */
const habilitar = () => import('./habilitar/habilitar-plastico.ctrl').then((m) => m.HabilitarPlasticoCtrl);
const habilitarDetalle = () => import('./habilitar/habilitar-plastico-detalle.ctrl').then((m) => m.HabilitarPlasticoDetalleCtrl);
/**
 * The single and the multiple detail take the same `reqDetalle`, an array even for one debit; just
 * the state name and the URL differ.
 */
const stopDebitDetalle = () => import('./stop-debit/stop-debit-detalle.ctrl').then((m) => m.StopDebitDetalleCtrl);
/**
 * `data` is optional for this list. When it comes back from the detail, what was accepted and
 * typed is kept for that same card.
 */
const reposicion = () => import('./reposicion/reposicion-lista.ctrl').then((m) => m.ReposicionListaCtrl);

/**
 * The keys are the names given to `navigation.go`, so renaming one means changing its callers and
 * the fallbacks too. Two pairs of states share a URL: the two steps of the temporary limit, and
 * the form and detail of the principal account. The URL doesn't tell those apart; the state name
 * and its `data` do. `cabalStates` is spread in the middle, so a key repeated in it would replace
 * one above and be replaced by one below.
 */
export const tarjetasStates = {
  'banca.tarjetas-listado': screen('/tarjetas/listado', () => import('./listado/tarjetas.ctrl').then((m) => m.TarjetasCtrl)),

  'banca.tarjetas-detalle': branch('/tarjetas/detalle'),
  'banca.tarjetas-detalle.ultimos': detalle('/ultimos', 'ultimos'),
  'banca.tarjetas-detalle.autorizaciones': detalle('/autorizaciones', 'autorizaciones'),
  'banca.tarjetas-detalle.tarjeta-cabal-deb-automaticos': detalle('/tarjeta-cabal-debitos-automaticos', 'debitos'),

  ...cabalStates,

  'banca.tarjetas-debito-listado': screen('/tarjetas/debito/listado', () =>
    import('./limites/listado-tarjetas-debito.ctrl').then((m) => m.ListadoTarjetasDebitoCtrl),
  ),
  'banca.tarjetas-modificar-limite': limite('/tarjetas/debito/limites', () =>
    import('./limites/limite-habitual.ctrl').then((m) => m.LimiteHabitualCtrl),
  ).needs('data', 'banca.tarjetas-debito-listado'),
  'banca.tarjetas-modificar-limite-temporal': limite('/tarjetas/debito/limites-temporal', () =>
    import('./limites/tipo-limite.ctrl').then((m) => m.TipoLimiteCtrl),
  ).needs('data', 'banca.tarjetas-debito-listado'),
  'banca.tarjetas-modificar-limite-temporal-2': limite('/tarjetas/debito/limites-temporal', () =>
    import('./limites/limite-temporal.ctrl').then((m) => m.LimiteTemporalCtrl),
  ).needs('data', 'banca.tarjetas-debito-listado'),
  'banca.tarjetas-detalle-limite': limite('/tarjetas/debito/limites/detalle', detalleLimite).needs('data', LISTADO),
  'banca.tarjetas-detalle-limite-temporal': limite('/tarjetas/debito/limites/detalle-temporal', detalleLimite).needs('data', LISTADO),

  'banca.habilitar-plastico-credito': screen<Tipo>('/tarjetas/habilitar-plastico-credito', habilitar).preset({ tipo: 'credito' }),
  'banca.habilitar-plastico-debito': screen<Tipo>('/tarjetas/habilitar-plastico', habilitar).preset({ tipo: 'debito' }),
  'banca.habilitar-plastico-credito-detalle': screen<HabilitarDetalleParams>('/habilitar-plastico-credito-detalle', habilitarDetalle)
    .preset({ tipo: 'credito' })
    .needs('card', LISTADO),
  'banca.habilitar-plastico-detalle': screen<HabilitarDetalleParams>('/habilitar-plastico-detalle', habilitarDetalle)
    .preset({ tipo: 'debito' })
    .needs('card', LISTADO),
  'banca.habilitar-plastico-credito-segundo-factor': firma(
    '/habilitar-plastico-credito-segundo-factor',
    'habilitarCredito',
    'banca.habilitar-error',
  ),
  'banca.habilitar-plastico-segundo-factor': firma('/habilitar-plastico-segundo-factor', 'habilitarDebito', 'banca.habilitar-error'),
  'banca.habilitar-error': screen<{ error?: ErrorHabilitar }>('/tarjetas/habilitar-error', () =>
    import('./habilitar/habilitar-error.ctrl').then((m) => m.HabilitarErrorCtrl),
  ),

  'banca.tarjetas-stop-debit': screen<{ editarStopDebit?: boolean }>('/tarjetas/debito/stop-debit', () =>
    import('./stop-debit/solicitar-stop-debit.ctrl').then((m) => m.SolicitarStopDebitCtrl),
  ),
  'banca.tarjetas-stop-debit-detalle': screen<{ reqDetalle: DebitoDeResumen[] }>(
    '/tarjetas/debito/stop-debit/detalle',
    stopDebitDetalle,
  ).needs('reqDetalle', LISTADO),
  'banca.tarjetas-stop-debit-detalle-multiple': screen<{ reqDetalle: DebitoDeResumen[] }>(
    '/tarjetas/debito/stop-debit/detalle-multiple',
    stopDebitDetalle,
  ).needs('reqDetalle', LISTADO),
  'banca.tarjetas-stop-debit-segundo-factor': firma('/tarjetas/debito/stop-debit/segundoFactor', 'stopDebit', 'banca.cuentas'),

  'banca.denuncia-debito': screen('/denuncia-tarjeta-debito', () =>
    import('./denuncia/denuncia-debito.ctrl').then((m) => m.DenunciaDebitoCtrl),
  ),
  'banca.detalle-denuncia-debito': screen<DenunciaParams>('/confirmar-denuncia-tarjeta', () =>
    import('./denuncia/denuncia-debito-detalle.ctrl').then((m) => m.DenunciaDebitoDetalleCtrl),
  ).needs('tarjeta', LISTADO),
  'banca.denuncia-debito-segundo-factor': firma('/denuncia-debito-segundo-factor', 'denuncia', 'banca.habilitar-error'),

  'banca.reposicion-tarjetas': branch('/tarjetas/reposicion'),
  'banca.reposicion-tarjetas.debito': screen<Tipo & { data?: Reposicion }>('/debito', reposicion).preset({ tipo: 'debito' }),
  'banca.reposicion-tarjetas.credito': screen<Tipo & { data?: Reposicion }>('/credito', reposicion).preset({ tipo: 'credito' }),
  'banca.reposicion-tarjetas.detalle-reposicion': screen<SolicitudParams>('/detalle-reposicion', () =>
    import('./reposicion/reposicion-detalle.ctrl').then((m) => m.ReposicionDetalleCtrl),
  ).needs('data', LISTADO),
  'banca.reposicion-tarjetas.sf': firma('/sf', 'reposicion', 'banca.cuentas'),

  'banca.tarjetas-modificar-cuenta-principal': screen<{ data?: CambioCuentaPrincipal }>('/tarjetas/debito/modificar-cuenta-principal', () =>
    import('./cuenta-principal/modificar-cuenta-principal.ctrl').then((m) => m.ModificarCuentaPrincipalCtrl),
  ),
  'banca.tarjetas-modificar-cuenta-principal-detalle': screen<{ data: CambioCuentaPrincipal }>(
    '/tarjetas/debito/modificar-cuenta-principal',
    () => import('./cuenta-principal/cuenta-principal-detalle.ctrl').then((m) => m.CuentaPrincipalDetalleCtrl),
  ).needs('data', LISTADO),
  'banca.tarjetas-modificar-cuenta-principal-SF': firma('/segundoFactorModCtaPpal', 'cuentaPrincipal'),

  'banca.tarjetas-debito-cuentas': screen('/tarjetas/debito', () =>
    import('./movimientos-debito/cuentas-debito.ctrl').then((m) => m.CuentasDebitoCtrl),
  ),
  'banca.tarjetas-debito-movimientos': screen<{ cuenta: Cuenta }>('/tarjetas/debito/movimientos', () =>
    import('./movimientos-debito/movimientos-debito.ctrl').then((m) => m.MovimientosDebitoCtrl),
  ).needs('cuenta', LISTADO),
};
