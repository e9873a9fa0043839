/*
 * Shows a cash request for a last check and sends it. The data come from the form, return to it
 * for editing, and are joined with the device's data once the customer confirms. Success, refusal
 * and a failed request all lead to the final screen: `resultado` is an empty object on success and
 * carries an `error` otherwise.
 */
import { Component, inject } from '@angular/core';
import { outcome, takeReason } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { DeviceDataService } from '../core/session/device-data.service';
import { whileShown } from '../core/while-shown';
import { ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../shared/dato/dato.component';
import { RetiroDineroResource } from './retiro-dinero.resource';
import { solicitudDe, tipoDocumentoDe } from './solicitud';

@Component({
  imports: [ConfirmacionComponent, DatoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de la Solicitud" [volver]="editar">
      <app-confirmacion boton="Enviar" [editar]="editar" [cancelar]="cancelar" [confirmar]="finalizar">
        <dl class="datos">
          <div dato="Nombre" [valor]="datos.nombreCompleto"></div>
          <div dato="Tipo de Documento" [valor]="tipoDocumento"></div>
          <div dato="Número Documento" [valor]="datos.documento"></div>
          <div dato="Domicilio">{{ datos.domicilio }} {{ datos.domicilioNro }}</div>
          <div dato="Provincia" [valor]="datos.provincia"></div>
          <div dato="Localidad" [valor]="datos.localidad"></div>
          <div dato="Cód. Postal" [valor]="datos.codPostal"></div>
          <div dato="Email" [valor]="datos.email"></div>
          <div dato="Teléfono Fijo" [valor]="datos.codigoAreaFijo && datos.codigoAreaFijo + '-' + (datos.nroTelefonoFijo ?? '')"></div>
          <div dato="Celular">{{ datos.telefonoCompania }}<br />{{ datos.codigoAreaCelular }}-{{ datos.nroTelefonoCelular }}</div>
          <div dato="Importe a Retirar" class="monto" valor="$ {{ datos.importe?.importe }}"></div>
        </dl>
      </app-confirmacion>
    </app-screen>
  `,
})
export class RetiroDetalleCtrl {
  private readonly resource = inject(RetiroDineroResource);
  private readonly device = inject(DeviceDataService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly datos = screenParams<'retiro-dinero-detalle'>().datos;
  /**
   * Reads `datos`, so it must stay below it. It gives the long title, such as "LIBRETA CIVICA" for
   * the code "LC", or undefined for a code that is not in the list.
   */
  readonly tipoDocumento = tipoDocumentoDe(this.datos);

  readonly editar = () => this.navigation.go('retiro-dinero-solicitud', { datos: this.datos });
  /**
   * Passes no data on, so what the customer has entered is dropped.
   */
  readonly cancelar = () => this.navigation.go('login');

  readonly finalizar = oneAtATime(async () => {
    // The device's data must have arrived before the request is built, because `solicitudDe`
    // copies them into it.
    const solicitud = solicitudDe(this.datos, await this.device.gather());
    // Takes either an answer that isn't "done" or the reason of a rejected request, so both reach
    // the final screen in the same form.
    const fallida = (motivo: unknown) => ({ error: takeReason(motivo) });
    // `fallida` is the second argument of `then`, so it handles a rejection of the request itself,
    // not an error thrown while the answer is read. Any outcome other than "done" counts as a
    // failure.
    const resultado = await this.whileShown(this.resource.altaSolicitudODE(solicitud)).then(
      (respuesta) => (outcome(respuesta) === 'done' ? {} : fallida(respuesta)),
      fallida,
    );
    this.navigation.go('retiro-dinero-final', { resultado });
  });
}
