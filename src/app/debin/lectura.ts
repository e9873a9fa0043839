import { CONST_CORE } from '../core/config/const-core';
import type { LecturaCreacion } from '../segundo-factor';

/** How the answer of an acceptance, a counter-charge or a pre-authorisation is read: to the bank all three are of one kind. */
export const LECTURA: LecturaCreacion = { exigeCodigo: true, tipoOperacion: CONST_CORE.codigoOperacion.ACEPTAR_DEBIN };
