import { CONST_CORE } from '../config/const-core';
import type { StateName } from '../navigation/states';

/** Where the customer can check whether a step was done, if its answer got lost. */
export interface Lookup {
  /** The screen's name, for its button. Without `state` there is no button, and this text completes the message "Verifique …". */
  texto: string;
  state?: StateName;
  params?: object;
  /** The whole instruction, if the usual text does not fit the step. */
  aviso?: string;
}

/** Has no `state`: the alert already has a button for the accounts home, which leads to the movements. */
export const LATEST_MOVEMENTS: Lookup = { texto: 'Últimos Movimientos' };
/** Operations that wait for a signature or activation, with any payment date. */
export const PREPARED_OPERATIONS: Lookup = {
  texto: 'Operaciones Preparadas',
  state: 'banca.operacionespreparadas.listado',
  params: { filtroEstado: 'todas' },
};
/** For the activation of an operation, which removes it from the list. */
export const NO_LONGER_PREPARED: Lookup = {
  ...PREPARED_OPERATIONS,
  aviso: 'Verifique sus Operaciones Preparadas: si la operación ya no está allí, fue realizada.',
};
/** All operations that were carried out or are scheduled. */
export const OPERATION_LOG: Lookup = { texto: 'Registro de Operaciones', state: 'banca.registrooperacion.listado' };

/** For a password change: only a login shows whether the new password is valid. */
export const NEW_PASSWORD: Lookup = { texto: 'ingresando con la clave nueva' };

/** Failures after which the step may still have been done: its answer got lost, or that of an earlier try on the same screen. */
export const doubtful = new WeakSet<object>();

let done: Lookup | undefined;

/** Remembers a completed step until its result screen opens. The next tap clears it. */
export function markDone(lookup: Lookup): void {
  done = lookup;
  addEventListener('click', takeDone, { capture: true, once: true });
}

/**
 * Returns and clears the completed step. If the result screen can't be downloaded, the customer must still learn of it, or
 * would repeat it.
 */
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
