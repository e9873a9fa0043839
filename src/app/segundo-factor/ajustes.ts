import type { ErrorBody } from '../core/http/error-body';
import type { Lookup } from '../core/http/lost-answer';
import type { StateName } from '../core/navigation/states';
import type { ResultadoFirma, RespuestaDesafio, TipoSegundoFactor } from './operaciones.resource';

/** What the customer entered. Lives as long as the screen that asks for it. */
export interface DatosFactor {
  contrasena?: string;
  /** The six digits of the mobile key's one-time code. */
  claveMovil?: string;
  coordenadaA?: string;
  coordenadaB?: string;
  cvv?: string;
}

/** The operation that is handed over to be signed. */
export interface OperacionAFirmar {
  idOperacion?: number;
  /** Several operations signed together. */
  idOperaciones?: number[];
  tipoSegundoFactor?: TipoSegundoFactor;
  /** The server's number for the kind of operation. */
  tipoOperacion?: number | string;
  /** Already signed: only to be activated. */
  activarOperacion?: boolean;
  /** For a coordinates card: the two cells to ask for, and its last digits. */
  coordenadas?: string[];
  nroTarjetaCoordenadas?: string;
}

/**
 * The step that a result belongs to: the creation (left to other signers, or refused), a company's signature, the final step
 * that executes the operation, or its deletion.
 */
export type Paso = 'creacion' | 'firma' | 'final' | 'baja';

/** Result of an operation, as the result screen shows it. Its texts may contain HTML. */
export interface Resultado {
  paso: Paso;
  error: boolean;
  mensaje: string;
  subtitulo?: string;
  /**
   * The answer was lost or unreadable, so the operation may have been done. The signing widget leads to a screen where the
   * customer can check it.
   */
  sinRespuesta?: boolean;
  /** "0" success, "1" error, "2" notice; without a value no icon shows. */
  icono?: string;
  /** Results of several operations signed or activated together; they replace the single message. */
  varios?: Resultado[];
  /** The operation's detail shows. */
  detalle?: boolean;
  /** The receipt is offered. */
  comprobante?: boolean;
  /** "Activar" is offered. */
  activable?: boolean;
  /** Buttons below the result; by default those of `ajustes`. */
  salidas?: Salida[];
  /** New title of the signing screen. */
  titulo?: string;
  /** New payment date, as "2026-12-24", if the customer had to choose another one. A detail with a date must show this one. */
  diaPago?: string;
  /** What the bank answered, or the body of its refusal. */
  respuesta?: ResultadoFirma;
  fallo?: ErrorBody;
}

/** What the widget is given: an operation to sign or to activate, or a result that shows at once. */
export type Entrega = { operacion: OperacionAFirmar } | ({ operacion?: OperacionAFirmar } & Resultado);

export const esResultado = (entrega: Entrega): entrega is Entrega & Resultado => 'paso' in entrega;

/** A button that leaves the operation for another screen. */
export interface Salida {
  texto: string;
  state: StateName;
  params?: object;
}

export const irAlInicio: Salida = { texto: 'Ir al inicio', state: 'banca.cuentas' };

/**
 * Settings with which a screen uses the signing widget. The widget knows no feature: each feature keeps its settings beside
 * its screens.
 */
export interface AjustesFirma {
  /** Text of the confirm button for a person, and for anybody who enters a card's security code; "Transferir" by default. */
  boton?: string;
  /** Text of a company's confirm button; by default "Continuar" with the password, "Firmar" with the mobile key or a coordinates card. */
  botonEmpresa?: string;
  /**
   * Screen that "Cancelar" opens, after a question if `pregunta` is set. By default "Cancelar" does the same as the back
   * arrow; without an arrow it opens the previous screen.
   */
  cancelar?: { state: StateName; params?: object; pregunta?: boolean };
  /**
   * Buttons of the result, including "Ir al inicio" if needed. Unless the operation has failed, the back arrow then does the
   * same as the first one.
   */
  salidas: Salida[];
  /**
   * Buttons after a company's signature if the operation can be activated now, or if the signature failed for another reason
   * than a wrong factor; by default only "Ir al inicio".
   */
  salidasActivacion?: Salida[];
  /** The payment date, where it may be another day than today. */
  diaPago?: string;
  /**
   * Where the customer can check the operation if the last answer is lost; by default chosen by the kind of operation and
   * the payment date.
   */
  consulta?: Lookup;
  /** The result shows something only once, such as a PIN: only its own buttons leave the screen. */
  irrepetible?: boolean;
  /** The bank's code for the kind of operation, for its receipt and to choose `consulta`; by default the operation's `tipoOperacion`. */
  codigoOperacion?: number;
  /** An activation offers the receipt too. */
  comprobanteAlActivar?: boolean;
  /** The operation can be deleted when its payment date has passed. */
  eliminable?: boolean;
  /**
   * Title of the result, with the success icon, if the operation was created for others to sign. A refused creation has the
   * title "Error".
   */
  tituloCreada?: string;
  /**
   * Called with every result before it shows; may change any of its fields. If it returns a promise, the buttons below the
   * result wait for it, but only a few seconds.
   */
  alResultado?: (resultado: Resultado) => unknown;

  /**
   * The feature's own signing call, for persons and companies; it may reject if the request fails. It returns a result, a
   * new challenge, or "continua" if the feature opens the next screen itself.
   */
  firmar?: (factor: DatosFactor, tipo: TipoSegundoFactor) => Promise<Entrega | 'continua'>;
  /** Requests the next challenge after a wrong factor, by default with the operation's id. With `null` nothing is requested. */
  solicitarFirma?: (() => Promise<RespuestaDesafio>) | null;
  /**
   * By default a card's security code can't sign and ends with the generic error. "firma": `firmar` accepts the code;
   * "sinBoton": the confirm button is hidden.
   */
  cvv?: 'firma' | 'sinBoton';
  /** Error message below the boxes if the 4-digit key is wrong; by default an alert shows it. */
  claveIncorrecta?: string;
}
