import { Component, Input } from '@angular/core';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { PaginadorComponent } from '../../../shared/paginador/paginador.component';
import { PlasticoComponent } from '../plastico.component';
import type { PorTarjeta } from './por-tarjeta';

/** The cards to swipe through, and below them the categories that stand between its tags. */
@Component({
  selector: 'cabal-rubros',
  imports: [ListadoComponent, PaginadorComponent, PlasticoComponent],
  host: { class: 'formulario' },
  template: `
    @if (de.tarjetas.length) {
      <app-paginador etiqueta="Tarjeta" [paginas]="de.tarjetas" (elegir)="de.cargar($event)">
        <ng-template let-tarjeta><cabal-plastico [de]="tarjeta" /></ng-template>
      </app-paginador>
    }
    <h2 class="subtitulo">{{ titulo }}</h2>
    <app-listado [de]="de.listado" vacio="No se encontraron rubros." [etiquetaVacio]="etiquetaVacio"><ng-content /></app-listado>
  `,
})
export class RubrosComponent<T> {
  @Input({ required: true }) de!: PorTarjeta<T>;
  @Input({ required: true }) titulo!: string;
  @Input() etiquetaVacio?: string;
}
