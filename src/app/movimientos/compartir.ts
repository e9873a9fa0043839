import { SETTINGS } from '../../settings';
import type { Cuenta, User } from '../core/user/user.model';
import { frase } from '../shared/textos';

export const ASUNTO = 'Datos cuenta Orvalenta';

/**
 * An account's data: a text for the phone's sharing sheet, and for browsers the links that open a new post on a social network
 * or a new e-mail.
 */
export function compartir({ tipoYcuentaFormateada: numero, cbu }: Cuenta, user: User, alias: string) {
  const cuit = user.cuitFormateado;
  const operador = [user.nombreOperador, user.apellidoOperador].join(', ');
  const publicacion = frase`Número de Cuenta:  ${numero}\n Titular: ${operador}\n CUIT:${cuit}  CBU: ${cbu}\nAlias: ${alias}`;
  const correo = frase`${numero}\n Titular: ${operador}\n CUIT: ${cuit}\nCBU: ${cbu}\nAlias: ${alias}`;
  return {
    texto: frase`Número de cuenta: ${numero}\nTitular: ${user.razonSocial}\nCUIT: ${cuit}\nCBU: ${cbu}\nAlias: ${alias}`,
    publicar: `${SETTINGS.postHost}/intent/tweet?text=${encodeURIComponent(publicacion)}`,
    mail: `mailto:?subject=${encodeURIComponent(ASUNTO)}&body=${encodeURIComponent(correo)}`,
  };
}
