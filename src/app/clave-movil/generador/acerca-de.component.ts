import { Component } from '@angular/core';
import { PreguntasComponent } from '../preguntas.component';

/** Explains the mobile key. Projected content is shown above the questions. */
@Component({
  selector: 'clave-movil-acerca',
  imports: [PreguntasComponent],
  host: { class: 'formulario' },
  template: `
    <p class="tarjeta centrado subtitulo">
      ¡Ahora Clave Móvil viene integrada a la Banca para hacer operaciones de forma más ágil y sencilla!
    </p>
    <ng-content />
    <clave-movil-preguntas />
  `,
})
export class AcercaDeComponent {}
