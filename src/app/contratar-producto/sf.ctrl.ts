/*
 * Shows the chosen product for confirmation, then obtains the challenge to sign its operation.
 * `continuar` fetches that challenge and stores it in `entrega`, with `ajustes` describing the
 * signature step. The operation exists already, so nothing is created here: the product's
 * `operacionId` is all the request needs.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { codeOf, takeReason } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { Entrega, PantallaFirmaComponent, SegundoFactorService, AjustesFirma, irAlInicio, leerDesafio } from '../segundo-factor';
import { ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { ResultComponent } from '../shared/result/result.component';

const listado = 'banca.contratarProducto.listado';

/** Confirms a product, and has its prepared operation signed. */
@Component({
  imports: [ConfirmacionComponent, DatoComponent, PantallaFirmaComponent, ResultComponent, ScreenComponent],
  templateUrl: './views/sf.html',
})
export class ContratarProductoSFCtrl {
  private readonly segundoFactor = inject(SegundoFactorService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly producto = screenParams<'banca.contratarProducto.sf'>().producto;
  readonly esPersona = inject(UserService).user.tipo === 'persona';
  /**
   * After the signature, the customer can return to the list for another product or go to the
   * start.
   */
  readonly ajustes: AjustesFirma = {
    boton: 'Contratar',
    salidas: [{ texto: 'Contratar Otro Producto', state: listado }, irAlInicio],
    codigoOperacion: CONST_CORE.codigoOperacion.CONTRATACION_PRODUCTO,
  };
  /**
   * Undefined until the bank's challenge has been read; a failed request leaves it unchanged.
   */
  entrega?: Entrega;
  rechazo?: string;

  readonly volver = () => this.navigation.go(listado);

  readonly continuar = oneAtATime(async () => {
    // The same id requests the challenge and accompanies it in `entrega`, which ties the signature
    // to this operation.
    const idOperacion = this.producto.operacionId;
    try {
      this.entrega = leerDesafio(await this.whileShown(this.segundoFactor.getSegundoFactor(idOperacion)), { idOperacion });
    } catch (fallo) {
      // The generic error code puts its reason in `rechazo`, as part of this screen's state; other
      // failures open a popup and leave `rechazo` alone.
      if (codeOf(fallo) === CONST_CORE.codigosError.generico) this.rechazo = takeReason(fallo);
      else void this.popups.failure(fallo);
    }
  });
}
