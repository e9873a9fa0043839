/*
 * Gives each screen of the password reset its state name, address and component, which is loaded
 * only when needed. The screens after the first depend on data that the earlier steps left in a
 * shared service, so they accept entry only from the states in `enCurso`.
 */
import { branch, screen } from '../core/navigation/states';

/** A customer who comes from another screen has no reset in progress, and starts with the first step. */
const enCurso = ['blanqueo-de-clave', 'blanqueo-de-clave.dni'] as const;

/**
 * The parent's component holds the `ui-view` in which the others appear. The `dni` state has no
 * `onlyFrom`, as it is the way in.
 */
export const blanqueoDeClaveStates = {
  'blanqueo-de-clave': branch('/blanqueo-de-clave', () => import('./blanqueo.component').then((m) => m.BlanqueoComponent)),
  'blanqueo-de-clave.dni': screen<{ nroDocumento?: string }>('/dni', () =>
    import('./blanqueo-de-clave.ctrl').then((m) => m.BlanqueoDeClaveCtrl),
  ),
  'blanqueo-de-clave.tarjeta': screen('/tarjeta', () =>
    import('./blanqueo-de-clave-tarjeta.ctrl').then((m) => m.BlanqueoDeClaveTarjetaCtrl),
  ).onlyFrom(...enCurso),
  'blanqueo-de-clave.ingresar-clave': screen('/ingresarclave', () =>
    import('./blanqueo-de-clave-ingresar-clave.ctrl').then((m) => m.BlanqueoDeClaveIngresarClaveCtrl),
  ).onlyFrom(...enCurso),
  'blanqueo-de-clave.pin': screen('/ingresarpin', () =>
    import('./blanqueo-de-clave-pin.ctrl').then((m) => m.BlanqueoDeClavePinCtrl),
  ).onlyFrom(...enCurso),
  'blanqueo-de-clave.exitoso': screen<{ mensajeError?: string }>('/blanqueoexitoso', () =>
    import('./blanqueo-de-clave-exitoso.ctrl').then((m) => m.BlanqueoDeClaveExitosoCtrl),
  ).onlyFrom(...enCurso),
  'blanqueo-de-clave.error': screen<{ error?: { mensaje: string; goOut?: boolean } }>('/blanqueoerror', () =>
    import('./blanqueo-de-clave-error.ctrl').then((m) => m.BlanqueoDeClaveErrorCtrl),
  ).onlyFrom(...enCurso),
};
