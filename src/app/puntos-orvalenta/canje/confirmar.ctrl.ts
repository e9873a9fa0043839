/*
 * Last check before points are spent: the member can still correct the quantity or card, then
 * continues. Depending on the reward, continuing sends the exchange from here or moves on with the
 * same `canje`.
 */
import { Component } from '@angular/core';
import { oneAtATime } from '../../core/one-at-a-time';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { CantidadComponent } from './cantidad.component';
import { PasoDeCanje } from './paso-de-canje';
import { PREFIJO_SUBE } from './validacion-sube';

@Component({
  imports: [CantidadComponent, ConfirmacionComponent, DatoComponent, HtmlDirective, ScreenComponent],
  templateUrl: '../views/confirmar.html',
})
export class ConfirmarCanjeCtrl extends PasoDeCanje {
  readonly prefijo = PREFIJO_SUBE;
  editable = false;

  readonly editar = () => (this.editable = true);

  readonly continuar = oneAtATime(async () => {
    const { canje } = this;
    // Points are checked first, and the `||` below skips the stock check if they fall short, so a
    // single alert appears. A quantity of 0 also stops here, although 0 × 100 points costs
    // nothing.
    if (!canje.alcanzan) void this.popups.inform('No posee puntos suficientes para canjear su pedido.', 'Puntos insuficientes');
    if (!canje.alcanzan || !this.hayStock()) return;
    if (canje.recompensa.requiereDomicilio?.domicilio) this.navigation.go('banca.puntosorvalenta.canje', { canje });
    else await this.enviar();
  });
}
