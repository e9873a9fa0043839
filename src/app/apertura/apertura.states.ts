/*
 * Builds the two tables that tie each state name of the account-opening flows to a URL, a
 * parameter type and a function that imports the screen's component. A name such as
 * 'cuentas-comerciales.tyc' is a child of the state before the dot, whose component supplies the
 * flow service and the place where the child is drawn. Screens that both flows use are defined
 * once above the tables, and small functions build those that differ by a preset value. The
 * imports are dynamic, so building the tables loads no screen code. The state names are also the
 * strings that the screens navigate to, so renaming one means changing those calls too.
 */
import type { ErrorBody } from '../core/http/error-body';
import { branch, screen } from '../core/navigation/states';
import type { Sucursal } from '../shared/lugares/filiales.service';
import type {
  Cierre,
  InfoCuenta,
  Inicio,
  Mensaje,
  ParamsDatos,
  ParamsIdentidad,
  ParamsProducto,
  ParamsTerminos,
  Solicitante,
  Tarjetas,
} from './apertura.model';
import type { Lugar } from './pasos/lugares.service';

/**
 * Shared by the error, success and info screens of both flows. The arrow function delays the
 * import until a screen asks for its component, and later calls get the module that is already
 * loaded.
 */
const desenlaces = () => import('./pasos/desenlaces.ctrl');
/**
 * Identity screens of the individual flow: biometric information, document capture, its error, the
 * liveness error and the branch appointment. They sit in one module, so loading one of them brings
 * in the others.
 */
const identidad = () => import('./individual/identidad.ctrl');
/**
 * Used for the product choice and the two existing-account screens. The applicant's data reaches
 * them as a parameter: `user` for the first, `data` for the other two.
 */
const existentes = () => import('./individual/cuentas-existentes.ctrl');
/**
 * Serves the CUIL check, its error, the found application and the application status, so following
 * up an existing application needs one import.
 */
const seguimiento = () => import('./comercial/seguimiento.ctrl');
/**
 * Commercial counterpart of `identidad`. It is a separate module with its own classes, so a change
 * to an identity screen in one flow doesn't reach the other.
 */
const identidadCc = () => import('./comercial/identidad.ctrl');
/**
 * For applicants who leave the online process. The 'contacto-filial' state belongs to the same
 * route but uses the shared branch screen through `filial` instead.
 */
const derivacion = () => import('./comercial/derivacion.ctrl');

/**
 * The error body is optional, so the screen must also work when it is opened without one.
 */
const error = screen<{ error?: ErrorBody }>('/error', () => desenlaces().then((m) => m.AperturaErrorCtrl));
/**
 * As with the error screen, the message may be absent, and the component has to cope with that.
 */
const exito = screen<{ mensaje?: Inicio }>('/success', () => desenlaces().then((m) => m.SuccessCtrl));
/**
 * In the commercial flow the product given here is handed on: after the contact details are sent,
 * `contacto.enviar` passes it to the terms screen together with `existeTramite: false`.
 */
const contacto = screen<ParamsProducto>('/datos-contacto', () => import('./pasos/datos-contacto.ctrl').then((m) => m.DatosContactoCtrl));
/**
 * The parameters decide what follows in the commercial flow. With `existeTramite` true, accepting
 * leads to the branch selection; with false it leads to the document capture, which receives
 * `producto`.
 */
const terminos = screen<ParamsTerminos>('/tyc', () => import('./pasos/terminos.ctrl').then((m) => m.TerminosYCondicionesCtrl));
/**
 * Both flows use the same liveness component and URL, but each has its own error screens, so those
 * are defined in the tables and not here.
 */
const pruebaDeVida = screen<ParamsIdentidad>('/prueba-vida', () => import('./pasos/prueba-vida.ctrl').then((m) => m.PruebaVidaCtrl));
/**
 * The address search. It isn't told by parameter which address is being edited: in the commercial
 * flow `CorroborarDatosCcCtrl.editar` stores that in the flow's data before it opens this screen.
 */
const busqueda = screen<ParamsDatos>('/otro-domicilio', () => import('./pasos/otro-domicilio.ctrl').then((m) => m.OtroDomicilioCtrl));
/**
 * Takes no parameters. What differs between the flows, such as the next state, comes from the flow
 * service, as in `FlujoComercial.celular`.
 */
const celular = screen('/validacion-celular', () => import('./pasos/validacion-celular.ctrl').then((m) => m.ValidacionCelularCtrl));
/**
 * The state that holds this screen is called 'validacion-celular-cod' in one table and
 * 'validacion-celular-codigo' in the other, so a shared screen can't write the name itself;
 * `FlujoComercial.celular.codigo` supplies it. Both the timer settings and the seconds inside them
 * may be missing.
 */
