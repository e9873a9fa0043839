import { Component, Input, inject } from '@angular/core';
import { BackButton } from '../../../core/navigation/back-button';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { PaginadorComponent } from '../../../shared/paginador/paginador.component';
import type { PlasticoCabal } from '../cabal.model';
import { PlasticoComponent } from '../plastico.component';
import type { PorTarjeta } from './por-tarjeta';

/** The cards, to swipe through. The categories of the selected card are the content of this tag. */
@Component({
  selector: 'cabal-rubros',
  imports: [ListadoComponent, PaginadorComponent, PlasticoComponent],
  host: { class: 'formulario' },
  template: `
    @if (de.tarjetas.length) {
      <app-paginador #paginador etiqueta="Tarjeta" [paginas]="de.tarjetas" (elegir)="cambiar($event, paginador)">
        <ng-template let-tarjeta><cabal-plastico [de]="tarjeta" /></ng-template>
      </app-paginador>
    }
    <h2 class="subtitulo">{{ titulo }}</h2>
    <app-listado [de]="de.listado" vacio="No se encontraron rubros." [etiquetaVacio]="etiquetaVacio"><ng-content /></app-listado>
  `,
})
export class RubrosComponent<T> {
  private readonly back = inject(BackButton);

  @Input({ required: true }) de!: PorTarjeta<T>;
  @Input({ required: true }) titulo!: string;
  @Input() etiquetaVacio?: string;

  /** Swiping to another card asks first if there are unsaved changes. "No" turns back to the changed card. */
  cambiar(tarjeta: PlasticoCabal, paginador: PaginadorComponent<PlasticoCabal>): void {
    if (tarjeta === this.de.tarjeta) return;
    this.back.abandon(
      () => this.de.cargar(tarjeta),
      () => paginador.turnTo(this.de.tarjetas.indexOf(this.de.tarjeta!)),
    );
  }
}
