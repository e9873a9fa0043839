/*
 * Collects card, account and birth data, sends them with a fingerprint and lets `bancaActiva` in
 * the answer choose the next step. A '0' leads to entering a new key with the token received, and
 * a '1' to the screens for replacing an existing key. Other values are shown as a failure, and
 * exceptions go to the shared service.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { CardDataComponent } from '../shared/card-data/card-data.component';
import { isBirthDate } from '../shared/calendar/typed-date';
import { FormsModule } from '../shared/form/forms.module';
import { MaskDirective } from '../shared/mask/mask.directive';
import { AltaDeAdherenteResource, RespuestaDatos } from './alta-de-adherente.resource';
import { AltaDeAdherenteService } from './alta-de-adherente.service';

/** Asks for the data that prove the customer's identity. A former user (`reIngreso`) enters only some of them. */
@Component({
  imports: [CardDataComponent, FormsModule, MaskDirective, ScreenComponent],
  templateUrl: './views/alta-de-adherente.html',
})
export class AltaDeAdherente {
  private readonly resource = inject(AltaDeAdherenteResource);
  private readonly alta = inject(AltaDeAdherenteService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly params = screenParams<'alta-de-adherente.ingreso'>();
  private readonly navigation = inject(NavigationService);
  /**
   * Decides in `enviar` which of the two requests is sent; a missing parameter counts as false.
   */
  readonly reIngreso = !!this.params.reIngreso;
  readonly esNacimiento = isBirthDate;

  readonly tarjeta = { numerotarjeta: '', cvv: '', fechaDeVencimiento: '' };
  numeroCuentaMedio = '';
  numeroCuentaFinal = '';
  fechaDeNacimiento = '';

  readonly continuar = oneAtATime(async () => {
    try {
      const respuesta = await this.whileShown(this.enviar());
      // As text, the number 0 and '0' are treated alike, and a missing value becomes 'undefined',
      // which falls through to the failure.
      const bancaActiva = String(respuesta.bancaActiva);
      if (bancaActiva === '0') this.navigation.go('alta-de-adherente.ingreso-clave', { token: respuesta.token });
      else if (bancaActiva === '1') {
        // Navigation comes first and the message is not awaited, so the customer reads it over the
        // new screen.
        this.navigation.go('blanqueo-de-clave.ingresar-clave');
        void this.popups.inform('Ya tenés una clave de Orvalenta Móvil. Si no la recordás, podés crear otra.');
      } else void this.popups.failure(respuesta);
    } catch (fallo) {
      this.alta.fallar(fallo);
    }
  });

  private async enviar(): Promise<RespuestaDatos> {
    const { numerotarjeta, cvv, fechaDeVencimiento } = this.tarjeta;
    // Each request uses one of these: the token for a former user, the document number otherwise.
    const { nroDocumento = '', token = '' } = this.params;
    // Holds what both requests share. The expiry date loses its slash, so 05/29 is sent as 0529,
    // and the two account parts are joined as text, which keeps leading zeros. The fingerprint is
    // awaited here, so if it fails nothing is sent.
    const datos = {
      cvv,
      fechaExpiracion: fechaDeVencimiento.replace('/', ''),
      nroCuenta: this.numeroCuentaMedio + this.numeroCuentaFinal,
      fingerprint: await this.alta.fingerprint(),
    };
    // For a former user the card number and birth date are left out, even if the fields hold
    // something.
    return this.reIngreso
      ? this.resource.altaAdherenteReIngreso({ token, ...datos })
      : this.resource.validarDatosAltaAdh({
          nroDocumento,
          nroTarjetaDebito: numerotarjeta,
          fechaNacimiento: this.fechaDeNacimiento,
          ...datos,
        });
  }
}
