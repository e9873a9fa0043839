import type { ErrorBody } from '../core/http/error-body';
import type { Lookup } from '../core/http/lost-answer';
import type { StateName } from '../core/navigation/states';
import type { ResultadoFirma, RespuestaDesafio, TipoSegundoFactor } from './operaciones.resource';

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
export interface OperacionAFirmar {
  idOperacion?: number;
  /** Several operations signed together. */
  idOperaciones?: number[];
  tipoSegundoFactor?: TipoSegundoFactor;
  /** The server's number for the kind of operation. */
  tipoOperacion?: number | string;
  /** Already signed: only to be activated. */
  activarOperacion?: boolean;
  /** Of the coordinates card: the two cells to ask, and its last digits. */
  coordenadas?: string[];
  nroTarjetaCoordenadas?: string;
}

/**
 * Where an operation stopped: before any factor was asked for (queued, or refused), at a company's signature, at the
 * step that makes it take effect, or with its deletion. Each can fail.
 */
export type Paso = 'creacion' | 'firma' | 'final' | 'baja';

/** What came of an operation, and what the result screen shows of it. Its texts may hold markup. */
export interface Resultado {
  paso: Paso;
  error: boolean;
  mensaje: string;
  subtitulo?: string;
  /** No readable answer came: it may have been done. The widget says where to look, and leads there instead of back. */
  sinRespuesta?: boolean;
  /** "0" success, "1" error, "2" notice; no mark without it. */
  icono?: string;
  /** Of several operations together, each with its own mark; they show in place of the one message. */
  varios?: Resultado[];
  /** The operation's detail shows. */
  detalle?: boolean;
  /** The receipt is offered. */
  comprobante?: boolean;
  /** "Activar" is offered. */
  activable?: boolean;
  /** The buttons below it; the host's unless given. */
  salidas?: Salida[];
  /** Retitles the signing screen. */
  titulo?: string;
  /** The payment date, as "2026-12-24", where the customer had to choose another: a detail that shows the date takes this one. */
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
 * What a screen says of itself to have an operation signed. The widget holds the general case and knows no feature;
 * each feature keeps its hosts beside its screens.
 */
export interface SigningHost {
  /** What the confirm button of a person reads; "Transferir" unless said otherwise. */
  boton?: string;
  /** What that of a company reads; "Continuar" with the password and "Firmar" with any other factor unless said otherwise. */
  botonEmpresa?: string;
  /** Where "Cancelar" leads, after asking when `pregunta` is set; where the screen's arrow does unless given. */
  cancelar?: { state: StateName; params?: object; pregunta?: boolean };
  /** The buttons of the result, "Ir al inicio" among them where it is offered. Once it is done, the first is also the way back. */
  salidas: Salida[];
  /** Those shown while a company's operation waits for its activation; "Ir al inicio" alone unless given. */
  salidasActivacion?: Salida[];
  /** The payment date, where it may be another day than today. */
  diaPago?: string;
  /** Where the customer sees whether it was done, should the last answer get lost; by the kind and the date unless given. */
  consulta?: Lookup;
  /** The result tells what never shows again: only its own buttons lead out of it. */
  irrepetible?: boolean;
  /** The kind of receipt; the operation's own kind unless given. */
  codigoOperacion?: number;
  /** An activation offers the receipt too. */
  comprobanteAlActivar?: boolean;
  /** The operation can be deleted when its payment date has passed. */
  eliminable?: boolean;
  /** Titles and marks a creation that ends here, for others to sign; a refused one is then titled "Error". */
  tituloCreada?: string;
  /**
   * Every result passes here before it shows, wherever it came from: the host may change anything of it. The buttons below
   * it wait some seconds for a promise that is given back.
   */
  onResultado?: (resultado: Resultado) => unknown;

  /**
   * The host's own signing call, for companies as for persons. Answers a result or a new challenge, as the readers make
   * them, or "continua" when the host goes on by itself. A request that fails may simply reject.
   */
  firmar?: (factor: Data2doFactor, tipo: TipoSegundoFactor) => Promise<Entrega | 'continua'>;
  /** The next challenge after a rejected signature; asked for by the operation's id unless given, and not at all when null. */
  solicitarFirma?: (() => Promise<RespuestaDesafio>) | null;
  /** A card's code signs nothing and ends on the generic error, unless the host's own call takes it or the button is to be left out. */
  cvv?: 'firma' | 'sinBoton';
  /** Shown under the boxes in place of the alert when the 4-digit key is wrong. */
  claveIncorrecta?: string;
}
