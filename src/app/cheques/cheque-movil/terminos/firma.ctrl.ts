/*
 * Connects the shared signature screen to the acceptance of the cheque terms. The challenge comes
 * from the screen parameters and tells the signature screen what to ask for; the factor it
 * collects comes back through ajustes.firmar. The origin, also a parameter, must be a key of
 * DESTINOS, since it selects the screen that opens on success.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../../core/config/const-core';
import { outcome } from '../../../core/http/outcome';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { PopupService } from '../../../core/popup/popup.service';
import {
  DatosFactor,
  PantallaFirmaComponent,
  AjustesFirma,
  TipoSegundoFactor,
  clavesNumeradas,
  leerDesafio,
} from '../../../segundo-factor';
import { ChequesResource } from '../../cheques.resource';
import { DESTINOS } from '../entrada';

/** Accepts the terms. They aren't an operation: a single request sends the second factor. Then the requested screen opens. */
@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma titulo="Aceptación de Terminos y Condiciones" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class ChequesSegundoFactorCtrl {
  private readonly resource = inject(ChequesResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly params = screenParams<'banca.cheques.segundofactor'>();

  readonly entrega = leerDesafio(this.params.sfResponse);
  readonly ajustes: AjustesFirma = {
    boton: 'Aceptar',
    cancelar: { state: 'banca.cheques.menu' },
    salidas: [{ texto: 'Volver', state: 'banca.cheques.menu' }],
    firmar: (factor, tipo) => this.aceptar(factor, tipo),
  };

  private async aceptar(factor: DatosFactor, tipo: TipoSegundoFactor): Promise<'continua'> {
    const avisar = (fallo: unknown) => void this.popups.failure(fallo, CONST_CORE.mensajeError.generico, 'Error de datos');
    // avisar serves both kinds of failure: an answer that isn't "done" and a rejected request. As
    // the second argument of then(), it isn't called for an error thrown by the navigation itself.
    await this.resource
      .aceptarTerminosYcondiciones(clavesNumeradas('', tipo, factor))
      .then((respuesta) => (outcome(respuesta) === 'done' ? this.navigation.go(DESTINOS[this.params.origen]) : avisar(respuesta)), avisar);
    // The result is the same after success and failure, as both were dealt with above.
    return 'continua';
  }
}
