/*
 * Shows a transfer or the payment of a request for a last look, and creates the operation once the
 * customer confirms. What it shows and sends comes from the screen parameters, which are passed on
 * whole both when going back to edit and when going on to sign. The operation created here is what
 * the next screen signs.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { alResponder } from '../respuestas';
import { EnvioParams, ModoEnviaService, destinatario, importe } from './envia.service';

@Component({
  imports: [ConfirmacionComponent, DatoComponent, ModoLogoComponent, ScreenComponent],
  templateUrl: './views/confirmar-envio.html',
})
export class ConfirmarEnvioCtrl {
  private readonly service = inject(ModoEnviaService);
  private readonly navigation = inject(NavigationService);
  private readonly alResponder = alResponder();
  private readonly params: EnvioParams = screenParams<'banca.modo.envia.confirmar-envio'>();

  readonly cupon = this.params.cupon;
  /**
   * The previous screen puts `envioDinero` in the parameters before it comes here; this screen
   * can't work without it.
   */
  readonly envio = this.params.envioDinero!;
  readonly destinatario = destinatario(this.params);
  readonly importe = importe(this.params);
  /**
   * Returning the same parameters lets the previous screen restore the account, the amount and the
   * reason.
   */
  readonly editar = (): void => this.navigation.go('banca.modo.envia.detalle-envio', this.params);
  readonly cancelar = (): void => this.navigation.go('banca.modo.home');

  readonly confirmar = oneAtATime((conFirma: ConFirma): Promise<void> => {
    // With a `cupon`, only the paying account is taken from `envio`; amount, recipient and note
    // come from the request. Without one, `contacto` must be present.
    const creacion = this.cupon
      ? this.service.ejecutarPedido(this.cupon, this.envio.cuentaOrigen!, conFirma)
      : this.service.crearOperacionEnvio(this.envio, this.params.contacto!, conFirma);
    // The new operation is added to the existing parameters, because the signing screen works out
    // the recipient and the amount from them again.
    return this.alResponder(creacion, (dataFirmaYoperacion) =>
      this.navigation.go('banca.modo.envia.firmar-envio', { ...this.params, dataFirmaYoperacion, ocultarLogoModo: conFirma === 'n' }),
    );
  });
}
