import { inject } from '@angular/core';
import { reasonOf } from '../http/outcome';
import { NavigationService } from '../navigation/navigation.service';
import type { StateName } from '../navigation/states';

/** While a service or screen is being built: gives the way to the wallet's error screen, whose button leads to `estado`. */
export function errorGenerico(): (failure?: unknown, estado?: StateName) => void {
  const navigation = inject(NavigationService);
  return (failure, estado = 'banca.cuentas') =>
    navigation.go('banca.modo.error.banca', { error: { mensaje: reasonOf(failure) }, continuar: { estado, textoBtn: 'Volver' } });
}
