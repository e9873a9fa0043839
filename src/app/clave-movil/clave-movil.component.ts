import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { onBackButton } from '../core/navigation/back-button';
import { PrimerIngresoEnCurso } from './primer-ingreso-en-curso';

/** The frame of the mobile key's screens: their colour and their back button. */
@Component({
  imports: [UIView],
  host: { '[class]': 'primerIngreso.color' },
  template: '<ui-view />',
})
export class ClaveMovilComponent {
  readonly primerIngreso = inject(PrimerIngresoEnCurso);

  constructor() {
    onBackButton(this.primerIngreso.volver);
  }
}