const codigo = screen<{ timerSettings?: { segundosProximoOTP?: number } }>('/validacion-celular-cod', () =>
  import('./pasos/validacion-celular-cod.ctrl').then((m) => m.ValidacionCelularCodCtrl),
);

/**
 * The keys are message codes and the values are button labels, so each flow lists its own: 'OB-81'
 * gives 'Volver' in the individual flow and 'OBCC-6' does so in the commercial one. The record is
 * partial, so a code that isn't listed has no label and the reader must handle undefined.
 */
const info = (botones: Record<string, string>) =>
  screen<{ mensaje?: Inicio; botones: Partial<Record<string, string>> }>('/info', () => desenlaces().then((m) => m.InfoCtrl)).preset({
    botones,
  });
/**
 * One component serves two states in each flow. '/dni' sets `registro` to true and
 * '/biometria-alterno-form' sets it to false, so the component can tell them apart without looking
 * at the URL.
 */
const documento = (url: string, registro: boolean) =>
  screen<ParamsIdentidad & { registro: boolean }>(url, () => import('./pasos/documento.ctrl').then((m) => m.DocumentoCtrl)).preset({
    registro,
  });
/**
 * The same form is opened in two ways: '/otro-domicilio-completar' presets `manual` to false and
 * '/otro-domicilio-manual' presets it to true. `address` is optional, so the form can't count on a
 * place having been chosen.
 */
const domicilio = (url: string, manual: boolean) =>
  screen<ParamsDatos & { address?: Lugar; manual: boolean }>(url, () =>
    import('./pasos/domicilio.ctrl').then((m) => m.DomicilioCtrl),
  ).preset({ manual });
/**
 * `soloContacto` is false for the normal branch selection in both flows. It is true only for
 * '/contacto-filial', which the commercial flow opens from the suggested branch.
 */
const filial = (url: string, soloContacto: boolean) =>
  screen<{ soloContacto: boolean }>(url, () => import('./pasos/filial.ctrl').then((m) => m.SeleccionFilialCtrl)).preset({ soloContacto });
/**
 * Without a second argument `step` stays undefined, as in the individual flow. The commercial flow
 * passes 5.
 */
const clave = (url: string, step?: number) =>
  screen<{ step?: number }>(url, () => import('./pasos/clave.ctrl').then((m) => m.EstablecerClaveCguCtrl)).preset({ step });
/**
 * '/productos' and '/nueva-banca' show the same component. They must remain two states because
 * `nuevaBanca` is fixed per state: false for the first, true for the second.
 */
const productos = (url: string, nuevaBanca: boolean) =>
  screen<{ nuevaBanca: boolean }>(url, () => import('./comercial/productos.ctrl').then((m) => m.ProductosCcCtrl)).preset({ nuevaBanca });

