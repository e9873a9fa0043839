import { CONST_CORE } from '../config/const-core';
import type { StateName } from '../navigation/states';

/** Where the customer sees whether something was done whose answer got lost. */
export interface Lookup {
  /** The screen's name, as the button reads it. Without a state the words that follow "Verifique", and the home or the login is next. */
  texto: string;
  state?: StateName;
  params?: object;
  /** What to look for there, where it isn't the operation itself. */
  aviso?: string;
}

/** The home shows them. */
export const LATEST_MOVEMENTS: Lookup = { texto: 'Últimos Movimientos' };
/** Whatever waits to be signed or activated, however far ahead it is dated. */
export const PREPARED_OPERATIONS: Lookup = {
  texto: 'Operaciones Preparadas',
  state: 'banca.operacionespreparadas.listado',
  params: { filtroEstado: 'todas' },
};
/** Of an activation. */
export const NO_LONGER_PREPARED: Lookup = {
  ...PREPARED_OPERATIONS,
  aviso: 'Verifique sus Operaciones Preparadas: si la operación ya no está allí, fue realizada.',
};
/** Every operation that has taken effect, or will on its day. */
export const OPERATION_LOG: Lookup = { texto: 'Registro de Operaciones', state: 'banca.registrooperacion.listado' };

/** Of a password that may be the new one already: only a login tells. */
export const NEW_PASSWORD: Lookup = { texto: 'ingresando con la clave nueva' };

/** Failures of a step that this try, or an earlier one, may have done all the same. */
export const doubtful = new WeakSet<object>();

let done: Lookup | undefined;

/** The caller goes on to the screen that tells of it. Once the customer has tapped something else, a change of screen is for that. */
export function markDone(lookup: Lookup): void {
  done = lookup;
  addEventListener('click', takeDone, { capture: true, once: true });
}

/** What the bank has done that only the next screen tells: should its code not come, it would be done again. */
export function takeDone(): Lookup | undefined {
  const taken = done;
  done = undefined;
  return taken;
}

export function lostAnswerText(lookup: Lookup): string {
  const { texto, aviso } = lookup;
  const { comunicacionSF } = CONST_CORE.mensajeError;
  if (aviso) return `ERROR DE COMUNICACIÓN. ${aviso}`;
  if ([LATEST_MOVEMENTS.texto, PREPARED_OPERATIONS.texto].includes(texto)) return comunicacionSF.replace(LATEST_MOVEMENTS.texto, texto);
  return `ERROR DE COMUNICACIÓN. ${whereToLook(lookup)}`;
}

export const whereToLook = ({ texto, state }: Lookup): string =>
  `Verifique ${state ? `en “${texto}”` : texto} si la operación fue realizada.`;
