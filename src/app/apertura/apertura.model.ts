import type { Tramite } from '../shared/biometria/biometria.resource';

export type Id = string | number;

export interface Producto {
  id?: Id;
  codigo?: Id;
  codigoDidivi?: Id | null;
  descripcion?: string;
  detalle?: string | null;
  /** "CA" savings account, "CC" commercial current account. */
  tipo?: string;
  linkInfo?: string;
}

/** The bank's message about an account application. */
export interface Mensaje {
  tipoMensaje?: string;
  codigo?: string;
  titulo?: string;
  mensaje?: string;
}

/** The answer of the check of the CUIT, the Argentine tax number. */
export interface Inicio {
  jwt?: string | null;
  mensaje?: Mensaje | null;
  nuevoTramite?: boolean;
  retomarTramite?: boolean;
  tramite?: object | null;
}

export interface Celular {
  areaCode: string;
  cellPhone: string;
}

export interface Contacto extends Celular {
  cuit: string;
  email: string;
  /** False if the applicant wants another number: the screen `validacion-celular` then opens with the form for it. */
  sameNumber: boolean;
}

export interface Persona {
  nombre?: string;
  apellido?: string;
}

/** An applicant whose identity has been checked, with the bank's data about the person and the products on offer. */
export interface Solicitante extends Persona {
  productos?: Producto[];
  cuentas?: { descripcionLarga?: string; cuentaFormateadaString?: string; productoDeLaCuenta?: Id }[];
  solicitudEnFecha?: boolean;
  cuil?: string;
  existeCuilRenaper?: boolean;
  calle?: string;
  numero?: Id;
  piso?: string;
  depto?: string;
  ciudad?: string;
  provincia?: string;
  idProvincia?: Id;
  codPos?: Id;
}

/** Marital status and CUIL from the screen `corroborar-datos`, passed to the next steps of an individual's opening. */
export interface DatosPersonales {
  idEstadoCivil: Id;
  numeroCuil?: string;
}

export interface DomicilioIndividual {
  conservaInfoRenaper: boolean;
  domAutocompletado: boolean;
  ciudad?: string;
  calle?: string;
  calleNro?: Id;
  callePiso?: string;
  calleDto?: string;
  codPos?: Id;
  pciaCod?: string;
  idProvincia: Id;
  datosAdicionales: string;
}

export interface DomicilioComercial {
  ciudad?: string;
  calle?: string;
  calleNro?: Id;
  callePiso?: string;
  calleDepartamento?: string;
  codigoPostal?: Id;
  /** The province's name. */
  provinciaCodigo?: string;
  provinciaId?: Id;
  datosAdicionales?: string;
  /** 1 residence, 2 legal address. */
  tipoId?: number;
}

export interface Tarjetas {
  mensaje?: string;
  listaTarjetas?: (Persona & { tipoTarjeta?: string; numero?: Id; fechaVto?: string })[];
}

interface Apartado {
  icono?: string;
  mensaje?: string;
}

export interface InfoCuenta extends Persona {
  mensajes?: Apartado[];
  cuit?: string;
  cuentaFormateada?: string;
  cbu?: string;
  producto?: Producto;
}

export interface Cierre {
  mensaje?: Mensaje;
  apartados?: Apartado[];
}

export interface ParamsProducto {
  producto?: Producto;
  /** The applicant continues an earlier application: their document isn't scanned again. */
  existeTramite?: boolean;
}

export interface ParamsTerminos extends ParamsProducto {
  user?: Solicitante;
}

export interface ParamsDatos {
  user?: DatosPersonales;
  producto?: Producto;
}

export interface ParamsIdentidad extends ParamsProducto {
  tramite?: Tramite;
  /** How often the applicant has repeated the failed identity check. */
  reintento?: number;
}
