import { Marca, esNo, esSi } from './identidad.resource';

/**
 * `rostro`: a face, compared with the bank's record. `documento`: the document, then the face. `sinRegistro`: a face,
 * without a record to compare it with.
 */
export type Capturas = 'rostro' | 'documento' | 'sinRegistro';

/** What the application's own check has to capture; undefined where the bank's answer doesn't say. */
export function capturasPara(existe?: Marca, conLecturaDni?: Marca): Capturas | undefined {
  if (esSi(existe)) return 'rostro';
  if (!esNo(existe)) return undefined;
  return esSi(conLecturaDni) ? 'documento' : esNo(conLecturaDni) ? 'sinRegistro' : undefined;
}
