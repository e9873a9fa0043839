import { Component, inject } from '@angular/core';
import { UIView } from '@uirouter/angular';
import { onBackButton } from '../core/navigation/back-button';
import { MENU_FRAME } from '../core/screen/frame';
import { ModoPrimerIngreso } from './modo-primer-ingreso';

/** Holds the mobile key's screens: their colour and their back button. None offers the side menu, which would lead past a first login's terms. */
@Component({
  selector: 'clave-movil',
  imports: [UIView],
  providers: [{ provide: MENU_FRAME, useValue: null }],
  host: { '[class]': 'primerIngreso.color' },
  template: '<ui-view />',
})
export class ClaveMovilComponent {
  readonly primerIngreso = inject(ModoPrimerIngreso);

  constructor() {
    onBackButton(this.primerIngreso.volver);
  }
}
