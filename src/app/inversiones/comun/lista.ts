import { CONST_CORE } from '../../core/config/const-core';
import { reasonOf } from '../../core/http/outcome';
import { plainText } from '../../core/popup/safe-html';

/** The rows of a list that the bank may leave out, or send with gaps. */
export const lista = <T>(filas: readonly T[] | null | undefined): T[] => (Array.isArray(filas) ? filas.filter(Boolean) : []);

/** What a picker reads in place of a list that could not be had. */
export const sinLista = (fallo: unknown): string => plainText(reasonOf(fallo) ?? CONST_CORE.mensajeError.generico);
