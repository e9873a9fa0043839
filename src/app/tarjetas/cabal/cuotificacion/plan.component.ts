/*
 * Lays out a plan's total, number of instalments and instalment value as one list of data,
 * formatting the two amounts through `cabal-pesos`.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../../../shared/dato/dato.component';
import { PesosComponent } from '../pesos.component';

/** The three figures of a plan, for its confirmation and its result. */
@Component({
  selector: 'cabal-plan',
  imports: [DatoComponent, PesosComponent],
  template: `
    <dl class="datos">
      <div dato="Monto total"><cabal-pesos [monto]="total" /></div>
      <div dato="Cuotas" [valor]="cuotas"></div>
      <div dato="Valor cuota"><cabal-pesos class="subtitulo" [monto]="cuota" /></div>
    </dl>
  `,
})
export class PlanComponent {
  @Input({ required: true }) total!: number | string | undefined;
  /**
   * Shown exactly as given, so the parent does any padding or wording; the two amounts may arrive
   * raw.
   */
  @Input({ required: true }) cuotas!: string;
  @Input({ required: true }) cuota!: number | string | undefined;
}
