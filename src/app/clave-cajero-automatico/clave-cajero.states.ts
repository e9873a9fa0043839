/*
 * Declares the screens that lead to a cash machine key, from the menu through the cards and the
 * mobile key to the result. The later screens depend on params from the step before, and the menu
 * opens if the needed one is missing.
 */
import { branch, screen } from '../core/navigation/states';
import type { Tarjeta, TipoDeClave } from './tipos-de-clave';

const MENU = 'banca.clave-cajero-automatico.menu-tarjetas';

/**
 * Only `tipo` is needed, not `tarjetas`: an empty list of cards is a valid result.
 */
const tarjetas = (url: string) =>
  screen<{ tipo: TipoDeClave; tarjetas: Tarjeta[] }>(url, () => import('./tarjetas.ctrl').then((m) => m.TarjetasCajeroCtrl)).needs(
    'tipo',
    MENU,
  );
/**
 * The state itself sets `haySemilla`, so the caller passes just the type and the card.
 */
const codigo = (haySemilla: boolean) =>
  screen<{ tipo: TipoDeClave; tarjeta: Tarjeta; haySemilla: boolean }>('/obtener-claveMovil', () =>
    import('./codigo.ctrl').then((m) => m.CodigoCajeroCtrl),
  )
    .preset({ haySemilla })
    .needs('tarjeta', MENU);
/**
 * Serves both result states. It gets either `clavePin` or `error`, and an empty `clavePin` is
 * still a success.
 */
const resultado = screen<{ tipo: TipoDeClave; clavePin?: string; error?: string }>('/mostrar-resultado', () =>
  import('./resultado.ctrl').then((m) => m.ResultadoCajeroCtrl),
)
  .needs('tipo', MENU)
  .once('tipo')
  .once('clavePin');

export const claveCajeroStates = {
  'banca.clave-cajero-automatico': branch('/claveCajero'),
  'banca.clave-cajero-automatico.menu-tarjetas': screen('/menu-tarjetas', () =>
    import('./menu-tarjetas.ctrl').then((m) => m.ClaveCajeroCtrl),
  ),
  'banca.clave-cajero-automatico.tarjetas-debito': tarjetas('/tarjetas-debito'),
  'banca.clave-cajero-automatico.tarjetas-credito': tarjetas('/tarjetas-credito'),
  'banca.clave-cajero-automatico.obtener-claveMovil': codigo(true),
  'banca.clave-cajero-automatico.obtener-claveMovilToken': codigo(false),
  'banca.clave-cajero-automatico.validar-claveMovil': screen<{ mensaje: string }>('/validar-claveMovil', () =>
    import('./validar-clave-movil.ctrl').then((m) => m.ValidarClaveMovilCtrl),
  ).needs('mensaje', MENU),
  'banca.clave-cajero-automatico.mostrar-resultado': resultado,
  'banca.clave-cajero-automatico.mostrar-resultado-pil': resultado,
};
