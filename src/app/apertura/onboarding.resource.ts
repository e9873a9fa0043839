/*
 * Declares the backend calls of the account openings as typed fields, each built once from `Api`
 * with its path, request type and answer type. Callers use the fields like functions and await
 * them. Plain reads and writes use `get` and `post`; the two calls that complete an opening are
 * wrapped in `act` with a `Lookup` telling the customer where to check the result, and events go
 * through `note`. `conRespuesta` is for answers the next step can't do without; where undefined is
 * part of the answer type, callers have to handle it or use that helper.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Api } from '../core/http/api';
import type { Lookup } from '../core/http/lost-answer';
import type { IdsTramite, Tramite } from '../shared/biometria/biometria.resource';
import type { Retorno } from '../shared/biometria/verificacion-externa';
import type { Fingerprint } from '../shared/fingerprint/fingerprint.service';
import type {
  Cierre,
  DatosPersonales,
  DomicilioComercial,
  DomicilioIndividual,
  Id,
  InfoCuenta,
  Inicio,
  Mensaje,
  Persona,
  Producto,
  Solicitante,
  Tarjetas,
} from './apertura.model';

/**
 * Adds the device fingerprint to a request body; the calls that start or look up an application by
 * CUIT need it, and so does the identity form.
 */
type ConHuella<T> = T & { fingerprint: Fingerprint };

export interface ConsultaCuit {
  cuit: string;
  /**
   * Optional, so a CUIT can be checked without naming a product.
   */
  idProducto?: Id;
  esPep: boolean;
}

export interface Telefono {
  codigoArea: Id;
  numeroCelular: Id;
}

/**
 * Just the description is required, so code that reads the address or `businessPK` has to expect
 * gaps.
 */
export interface Filial {
  descripcion: string;
  businessPK?: Id;
  localidad?: string;
  provincia?: string;
  calle?: string;
  numero?: Id;
}

export interface Renaper {
  dni: string;
  genero: string;
  numeroTramite: string;
  tipoCuenta: string;
  idPersonaBiometria: string;
}

/** If `jwt` is null, `mensaje` is the status. Otherwise the status has to be requested. */
export interface Seguimiento {
  /**
   * Null and absent are both allowed, so test for a value rather than comparing with null alone.
   */
  jwt?: string | null;
  mensaje?: Mensaje;
  datosBiometria?: { url?: string; token?: string };
}

/**
 * The amount's type is left open so that a form can hold it in another form, such as text, while
 * the request `altaInfoLaboralCc` insists on a number.
 */
export interface Actividad<Monto> {
  sector: string;
  ocupacion: string;
  codigoCIIU: string;
  fechaInicioActividad: string;
  ingresosAnuales: Monto;
}

export interface Ciiu {
  ciiuCodigo: string;
  ciiuDescripcion?: string;
}

interface Ocupacion {
  /**
   * The literal type admits no other value than 0, so a caller can't pass a real id by mistake.
   */
  idTramite: 0;
  ocupacionId: string;
  ingresosMensuales: number;
  /**
   * Sector and employer depend on the occupation and on what was filled in; the job data screen
   * passes undefined for a blank one.
   */
  sectorCIIU?: string;
  cuitEmpleador?: string;
}

interface Pep {
  pep: boolean;
  relacionFamiliar: string;
  cargo: string;
  funcion: string;
  jerarquia: string;
  constanciaUIF: string;
}

/**
 * The two lists differ in shape: occupations sit inside an object and may be absent, while sectors
 * come as a bare array. A caller has to unwrap the first before using it as a list.
 */
type Ocupaciones = { ocupaciones?: { id: Id; nombre?: string }[] };
type Sectores = { id: Id; nombreLargo?: string }[];
/**
 * The four keys are required and must be null, so leaving one out of the request does not compile.
 */
type Turno = IdsTramite & Record<'jwt' | 'mensaje' | 'reintentar' | 'errorIdentidad', null>;

