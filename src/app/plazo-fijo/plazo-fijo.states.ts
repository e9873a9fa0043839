/*
 * Maps the state names of the deposit and certificate screens to their paths, parameters and
 * components. Each component sits behind a dynamic `import()`, so its code loads only when it is
 * asked for. The parameter types come through `import type`, which is erased and so doesn't pull
 * the screens in early. Other code names these states in plain strings, as the listing does with
 * `banca.plazofijo.segundoFactor`, so a key must be renamed together with its uses.
 */
import { branch, screen } from '../core/navigation/states';
import type { Cedip } from './cedip/cedip';
import type { FirmaCedip } from './cedip/cedip-sf.ctrl';
import type { Nuevo, NuevoValidado } from './constitucion/nuevo';
import type { PrecancelacionParams } from './listado/precancelacion.ctrl';

/**
 * `needs` pairs a parameter the screen depends on with another state. `constitucion` has none,
 * since its `nuevo` is optional.
 */
export const plazoFijoStates = {
  'banca.plazofijo': branch('/plazofijo'),
  'banca.plazofijo.listado': screen('/listado', () => import('./listado/listado.ctrl').then((m) => m.ListadoPlazoFijoCtrl)),
  'banca.plazofijo.segundoFactor': screen<PrecancelacionParams>('/', () =>
    import('./listado/precancelacion.ctrl').then((m) => m.SegundoFactorPlazoFijoCtrl),
  ).needs('data', 'banca.plazofijo.listado'),
  'banca.plazofijo.constitucion': screen<{ nuevo?: Nuevo }>('/constitucion', () =>
    import('./constitucion/constitucion.ctrl').then((m) => m.ConstitucionPlazoFijoCtrl),
  ),
  'banca.plazofijo.detalle': screen<{ nuevo: Nuevo; nuevoValidado: NuevoValidado }>('/detalle', () =>
    import('./constitucion/detalle.ctrl').then((m) => m.DetallePlazoFijoCtrl),
  ).needs('nuevoValidado', 'banca.plazofijo.listado'),

  'banca.plazofijo.cedip': screen('/cedip', () => import('./cedip/gestion.ctrl').then((m) => m.GestionCedipCtrl)),
  'banca.plazofijo.miscedip': screen('/miscedip', () => import('./cedip/mis-cedip.ctrl').then((m) => m.MisCedipCtrl)),
  'banca.plazofijo.cediprecibidos': screen('/cediprecibidos', () => import('./cedip/recibidos.ctrl').then((m) => m.CedipRecibidosCtrl)),
  'banca.plazofijo.transmitircedip': screen<{ data: Cedip }>('/transmitircedip', () =>
    import('./cedip/transmitir.ctrl').then((m) => m.TransmitirCedipCtrl),
  ).needs('data', 'banca.plazofijo.miscedip'),
  'banca.plazofijo.segundofactorcedip': screen<FirmaCedip>('/segundofactorcedip', () =>
    import('./cedip/cedip-sf.ctrl').then((m) => m.CedipSfCtrl),
  ).needs('data', 'banca.plazofijo.cedip'),
};
