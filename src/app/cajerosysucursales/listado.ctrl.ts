/*
 * Presents the results of whichever search is provided under the Buscador token, and starts
 * loading them when it is created. What is specific to a kind of place, such as its texts, comes
 * from that search.
 */
import { Component, inject } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { collectorContext } from '../core/collector/collector-context';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import type { Lugar } from '../shared/lugares/cercanos';
import { LugaresComponent } from '../shared/lugares/lugares.component';
import { Buscador } from './buscador';

@Component({
  imports: [FormsModule, IconComponent, LugaresComponent, ModalComponent, ScreenComponent],
  templateUrl: './views/listado.html',
  styles: `
    [type='range'] {
      width: 100%;
      height: 44px;
      margin: 0;
      accent-color: var(--tema);
    }
    .opcion span {
      flex: 1;
    }
  `,
})
export class ListadoCtrl {
  readonly navigation = inject(NavigationService);
  readonly buscador = inject<Buscador<Lugar>>(Buscador);
  readonly radios = ['1', '5', '10', '50'];

  /**
   * Neither promise is awaited, so the screen can be drawn before the markers arrive. The template
   * has to cope with a search that has no results yet.
   */
  constructor() {
    void collectorContext(this.buscador.pantalla.contexto);
    void this.buscador.loadMarkers();
  }
}
