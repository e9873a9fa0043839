import { CONST_CORE } from '../core/config/const-core';
import type { LecturaCreacion } from '../segundo-factor';

/** How to read the answer to an acceptance, a counter-charge or a pre-authorisation. All three have the same operation type. */
export const LECTURA: LecturaCreacion = { exigeCodigo: true, tipoOperacion: CONST_CORE.codigoOperacion.ACEPTAR_DEBIN };
