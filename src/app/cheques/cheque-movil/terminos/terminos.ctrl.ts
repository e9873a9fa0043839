/*
 * Shows the terms and conditions of the cheque service and lets the customer go on once they are
 * accepted. The document component sets `acepta`, and submitting the form asks for the
 * second-factor challenge, whose answer goes on to the signing screen together with `origen`.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../../core/config/const-core';
import { evenIfRefused } from '../../../core/http/outcome';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { DocumentoLegalComponent } from '../../../shared/documento-legal/documento-legal.component';
import { FormsModule } from '../../../shared/form/forms.module';
import { ChequesResource } from '../../cheques.resource';

@Component({
  imports: [DocumentoLegalComponent, FormsModule, ScreenComponent],
  template: `
    <app-screen titulo="Operatoria con Cheques" volver="banca.cheques.menu">
      <form class="formulario" (ngSubmit)="continuar()">
        <h2 class="subtitulo">Términos y condiciones</h2>
        <div class="lista">
          <app-documento-legal aceptacion="He leído y acepto los términos y condiciones" [archivo]="documento" [(acepta)]="acepta"
            >Términos y Condiciones</app-documento-legal
          >
        </div>
        <app-botones cancelar="banca.cheques.menu" [impide]="!acepta && 'Acepte los términos y condiciones para continuar.'"
          >Continuar</app-botones
        >
      </form>
    </app-screen>
  `,
})
export class ChequesTerminosCondicionesCtrl {
  private readonly resource = inject(ChequesResource);
  private readonly whileShown = whileShown();
  /**
   * Not used here: it is only handed on, because the signing screen takes it as well.
   */
  private readonly origen = screenParams<'banca.cheques.terminosYcondiciones'>().origen;
  private readonly navigation = inject(NavigationService);

  readonly documento = CONST_CORE.codTipoDocumento.TERMINOS_CABAL_CREDITO;
  /**
   * While this is false, `[impide]` receives the text that tells the customer what is missing;
   * once it is true, it receives `false`.
   */
  acepta = false;

  readonly continuar = oneAtATime(async () => {
    // The next screen declares `sfResponse` as needed, so an answer without a body becomes `{}`
    // instead of a missing param.
    const sfResponse = (await this.whileShown(evenIfRefused(this.resource.solicitarFirma()))) ?? {};
    this.navigation.go('banca.cheques.segundofactor', { sfResponse, origen: this.origen });
  });
}
