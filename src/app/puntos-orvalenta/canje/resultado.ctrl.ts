/*
 * Shows how the exchange ended and offers a way back to the catalogue or to the start. Both
 * outcomes arrive as parameters, a flag and a message, so the screen makes no request until the
 * member asks for the catalogue.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { ResultComponent } from '../../shared/result/result.component';
import { PuntosOrvalentaResource } from '../programas.resource';

@Component({
  imports: [ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Canje de Puntos" volver="banca.puntosorvalenta.info-puntos">
      <app-result [icono]="resultado.exito ? 0 : 1" [mensaje]="resultado.mensaje" />
      <button type="button" class="boton" (click)="verCatalogo()">Catálogo</button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.cuentas')">Ir al inicio</button>
    </app-screen>
  `,
})
export class ResultadoCanjeCtrl {
  private readonly resource = inject(PuntosOrvalentaResource);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly resultado = screenParams<'banca.puntosorvalenta.resultado'>();

  readonly verCatalogo = oneAtATime(async () => {
    // The parameters bring no points, so the balance is read again. If that fails, the filters
    // open all the same with the points unknown, and `Canje` then sets no limit and leaves the
    // decision to the bank.
    const answer = await this.whileShown(this.resource.getSaldo()).catch(() => undefined);
    this.navigation.go('banca.puntosorvalenta.filtros', { puntos: answer?.saldo?.balance });
  });
}
