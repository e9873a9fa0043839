import { InjectionToken } from '@angular/core';
import type { Permiso, User } from '../user/user.model';

/** A right, "componente/funcion", compared letter by letter with the customer's own. */
export type Pair = `${string}/${string}`;

/** Persons may do everything; a company's operator needs one of the pairs. */
export function isAllowed(user: User, pairs: readonly Pair[]): boolean {
  const has = (pair: Pair) => user.permisos.some(({ componente, funcion }: Permiso) => `${componente}/${funcion}` === pair);
  return user.tipo === 'persona' || pairs.some(has);
}

/** Tells the other directives of an element why `[security]` refuses its taps. */
export const REFUSAL = new InjectionToken<{ readonly refusal?: string }>('refusal');

/** Whether the bank has switched off all the given components. */
export const isSwitchedOff = (user: User, components: readonly string[]) =>
  components.length > 0 && components.every((name) => user.componentesDeshabilitados.includes(name));
