/*
 * Shows the ATM that the list passed as a screen parameter, without a request of its own.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { unir } from '../../shared/textos';
import { FichaComponent } from '../ficha.component';
import { Cajero, redDe, servicios } from './cajero.resource';

@Component({
  imports: [FichaComponent],
  template: `
    <buscador-ficha listado="cajerosysucursales.cajeros.listado" [titulo]="red" [distancia]="cajero.distance" [servicios]="servicios">
      <p>{{ cajero.direccion }}</p>
      <p>{{ ciudad }}</p>
    </buscador-ficha>
  `,
})
export class CajeroDetalleCtrl {
  /**
   * Must stay the first field, because the ones below read it as they are initialised.
   */
  readonly cajero = screenParams<'cajerosysucursales.cajeros.detalle-cajero'>().cajero;
  readonly red = redDe(this.cajero);
  readonly ciudad = unir([this.cajero.ciudad, this.cajero.provincia]);
  /**
   * Keeps the order of `servicios`: true `tactil` and `voice` give "Pantalla Táctil" and "Apto
   * para no videntes". Missing flags add nothing.
   */
  readonly servicios = Object.entries(servicios).flatMap(([marca, texto]) => (this.cajero[marca as keyof Cajero] ? [texto] : []));
}
