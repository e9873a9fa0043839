/*
 * Displays the source of a deposit as the institution's logo and name above the account number; it
 * only reads its input, which must have both the institution and the account.
 */
import { Component, Input } from '@angular/core';
import { LogoComponent } from '../logo.component';
import type { Origen } from './ingreso-dinero';

@Component({
  selector: 'origen-texto',
  imports: [LogoComponent],
  template: `
    <logo-institucion [de]="origen.consentimiento" />
    <span class="lineas">
      <strong>{{ origen.consentimiento.nombre }}</strong>
      <span class="suave">{{ origen.cuenta.cbu }}</span>
    </span>
  `,
  styles: ':host { display: flex; align-items: center; gap: 10px; min-width: 0; overflow-wrap: anywhere }',
})
export class OrigenTextoComponent {
  @Input({ required: true }) origen!: Origen;
}
