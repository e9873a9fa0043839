export { SegundoFactorCtrl } from './segundo-factor.ctrl';
export { irAlInicio } from './host';
export type { Data2doFactor, DataTransferencia, Entrega, Resultado, Salida, SigningHost } from './host';
export { leerCreacion, leerFirma } from './leer-creacion';
export type { RespuestaCreacion } from './leer-creacion';
export { OperacionesResource } from './operaciones.resource';
export type { Firma, RespuestaFirma, ResultadoFirma, TipoSegundoFactor } from './operaciones.resource';
export { clavesEnviadas } from './operaciones.service';
export { SegundoFactorService } from './segundo-factor.service';
