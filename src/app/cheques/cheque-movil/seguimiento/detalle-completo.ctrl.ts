/*
 * Shows the pictures of one cheque, found by the number in the screen parameters. The request
 * starts in the constructor, and its promise is handed to a Listado, which feeds the template.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { Listado } from '../../../shared/list/listado';
import { ListadoComponent } from '../../../shared/list/listado.component';
import { ChequesResource } from '../../cheques.resource';

@Component({
  imports: [ListadoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de Cheque" [volver]="volver">
      <app-listado vacio="El cheque no tiene imágenes." [de]="lados">
        @for (lado of lados.items; track lado) {
          <section class="tarjeta">
            <h2 class="subtitulo">{{ lado.titulo }}</h2>
            <img [src]="'data:image/jpeg;base64,' + lado.imagen" [alt]="lado.titulo + ' del cheque'" />
          </section>
        }
      </app-listado>
    </app-screen>
  `,
})
export class DetalleDepositoCtrl {
  private readonly navigation = inject(NavigationService);
  readonly lados = new Listado<{ titulo: string; imagen?: string }>();
  /**
   * An arrow function keeps `this` when app-screen calls it as an input.
   */
  readonly volver = () => this.navigation.back();

  constructor() {
    const { nroCheque } = screenParams<'banca.cheques.fullDepositDetail'>();
    // The default {} covers an undefined answer. Sides without a picture are filtered out, so a
    // cheque with only a front gives one card, and one with neither gives an empty list instead of
    // broken images.
    const lados = inject(ChequesResource)
      .getDetalleDeposito({ nroCheque })
      .then(({ front, back } = {}) =>
        [
          { titulo: 'FRENTE', imagen: front },
          { titulo: 'DORSO', imagen: back },
        ].filter(({ imagen }) => imagen),
      );
    void this.lados.cargar(lados);
  }
}
