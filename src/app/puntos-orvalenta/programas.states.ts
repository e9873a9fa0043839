/*
 * Lists the navigation states of both reward programmes, each with its path and a screen that is
 * imported when needed. Other screens move here by state name and hand over parameters, whose
 * shape is the type argument of each screen. Both programmes use the same controllers for
 * information and joining, and the helper functions preset the programme that these show. The
 * points programme also has states for its catalogue and the exchange of a reward.
 */
import { branch, screen } from '../core/navigation/states';
import type { Canje, Catalogo } from './canje/canje';
import type { Clave } from './programas';

export interface Resultado {
  exito: boolean;
  /** May contain HTML. */
  mensaje?: string;
}

/**
 * The strings here and in saldo must stay equal to keys of programasStates, because the needs
 * calls below refer to states by them.
 */
const menu = 'banca.programa.menu';
const saldo = 'banca.puntosorvalenta.info-puntos';

const info = (programa: Clave) =>
  screen<{ programa: Clave }>('/informacion', () => import('./adhesion/info.ctrl').then((m) => m.InfoCtrl)).preset({ programa });
const adhesion = (programa: Clave) =>
  screen<{ programa: Clave }>('/adherir', () => import('./adhesion/adhesion.ctrl').then((m) => m.AdhesionCtrl)).preset({ programa });
/**
 * The programme is preset, so the caller supplies exito and, if there is one, mensaje.
 */
const adhesionDetalle = (programa: Clave) =>
  screen<{ programa: Clave } & Resultado>('/adherir/detalle', () =>
    import('./adhesion/resultado.ctrl').then((m) => m.ResultadoAdhesionCtrl),
  )
    .preset({ programa })
    .needs('exito', menu);

/**
 * Screens pass these keys to navigation.go, as the points balance does with
 * 'banca.puntosorvalenta.filtros', so a renamed key needs its callers changed too. The points
 * states canje and resultado have the same path, '/canjear', so the name tells them apart and the
 * path does not.
 */
export const programasStates = {
  'banca.programa': branch('/programa-puntos-millas'),
  'banca.programa.menu': screen('/', () => import('./programa.ctrl').then((m) => m.ProgramaCtrl)),

  'banca.puntosorvalenta': branch('/puntosorvalenta'),
  'banca.puntosorvalenta.info-puntos': screen('/puntos', () => import('./saldo/puntos.ctrl').then((m) => m.DetallePuntosOrvalentaCtrl)),
  'banca.puntosorvalenta.info': info('puntosorvalenta'),
  'banca.puntosorvalenta.adhesion': adhesion('puntosorvalenta'),
  'banca.puntosorvalenta.adhesion-detalle': adhesionDetalle('puntosorvalenta'),
  'banca.puntosorvalenta.filtros': screen<Pick<Catalogo, 'puntos'>>('/filtros', () =>
    import('./canje/filtros.ctrl').then((m) => m.FiltrosCtrl),
  ),
  'banca.puntosorvalenta.catalogo': screen<{ catalogo: Catalogo }>('/catalogo', () =>
    import('./canje/catalogo.ctrl').then((m) => m.CatalogoPuntosOrvalentaCtrl),
  ).needs('catalogo', saldo),
  'banca.puntosorvalenta.catalogo-detalle': screen<{ canje: Canje }>('/detalle', () =>
    import('./canje/recompensa.ctrl').then((m) => m.RecompensaCtrl),
  ).needs('canje', saldo),
  'banca.puntosorvalenta.confirmar-canje': screen<{ canje: Canje }>('/confirmar', () =>
    import('./canje/confirmar.ctrl').then((m) => m.ConfirmarCanjeCtrl),
  ).needs('canje', saldo),
  'banca.puntosorvalenta.canje': screen<{ canje: Canje }>('/canjear', () => import('./canje/entrega.ctrl').then((m) => m.EntregaCtrl))
    .needs('canje', saldo)
    .once('canje'),
  'banca.puntosorvalenta.resultado': screen<Resultado>('/canjear', () =>
    import('./canje/resultado.ctrl').then((m) => m.ResultadoCanjeCtrl),
  ).needs('exito', saldo),

  'banca.millas': branch('/millas'),
  'banca.millas.canje': screen('/canjear', () => import('./saldo/millas.ctrl').then((m) => m.CanjeMillasOrvalentaCtrl)),
  'banca.millas.info': info('millas'),
  'banca.millas.adhesion': adhesion('millas'),
  'banca.millas.adhesion-detalle': adhesionDetalle('millas'),
};
