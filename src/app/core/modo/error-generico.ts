import { inject } from '@angular/core';
import { reasonOf } from '../http/outcome';
import { NavigationService } from '../navigation/navigation.service';
import type { StateName } from '../navigation/states';

/**
 * Call it in a constructor: returns the function that opens the wallet's error screen, whose button leads to `estado`. Set
 * `alEntrar` if a screen fails as soon as it opens: the error screen's back arrow then skips it.
 */
export function errorGenerico({ alEntrar = false } = {}): (failure?: unknown, estado?: StateName) => void {
  const navigation = inject(NavigationService);
  return (failure, estado = 'banca.cuentas') =>
    navigation.go('banca.modo.error.banca', { error: { mensaje: reasonOf(failure) }, continuar: { estado, textoBtn: 'Volver' }, alEntrar });
}
