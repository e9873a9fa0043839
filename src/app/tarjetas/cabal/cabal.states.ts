/*
 * Maps the state names of the Cabal section to a path, the parameters a screen takes and a
 * function that imports its controller. The import sits inside a function, so a controller's code
 * is fetched when that function runs, not when this table is loaded. Many states share a path such
 * as "/", so the name, not the path, tells them apart. Plans and virtual cards pass their data
 * from screen to screen as parameters, and `needs` marks the one that a later step can't do
 * without.
 */
import { screen } from '../../core/navigation/states';
import type { CuentaTarjeta } from '../tarjetas.model';
import type { PlasticoCabal } from './cabal.model';
import type { Cuotificacion, CuotificacionSfParams } from './cuotificacion/cuotificacion';
import type { TarjetaVirtualParams, TarjetaVirtualSfParams } from './tarjeta-virtual/tarjeta-virtual';

/**
 * Paired in `needs` with the chosen card and with the data of a plan or virtual card that awaits
 * confirmation.
 */
const LISTADO = 'banca.tarjetas-listado';
/**
 * The signing screens pair `entrega` with the menu instead of the card list.
 */
const MENU = 'banca.tarjeta-cabal-menu';

/**
 * Fixes the parameter type without calling `screen`, so the states that start from a chosen card
 * share one declaration.
 */
const conTarjeta = screen<{ tarjetaSeleccionada: PlasticoCabal }>;
const confirmarAviso = screen<{ realizado: boolean }>;
/**
 * Two states use this one controller. They differ only in the preset `realizado`: false while the
 * notice is being confirmed, true once it is done.
 */
const advConfirmar = () => import('./avisos-de-viaje/adv-confirmar.ctrl').then((m) => m.AdvConfirmarCtrl);

/**
 * Left without a type annotation so that TypeScript infers the exact state names and their
 * parameters. A general record type would lose both, and controllers name a state from this table
 * when they call `screenParams`.
 */
export const cabalStates = {
  'banca.tarjeta-cabal-menu': screen<Partial<CuentaTarjeta>>('/tarjeta-cabal', () =>
    import('./tarjeta-cabal.ctrl').then((m) => m.TarjetaCabalCtrl),
  ),

  'banca.aviso-de-viaje': screen('/aviso-de-viaje', () => import('./avisos-de-viaje/aviso-de-viaje.ctrl').then((m) => m.AvisoDeViajeCtrl)),
  'banca.adv-tarjetas': screen('/aviso-de-viaje', () => import('./avisos-de-viaje/adv-tarjetas.ctrl').then((m) => m.AdvTarjetasCtrl)),
  'banca.adv-destino': screen('/aviso-de-viaje', () => import('./avisos-de-viaje/adv-destino.ctrl').then((m) => m.AdvDestinoCtrl)),
  'banca.adv-confirmar': confirmarAviso('/aviso-de-viaje', advConfirmar).preset({ realizado: false }),
  'banca.adv-realizado': confirmarAviso('/aviso-de-viaje', advConfirmar).preset({ realizado: true }),

  'banca.tarjeta-cabal-bloqueo-tarjeta': screen('/tarjeta-cabal-bloqueo-tarjeta', () =>
    import('./rubros/bloqueo-tarjeta.ctrl').then((m) => m.BloqueoTarjetaCtrl),
  ),
  'banca.tarjeta-cabal-limite-tarjeta': screen('/tarjeta-cabal-limite-tarjeta', () =>
    import('./rubros/limite-tarjeta.ctrl').then((m) => m.LimiteTarjetaCtrl),
  ),

  'banca.tarjeta-cabal-tvirtual': screen('/', () =>
    import('./tarjeta-virtual/tarjetas-virtuales.ctrl').then((m) => m.TarjetasVirtualesCtrl),
  ),
  'banca.tarjeta-cabal-tvirtual-seleccionar': screen('/', () =>
    import('./tarjeta-virtual/virtual-seleccionar.ctrl').then((m) => m.VirtualSeleccionarCtrl),
  ),
  'banca.tarjeta-cabal-tvirtual-crear': conTarjeta('/', () =>
    import('./tarjeta-virtual/virtual-crear.ctrl').then((m) => m.VirtualCrearCtrl),
  ).needs('tarjetaSeleccionada', LISTADO),
  'banca.tarjeta-cabal-tvirtual-crear-confirmar': screen<TarjetaVirtualParams>('/', () =>
    import('./tarjeta-virtual/virtual-confirmar.ctrl').then((m) => m.VirtualConfirmarCtrl),
  ).needs('tdata', LISTADO),
  'banca.tarjeta-cabal-tvirtual-crear-sf': screen<TarjetaVirtualSfParams>('/', () =>
    import('./tarjeta-virtual/virtual-sf.ctrl').then((m) => m.VirtualSfCtrl),
  ).needs('entrega', MENU),

  'banca.tarjeta-cabal-cuotificacion': screen('/', () => import('./cuotificacion/cuotificaciones.ctrl').then((m) => m.CuotificacionesCtrl)),
  'banca.tarjeta-cabal-cuotificacion-seleccionar-tarjeta': screen('/', () =>
    import('./cuotificacion/cuotificacion-tarjeta.ctrl').then((m) => m.CuotificacionTarjetaCtrl),
  ),
  'banca.tarjeta-cabal-cuotificacion-validar': conTarjeta('/', () =>
    import('./cuotificacion/cuotificacion-validar.ctrl').then((m) => m.CuotificacionValidarCtrl),
  ).needs('tarjetaSeleccionada', LISTADO),
  'banca.tarjeta-cabal-cuotificacion-confirmar': screen<{ cuotificacionData: Cuotificacion }>('/', () =>
    import('./cuotificacion/cuotificacion-confirmar.ctrl').then((m) => m.CuotificacionConfirmarCtrl),
  ).needs('cuotificacionData', LISTADO),
  'banca.tarjeta-cabal-cuotificacion-crear-sf': screen<CuotificacionSfParams>('/', () =>
    import('./cuotificacion/cuotificacion-sf.ctrl').then((m) => m.CuotificacionSfCtrl),
  ).needs('entrega', MENU),

  'banca.tarjeta-cabal-info-anual-consumos': screen('/tarjeta-cabal-info-anual-consumos', () =>
    import('./consumos/info-anual-consumos.ctrl').then((m) => m.InfoAnualConsumosCtrl),
  ),
};
