/*
 * Shows the details of one branch. The branch arrives complete through the navigation parameters,
 * so no request is made here. The fields are derived from it once, when the component is created,
 * and the template adds opening hours and telephone only if they have a value.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { unir } from '../../shared/textos';
import { FichaComponent } from '../ficha.component';
import { calleDe } from './sucursal.service';

@Component({
  imports: [FichaComponent],
  template: `
    <buscador-ficha
      listado="cajerosysucursales.sucursales.listado"
      [titulo]="sucursal.description"
      [distancia]="sucursal.distance"
      [servicios]="servicios"
    >
      <p>{{ calle }}</p>
      <p>{{ localidad }}</p>
      @if (sucursal['horarios']; as horarios) {
        <p>Horario: {{ horarios }}</p>
      }
      @if (sucursal['telefono']; as telefono) {
        <p>Teléfonos: {{ telefono }}</p>
      }
    </buscador-ficha>
  `,
})
export class SucursalDetalleCtrl {
  /**
   * Must stay the first field: the initializers below read it, and class fields are set in the
   * order they are written.
   */
  readonly sucursal = screenParams<'cajerosysucursales.sucursales.detalle-sucursal'>().sucursal;
  readonly calle = calleDe(this.sucursal);
  readonly localidad = unir([this.sucursal.localidad, this.sucursal.provincia]);
  /**
   * A branch without the flag gives an empty list, not undefined.
   */
  readonly servicios = this.sucursal['tieneCajeroAutomatico'] ? ['Cajeros Automáticos'] : [];
}
