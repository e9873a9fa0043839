/*
 * Shows a DEBIN for a last look and, once the customer confirms, creates the acceptance and opens
 * the second-factor screen. The DEBIN comes from the navigation parameters, and the confirmation
 * component calls `aceptarDebin`. That method makes its requests in a fixed order: the signer
 * check, the registration as payer, then the save. Both checks turn their failures into `false`,
 * which keeps the customer on this screen.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { crearOperacion } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { AvisosDebin } from '../avisos-debin.service';
import { DatosDebinComponent } from '../datos-debin.component';
import { DebinResource } from '../debin.resource';
import { LECTURA } from '../lectura';
import { aceptacionDebin } from './aceptacion-debin';

@Component({
  imports: [ConfirmacionComponent, DatosDebinComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de DEBIN" [volver]="volver">
      <app-confirmacion titulo="Verifique los datos" [confirmar]="aceptarDebin" [firmantes]="firmantes">
        <debin-datos vista="confirmacion" [debin]="debin" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmacionDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly avisos = inject(AvisosDebin);
  private readonly popups = inject(PopupService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly debin = screenParams<'banca.detalleConfirmacionDebin'>().debin;
  readonly firmantes: Firmantes = { firmar: 'aceptarDebin/sign', enviarFirma: 'aceptarDebin/sendToSign', textoEnviar: 'Enviar a la Firma' };

  readonly volver = () => this.navigation.go('banca.solicitudRecibidaDesdeAceptacion', { debin: this.debin });

  readonly aceptarDebin = oneAtATime(async (conFirma: ConFirma) => {
    // Built once, because the same object goes into the save and on to the signing screen;
    // `conFirma` is added only to the save.
    const data = aceptacionDebin(this.debin);
    // A missing source account becomes empty text here; `String` alone would turn it into the word
    // "undefined".
    const cuenta = String(data.idCuentaOrigen ?? '');
    // `||` stops at the first failed check, so a customer who is not an active signer is not
    // registered as a payer.
    if (!(await this.esFirmante(cuenta)) || !(await this.adherirComprador(cuenta))) return;
    const entrega = await this.whileShown(crearOperacion(this.resource.save({ ...data, conFirma }), LECTURA));
    this.navigation.go('banca.debin-segundo-factor', { tipo: 'aceptacion', data, entrega });
  });

  private async esFirmante(cuenta: string): Promise<boolean> {
    try {
      // Only a literal `true` passes. An empty answer or one without the field ends in the same
      // notice as `false`.
      if ((await this.whileShown(this.resource.checkFirmanteActivo(cuenta)))?.esFirmante === true) return true;
      void this.popups.inform('Ud no es un firmante activo para este DEBIN.');
    } catch (fallo) {
      // After the notice, control falls through to `return false`, so a failed check blocks the
      // acceptance just as a negative answer does.
      void this.avisos.mostrarAviso(fallo);
    }
    return false;
  }

  /** Registers the customer as a payer of DEBINs. A refusal with status 200 counts as success: the customer may already be registered. */
  private async adherirComprador(cuenta: string): Promise<boolean> {
    try {
      await this.whileShown(evenIfRefused(this.resource.adherirComprador(cuenta)));
      return true;
    } catch (fallo) {
      // Passing a text replaces the default of `mostrarAviso`, so this wording is shown instead of
      // the bank's reason.
      void this.avisos.mostrarAviso(fallo, 'Aviso', 'Ocurrió un error al adherirlo DEBIN.');
      return false;
    }
  }
}
