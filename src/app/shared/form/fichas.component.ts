/*
 * Draws one button per option and passes a tap to the inherited `set`, which updates the model and
 * marks the field as touched. The pressed button is found with `===`, so object values must be the
 * same instance.
 */
import { Component, Input } from '@angular/core';
import type { Opcion } from '../selector/selector.component';
import { InputBase } from './input-base';

/** A choice between a few options, each shown as a button. */
@Component({
  selector: 'app-fichas',
  template: `
    @for (opcion of opciones; track opcion.value) {
      <button type="button" class="ficha" [attr.aria-pressed]="opcion.value === value" (click)="set(opcion.value)">
        {{ opcion.title }}
      </button>
    }
  `,
  host: { role: 'group', class: 'lado-a-lado' },
})
export class FichasComponent<T> extends InputBase<T> {
  @Input({ required: true }) opciones!: readonly Opcion<T>[];
}
