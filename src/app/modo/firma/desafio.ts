import { keepFromAlert } from '../../core/connectivity/untold';
import { errorBody } from '../../core/http/error-body';
import { Verdict, outcome } from '../../core/http/outcome';
import { DatosFactor, Desafio, Entrega, RespuestaCreacion, TipoSegundoFactor, leerCreacion, leerDesafio } from '../../segundo-factor';

interface Solicitud {
  /** In QR payments, the bank sends the two cells of the coordinate card as `coordenadaA` and `coordenadaB`. */
  segundoFactorInfo?: Desafio & { coordenadaA?: string; coordenadaB?: string };
  /** Sent back with the factor. */
  tokenFirma?: string;
  idOperacion?: number;
}

/** The challenge comes in `firma` or in `solicitudFirma`. It is missing if the operation waits for other signers. */
export interface SolicitudFirma extends Verdict, Omit<Solicitud, 'segundoFactorInfo'> {
  errorKeyMessage?: string;
  firma?: Desafio;
  solicitudFirma?: Solicitud;
  crearResponse?: RespuestaCreacion['crearResponse'];
}

/** Signature of the wallet's own calls: the kind of factor, and its value. */
export interface ModoFirmaDTO extends Omit<DatosFactor, 'contrasena' | 'cvv'> {
  tokenFirma?: string;
  tipoSegundoFactor: TipoSegundoFactor;
  claveIngreso?: string;
}

interface Operacion {
  idOperacion?: number;
  tipoOperacion?: number;
}

interface DesafioModo {
  entrega: Entrega;
  tokenFirma?: string;
}

/** Waits for a challenge, and reads a failed request like an answer. Never rejects. */
export function pedirDesafio(pedido: Promise<SolicitudFirma | undefined>): Promise<DesafioModo> {
  pedido.catch(keepFromAlert);
  return pedido.catch(errorBody).then((respuesta) => leerDesafioModo(respuesta as SolicitudFirma | undefined));
}

export function leerDesafioModo(respuesta: SolicitudFirma = {}, operacion: Operacion = {}): DesafioModo {
  const solicitud: Solicitud | undefined = respuesta.firma
    ? { ...respuesta, segundoFactorInfo: respuesta.firma }
    : respuesta.solicitudFirma;
  if (!solicitud) return { entrega: sinDesafio(respuesta, operacion) };
  const { segundoFactorInfo: info, tokenFirma } = solicitud;
  const firma = info && { ...info, coordenadas: info.coordenadas ?? [info.coordenadaA ?? '', info.coordenadaB ?? ''] };
  const idOperacion = solicitud.idOperacion || operacion.idOperacion;
  return { tokenFirma, entrega: leerDesafio({ ...respuesta, firma }, { ...operacion, idOperacion }) };
}

/**
 * Reads an answer without a challenge. The result has the success icon only if the bank has sent the operation to its signers,
 * and keeps `operacion`, which exists even if its challenge was refused.
 */
function sinDesafio(respuesta: SolicitudFirma, operacion: Operacion): Entrega {
  const creada = leerCreacion(respuesta, operacion);
  const enviada = respuesta.errorKeyMessage === 'operation.sendToSign.ok' && outcome(respuesta) === 'done';
  return enviada && creada.operacion ? { ...creada, icono: '0' } : { operacion, ...creada };
}
