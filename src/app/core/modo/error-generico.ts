import { inject } from '@angular/core';
import { reasonOf } from '../http/outcome';
import { NavigationService } from '../navigation/navigation.service';
import type { StateName } from '../navigation/states';

/**
 * Call it in a constructor: returns the function that opens the wallet's error screen, whose button leads to `estado`. The
 * arrow leads back to the failed screen, or with `alEntrar` past it, because it would fail again.
 */
export function errorGenerico({ alEntrar = false } = {}): (failure?: unknown, estado?: StateName) => void {
  const navigation = inject(NavigationService);
  return (failure, estado = 'banca.cuentas') =>
    navigation.go('banca.modo.error.banca', { error: { mensaje: reasonOf(failure) }, continuar: { estado, textoBtn: 'Volver' }, alEntrar });
}
