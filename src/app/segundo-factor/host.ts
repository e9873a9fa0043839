import type { TemplateRef } from '@angular/core';

/** "SIN_SEGUNDO_FACTOR" is the login password. */
export type TipoSegundoFactor = 'SIN_SEGUNDO_FACTOR' | 'CLAVE_MOVIL' | 'TARJETA_COORDENADAS' | 'TARJETA_CVV';

/** What the customer entered. Lives in memory only, and is wiped when the result shows. */
export interface Data2doFactor {
  contrasena?: string;
  /** The six digits of the mobile key's one-time code. */
  claveMovil?: string;
  coordenadaA?: string;
  coordenadaB?: string;
  cvv?: string;
}

/** The bank's word on a signature or an activation. */
export interface ResultadoFirma {
  mensaje?: string;
  /** "0" success, "1" error, "2" notice. */
  icono?: string;
  /** The text "true" offers the receipt. */
  imprimeComprobante?: string;
  /** This operator may activate the operation now. */
  aptoActivacion?: boolean;
  datosAdicionales?: unknown;
  errorCode?: number;
  errorMessage?: string;
}

/** The operation that is handed over to be signed. */
export interface DataTransferencia {
  idOperacion?: number;
  /** Several operations signed together. */
  idOperaciones?: number[];
  tipoSegundoFactor?: TipoSegundoFactor;
  /** The server's number for the kind of operation. */
  tipoOperacion?: number;
  /** Already signed: only to be activated. */
  activarOperacion?: boolean;
  /** Of the coordinates card: the two cells to ask, and its last digits. */
  coordenadas?: string[];
  nroTarjetaCoordenadas?: string;
}

/** A button that leaves the operation for another screen. */
export interface Salida {
  texto: string;
  state: string;
  params?: object;
}

/**
 * What a screen says of itself to have an operation signed. The widget holds the general case and knows no feature;
 * each feature keeps its hosts beside its screens.
 */
export interface SigningHost {
  /** What the confirm button of a person reads; "Transferir" unless said otherwise. */
  boton?: string;
  /** Where "Cancelar" leads, after asking when `pregunta` is set; without it the button is not shown. */
  cancelar?: { state: string; params?: object; pregunta?: boolean };
  /** The host's own signing call, for companies as for persons; the operations service unless given. */
  firmar?: (factor: Data2doFactor, tipo: TipoSegundoFactor) => Promise<ResultadoFirma>;
  /** A fresh challenge after a rejected signature; asked of the operations service unless given. */
  solicitarFirma?: () => Promise<Firma>;
  /** Shown under a successful result. */
  detalle?: TemplateRef<unknown>;
  /** The buttons of the result, before "Ir al inicio". */
  salidas: Salida[];
  /** The buttons of a company's activation offer, where they differ. */
  salidasActivacion?: Salida[];
  /** The kind of receipt. */
  codigoOperacion?: number;
  /** An activation offers the receipt too. */
  comprobanteAlActivar?: boolean;
  /** The result shows: the host may retitle its screen. */
  onResultado?: (resultado: { error: boolean }) => void;
}

/** The challenge: which factor signs, and whether the customer can use it. */
export interface Firma {
  tipoSegundoFactor: TipoSegundoFactor;
  /** "ACTIVO" when usable. The bank spells it so. */
  estadoSegunfoFactor?: string;
  coordenadas?: string[];
  nroTarjetaCoordenadas?: string;
  tieneByPassActivo?: boolean;
}

/** What a feature's create call answers. */
export interface RespuestaCreacion {
  crearResponse?: { idOperacion?: number; errorMessage?: string };
  solicitarFirmaResponse?: { errorCode?: number; errorKeyMessage?: string; errorMessage?: string; firma?: Firma };
  /** Created only: it waits for its signers. */
  idOperacion?: number;
  errorMessage?: string;
}

/** What the widget is given: an operation to sign, or a result that shows at once. */
export type Entrega = { operacion: DataTransferencia } | { operacion?: DataTransferencia; mensaje: string; error: boolean };
