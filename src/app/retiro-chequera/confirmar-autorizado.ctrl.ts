/*
 * Confirms that a person is added or removed and sends the change, with `accion` telling the two
 * cases apart. `guardarOperacion` builds the request from the screen's parameters and turns the
 * answer into an `entrega`. It then opens the signing screen or, for a customer of the kind
 * "persona" whose operation can't be signed, shows the message and returns to the authorization
 * screen.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { outcome } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { esResultado, leerCreacion } from '../segundo-factor';
import { ConFirma, ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../shared/dato/dato.component';
import type { DatosAutorizado } from './autorizacion-chequera.ctrl';
import { Autorizado, RetiroChequeraService } from './retiro-chequera.service';

export interface ConfirmarAutorizadoParams {
  /**
   * Preset by the state, while the screen that navigates here passes the other fields.
   */
  accion: 'ALTA' | 'BAJA';
  cuenta: CuentaPropia;
  autorizado: Autorizado;
  datos: DatosAutorizado;
}

/** Asks the customer to confirm that an authorized person (`autorizado`) is added or removed. */
@Component({
  imports: [ConfirmacionComponent, DatoComponent, ScreenComponent],
  templateUrl: './views/confirmar-autorizado.html',
})
export class ConfirmarAutorizadoCtrl {
  private readonly service = inject(RetiroChequeraService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly params = screenParams<'banca.retiroChequera.detalle'>();
  /**
   * A missing `descripcionCorta` becomes an empty text, which is not in the list and gives false.
   */
  readonly enPesos = ['CA$', 'CC$'].includes(this.params.cuenta.descripcionCorta ?? '');

  /**
   * Passes back only the typed data: the form is filled again, but the chosen account is not
   * carried over.
   */
  readonly editar = () => this.navigation.go('banca.retiroChequera.autorizacion', { datos: this.params.datos });
  private readonly esPersona = inject(UserService).user.tipo === 'persona';
  /**
   * Uses `esPersona` and `editar`, which must stay above it because fields are initialized in
   * order.
   */
  readonly cancelar = this.esPersona ? this.editar : () => this.navigation.go('banca.cuentas');

  readonly guardarOperacion = oneAtATime(async (conFirma: ConFirma) => {
    const { accion, cuenta, autorizado } = this.params;
    // `tipoDoc` is the short text in `Autorizado` but the code in the request, so the names are
    // crossed here: `idTipoDoc` "01" and `tipoDoc` "DNI" become `tipoDoc` "01" and
    // `shortDescription` "DNI".
    const { apellidoNombre, idTipoDoc: tipoDoc, tipoDoc: shortDescription, nroDoc } = autorizado;
    const persona = { apellidoNombre, tipoDoc, shortDescription, nroDoc };
    const cambio = { ...persona, conFirma: conFirma === 's', accountId: cuenta.id, nrocuenta: cuenta.tipoYcuentaFormateada, accion };
    const respuesta = await this.whileShown(this.service.generarAutorizado(cambio));
    const entrega = leerCreacion(respuesta);
    const desafio = respuesta?.solicitarFirmaResponse;
    // An answer with `errorCode` 0 can still carry this key, so it is tested beside the refusal.
    // `esResultado` below then makes sure that `entrega` has a `mensaje` to show.
    const sinFirma = outcome(desafio) === 'refused' || desafio?.errorKeyMessage === CONST_CORE.constantesSF.sfNecesitaSF;
    // A company's operation still waits for its signers: the next screen says so.
    if (this.esPersona && sinFirma && esResultado(entrega)) {
      // Not awaited, so the form opens without waiting for the customer to close the message.
      void this.popups.inform(entrega.mensaje, 'ERROR');
      this.editar();
    } else {
      this.navigation.go('banca.retiroChequera.segundo-factor', { entrega });
    }
  });
}
