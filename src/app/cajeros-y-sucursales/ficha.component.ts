import { Component, Input, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { ConvertDistancePipe } from '../shared/formats/distancias';

/** The detail screen of an ATM or a branch. */
@Component({
  selector: 'buscador-ficha',
  imports: [ConvertDistancePipe, IconComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle" [volver]="navigation.twin(listado)">
      <section class="tarjeta">
        @if (distancia !== undefined) {
          <p class="suave">Distancia: {{ distancia | convertDistanceFilter }}</p>
        }
        <h2 class="subtitulo">{{ titulo }}</h2>
        <div class="lineas"><ng-content /></div>
        @for (servicio of servicios; track servicio) {
          <p class="servicio"><app-icon name="check" />{{ servicio }}</p>
        }
      </section>
    </app-screen>
  `,
  styles: '.servicio { display: flex; gap: 8px } app-icon { color: var(--exito) }',
})
export class FichaComponent {
  readonly navigation = inject(NavigationService);

  /** The state that the back arrow opens. During a session, the state of the same name below `banca` opens instead. */
  @Input({ required: true }) listado!: `cajerosysucursales.${'cajeros' | 'sucursales'}.listado`;
  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) distancia?: number;
  @Input({ required: true }) servicios!: string[];
}
