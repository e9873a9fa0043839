import { Component, Input } from '@angular/core';
import { wait } from '../core/wait';

/** Long enough to read the notice. */
export const pause = () => wait(3000);

/** Tells that the insurer's site is about to open. */
@Component({
  selector: 'seguro-saliendo',
  template: `
    <div class="hoja">
      <div class="formulario centrado" role="status">
        <span class="cargando-aro"></span>
        <h2>¡Ya casi estamos!</h2>
        <p>Para que completes la contratación te redirigimos al sitio de la aseguradora.</p>
      </div>
      <button type="button" class="boton enlace" (click)="cerrar()">Cerrar</button>
    </div>
  `,
  styles: '.hoja { padding-top: 28px }',
})
export class SaliendoComponent {
  @Input({ required: true }) cerrar!: () => void;
}