/** If the answer got lost, a successful login shows that the account was opened. */
const SOLICITUD: Lookup = { texto: 'ingresando a Orvalenta Móvil' };
/**
 * The commercial opening is checked elsewhere: the text sends the customer to the status of the
 * request instead of to the login.
 */
const SOLICITUD_COMERCIAL: Lookup = { texto: 'en “Ver estado” de la Solicitud de Cuenta' };

/** Rejects an empty answer like a lost one: the next step needs its data. */
export async function conRespuesta<T>(respuesta: Promise<T>): Promise<NonNullable<T>> {
  const dada = await respuesta;
  // The loose comparison catches null and undefined but lets 0, false, empty text and an empty
  // object through. The error carries status 200 because the request itself succeeded; callers see
  // a rejection and do not reach their next step.
  if (dada == null) throw new HttpErrorResponse({ status: 200 });
  return dada;
}

/** The requests of both account openings, individual and commercial. The backend spells its paths "onbording". */
@Injectable({ providedIn: 'root' })
export class OnBoardingResource {
  private readonly api = inject(Api);

  readonly validateCuitOBCA = this.api.post<ConHuella<ConsultaCuit>, Inicio>('/onbording/alta/contacto-validacion-CUIT-CA');
  readonly sendContactDetailsOBCA = this.api.post<Telefono & { email: string }, unknown>('/onbording/alta/contacto-validacion-CA');
  /**
   * May answer with nothing; the flow passes it through `conRespuesta`, since the products and
   * accounts it brings decide the next screen.
   */
  readonly validarTramite = this.api.get<void, Solicitante | undefined>('/onbording/alta/tramite/validar');
  /**
   * Both flags are optional, and an absent one counts as false in the caller's test: without
   * `solicitudActiva` the applicant goes straight to the terms.
   */
  readonly validarSolicitudCa = this.api.post<{ idProducto?: Id }, { solicitudActiva?: boolean; solicitudEnFecha?: boolean }>(
    '/onbording/alta/validarSolicitudCA',
  );
  readonly altaProducto = this.api.post<Producto, unknown>('/onbording/alta/producto');
  readonly documentosOBCA = this.api.get<void, unknown>('/onbording/alta/datos/documentos');
  /**
   * `body` adds the flag to each address sent, so callers neither pass it nor can change it: it
   * comes after the spread and overrides a value given by them.
   */
  readonly confirmAddress = this.api.post<DomicilioIndividual & Partial<DatosPersonales>, unknown>('/onbording/alta/domicilio', {
    body: (domicilio) => ({ ...domicilio, exitoInvocacionGoogleMapa: true }),
  });
  readonly confirmOccupation = this.api.post<Ocupacion, unknown>('/onbording/alta/ocupacion');
  /**
   * `idTramite` has to be sent as null here, whereas the occupation request takes 0; the two are
   * not interchangeable.
   */
  readonly confirmSubsidiary = this.api.post<Filial & { id?: Id; idTramite: null }, unknown>('/onbording/alta/sucursal');
  readonly validateSubsidiary = this.api.get<void, unknown>('/onbording/alta/tramite/validar/sucursal');
  /**
   * `modificar` can only be true, which marks the request as a change of phone and not a first
   * entry.
   */
  readonly modificarTelefonoCa = this.api.post<Telefono & { modificar: true }, unknown>('/onbording/alta/datos/telefono');
  readonly generateOTP = this.api.get<void, unknown>('/onbording/alta/generar-otp');
  readonly validateOTP = this.api.post<{ otp: string }, unknown>('/onbording/alta/validar-otp');
  readonly getTarjetasOBCA = this.api.get<void, Tarjetas | undefined>('/onbording/alta/ObtenerTarjetasActivas');
  /**
   * Both the answer and its flag can be missing, so the flow wraps the call and compares the flag
   * with true.
   */
  readonly existeAdherente = this.api.get<void, { existeAdherente?: boolean } | undefined>('/onbording/alta/existencia-adherente-CA');
  /** "C" keeps the debit card, "A" asks for a new one. */
  readonly registroSeleccionTarjetaOBCA = this.api.post<{ solicitudTarjeta: 'C' | 'A' }, unknown>(
    '/onbording/alta/registroSeleccionTarjeta',
  );
  /**
   * This is the request that opens the individual account, so it has its own time limit. Repeating
   * it blindly after a lost answer could repeat the opening, hence the `Lookup` that tells the
   * customer how to find out first.
   */
  readonly confirmPassword = this.api.act(
    this.api.post<{ contrasenaKXT: string }, InfoCuenta | undefined>('/onbording/alta/usuario', { timeLimit: 50_000 }),
    SOLICITUD,
    { speaks: true },
  );
  readonly enviarBiometriaAlternoCa = this.api.post<{ nroDocumento: string; nroTramite: string; genero: string }, unknown>(
    '/onbording/alta/datos-formulario-CA',
  );
  /**
   * Either the answer or its `url` may be missing; the appointment screen then falls back on a
   * fixed address.
   */
  readonly solicitarTurnoFilial = this.api.post<Turno, { url?: string } | undefined>('/onbording/alta/biometria/turnofilial');
  readonly contactar = this.api.post<IdsTramite & Telefono & { nombre: string; email: string; documento: string }, unknown>(
    '/onbording/alta/biometria/contacto',
  );
  /**
   * Built with `note` rather than `post`, as it merely records an event; the error screens call it
   * without waiting and move on.
   */
  readonly eventoTramite = this.api.note<{ codigo: number; descripcion: string }>('/onbording/alta/eventoTramite');
  readonly getRenaperData = this.api.post<ConHuella<Renaper>, Tramite>('/onbording/alta/formulario');
  readonly iniciarTramite = this.api.post<ConHuella<{ cuit: string }>, Inicio>('/onbording/alta/iniciar/cuentaCorriente');
  readonly confirmContactDetails = this.api.post<Telefono & { email: string; emailReingreso: string }, { segundosProximoOTP?: number }>(
    '/onbording/alta/contacto',
  );
  readonly getConfiguration = this.api.get<void, unknown>('/onbording/alta/configuracion');
  /**
   * The body is typed as a bare `object`, so the compiler does not check its fields; the caller
   * has to get them right.
   */
  readonly validateDni = this.api.post<object, Tramite>('/onbording/alta/biometria/validarDni');

