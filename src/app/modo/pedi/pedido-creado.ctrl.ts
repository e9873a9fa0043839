/*
 * Confirms a payment request that has just been created and lets the customer share its link. The
 * request and the text to share both arrive as navigation parameters from the detail screen, so
 * nothing is loaded here. The second button and the back button both lead to the wallet's home.
 */
import { Component, inject } from '@angular/core';
import { onBackButton } from '../../core/navigation/back-button';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CompartirService } from '../../shared/compartir.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatCorrencyPipe } from '../../shared/formats/importes';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { ResultComponent } from '../../shared/result/result.component';

@Component({
  imports: [DatoComponent, FormatCorrencyPipe, ModoLogoComponent, ResultComponent, ScreenComponent],
  template: `
    <app-screen titulo="Pedido creado">
      <modo-logo />
      <app-result icono="0"
        ><p>Ya creaste tu pedido,<br />¡ahora envialo a quien quieras!</p></app-result
      >
      <dl class="tarjeta datos">
        <div dato="Monto" class="monto" [valor]="pedido.monto | formatCorrency"></div>
        <div dato="Motivo" [valor]="pedido.motivo"></div>
        <div dato="Recibís en tu cuenta" [valor]="pedido.cuentaOrigen?.tipoYcuentaFormateada"></div>
      </dl>
      <button type="button" class="boton" (click)="compartir()">Compartir Link</button>
      <button type="button" class="boton secundario" (click)="navigation.go('banca.modo.home')">Ir al inicio</button>
    </app-screen>
  `,
})
export class PedidoCreadoCtrl {
  private readonly compartidor = inject(CompartirService);
  /**
   * Must stay above `pedido`, which reads it while the fields are being initialised.
   */
  private readonly params = screenParams<'banca.modo.pedi.pedido-creado'>();
  readonly navigation = inject(NavigationService);
  readonly pedido = this.params.pedidoDinero;

  constructor() {
    // The detail screen could create the same request again, so going back leads to the home and
    // not there.
    onBackButton(() => this.navigation.go('banca.modo.home'));
  }

  /**
   * Passes the message on as the bank returned it. `generar` in the detail screen has already
   * rejected an empty one.
   */
  compartir(): void {
    this.compartidor.compartir(this.params.linkResponse.message, 'Pedido creado');
  }
}
