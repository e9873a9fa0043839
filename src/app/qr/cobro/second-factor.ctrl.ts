/*
 * Requests a signing challenge as soon as the screen is created, lets the shared signing screen
 * ask for the factor, and pays with the result. The single promise desafio feeds both the form,
 * through entrega, and the payment, through its token. A successful payment leaves for the end
 * screen, and an answer with an error goes back to the signing screen to be shown. Wrong card
 * coordinates lead to a new question instead of an end.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { errorBody } from '../../core/http/error-body';
import { markDone } from '../../core/http/lost-answer';
import { codeOf, reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { ACTIVIDAD, SolicitudFirma, pedirDesafio } from '../../modo';
import { DatosFactor, Entrega, PantallaFirmaComponent, AjustesFirma, TipoSegundoFactor, leerResultado } from '../../segundo-factor';
import { WalletMODOService } from '../wallet-modo.service';

/** Asks for the factor that the bank wants, and pays with it. */
@Component({
  imports: [PantallaFirmaComponent],
  template: '<app-pantalla-firma titulo="Pagá con QR" [ajustes]="ajustes" [entrega]="entrega" />',
})
export class ModoQRSecondFactorPaymentCtrl {
  private readonly service = inject(WalletMODOService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly pago = screenParams<'qr-modo-second-factor-payment'>().pago;
  /**
   * Fields are initialised in order, so service and pago must stand above this line, and entrega
   * below it.
   */
  private readonly desafio = pedirDesafio(this.service.solicitarFirma(this.pago));

  readonly entrega = this.desafio.then(({ entrega }) => entrega);
  readonly ajustes: AjustesFirma = {
    boton: 'Pagar',
    botonEmpresa: 'Pagar',
    cvv: 'firma',
    cancelar: { state: 'login', pregunta: true },
    salidas: [{ texto: 'Ir al inicio', state: 'login' }],
    consulta: inject(UserService).getUserToken() ? ACTIVIDAD : { texto: 'en la “Actividad” de su billetera MODO' },
    solicitarFirma: null,
    // The catch either returns a new question for the signing screen or throws the failure again,
    // which leaves it to that screen.
    firmar: (factor, tipo) => this.pagar(factor, tipo).catch((fallo) => this.otrasCoordenadas(fallo)),
  };

  /**
   * Gives back an Entrega to display, or 'continua' once the navigation to the end screen has
   * begun.
   */
  private async pagar(secondFactorData: DatosFactor, secondFactorType: TipoSegundoFactor): Promise<Entrega | 'continua'> {
    // The challenge is not requested again, so a second try after wrong coordinates uses the token
    // of the first.
    const firma = { secondFactorType, secondFactorData, token: (await this.desafio).tokenFirma };
    const resultado = leerResultado(await this.whileShown(this.service.pagar(this.pago, firma)));
    // An answer can arrive without an HTTP failure and still carry an error. It must return here,
    // before the payment is marked as done and the success screen opens.
    if (resultado.error) return resultado;
    markDone(this.ajustes.consulta!);
    this.navigation.go('qr-modo-payment-end', { pago: this.pago, mensaje: resultado.mensaje });
    return 'continua';
  }

  /** After wrong values from a coordinates card, asks for two other cells. Any other failure ends the payment. */
  private otrasCoordenadas(fallo: unknown): Entrega {
    const info = (errorBody(fallo) as SolicitudFirma).solicitudFirma?.segundoFactorInfo;
    // Two conditions must hold: the code for a failed signature, and a coordinates card as the
    // factor in the error body. The body may lack its nested parts, so the optional chaining turns
    // a missing one into a rethrow.
    if (codeOf(fallo) !== CONST_CORE.codigosError.errorFirma || info?.tipoSegundoFactor !== 'TARJETA_COORDENADAS') throw fallo;
    const mensaje = reasonOf(fallo);
    // Not awaited, so the new cells are returned while the alert is still open.
    void this.popups.getAlert(mensaje ?? CONST_CORE.mensajeError.generico, mensaje ? 'Error' : 'Aviso');
    const { tipoSegundoFactor, coordenadaA = '', coordenadaB = '', nroTarjetaCoordenadas } = info;
    return { operacion: { tipoSegundoFactor, coordenadas: [coordenadaA, coordenadaB], nroTarjetaCoordenadas } };
  }
}
