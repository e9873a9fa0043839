import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { plainText } from '../../core/popup/safe-html';

/** What a picker reads in place of a list that could not be had. */
export const sinLista = (fallo: unknown): string => plainText(reasonOf(fallo) ?? CONST_CORE.mensajeError.generico);
