/*
 * Shows the chosen principal accounts and, on confirmation, asks the bank to change them.
 * `continuar` checks that there is an account for Argentina, starts the request and passes it to
 * `crear`; with the resulting `entrega` it goes to the signature screen. The form's data travels
 * through unchanged, so editing can restore it.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { crearOAvisar } from '../../segundo-factor';
import { ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { LECTURA } from '../firma/firmas';
import { TarjetasResource } from '../tarjetas.resource';
import { CuentasPrincipalesComponent } from './cuentas-principales.component';

@Component({
  imports: [ConfirmacionComponent, CuentasPrincipalesComponent, ScreenComponent],
  template: `
    <app-screen titulo="Modificación Cuenta Principal" [volver]="editar">
      <app-confirmacion [editar]="editar" [cancelar]="cancelar" [confirmar]="continuar">
        <cuentas-principales [ctaPpal]="data.ctaPpal" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class CuentaPrincipalDetalleCtrl {
  private readonly resource = inject(TarjetasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly crear = crearOAvisar();
  readonly data = screenParams<'banca.tarjetas-modificar-cuenta-principal-detalle'>().data;

  readonly continuar = oneAtATime(async () => {
    const { sourceAccountId, ctaPpal } = this.data;
    const { tarjeta, cuentaDomestica, cuentaExterior } = ctaPpal;
    // The account abroad is optional, but this one isn't: without it the customer gets a notice
    // and no request is sent.
    if (!cuentaDomestica) return void this.popups.inform('Debe indicar al menos una “Cuenta Principal en Argentina”');
    // The card's number goes in two fields. Fields with no value here carry a single space or a
    // zero, and so does a missing account abroad, which is sent as ' '.
    const creacion = this.resource.cambioCuentaTarjetaDebito({
      sourceAccountId,
      numeroTarjetaDebito: tarjeta.numeroTarjetaDebito,
      cuentaNueva: ' ',
      amount: 0,
      descCuentaNueva: ' ',
      cuenta: 0,
      descTipoCuentaNueva: ' ',
      tarjeta: tarjeta.numeroTarjetaDebito,
      ctaPrincipalDomestica: cuentaDomestica.number,
      ctaPrincipalExterior: cuentaExterior?.number ?? ' ',
    });
    const entrega = await this.crear(evenIfRefused(creacion), LECTURA);
    // Without an `entrega` there is nothing to sign, so the customer stays on this screen.
    if (!entrega) return;
    // These inputs go with the component class so that the signature screen can draw the same
    // detail; the label given here replaces the component's default.
    const inputs = { ctaPpal, rotuloExterior: 'Cuenta Principal en el Exterior/ Compra U$S en Argentina' };
    this.navigation.go('banca.tarjetas-modificar-cuenta-principal-SF', {
      entrega,
      detalle: { component: CuentasPrincipalesComponent, inputs },
    });
  });

  /**
   * Sends the cards and the choices back, which spares the form from requesting them again.
   */
  readonly editar = () => this.navigation.go('banca.tarjetas-modificar-cuenta-principal', { data: this.data });
  readonly cancelar = () => this.navigation.go('banca.tarjetas-listado');
}