/** Neither branch has a URL, so that nobody can open a step by typing its address and skip the identity check. */
export const cuentaGratuitaUniversalStates = {
  'cuenta-gratuita-universal': branch(undefined, () => import('./individual/flujo-individual').then((m) => m.MarcoIndividual)),
  'cuenta-gratuita-universal.info-biometria': screen<ParamsProducto>('/turno-filial', () => identidad().then((m) => m.BiometriaInfoCtrl)),
  'cuenta-gratuita-universal.datos-contacto': contacto,
  'cuenta-gratuita-universal.captura-dni': screen('/captura-dni', () => identidad().then((m) => m.CapturaDniCtrl)),
  'cuenta-gratuita-universal.captura-dni-error': screen<ParamsIdentidad>('/error-captura-dni', () =>
    identidad().then((m) => m.ErrorCapturaDniCtrl),
  ),
  'cuenta-gratuita-universal.biometria-alterno-form': documento('/biometria-alterno-form', false),
  'cuenta-gratuita-universal.prueba-vida': pruebaDeVida,
  'cuenta-gratuita-universal.prueba-vida-error': screen<ParamsIdentidad>('/error-prueba-vida', () =>
    identidad().then((m) => m.ErrorPruebaVidaCtrl),
  ),
  'cuenta-gratuita-universal.turno-filial': screen<{ url?: string }>('/turno-filial', () => identidad().then((m) => m.TurnoFilialCtrl)),
  'cuenta-gratuita-universal.elegir-producto': screen<{ user: Solicitante }>('/elegir-producto', () =>
    existentes().then((m) => m.ElegirProductoCtrl),
  ),
  'cuenta-gratuita-universal.cuentas-existentes': screen<{ data: Solicitante }>('/cuentas-existentes', () =>
    existentes().then((m) => m.CuentasExistentesCtrl),
  ),
  'cuenta-gratuita-universal.cuentas-existentes-adicional': screen<{ data: Solicitante }>('/cuentas-existentes-adicional', () =>
    existentes().then((m) => m.CuentasExistentesAdicionalCtrl),
  ),
  'cuenta-gratuita-universal.tyc': terminos,
  'cuenta-gratuita-universal.corroborar-datos': screen<ParamsTerminos>('/corroborar-datos', () =>
    import('./individual/corroborar-datos.ctrl').then((m) => m.CorroborarDatosCtrl),
  ),
  'cuenta-gratuita-universal.otro-domicilio': busqueda,
  'cuenta-gratuita-universal.otro-domicilio-completar': domicilio('/otro-domicilio-completar', false),
  'cuenta-gratuita-universal.otro-domicilio-manual': domicilio('/otro-domicilio-manual', true),
  'cuenta-gratuita-universal.datos-laborales': screen<ParamsDatos>('/datos-laborales', () =>
    import('./individual/datos-laborales.ctrl').then((m) => m.DatosLaboralesCtrl),
  ),
  'cuenta-gratuita-universal.seleccion-filial': filial('/seleccion-filial', false),
  'cuenta-gratuita-universal.validacion-celular': celular,
  'cuenta-gratuita-universal.validacion-celular-cod': codigo,
  'cuenta-gratuita-universal.tarjetas-existentes': screen<{ tarjetas?: Tarjetas; existeAdh?: boolean }>('/tarjetas-existentes', () =>
    import('./individual/cierre.ctrl').then((m) => m.TarjetasExistentesCtrl),
  ),
  'cuenta-gratuita-universal.establecer-clave-info': screen('/establecer-clave-info', () =>
    import('./individual/cierre.ctrl').then((m) => m.EstablecerClaveInfoCtrl),
  ),
  'cuenta-gratuita-universal.establecer-clave-cgu': clave('/establecer-clave-cgu'),
  'cuenta-gratuita-universal.estado-cuenta': screen<{ infoCuenta?: InfoCuenta }>('/estado-cuenta', () =>
    import('./individual/cierre.ctrl').then((m) => m.EstadoCuentaCtrl),
  ),
  'cuenta-gratuita-universal.info': info({ 'OB-TBD': 'Iniciar nuevo tármite', 'OB-81': 'Volver', 'OB-64': 'Volver' }),
  'cuenta-gratuita-universal.success': exito,
  'cuenta-gratuita-universal.error': error,

  // No screen opens this one.
  'cuenta-gratuita-universal.dni': documento('/dni', true),
};

/**
 * Shared constants such as `contacto` appear here under commercial names, while the functions are
 * called again to give this flow its own URLs and presets. The screens reach the right flow
 * service because `MarcoComercial`, the component of the parent state, provides it; a state named
 * outside this parent would not get it. 'turno-filial' presets `rechazar` to true, and with that
 * value `TurnoFilialCcCtrl` rejects the application before it lets the applicant leave.
 */
