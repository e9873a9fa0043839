/*
 * Leads from the certified phone to the request of the mobile key by asking the bank to skip the
 * identity check. If the bank agrees, the activation screen gets the stored biometric token,
 * marked as approved. After a failure `desviar` has the first say; only if it declines does a
 * popup appear, followed by the info screen during the first entry.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { ResultComponent } from '../../shared/result/result.component';
import { desvios } from '../identidad/desvios';
import { ProcesoBiometriaClaveMovilResource } from '../identidad/identidad.resource';
import { TokensIdentidad } from '../identidad/tokens-identidad';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

/** Says that the phone is certified. The customer can request the mobile key from here without another identity check. */
@Component({
  imports: [ResultComponent, ScreenComponent],
  templateUrl: './views/confirmacion.html',
})
export class CertificacionConfirmadaCtrl {
  private readonly proceso = inject(ProcesoBiometriaClaveMovilResource);
  private readonly tokens = inject(TokensIdentidad);
  private readonly popups = inject(PopupService);
  private readonly desviar = desvios();
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly primerIngreso = inject(PrimerIngresoEnCurso).activo;
  readonly isNative = inject(Platform).isNative;

  readonly goSolicitudClaveMovilGlobalToken = oneAtATime(async () => {
    // Read once before the request, so that each way out passes on the same token, even if the
    // stored one changes meanwhile.
    const { globalBioToken } = this.tokens;
    const aprobada = { tokenBiometria: globalBioToken, biometriaOk: true };
    try {
      await this.whileShown(this.proceso.validarByPassBiometriaClaveMovil());
      this.navigation.go('banca.clave-movil.activacion-celular', aprobada);
    } catch (fallo) {
      // True means that the failure has been dealt with, so a popup or another navigation would
      // get in the way.
      if (this.desviar(fallo, { titulo: 'Desafio Clave Movil', globalBioToken })) return;
      void this.popups.failure(fallo);
      // Outside the first entry the customer stays on this screen and can try again.
      if (this.primerIngreso) this.navigation.go('banca.clave-movil.info', aprobada);
    }
  });
}
