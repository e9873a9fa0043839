import { Component, Input } from '@angular/core';
import type { Listado } from './listado';

/** Asks again for a list that could not be had. */
@Component({
  selector: 'app-reintentar',
  template: `
    @if (de?.repetible) {
      <button type="button" class="boton secundario" (click)="de!.asegurar()">Reintentar</button>
    }
  `,
  styles: ':host { display: contents } button { margin-top: 12px }',
})
export class ReintentarComponent {
  @Input({ required: true }) de?: Listado<unknown>;
}
