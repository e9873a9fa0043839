/*
 * Renders a read-only card with the filters of the current query, one labelled value each, and
 * places the parent's own content below them. The texts are derived from `consulta` by `resumenDe`
 * and `periodoDe`.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { DatoComponent } from '../../shared/dato/dato.component';
import type { Consulta } from '../plataforma-comercios.resource';
import { periodoDe, resumenDe } from './consulta';

/** Shows which filters the list has. */
@Component({
  selector: 'app-filtrado',
  imports: [DatoComponent],
  host: { class: 'tarjeta' },
  template: `
    @let filtros = resumenDe(consulta);
    <dl class="datos en-linea">
      <div dato="Fechas:" [valor]="conFechas && periodoDe(consulta)"></div>
      <div dato="Moneda:" [valor]="filtros.moneda"></div>
      <div dato="Cuenta:" [valor]="filtros.cuenta"></div>
      <div dato="Procesadora:" [valor]="filtros.procesadora"></div>
      <div dato="Marca:" [valor]="filtros.marca"></div>
      <div dato="Comercio:" [valor]="filtros.comercio"></div>
    </dl>
    <ng-content />
  `,
})
export class FiltradoComponent {
  /**
   * A template reaches only members of its class, so the imported functions are exposed as fields.
   */
  readonly periodoDe = periodoDe;
  readonly resumenDe = resumenDe;

  @Input({ required: true }) consulta!: Consulta;
  /**
   * While this is false, the date entry gets `false` instead of a period.
   */
  @Input({ transform: booleanAttribute }) conFechas = false;
}