export const cuentasComercialesStates = {
  'cuentas-comerciales': branch(undefined, () => import('./comercial/flujo-comercial').then((m) => m.MarcoComercial)),
  'cuentas-comerciales.productos': productos('/productos', false),
  'cuentas-comerciales.bienvenida': screen<ParamsProducto>('/bienvenida-ob', () =>
    import('./comercial/productos.ctrl').then((m) => m.BienvenidaCcCtrl),
  ),
  'cuentas-comerciales.nueva-banca': productos('/nueva-banca', true),
  'cuentas-comerciales.datos-contacto': contacto,
  'cuentas-comerciales.tyc': terminos,
  'cuentas-comerciales.captura-dni': screen<ParamsIdentidad>('/captura-dni', () =>
    import('./comercial/captura-dni.ctrl').then((m) => m.CapturaDniCcCtrl),
  ),
  'cuentas-comerciales.seleccion-filial': filial('/seleccion-filial', false),
  'cuentas-comerciales.validacion-celular': celular,
  'cuentas-comerciales.validacion-celular-codigo': codigo,
  'cuentas-comerciales.corroborar-datos': screen('/corroborar-datos', () =>
    import('./comercial/corroborar-datos.ctrl').then((m) => m.CorroborarDatosCcCtrl),
  ),
  'cuentas-comerciales.otro-domicilio': busqueda,
  'cuentas-comerciales.otro-domicilio-completar': domicilio('/otro-domicilio-completar', false),
  'cuentas-comerciales.otro-domicilio-manual': domicilio('/otro-domicilio-manual', true),
  'cuentas-comerciales.datos-laborales': screen('/datos-laborales', () =>
    import('./comercial/actividad.ctrl').then((m) => m.DatosLaboralesCcCtrl),
  ),
  'cuentas-comerciales.revista': screen('/revista', () => import('./comercial/cierre.ctrl').then((m) => m.SuscribirRevistaCcCtrl)),
  'cuentas-comerciales.estado-cuenta': screen<{ data?: Cierre }>('/estado-cuenta', () =>
    import('./comercial/cierre.ctrl').then((m) => m.EstadoCuentaCcCtrl),
  ),
  'cuentas-comerciales.verifica-cuil': screen('/verifica-cuil', () => seguimiento().then((m) => m.VerificaCuilCcCtrl)),
  'cuentas-comerciales.tramite-estado': screen<{ estado?: Mensaje }>('/revista', () => seguimiento().then((m) => m.TramiteEstadoCtrl)),
  'cuentas-comerciales.success': exito,
  'cuentas-comerciales.info': info({ 'OBCC-7': 'Iniciar nuevo tármite', 'OBCC-6': 'Volver', 'OBCC-9': 'Volver', 'OBCC-67': 'Volver' }),
  'cuentas-comerciales.error': error,

  // The screens below are opened only by each other, if at all.
  'cuentas-comerciales.verifica-cuil-error': screen<ParamsProducto & { errorData?: ErrorBody }>('/verifica-cuil-error', () =>
    seguimiento().then((m) => m.VerificaCuilErrorCtrl),
  ),
  'cuentas-comerciales.tramite-encontrado': screen<ParamsProducto>('/tramite-encontrado', () =>
    seguimiento().then((m) => m.TramiteEncontradoCcCtrl),
  ),
  'cuentas-comerciales.dni': documento('/dni', true),
  'cuentas-comerciales.info-biometria': screen<ParamsProducto>('/info-biometria', () => identidadCc().then((m) => m.BiometriaInfoCcCtrl)),
  'cuentas-comerciales.captura-dni-verificar': screen<ParamsIdentidad & { uitemplate?: string }>('/captura-dni-verificar', () =>
    identidadCc().then((m) => m.CapturaDniVerificarCtrl),
  ).once('uitemplate'),
  'cuentas-comerciales.biometria-error': screen<ParamsIdentidad & { origen?: 'DNI' }>('/error-biometria', () =>
    identidadCc().then((m) => m.ErrorBiometriaCcCtrl),
  ),
  'cuentas-comerciales.biometria-alterno-form': documento('/biometria-alterno-form', false),
  'cuentas-comerciales.prueba-vida': pruebaDeVida,
  'cuentas-comerciales.prueba-vida-tramite': screen<ParamsIdentidad>('/prueba-vida-tramite', () =>
    identidadCc().then((m) => m.PruebaVidaTramiteCcCtrl),
  ),
  'cuentas-comerciales.prueba-vida-tramite-error': screen<ParamsIdentidad>('/error-biometria-tramite', () =>
    identidadCc().then((m) => m.ErrorBiometriaTramiteCcCtrl),
  ),
  'cuentas-comerciales.biometria-contacto': screen<ParamsIdentidad>('/contacto-biometria', () =>
    derivacion().then((m) => m.ContactoBiometriaCcCtrl),
  ),
  'cuentas-comerciales.turno-filial': screen<{ rechazar: boolean }>('/turno-filial', () =>
    derivacion().then((m) => m.TurnoFilialCcCtrl),
  ).preset({ rechazar: true }),
  'cuentas-comerciales.contacto-confirmacion': screen('/contacto-confirmacion', () =>
    derivacion().then((m) => m.ContactoConfirmacionCcCtrl),
  ),
  'cuentas-comerciales.filial-sugerida': screen<{ sucursalDetectada?: Partial<Sucursal> }>('/filial-sugerida', () =>
    derivacion().then((m) => m.FilialSugeridaCcCtrl),
  ),
  'cuentas-comerciales.contacto-filial': filial('/contacto-filial', true),
  'cuentas-comerciales.pep': screen('/pep', () => import('./comercial/pep.ctrl').then((m) => m.DatosPepCcCtrl)),
  'cuentas-comerciales.establecer-clave-cc': clave('/establecer-clave-cc', 5),
};
