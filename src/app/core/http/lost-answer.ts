import { CONST_CORE } from '../config/const-core';
import type { StateName } from '../navigation/states';

/** Where the customer sees whether something was done whose answer got lost; without a state the home shows it. */
export interface Lookup {
  /** Follows "Verifique su/s", and is what the button reads. */
  texto: string;
  state?: StateName;
  params?: object;
}

export const LATEST_MOVEMENTS: Lookup = { texto: 'Últimos Movimientos' };
export const PREPARED_OPERATIONS: Lookup = { texto: 'Operaciones Preparadas', state: 'banca.operacionespreparadas.listado' };
/** Of what moves no money, and shows in no list of its own. */
export const OPERATION_LOG: Lookup = { texto: 'Registro de Operaciones', state: 'banca.registrooperacion.listado' };

/** Of a password that may be the new one already: only a login tells. */
export const NEW_PASSWORD: Lookup = { texto: 'Ingreso con la clave nueva' };

export const lostAnswerText = ({ texto }: Lookup): string => CONST_CORE.mensajeError.comunicacionSF.replace(LATEST_MOVEMENTS.texto, texto);
