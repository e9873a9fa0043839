import type { LoginForm } from '../core/session/auth.service';
import type { Opcion } from '../shared/selector/selector.component';
import type { TipoUsuario } from '../core/user/user.model';

export const bankTypes: Opcion<TipoUsuario>[] = [
  { title: 'Banca Personal', value: 'persona' },
  { title: 'Banca Empresaria', value: 'empresa' },
];

export function isComplete({ tipo, dni, password, numero, usuario, hasUsuario }: LoginForm): boolean {
  const own = tipo === 'persona' ? !hasUsuario || (usuario ?? '').length >= 4 : isNumber(numero);
  return isNumber(dni) && !!password && own;
}

const isNumber = (text: string | null) => Number(text) > 0;

/** The bank gets a cleared field as null. */
export const noCredentials = { numero: null, dni: null, password: null, usuario: null };
