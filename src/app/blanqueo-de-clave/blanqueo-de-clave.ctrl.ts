/*
 * Collects the customer's data, checks the fields listed in `campos`, and starts the reset through
 * `BlanqueoService`. The device fingerprint is requested as soon as the screen opens and awaited
 * at submission. On success the service keeps the answer for the next screens and control goes to
 * `blanqueo-de-clave.tarjeta`. On failure the error screen opens with a message.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { documentTypes } from '../shared/document-type/document-types';
import { FingerprintService } from '../shared/fingerprint/fingerprint.service';
import { FormsModule } from '../shared/form/forms.module';
import { MaskDirective } from '../shared/mask/mask.directive';
import { SelectorComponent } from '../shared/selector/selector.component';
import type { Documento } from './blanqueo-de-clave.resource';
import { BlanqueoService } from './blanqueo.service';
import { Campo, campos } from './campos';

/** Asks for the data of document and debit card, which prove the customer's identity. */
@Component({
  imports: [FormsModule, MaskDirective, ScreenComponent, SelectorComponent],
  templateUrl: './views/blanqueo-de-clave.html',
})
export class BlanqueoDeClaveCtrl {
  private readonly blanqueo = inject(BlanqueoService);
  private readonly whileShown = whileShown();
  private readonly fingerprint = inject(FingerprintService).getFingerprint({ ip: null, timestamp: null });
  private readonly navigation = inject(NavigationService);
  readonly documentTypes = documentTypes;
  readonly campos = campos;

  readonly documento: Documento = {
    tipoDocumento: '01',
    nroDocumento: '',
    fechaNacimiento: '',
    nroTarjetaDebito: '',
    codigoSeguridadCvv: '',
    fechaVencimientoTarjeta: '',
  };

  /**
   * Returns the message to show, or false when the text is valid. An empty text gets the
   * required-field message without a call to `valido`; "123" as `nroDocumento` gets that field's
   * own `error`.
   */
  falta({ name, valido, error }: Campo): string | false {
    const texto = this.documento[name];
    return texto ? !valido(texto) && error : 'Este campo es obligatorio.';
  }

  ordenar({ name, ordenar }: Campo): void {
    if (ordenar) this.documento[name] = ordenar(this.documento[name]);
  }

  readonly checkForm = oneAtATime(async () => {
    try {
      // The fingerprint is awaited inside the try, so its failure also ends on the error screen,
      // and no request is sent.
      await this.whileShown(this.blanqueo.solicitar(this.documento, await this.fingerprint));
      this.navigation.go('blanqueo-de-clave.tarjeta');
    } catch (fallo) {
      // A failure without a reason of its own gets the general message.
      const mensaje = reasonOf(fallo) ?? CONST_CORE.mensajeError.genericoExtendido;
      this.navigation.go('blanqueo-de-clave.error', { error: { mensaje, goOut: true } });
    }
  });
}
