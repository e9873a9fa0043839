/*
 * Shows progress through a flow of five steps as numbered circles, filled up to the current one:
 * step 3 fills 1, 2 and 3.
 */
import { Component, Input } from '@angular/core';

@Component({
  selector: 'stepper',
  host: { class: 'extremos', role: 'img', '[attr.aria-label]': '"Paso " + step + " de 5"' },
  template: `
    @for (numero of [1, 2, 3, 4, 5]; track numero) {
      <span class="circulo" [class.lleno]="numero <= step">{{ numero }}</span>
    }
  `,
})
export class StepperComponent {
  @Input({ required: true }) step!: number;
}
