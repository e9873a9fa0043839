import { inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { whileShown } from '../core/while-shown';
import { AliasService } from './alias.service';

/** The action of a menu entry: loads the accounts, and then opens the list with them. */
export async function abrirAlias(): Promise<void> {
  const navigation = inject(NavigationService);
  navigation.go('banca.alias.listado', { aliasList: await whileShown()(inject(AliasService).obtenerListado()) });
}
