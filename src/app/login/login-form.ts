/*
 * Supplies the choices and checks of the login form: isComplete decides from the form's values
 * alone whether a request may go out.
 */
import type { LoginForm } from '../core/session/auth.service';
import type { TipoUsuario } from '../core/user/user.model';
import type { Opcion } from '../shared/selector/selector.component';

export const bankTypes: Opcion<TipoUsuario>[] = [
  { title: 'Banca Personal', value: 'persona' },
  { title: 'Banca Empresaria', value: 'empresa' },
];

/** The bank gets a cleared field as null. */
export const sinCredenciales = { numero: null, dni: null, password: null, usuario: null };

export function isComplete({ tipo, numero, dni, password, usuario, hasUsuario }: LoginForm): boolean {
  if (!isNumber(dni) || !password) return false;
  if (tipo === 'empresa') return isNumber(numero);
  // A person who has a user name must give at least four characters; 'ana' fails and 'anas'
  // passes.
  return !hasUsuario || (usuario ?? '').length >= 4;
}

const isNumber = (text: string | null) => Number(text) > 0;