  readonly getProductos = this.api.get<void, Producto[]>('/onbording/cuentacorriente/productos');
  readonly validateCUITCc = this.api.post<ConHuella<ConsultaCuit>, Inicio>('/onbording/cuentacorriente/v2/iniciar');
  /**
   * The answer may be absent, and when it has a `jwt` the status still has to be fetched with
   * `estadoTramiteDetalle`.
   */
  readonly estadoTramiteCUIT = this.api.post<ConHuella<{ cuit: string }>, Seguimiento | undefined>(
    '/onbording/cuentacorriente/v2/tramite/verificacion/vigente',
  );
  readonly estadoTramiteDetalle = this.api.get<void, Mensaje | undefined>('/onbording/cuentacorriente/tramite/estado');
  readonly sendContactDetails = this.api.post<Telefono & { email: string }, unknown>('/onbording/cuentacorriente/datos/contacto');
  readonly documentosOBCC = this.api.get<void, unknown>('/onbording/cuentacorriente/datos/documentos');
  readonly getBiometriaData = this.api.get<void, { url?: string; token?: string } | undefined>(
    '/onbording/cuentacorriente/datos/biometria',
  );
  /**
   * Answers in the same shape as the lookup by CUIT, so one piece of code can handle both results.
   */
  readonly validarTokenVeritran = this.api.post<Retorno & { token?: string }, Seguimiento | undefined>(
    '/onbording/cuentacorriente/validarTokenVeritran',
  );
  readonly validarPersona = this.api.get<void, unknown>('/onbording/cuentacorriente/tramite/validar');
  readonly confirmSucursalCc = this.api.post<Filial, unknown>('/onbording/cuentacorriente/datos/sucursal');
  readonly validarSucursalCc = this.api.get<void, unknown>('/onbording/cuentacorriente/tramite/validar/sucursal');
  readonly modificarTelefonoCc = this.api.post<Telefono & { modificar: true }, unknown>('/onbording/cuentacorriente/datos/telefono');
  readonly getConfigOTP = this.api.get<void, { segundosProximoOTP?: number } | undefined>(
    '/onbording/cuentacorriente/datos/parametros/otp',
  );
  readonly getDatosPersonaCc = this.api.get<void, Persona | undefined>('/onbording/cuentacorriente/datos/persona');
  readonly getDomiciliosCc = this.api.get<void, DomicilioComercial[]>('/onbording/cuentacorriente/domicilios');
  /**
   * A missing answer or a missing `valido` is not a confirmation, so test for true.
   */
  readonly confirmCP = this.api.post<DomicilioComercial, { valido?: boolean } | undefined>(
    '/onbording/cuentacorriente/domicilio/validacion',
  );
  /**
   * Takes the complete list of addresses and the marital status in one request, unlike the
   * individual opening, which posts a single address.
   */
  readonly sendNewDomicilios = this.api.post<{ idEstadoCivil: Id; domicilios: DomicilioComercial[] }, unknown>(
    '/onbording/cuentacorriente/datos/domicilios',
  );
  readonly datosPep = this.api.post<Pep, unknown>('/onbording/cuentacorriente/datos/pep');
  /**
   * The code can be absent at three levels: no answer, no field or a null field. Optional access
   * together with a falsy test covers them.
   */
  readonly getCiiuInfoCc = this.api.get<void, { ciiu?: string | null } | undefined>('/onbording/cuentacorriente/datos/ciiu');
  readonly altaInfoLaboralCc = this.api.post<Actividad<number>, unknown>('/onbording/cuentacorriente/datos/infoLaboral');
  readonly suscribirRevista = this.api.post<{ suscribir: boolean }, unknown>('/onbording/cuentacorriente/suscribirRevista');
  /**
   * Although it is a GET, it closes the commercial application, so it must not be called merely to
   * read a state. That is why it is wrapped in `act` like the opening of an individual account.
   */
  readonly finalizarTramite = this.api.act(
    this.api.get<void, Cierre | undefined>('/onbording/cuentacorriente/tramite/finalizar'),
    SOLICITUD_COMERCIAL,
    { speaks: true },
  );
  readonly rechazarTramiteCc = this.api.post<{ idEstadoTramite: number }, unknown>('/onbording/cuentacorriente/tramite/rechazar');

  readonly getMaritalStatus = this.api.get<void, { id: Id; descripcion?: string }[]>('/onbording/estadosciviles/all');
  readonly getProvinces = this.api.get<void, { idProvincia: Id; nombre?: string }[]>('/onbording/provincias/AR');
  /**
   * The individual opening uses this list and the next one; the commercial lists have their own
   * paths ending in `cc` but the same shapes.
   */
  readonly getOccupations = this.api.get<void, Ocupaciones | undefined>('/onbording/ocupacionsector/ocupaciones');
  readonly getSectors = this.api.get<void, Sectores>('/onbording/ocupacionsector/sectores');
  readonly getOccupationsList = this.api.get<void, Ocupaciones | undefined>('/onbording/ocupacionsector/ocupaciones/cc');
  readonly getSectorsList = this.api.get<void, Sectores>('/onbording/ocupacionsector/sectores/cc');
  /**
   * Both the answer and its list are optional, so an empty result can arrive as undefined instead
   * of as an empty array.
   */
  readonly getCIIUList = this.api.get<void, { ciiu?: Ciiu[] } | undefined>('/onbording/ocupacionsector/ciiu');
}
