import { inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { whileShown } from '../core/while-shown';
import { AliasService } from './alias.service';

/** A menu entry's action: the list fetches nothing by itself. */
export async function abrirAlias(): Promise<void> {
  const navigation = inject(NavigationService);
  navigation.go('banca.alias.listado', { aliasList: await whileShown()(inject(AliasService).obtenerListado()) });
}
