/*
 * Shows how joining a reward programme ended, for whichever programme the screen parameters name.
 * That name picks the entry of `programas` that supplies the title and, after a success, the lines
 * of thanks. After a failure there is just the message and the button back to the start.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ResultComponent } from '../../shared/result/result.component';
import { programas } from '../programas';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="'Adherir ' + programa.nombre">
      <app-result [icono]="params.exito ? 0 : 1" [mensaje]="params.mensaje">
        @for (linea of params.exito ? programa.gracias : []; track linea) {
          <p [class.subtitulo]="$first">{{ linea }}</p>
        }
      </app-result>
      <button type="button" class="boton" (click)="navigation.go('banca.cuentas')">Ir al inicio</button>
      @if (params.exito && params.programa === 'puntosorvalenta') {
        <button type="button" class="boton secundario" (click)="navigation.go('banca.puntosorvalenta.info-puntos')">
          Puntos Orvalenta
        </button>
      }
    </app-screen>
  `,
})
export class ResultadoAdhesionCtrl {
  readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.millas.adhesion-detalle'>();
  /**
   * `params` must stay declared above this field: initialisers run in order, and this one reads
   * it.
   */
  readonly programa = programas[this.params.programa];
}
