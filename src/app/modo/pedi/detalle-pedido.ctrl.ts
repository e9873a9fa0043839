/*
 * Shows a payment request for a last check and then creates it at the bank. On confirmation
 * `crear` calls `generar`, which posts the request with a wallet token and returns the text that
 * contains the link; text and request then go on to the final screen. Editing returns to the form
 * with the same object, so what was entered is kept.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatCorrencyPipe } from '../../shared/formats/importes';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { ModoCoreService } from '../modo-core.service';
import { alResponder } from '../respuestas';
import { ModoPediResource, PedidoDinero } from './pedi.resource';

/**
 * The template passes the three actions to the confirmation component as values and not as events,
 * so they are arrow functions, which keep their `this`.
 */
@Component({
  imports: [ConfirmacionComponent, DatoComponent, FormatCorrencyPipe, ModoLogoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de pedido" [volver]="editar">
      <modo-logo />
      <app-confirmacion titulo="Verificá los datos" boton="Creá el pedido" [editar]="editar" [cancelar]="cancelar" [confirmar]="crear">
        <dl class="datos">
          <div dato="Pedís" class="monto" [valor]="pedido.monto | formatCorrency"></div>
          <div dato="Recibís en tu cuenta" [valor]="pedido.cuentaOrigen?.tipoYcuentaFormateada"></div>
          <div dato="Motivo" [valor]="pedido.motivo"></div>
        </dl>
      </app-confirmacion>
    </app-screen>
  `,
})
export class DetallePedidoCtrl {
  private readonly resource = inject(ModoPediResource);
  private readonly core = inject(ModoCoreService);
  private readonly navigation = inject(NavigationService);
  private readonly alResponder = alResponder();

  readonly pedido: PedidoDinero = screenParams<'banca.modo.pedi.detalle-pedido'>().pedidoDinero;
  readonly editar = (): void => this.navigation.go('banca.modo.pedi.crear-pedido', { pedidoDinero: this.pedido });
  readonly cancelar = (): void => this.navigation.go('banca.modo.home');

  /**
   * A failed token, a failed request and an answer without a link all reject the one promise that
   * `generar` returns, so they end in the same error handling.
   */
  readonly crear = oneAtATime((): Promise<void> =>
    this.alResponder(this.generar(), (message) =>
      this.navigation.go('banca.modo.pedi.pedido-creado', { pedidoDinero: this.pedido, linkResponse: { message } }),
    ),
  );

  private async generar(): Promise<string> {
    // The form and the request use different names: `monto` is sent as `importe` and `motivo` as
    // `nota`.
    const { cuentaOrigen, monto: importe, motivo: nota } = this.pedido;
    // `cuentaOrigen` must be set by now; it is optional in the type because the form starts
    // without it. The token is awaited while the argument is being built, so the post isn't sent
    // if the token fails.
    const respuesta = await this.resource.generarCuponPedido({
      toCbuHash: cuentaOrigen!.cbuHash,
      importe,
      nota,
      ...(await this.core.token()),
    });
    // Covers an empty answer as well as an empty message, since the next screen would have nothing
    // to share.
    if (!respuesta?.message) throw new Error('The request has no link');
    return respuesta.message;
  }
}
