/*
 * Declares the screens of the enrolment, the parameters they take and the states they may be
 * entered from. The modules are imported by functions, so the code of a screen is loaded only when
 * its function is called.
 */
import { branch, screen } from '../core/navigation/states';

/**
 * `nroDocumento` comes from the document screen, for new users. Former users get `reIngreso` from
 * the preset of their own route.
 */
interface DatosParams {
  nroDocumento?: string;
  token?: string;
  reIngreso?: boolean;
}

/**
 * New and former users share this component; the parameters tell it which of the two it serves.
 */
const datos = () => import('./alta-de-adherente.ctrl').then((m) => m.AltaDeAdherente);

/** No other screen opens this flow: it starts only when the customer enters its address in the browser. */
export const altaDeAdherenteStates = {
  'alta-de-adherente': branch('/alta-de-adherente'),
  'alta-de-adherente.dni': screen('/documento', () => import('./ingresar-dni.ctrl').then((m) => m.AltaAdherenteIngresarDniCtrl)),
  'alta-de-adherente.ingreso': screen<DatosParams>('/ingreso', datos).needs('nroDocumento', 'alta-de-adherente.dni'),
  'alta-de-adherente.re-ingreso': screen<DatosParams>('/reingreso', datos).preset({ reIngreso: true }),
  'alta-de-adherente.ingreso-clave': screen<{ token: string }>('/clave', () =>
    import('./ingresar-clave.ctrl').then((m) => m.AltaAdherenteIngresarClaveCtrl),
  )
    .preset({ token: '' })
    .onlyFrom('alta-de-adherente', 'alta-de-adherente.dni'),
  'alta-de-adherente.exitoso': screen('/altadeadherenteexitoso', () =>
    import('./exitoso.ctrl').then((m) => m.AltaDeAdherenteExitosoCtrl),
  ).onlyFrom('alta-de-adherente.ingreso-clave', 'alta-de-adherente.dni'),
  'alta-de-adherente.error': screen<{ mensajeError: string }>('/altadeadherenteerror', () =>
    import('./error.ctrl').then((m) => m.AltaDeAdherenteErrorCtrl),
  )
    .preset({ mensajeError: '' })
    .onlyFrom('alta-de-adherente', 'alta-de-adherente.dni'),
};
