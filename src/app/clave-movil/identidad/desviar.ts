import { errorBody } from '../../core/http/error-body';
import { codeOf } from '../../core/http/outcome';
import type { GivenTo } from '../../core/navigation/states';
import type { NavigationService } from '../../core/navigation/navigation.service';
import { esSi } from './identidad.resource';

const MIGRADO = 153;
const DESAFIO = 154;

/** Two refusals of the mobile key lead on: to the bank's newer application, or to a further challenge. False for any other. */
export function desviar(navigation: NavigationService, failure: unknown, desafio: GivenTo<'banca.autenticacion.tipos'>): boolean {
  const { segundoDesafioHabilitado, otpCorreoHabilitado, tarjetaCabalHabilitado, correoOfuscado } = errorBody(failure);
  if (codeOf(failure) === MIGRADO) {
    navigation.go('clave-movil.migracion-nuevaBanca');
  } else if (codeOf(failure) === DESAFIO && esSi(segundoDesafioHabilitado)) {
    navigation.go('banca.autenticacion.tipos', {
      tipo: 'claveMovil',
      otpCorreoHabilitado: esSi(otpCorreoHabilitado),
      tarjetaCabalHabilitado: esSi(tarjetaCabalHabilitado),
      correoOfuscado: correoOfuscado as string | undefined,
      ...desafio,
    });
  } else {
    return false;
  }
  return true;
}
