import { inject } from '@angular/core';
import { errorBody } from '../../core/http/error-body';
import { codeOf } from '../../core/http/outcome';
import type { GivenTo } from '../../core/navigation/states';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';
import { esSi } from './identidad.resource';

const MIGRADO = 153;
const DESAFIO = 154;

/**
 * For a controller, while it is being built. Two refusals of the mobile key lead on: to the bank's newer application, or
 * to a further challenge. The returned function is false for any other.
 */
export function desvios() {
  const navigation = inject(NavigationService);
  const primerIngreso = inject(PrimerIngresoEnCurso);

  return (failure: unknown, desafio: GivenTo<'banca.autenticacion.tipos'>): boolean => {
    const { segundoDesafioHabilitado, otpCorreoHabilitado, tarjetaCabalHabilitado, correoOfuscado } = errorBody(failure);
    if (codeOf(failure) === MIGRADO) {
      navigation.go('clave-movil.migracion-nuevaBanca');
    } else if (codeOf(failure) === DESAFIO && esSi(segundoDesafioHabilitado)) {
      navigation.go('banca.autenticacion.tipos', {
        tipo: 'claveMovil',
        otpCorreoHabilitado: esSi(otpCorreoHabilitado),
        tarjetaCabalHabilitado: esSi(tarjetaCabalHabilitado),
        correoOfuscado: correoOfuscado as string | undefined,
        primerIngreso: primerIngreso.activo,
        primerIngresoSF: primerIngreso.conSegundoFactor,
        ...desafio,
      });
    } else {
      return false;
    }
    return true;
  };
}
