/*
 * Maps each state name of the first login to a URL path and to a function that imports its
 * controller. The import runs only when that function is called, so the screens stay out of the
 * initial bundle. The type argument of a screen declares the parameters it accepts, and its
 * controller reads them through screenParams with the same state name. A renamed state therefore
 * has to change here, in those type arguments and in the navigation calls.
 */
import { branch, screen } from '../core/navigation/states';
import type { RespuestaCreacion } from '../segundo-factor';
import type { Firmante } from './primer-ingreso.resource';
import type { CelularHabilitado } from '../clave-movil';

/**
 * The parameters are optional, so each controller that reads one handles its absence: the signing
 * screen, for example, can also open without a response.
 */
export const primerIngresoStates = {
  'banca.primer-ingreso': branch('/primer-ingreso'),
  'banca.primer-ingreso.tyc-activo': screen<{ previousState?: string }>('/tyc-activo', () =>
    import('./tyc-activo.ctrl').then((m) => m.TyCActivoPICtrl),
  ),
  'banca.primer-ingreso.tyc-inactivo': screen('/tyc-inactivo', () => import('./tyc-inactivo.ctrl').then((m) => m.TyCInactivoPICtrl)),
  'banca.primer-ingreso.tyc-firma': screen<{ response?: RespuestaCreacion }>('/firma', () =>
    import('./tyc-firma.ctrl').then((m) => m.TyCFirmaPICtrl),
  ).onlyFrom('banca.primer-ingreso.tyc-activo', 'banca.primer-ingreso.tyc-activo'),
  'banca.primer-ingreso.tyc-cel-cert': screen<{ celular?: CelularHabilitado }>('/cel-cert', () =>
    import('./tyc-cel-cert.ctrl').then((m) => m.TyCInactivoCelCertCtrl),
  ),
  'banca.primer-ingreso.tyc-firmantes-pendientes': screen('/firmantes-pendientes', () =>
    import('./tyc-firmantes-pendientes.ctrl').then((m) => m.TyCFirmantesPendientesCtrl),
  ),
  'banca.primer-ingreso.tyc-final': screen<{ response?: Firmante[] | null }>('/tyc-final', () =>
    import('./tyc-final.ctrl').then((m) => m.TyCFinalCtrl),
  ).onlyFrom('banca.primer-ingreso.tyc-firma', 'banca.cuentas'),
  'banca.primer-ingreso.tyc-spinner': screen('/tyc-spinner', () => import('./tyc-spinner.ctrl').then((m) => m.TyCSpinnerCtrl)),
};
