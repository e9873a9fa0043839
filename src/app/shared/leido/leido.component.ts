import { Component, Input } from '@angular/core';

/** `<span leido="Cuenta: 123.">Cta: 123</span>`: screen readers say the given words in place of what shows. */
@Component({
  selector: '[leido]',
  template: '<span class="solo-lector">{{ leido }}</span><span aria-hidden="true"><ng-content /></span>',
  styles: ':host { position: relative } [aria-hidden] { display: contents }',
})
export class LeidoComponent {
  @Input({ required: true }) leido!: string;
}
