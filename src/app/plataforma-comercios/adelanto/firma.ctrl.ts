/*
 * Takes the operation created from the advance through its signature. The shared signature screen
 * does the work, guided by `ajustes` and `entrega`. This component adds a footer with the terms
 * and conditions, shown only when the result is past "creacion", has no error and isn't
 * `activable`.
 */
import { Component } from '@angular/core';
import { screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma, irAlInicio } from '../../segundo-factor';
import { DocumentoLegalComponent } from '../../shared/documento-legal/documento-legal.component';
import { terminosVrq } from '../../shared/files/terminos-vrq';

const MENU = 'banca.plataforma-comercios.submenu';

@Component({
  imports: [DocumentoLegalComponent, PantallaFirmaComponent],
  template: `
    <app-pantalla-firma titulo="Firma de cupones" [ajustes]="ajustes" [entrega]="entrega">
      <ng-template #pie let-resultado>
        @if (resultado.paso !== 'creacion' && !resultado.error && !resultado.activable) {
          <section class="tarjeta">
            <h2 class="subtitulo">Términos y condiciones</h2>
            <app-documento-legal class="lista" (abrir)="descargarTyCVrq(entrega.operacion!.idOperacion!)"
              >PDF Condiciones Particulares y Generales Aplicables</app-documento-legal
            >
          </section>
        }
      </ng-template>
    </app-pantalla-firma>
  `,
})
export class AdelantoCuponesSFCtrl {
  /**
   * The detail screen navigates here only after it has received an `entrega`. The download in the
   * footer also needs its operation and that operation's id.
   */
  readonly entrega = screenParams<'banca.plataforma-comercios.adelanto-cupones-sf'>().entrega;
  readonly descargarTyCVrq = terminosVrq();

  /**
   * Cancelling and the first exit of both lists lead to the same menu.
   */
  readonly ajustes: AjustesFirma = {
    cancelar: { state: MENU },
    salidas: [{ texto: 'Volver al Menú', state: MENU }, irAlInicio],
    salidasActivacion: [{ texto: 'Volver', state: MENU }, irAlInicio],
    tituloCreada: 'Operación exitosa',
  };
}
