/*
 * Lists the people it is given, with the name and document of each. The parent loads the array; an
 * empty one leaves the title above an empty list. Rows are tracked by object, so newly loaded
 * objects get new rows even if their data are equal.
 */
import { Component, Input } from '@angular/core';
import { IconComponent } from '../core/screen/icon.component';
import type { Autorizado } from './retiro-chequera.service';

@Component({
  selector: 'app-autorizados',
  imports: [IconComponent],
  host: { class: 'formulario' },
  template: `
    <h2 class="subtitulo">Autorizados a Retiro</h2>
    <ul class="lista">
      @for (autorizado of autorizados; track autorizado) {
        <li class="fila">
          <app-icon name="user" />
          <span class="lineas">
            <strong>{{ autorizado.apellidoNombre }}</strong>
            <span class="suave">{{ autorizado.tipoDoc }} {{ autorizado.nroDoc }}</span>
          </span>
        </li>
      }
    </ul>
  `,
})
export class AutorizadosComponent {
  @Input({ required: true }) autorizados!: Autorizado[];
}
