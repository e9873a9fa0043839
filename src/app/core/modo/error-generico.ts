import { inject } from '@angular/core';
import { reasonOf } from '../http/outcome';
import { NavigationService } from '../navigation/navigation.service';
import type { StateName } from '../navigation/states';

/**
 * While a service or screen is being built: gives the way to the wallet's error screen, whose button leads to `estado`. Its
 * arrow leads back to the screen that failed, or past one that failed `alEntrar` and would do so again.
 */
export function errorGenerico({ alEntrar = false } = {}): (failure?: unknown, estado?: StateName) => void {
  const navigation = inject(NavigationService);
  return (failure, estado = 'banca.cuentas') =>
    navigation.go('banca.modo.error.banca', { error: { mensaje: reasonOf(failure) }, continuar: { estado, textoBtn: 'Volver' }, alEntrar });
}
