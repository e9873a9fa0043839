import { loginStates } from './login/login.states';

const qr = () => import('./qr/qr.states').then((m) => m.qrStates);
const retiroDinero = () => import('./retiro-dinero/retiro-dinero.states').then((m) => m.retiroDineroStates);

/**
 * Only the login's states are in the first download. The others are downloaded when needed: a public flow has a line here, with
 * the first part of its states' names as the key, and a logged-in feature has one in `banca.states.ts`.
 */
const later = {
  banca: () => import('./banca.states').then((m) => m.bancaStates),
  'alta-de-adherente': () => import('./alta-de-adherente/alta-de-adherente.states').then((m) => m.altaDeAdherenteStates),
  'blanqueo-de-clave': () => import('./blanqueo-de-clave/blanqueo-de-clave.states').then((m) => m.blanqueoDeClaveStates),
  cajerosysucursales: () => import('./cajeros-y-sucursales/cajeros-y-sucursales.states').then((m) => m.cajerosYSucursalesStates),
  turnosFiliales: () => import('./cajeros-y-sucursales/cajeros-y-sucursales.states').then((m) => m.turnosSinSesionStates),
  mesaayuda: () => import('./mesa-de-ayuda/mesa-de-ayuda.states').then((m) => m.mesaAyudaStates),
  promocion: () => import('./promociones/promociones.states').then((m) => m.promocionesStates),
  red: () => import('./red-comercios/red.states').then((m) => m.redStates),
  'clave-movil': () => import('./clave-movil/clave-movil.states').then((m) => m.claveMovilStates),
  'qr-onboarding': qr,
  'qr-scan': qr,
  'qr-waiting': qr,
  'qr-error': qr,
  'modo-qr-open-amount': qr,
  'modo-qr-amount': qr,
  'modo-payment-polling-sp-v2': qr,
  'modo-payment-detail': qr,
  'qr-modo-second-factor-payment': qr,
  'qr-modo-payment-end': qr,
  retiroDineroDigDoc: retiroDinero,
  'retiro-dinero-digDorso': retiroDinero,
  'retiro-dinero-solicitud': retiroDinero,
  'retiro-dinero-detalle': retiroDinero,
  'retiro-dinero-final': retiroDinero,
  'cuentas-comerciales': () => import('./apertura/apertura.states').then((m) => m.cuentasComercialesStates),
  'cuenta-gratuita-universal': () => import('./apertura/apertura.states').then((m) => m.cuentaGratuitaUniversalStates),
};

export const states = { first: loginStates, later };

type Tables = typeof loginStates | Awaited<ReturnType<(typeof later)[keyof typeof later]>>;
/** Turns a union of tables into their intersection. */
type AllOf<T> = (T extends unknown ? (table: T) => void : never) extends (table: infer All) => void ? All : never;

declare module './core/navigation/states' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface States extends AllOf<Tables> {}
}
