/*
 * Asks for a last confirmation of a refund request, creates it and opens its second-factor screen.
 * The DEBIN arrives as `contracargo`, already carrying the reason typed two screens earlier, and
 * the same object serves the display, the request and the way back.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { crearOperacion } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { DatosDebinComponent } from '../datos-debin.component';
import { DebinResource } from '../debin.resource';
import { LECTURA } from '../lectura';
import { contracargoDebin } from './contracargo-debin';

@Component({
  imports: [ConfirmacionComponent, DatosDebinComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de Debin Contracargo" [volver]="volver">
      <app-confirmacion titulo="Verifique los Datos" [confirmar]="aceptarContracargo" [firmantes]="{ textoEnviar: 'Enviar a la Firma' }">
        <debin-datos vista="confirmacion" [debin]="debin" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmacionContracargoCtrl {
  private readonly resource = inject(DebinResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly debin = screenParams<'banca.aceptarContracargoDebin'>().contracargo;

  /**
   * Goes back with the DEBIN under `debinData`, the name the previous screen reads; this screen
   * receives it as `contracargo`.
   */
  readonly volver = () => this.navigation.go('banca.detalleContracargoDebin', { debinData: this.debin });

  readonly aceptarContracargo = oneAtATime(async (conFirma: ConFirma) => {
    // `contracargoDebin` reduces the DEBIN to the fields of the request, and `conFirma` from the
    // confirmation component is added on top.
    const creacion = this.resource.solicitarContracargo({ ...contracargoDebin(this.debin), conFirma });
    const entrega = await this.whileShown(crearOperacion(creacion, LECTURA));
    // The signing screen gets the whole DEBIN, not the reduced request, as `Firmas` declares for
    // this type.
    this.navigation.go('banca.debin-contracargo-segundo-factor', { tipo: 'contracargo', data: this.debin, entrega });
  });
}
