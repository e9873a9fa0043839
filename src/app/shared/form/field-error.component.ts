/*
 * Shows a text for the first validation error of a changed field. An error without an entry in
 * `texts`, such as `required`, shows nothing, and neither does a field that is still pristine.
 */
import { Component, Input } from '@angular/core';
import type { NgModel } from '@angular/forms';

const texts: Record<string, string> = {
  pattern: 'Debe ingresar sólo números',
  email: 'Ingrese una dirección de mail válida',
};

/** Error message for a field with `#campo="ngModel"`. */
@Component({
  selector: 'app-field-error',
  template: `
    @if (texto) {
      <span class="campo-error" role="alert">{{ texto }}</span>
    }
  `,
})
export class FieldErrorComponent {
  @Input({ required: true }) campo!: NgModel;

  get texto(): string | undefined {
    const [error] = Object.keys(this.campo.errors ?? {});
    return this.campo.dirty ? texts[error] : undefined;
  }
}
