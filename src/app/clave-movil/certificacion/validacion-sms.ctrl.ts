/*
 * Completes the certification of a phone with the code from the SMS. `checkSmsCode` starts
 * `enviarCodigo` when the code is complete, and `reSendSms` requests another SMS; both send the
 * phone and token in `dataCel`. Success opens the confirmation. Failures lead either to the error
 * screen through `fallar` or to a popup that leaves the customer here.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { whereToLook } from '../../core/http/lost-answer';
import { mayBeDone, reasonOf, unanswered } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CodeBoxesComponent } from '../../shared/code-boxes/code-boxes.component';
import { FormsModule } from '../../shared/form/forms.module';
import { ResendComponent } from '../../shared/resend/resend.component';
import { CERTIFICADO, Celular, CertificacionCelularResource } from '../identidad/identidad.resource';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

export interface ValidacionSmsParams {
  codPais: string | number | null;
  codigoAreaCelular: string;
  numeroCel: string;
  token: string | null;
  timerSettings: { segundos: number };
}

/** Asks for the code of the SMS. The fourth digit sends it. */
@Component({
  imports: [CodeBoxesComponent, FormsModule, ResendComponent, ScreenComponent],
  templateUrl: './views/validacion-sms.html',
})
export class ValidacionSmsCtrl {
  private readonly resource = inject(CertificacionCelularResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly primerIngreso = inject(PrimerIngresoEnCurso);
  private readonly whileShown = whileShown();

  readonly params = screenParams<'banca.clave-movil.certificacion-cel-validacion-sms'>();
  /**
   * Reads `params` during initialisation, so it has to stay below that field.
   */
  private readonly dataCel: Celular = {
    codigoPaisCelular: this.params.codPais,
    codigoAreaCelular: this.params.codigoAreaCelular,
    numeroCelular: this.params.numeroCel,
    token: this.params.token,
  };

  codigo = '';

  /**
   * Passes back only the token, so the number has to be typed again.
   */
  readonly goBack = () => this.navigation.go('banca.clave-movil.certificacion-cel-ingreso-cel', { token: this.params.token });

  checkSmsCode(): void {
    if (this.codigo.length === 4) void this.enviarCodigo(this.codigo);
  }

  private readonly enviarCodigo = oneAtATime(async (smsIngresado: string) => {
    try {
      const solicitud = { ...this.dataCel, resultadoBiometria: null, descripcionResultadoBiometria: null, smsIngresado };
      await this.whileShown(this.resource.procesarSolicitud(solicitud));
      this.primerIngreso.celularCertificado();
      this.navigation.go('banca.clave-movil.certificacion-cel-confirmacion');
    } catch (fallo) {
      // Empties the boxes, so that another attempt needs four new digits.
      this.codigo = '';
      // The bank may have certified the phone although the answer was a failure. The first entry
      // then treats it as certified, so that the customer isn't held up by a step that may be
      // done.
      if (mayBeDone(fallo)) this.primerIngreso.celularCertificado();
      // Status 500 leaves this screen. If the outcome is open, the message says where to look for
      // it. Other failures, including those without a status, show a popup.
      if ((fallo as HttpErrorResponse).status === 500) this.fallar(fallo, mayBeDone(fallo) ? whereToLook(CERTIFICADO) : undefined);
      else void this.popups.failure(fallo, undefined, 'Error');
    }
  });

  readonly reSendSms = oneAtATime(async () => {
    try {
      await this.whileShown(this.resource.sendNumeroCel(this.dataCel));
    } catch (fallo) {
      // Without an answer the SMS may still have been sent, so the customer stays here and can
      // enter its code.
      if (!unanswered(fallo)) this.fallar(fallo);
    }
  });

  private fallar(fallo: unknown, mensaje?: string): void {
    // The bank's own reason goes first; `mensaje` is only the fallback and may be missing.
    this.navigation.go('banca.clave-movil.certificacion-cel-validacion-sms-error', { mensaje: reasonOf(fallo) ?? mensaje });
  }
}
