import { inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { whileShown } from '../core/while-shown';
import { AliasService } from './alias.service';

/** A menu entry's action: the list fetches nothing by itself. */
export function abrirAlias(): Promise<void> {
  const navigation = inject(NavigationService);
  const popups = inject(PopupService);
  return whileShown()(inject(AliasService).obtenerListado()).then(
    (aliasList) => navigation.go('banca.alias.listado', { aliasList }),
    (failure) => void popups.failure(failure),
  );
}
