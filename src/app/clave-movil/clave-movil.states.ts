/*
 * Maps the state names of the mobile key section to a URL and a controller, together with the
 * conditions for entering. Controllers come in through dynamic imports, and their parameter types
 * through `import type`, which vanishes at run time, so this table doesn't pull the screens in.
 * The type argument of `screen` ties a state to the parameters that callers may pass. Some screens
 * exist under `banca` and again under the public `clave-movil`, where no session is needed.
 */
import { branch, screen, withPublicTwins } from '../core/navigation/states';
import type { ValidacionSmsParams } from './certificacion/validacion-sms.ctrl';
import type { BiometriaErrorParams } from './identidad/biometria-error.ctrl';
import type { CapturaParams } from './identidad/captura.ctrl';
import type { CertificarParams } from './identidad/certificar-biometria.ctrl';
import type { Credencial } from './identidad/tokens-identidad';

/**
 * One frame serves both `banca.clave-movil` and `clave-movil`, so a change to it affects the
 * screens with and without a session.
 */
const marco = branch('/clave-movil', () => import('./clave-movil.component').then((m) => m.ClaveMovilComponent));
/**
 * The document and the face use the same controller. It tells them apart by the parameter
 * `captura`, which each state presets, and not by the URL.
 */
const captura = (url: string) => screen<CapturaParams>(url, () => import('./identidad/captura.ctrl').then((m) => m.CapturaCtrl));
/**
 * Shared by the failed document capture and the failed biometric check. The first presets
 * `alMenu`; the second is told through `tramite` what to retry.
 */
const error = (url: string) =>
  screen<BiometriaErrorParams>(url, () => import('./identidad/biometria-error.ctrl').then((m) => m.BiometriaErrorController));
/**
 * Takes the state to go to when there is no passcode, because the two registrations differ in it:
 * with one shared fallback, a user without a session would be sent into `banca`, or a logged-in
 * one out of it.
 */
const codigos = (sinClave: string) =>
  screen<{ passcode: string }>('/generar-token-pb', () =>
    import('./generador/generar-token-progress-bar.ctrl').then((m) => m.GenerarTokenProgressBarCtrl),
  )
    .needs('passcode', sinClave)
    .once('passcode');

/**
 * Dots express nesting, so `banca.clave-movil.info` sits inside the frame `banca.clave-movil`.
 * Names are also repeated as strings in `needs` and `onlyFrom`, which have to follow when a key is
 * renamed. Presets are defaults: the entry screen opens the capture states with `modo` set to
 * 'clavemovil', which must win over 'certificacion'. The biometric error screen is public only
 * when its `tramite` retries 'cuentas-comerciales'; without a `tramite` the test gives false.
 */
export const claveMovilStates = {
  'banca.seguridad-movil': branch('/seguridad-movil'),
  'banca.seguridad-movil.menu': screen('/menu-seguridad-movil-menu', () =>
    import('./menu-seguridad-movil.ctrl').then((m) => m.MenuSeguridadMovilCtrl),
  ),

  'banca.clave-movil': marco,
  'banca.clave-movil.info': screen<{ tokenBiometria?: string | null; biometriaOk?: boolean; byPassAutomatico?: boolean }>(
    '/clave-movil-info',
    () => import('./solicitud/clave-movil.ctrl').then((m) => m.ClaveMovilCtrl),
  ).once('byPassAutomatico'),
  'banca.clave-movil.activacion-celular': screen<Credencial & { biometriaOk?: boolean }>('/activacion-celular', () =>
    import('./solicitud/activacion-celular.ctrl').then((m) => m.ActivacionCodigoIdentificadorCtrl),
  ),
  'banca.clave-movil.activacion': screen<Credencial & { passcode: string }>('/clave-movil-activacion', () =>
    import('./solicitud/activacion.ctrl').then((m) => m.ActivacionClaveMovilCtrl),
  )
    .needs('passcode', 'banca.clave-movil.info')
    .once('passcode'),
  'banca.clave-movil.activada': screen('/clave-movil-activada', () =>
    import('./solicitud/activada.ctrl').then((m) => m.ClaveMovilActivadaCtrl),
  ).onlyFrom('banca.clave-movil.activacion', 'banca.seguridad-movil.menu'),

  'banca.clave-movil.certificar-biometria': screen<CertificarParams>('/certificar-biometria', () =>
    import('./identidad/certificar-biometria.ctrl').then((m) => m.CertificarBiometriaCtrl),
  )
    .preset({ componente: 'Certificá tu celular' })
    .once('byPassAutomatico'),
  'banca.clave-movil.certificacion-cel-dni': captura('/certificar-dni').preset({ captura: 'dni', modo: 'certificacion' }),
  'banca.clave-movil.certificacion-cel-prueba-vida': captura('/certificar-pb').preset({ captura: 'rostro', modo: 'certificacion' }),
  'banca.clave-movil.certificacion-cel-dni-error': error('/certificar-dni-error').preset({ alMenu: true }),
  'banca.clave-movil.certificacion-clavemovil-veritran-error': error('/biometria-error').publicWhen(
    ({ tramite }) => tramite?.reintentar === 'cuentas-comerciales',
  ),

  'banca.clave-movil.certificacion-cel-ingreso-cel': screen<{ token?: string | null; vieneDeVeritran?: boolean }>('/certificar-cel', () =>
    import('./certificacion/ingreso-celular.ctrl').then((m) => m.IngresoCelularCtrl),
  ),
  'banca.clave-movil.certificacion-cel-validacion-sms': screen<ValidacionSmsParams>('/certificar-sms', () =>
    import('./certificacion/validacion-sms.ctrl').then((m) => m.ValidacionSmsCtrl),
  )
    .preset({ timerSettings: { segundos: 60 } })
    .needs('numeroCel', 'banca.clave-movil.certificar-biometria'),
  'banca.clave-movil.certificacion-cel-validacion-sms-error': screen<{ mensaje?: string }>('/validacion-sms-error', () =>
    import('./certificacion/validacion-sms-error.ctrl').then((m) => m.ValidacionSmsErrorCtrl),
  ),
  'banca.clave-movil.certificacion-cel-confirmacion': screen('/certificacion-cel-confirmacion', () =>
    import('./certificacion/confirmacion.ctrl').then((m) => m.CertificacionConfirmadaCtrl),
  ).onlyFrom('banca.clave-movil.certificacion-cel-validacion-sms', 'banca.seguridad-movil.menu'),

  'clave-movil': marco,
  ...withPublicTwins({
    'banca.clave-movil.generar-token': screen('/generar-token', () =>
      import('./generador/generar-token.ctrl').then((m) => m.GenerarTokenCtrl),
    ),
    'banca.clave-movil.acerca-de': screen('/clave-movil-acerca-de', () =>
      import('./generador/acerca-de.ctrl').then((m) => m.ClaveMovilAcercaDeCtrl),
    ),
  }),
  'banca.clave-movil.generar-token-progress-bar': codigos('banca.clave-movil.generar-token'),
  'clave-movil.generar-token-progress-bar': codigos('clave-movil.generar-token'),
  'clave-movil.migracion-nuevaBanca': screen('/clave-movil-migracion', () =>
    import('./solicitud/migracion.ctrl').then((m) => m.MigracionClaveMovilCtrl),
  ),
};
