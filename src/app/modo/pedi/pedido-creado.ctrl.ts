import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { logFailure } from '../../core/log';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatCorrencyPipe } from '../../shared/filters/importes';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  selector: 'modo-pedido-creado',
  imports: [DatoComponent, FormatCorrencyPipe, ModoLogoComponent, ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pedido creado">
      <modo-logo />
      <app-result icono="0"
        ><p>Ya creaste tu pedido,<br />¡ahora envialo a quien quieras!</p></app-result
      >
      <dl class="tarjeta datos">
        <div dato="Monto" class="monto" [valor]="pedido.monto | formatCorrency"></div>
        <div dato="Motivo">{{ pedido.motivo }}</div>
        <div dato="Recibís en tu cuenta" [valor]="pedido.cuentaOrigen?.tipoYcuentaFormateada"></div>
      </dl>
      <button type="button" class="boton" (click)="compartir()">Compartir Link</button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.modo.home')">Ir al inicio</button>
    </app-screen>
  `,
})
export class PedidoCreadoCtrl {
  private readonly platform = inject(Platform);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<'banca.modo.pedi.pedido-creado'>();
  readonly navigation = inject(NavigationService);
  readonly pedido = this.params.pedidoDinero;

  constructor() {
    onBackButton(() => this.navigation.go('banca.modo.home'));
  }

  compartir(): void {
    const { message } = this.params.linkResponse;
    const { pages } = this.platform;
    pages
      .share(message)
      .catch(() => this.copiar(message))
      .catch((failure) => logFailure('Sharing a request', failure));
  }

  /** For a browser that can hand it to nobody. */
  private async copiar(message: string): Promise<void> {
    await this.platform.copy(message);
    await this.popups.inform('Copiamos el link. Pegalo donde quieras enviarlo.', 'Pedido creado');
  }
}
