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
 * Needs an injection context. The returned function opens another screen if the mobile key has moved to the bank's newer
 * application or requires a further challenge; for any other refusal it returns false.
 */
export function desvios() {
  const navigation = inject(NavigationService);
  const primerIngreso = inject(PrimerIngresoEnCurso);

  return (fallo: unknown, desafio: GivenTo<'banca.autenticacion.tipos'>): boolean => {
    const { segundoDesafioHabilitado, otpCorreoHabilitado, tarjetaCabalHabilitado, correoOfuscado } = errorBody(fallo);
    if (codeOf(fallo) === MIGRADO) {
      navigation.go('clave-movil.migracion-nuevaBanca');
    } else if (codeOf(fallo) === DESAFIO && esSi(segundoDesafioHabilitado)) {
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
