/*
 * Asks for a signature challenge as soon as the screen is created, and shows it through the shared
 * signing screen. Once the customer has given the factor, it runs the change that `firmas` holds
 * for the current state. One promise, `desafio`, feeds both the screen and `firmar`, so the token
 * sent back belongs to the challenge shown.
 */
import { Component, Injector, inject, runInInjectionContext } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PantallaFirmaComponent, AjustesFirma, clavesEnviadas } from '../../segundo-factor';
import { ModoAdhesionResource } from '../adhesion.service';
import { alResponder } from '../respuestas';
import { pedirDesafio } from './desafio';
import { FirmaModo, FirmaParams, firmas } from './firmas';

/** Signs a change of the wallet. It isn't an operation of the bank, so the factor is sent with the wallet's own request. */
@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma [titulo]="firma.titulo" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class FirmaModoCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly injector = inject(Injector);
  private readonly alResponder = alResponder();
  private readonly params: object = screenParams<keyof FirmaParams>();
  private readonly desafio = pedirDesafio(inject(ModoAdhesionResource).solicitarFirma());

  /**
   * This component may only serve states that are keys of `firmas`; for another one `firma` is
   * undefined and the fields below throw.
   */
  readonly firma = firmas[this.navigation.current as keyof FirmaParams] as FirmaModo<object>;
  private readonly salida = this.firma.cancelar ?? 'banca.modo.home';
  readonly entrega = this.desafio.then(({ entrega }) => entrega);
  readonly ajustes: AjustesFirma = {
    boton: this.firma.boton,
    botonEmpresa: this.firma.boton,
    cancelar: { state: this.salida, pregunta: true },
    salidas: [{ texto: 'Volver', state: this.salida }],
    firmar: async (factor, tipo) => {
      const firma = { tokenFirma: (await this.desafio).tokenFirma, tipoSegundoFactor: tipo, ...clavesEnviadas(tipo, factor) };
      // The `await` above ends the injection context, and the entries of `firmas` call `inject`,
      // so the context is set again for this call.
      const pedido = runInInjectionContext(this.injector, () => this.firma.firmar(firma, this.params));
      await this.alResponder(pedido, () => this.navigation.go(this.firma.sigue, this.params));
      return 'continua';
    },
  };
}
