/*
 * The list screen for both ATMs and branches. What differs between them comes from the `Buscador`
 * that the parent component provides, so this class knows only the common type `Lugar`.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { collectorContext } from '../shared/collector/collector-context';
import { FormsModule } from '../shared/form/forms.module';
import type { Lugar } from '../shared/lugares/cercanos';
import { DistanciaComponent } from '../shared/lugares/distancia.component';
import { LugaresComponent } from '../shared/lugares/lugares.component';
import { Buscador } from './buscador';

@Component({
  imports: [DistanciaComponent, FormsModule, IconComponent, LugaresComponent, ModalComponent, ScreenComponent],
  templateUrl: './views/listado.html',
  styles: '.opcion span { flex: 1 }',
})
export class ListadoCtrl {
  readonly navigation = inject(NavigationService);
  readonly buscador = inject<Buscador<Lugar>>(Buscador);

  constructor() {
    void collectorContext(this.buscador.pantalla.contexto);
    // Searches each time the screen is created, also on the way back from a detail. The parent has
    // kept the filter, so the same search is repeated.
    void this.buscador.loadMarkers();
  }
}
