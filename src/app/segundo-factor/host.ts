import type { ResultadoFirma, RespuestaFirma, TipoSegundoFactor } from './operaciones.resource';

/** What the customer entered. Lives as long as the screen that asks for it. */
export interface Data2doFactor {
  contrasena?: string;
  /** The six digits of the mobile key's one-time code. */
  claveMovil?: string;
  coordenadaA?: string;
  coordenadaB?: string;
  cvv?: string;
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

/** What the result screen shows. Its texts may hold markup. */
export interface Resultado {
  mensaje: string;
  subtitulo?: string;
  /** "0" success, "1" error, "2" notice; no mark without it. */
  icono?: string;
  error: boolean;
  /** Of several operations signed together, each with its own mark; they show in place of the one message. */
  varios?: Resultado[];
  /** The operation has gone through: its detail shows. */
  detalle?: boolean;
  /** The receipt is offered. */
  comprobante?: boolean;
}

/** What the widget is given: an operation to sign, or a result that shows at once. */
export type Entrega = { operacion: DataTransferencia } | ({ operacion?: DataTransferencia } & Resultado);

/** A button that leaves the operation for another screen. */
export interface Salida {
  texto: string;
  state: string;
  params?: object;
}

export const irAlInicio: Salida = { texto: 'Ir al inicio', state: 'banca.cuentas' };

/**
 * What a screen says of itself to have an operation signed. The widget holds the general case and knows no feature;
 * each feature keeps its hosts beside its screens.
 */
export interface SigningHost {
  /** What the confirm button of a person reads; "Transferir" unless said otherwise. */
  boton?: string;
  /** What that of a company reads; "Continuar" with the password and "Firmar" with any other factor unless said otherwise. */
  botonEmpresa?: string;
  /** Where "Cancelar" leads, after asking when `pregunta` is set; without it the button is not shown. */
  cancelar?: { state: string; params?: object; pregunta?: boolean };
  /**
   * The host's own signing call, for companies as for persons; the operations service unless given. Answers nothing
   * when the host goes on by itself.
   */
  firmar?: (factor: Data2doFactor, tipo: TipoSegundoFactor) => Promise<ResultadoFirma | undefined>;
  /** The next challenge after a rejected signature; asked for by the operation's id unless given, and not at all when null. */
  solicitarFirma?: (() => Promise<RespuestaFirma>) | null;
  /** Shown under the boxes in place of the alert when the 4-digit key is wrong. */
  claveIncorrecta?: string;
  /** The buttons of the result, "Ir al inicio" among them where it is offered. */
  salidas: Salida[];
  /** Those shown while a company's operation is signed but not activated, where they differ. */
  salidasActivacion?: Salida[];
  /** The kind of receipt; the operation's own kind unless given. */
  codigoOperacion?: number;
  /** An activation offers the receipt too. */
  comprobanteAlActivar?: boolean;
  /** The operation can be deleted when its payment date has passed. */
  eliminable?: boolean;
  /** A result is about to show: the host may retitle its screen, and complete what the result says. */
  onResultado?: (resultado: Resultado, respuesta?: ResultadoFirma) => void;
}
