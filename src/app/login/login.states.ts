import { screen } from '../core/navigation/states';
import type { CambioClaveData } from '../core/session/auth.service';
import { LoginCtrl, LoginParams } from './login.ctrl';

type CambioClaveParams = CambioClaveData & { codigoError?: number | string };

/** The login screen is part of the first download, so its controller is imported directly. */
export const loginStates = {
  login: screen<LoginParams>('/login', async () => LoginCtrl),
  cambioclave: screen<CambioClaveParams>('/cambioClave', () => import('./cambio-clave.ctrl').then((m) => m.CambioClaveCtrl)).needs(
    'tipo',
    'login',
  ),
  claveBloqueada: screen('/bloqueada', () => import('./clave-bloqueada.ctrl').then((m) => m.ClaveBloqueada)),
  claveOlvidada: screen('/olvidada', () => import('./clave-olvidada.ctrl').then((m) => m.ClaveOlvidada)),
  comoAdherirse: screen('/comoAdherirse', () => import('./como-adherirse.ctrl').then((m) => m.ComoAdherirse)),
  migrado: screen<{ data?: string }>('/migrado', () => import('./adherente-migrado.ctrl').then((m) => m.AdherenteMigrado)),
  bajaPersona: screen('/bajaPersona', () => import('./baja-banca-persona.ctrl').then((m) => m.BajaBancaPersona)),
  mandatos: screen('/mandatos', () => import('./mandatos.ctrl').then((m) => m.MandatosCtrl)),
};
