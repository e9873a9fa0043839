export type TipoUsuario = 'persona' | 'empresa';

export interface Cuenta {
  id: string;
  /** "0" for a checking account ("cuenta corriente"). */
  tipo?: string;
  /** "CA$", "CAU$S", "CC$" or "CCU$S". */
  descripcionCorta?: string;
  descripcionLarga?: string;
  cuentaFormateada?: string;
  tipoYcuentaFormateada: string;
  simboloMoneda: string;
  /** "1" pesos, "2" dollars. */
  moneda: string;
  /** As shown: "1.234,56". */
  saldo?: string | null;
  sucursal?: string;
  numero?: string;
  banco?: string;
  cbu?: string;
  alias?: string;
  /** The balance may be fetched. */
  consulta?: boolean;
  /** 1: the accounts home never lists it. */
  promocionesModo?: number;
}

/** A date as the bank sends it: epoch milliseconds, and an ISO date-time text of the bank's own clock. */
export interface FechaServidor {
  date?: number;
  string: string;
}

export interface Permiso {
  componente: string;
  funcion: string;
}

export interface Notificacion {
  id: number;
  descripcion: string;
  codigoComponente: string;
  periodicidad: number | string;
  seMostroPopup?: boolean;
  titulo?: string;
  tipoNotificacion: { businessId: string; prioridad?: number };
}

export interface Aviso {
  nombre: string;
  activo: boolean;
  imagenes: { orden: number; url: string; base64?: string }[];
  modoMasivoActivo?: boolean;
  modoMasivoCantidadVisitas?: number;
  modoMasivoNombre?: string;
}

/** The mandate with which an operator acts for a company. All texts are ready to be shown. */
export interface Mandato {
  nombreOperador?: string;
  apellidoOperador?: string;
  nroCuenta?: string;
  fechaVencimiento?: string;
  nroDocumento?: string;
  mesesProrroga?: string;
  tipoFirma?: string;
  tipoCargo?: string;
}

export interface Mandatos {
  mandatosVencidos?: Mandato[] | null;
  mandatosProximos?: Mandato[] | null;
}

export interface FirmaPrimerIngreso {
  operadorAptoFirma?: boolean;
  idOperacion?: number;
  idCuenta?: number;
  nroCuentaFormateada?: string;
  tieneCelularSeguro?: boolean;
  tieneClaveMovil?: boolean;
}

/**
 * The logged-in user, or a default record before the login. All screens share and change this object; `saveUserInformation`
 * replaces it with a new one.
 */
export interface User {
  tipo: TipoUsuario;
  token: string | null;
  idSesion?: string | number;
  cuentas: Cuenta[] | null;
  permisos: Permiso[];
  componentesDeshabilitados: string[];
  nombreOperador: string | null;
  apellidoOperador: string | null;
  razonSocial: string | null;
  cuitEmpresa: string | null;
  cuitFormateado: string | null;
  idDidiviEmpresa: string | null;
  esPersonaJuridica: boolean | null;
  tipoDocumento?: string;
  bupAdherenteTipoDocumento: string | null;
  ultimoIngreso: FechaServidor | null;
  operacionesPendFirma: number | null;
  operadorFirmante?: boolean;
  solicitarDatosContacto: boolean;
  datosContacto: Record<string, unknown> | null;
  mostrarAlertaSF: boolean;
  actualizaVersion: boolean;
  hasUsuario: boolean;
  notificaciones?: Notificacion[];
  avisos?: Aviso;
  mandatos?: Mandatos;
  firmaPrimerIngreso?: FirmaPrimerIngreso | null;
  precalificadoPPA?: boolean | null;
  contratarProducto?: boolean | null;
  chancesUsalo?: unknown;
  puedeOperarPagoQR?: boolean | null;
  puedeOperarModo?: boolean | null;
  tieneBilleteraMODO?: boolean | null;
  fechaPagoANSES?: string | null;
  tienePopup?: boolean | null;
  mostrarPopupSeguros?: boolean | null;
  existeCampaniaVigente?: boolean | null;
  mensajeCuentas?: string;
  /** The MODO wallet's telephone and e-mail, from the bank's last answer. */
  celularMODO?: string;
  emailMODO?: string;
  numero: null;
  dni: null;
  usuario: null;
  lastRememberedLocation: { latitude: number; longitude: number };
}

/**
 * Whether the customer is a natural person, not a legal entity. The type of document decides, not `tipo`, because a company
 * may belong to one person.
 */
export const esPersonaFisica = ({ bupAdherenteTipoDocumento }: User): boolean => Number(bupAdherenteTipoDocumento) < 19;

/** What a record is built from: a login answer, or a record that a screen saves again. */
export type UserSource = Partial<Omit<User, 'tipo' | 'numero' | 'dni' | 'usuario'>> & {
  tipo?: TipoUsuario | string | number;
  funciones?: Permiso[];
  usuario?: string | null;
};
