import { Marca, esNo, esSi } from './identidad.resource';

/** The face against the bank's record, the document and then the face, or a face that the bank has nothing to hold against. */
export type Capturas = 'rostro' | 'documento' | 'sinRegistro';

/** What the application's own check has to capture; undefined where the bank's answer doesn't say. */
export function capturasPara(existe?: Marca, conLecturaDni?: Marca): Capturas | undefined {
  if (esSi(existe)) return 'rostro';
  if (!esNo(existe)) return undefined;
  return esSi(conLecturaDni) ? 'documento' : esNo(conLecturaDni) ? 'sinRegistro' : undefined;
}
