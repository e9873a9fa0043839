/*
 * Shows the network's shops as a searchable list and opens the one that the customer picks. The
 * shops live in the parent `RedCtrl`, injected here, so this screen asks it to load and passes
 * `red.points` on to the list component. There `fila` turns a shop into a row, and a pick comes
 * back through `elegir` to `abrir`, which navigates with the branch's `idSucursal`.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import type { IconName } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { itemsDe } from '../shared/list/listas';
import { FilaLugar, LugaresComponent } from '../shared/lugares/lugares.component';
import { unir } from '../shared/textos';
import { ventajas } from './beneficios';
import type { Comercio } from './comercios.resource';
import { FiltrosComponent } from './filtros/filtros.component';
import { RedCtrl } from './red.ctrl';

/**
 * A shop whose `logoRubro` is absent or has no entry here gets the 'shop' icon in `fila`.
 */
const iconos = new Map<string | undefined, IconName>([
  ['GASTRONOMIA', 'food'],
  ['SUPERMERCADO', 'cart'],
  ['TURISMO', 'bed'],
]);

@Component({
  imports: [FiltrosComponent, LugaresComponent, ScreenComponent],
  template: `
    <app-screen titulo="Red de comercios" [volver]="navigation.twin('promocion.home')">
      <red-filtros barra />
      <app-lugares
        placeholder="Buscar comercio"
        vacio="No existen beneficios cercanos a su posición"
        [de]="red.points"
        [fila]="fila"
        (elegir)="abrir($event)"
      />
    </app-screen>
  `,
})
export class RedListadoCtrl {
  readonly navigation = inject(NavigationService);
  readonly red = inject(RedCtrl);

  readonly fila = (comercio: Comercio): FilaLugar => ({
    icono: iconos.get(comercio.logoRubro) ?? 'shop',
    titulo: comercio.nombre,
    direccion: unir([comercio.direccion, comercio.localidad]),
    distancia: comercio.distance,
    ventajas: itemsDe(comercio.beneficios).flatMap(ventajas),
  });

  /**
   * Without an argument the parent repeats the filter in force, so a new instance of this screen
   * keeps the customer's search.
   */
  constructor() {
    this.red.loadMarkers();
  }

  abrir({ idSucursal }: Comercio): void {
    this.navigation.go(this.navigation.twin('red.detalle'), { id: idSucursal });
  }
}
