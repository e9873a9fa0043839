/*
 * Shows the summary of a discount or negotiation and creates the operation once the customer
 * confirms. The figures are worked out once from the request in the screen parameters. crear
 * builds the body for the type of request, sends it through crearOAvisar and then opens the
 * signing, error or success screen according to what comes back.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { crearOAvisar, esResultado } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent, Firmantes } from '../../shared/confirmacion/confirmacion.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { porciento } from '../../shared/dato/filas.component';
import { DescuentosResource } from '../descuentos.resource';
import { TIPOS, descuentoDe, filasDe, negociacionDe, totalDe } from './solicitud';

@Component({
  imports: [ConfirmacionComponent, DatoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Operación pendiente de firma" [volver]="volver">
      <app-confirmacion titulo="Verificá los datos" [editar]="editar" [cancelar]="cancelar" [confirmar]="crear" [firmantes]="firmantes">
        <dl class="datos">
          <div dato="Cuenta">{{ solicitud.cuenta.descripcionCorta }} {{ solicitud.cuenta.cuentaFormateada }}</div>
          <div dato="Cantidad de eCheqs" [valor]="solicitud.cheques.length"></div>
          <div dato="Monto total" class="monto" valor="$ {{ total }}"></div>
          <div dato="Tasa (T.N.A.)" [valor]="tasa"></div>
          @for (fila of condiciones; track fila[0]) {
            <div [dato]="fila[0]" [valor]="fila[1]"></div>
          }
        </dl>
      </app-confirmacion>
    </app-screen>
  `,
})
export class EcheqDetalleDescuento {
  private readonly resource = inject(DescuentosResource);
  private readonly navigation = inject(NavigationService);
  /**
   * The arrow function reads fallar only when it is called. That matters because fallar is a field
   * initialised further down and is still undefined at this point.
   */
  private readonly crearOAvisar = crearOAvisar((fallo) => this.fallar(fallo));

  readonly solicitud = screenParams<'banca.echeq.detalleDescuento'>().solicitud;
  readonly total = totalDe(this.solicitud.cheques);
  /**
   * Covers the reference rate only. A rate agreed by operation number is in the first row of
   * condiciones.
   */
  readonly tasa = porciento(this.solicitud.referencia?.tasa);
  /**
   * filasDe reads fields straight from its argument, so a request without an agreement passes an
   * empty object.
   */
  readonly condiciones = filasDe(this.solicitud.acuerdo?.condiciones ?? {}, this.solicitud.tipo);
  readonly firmantes: Firmantes = { firmar: 'descontarEcheq/sign', enviarFirma: 'descontarEcheq/sendToSign' };

  readonly volver = () => this.navigation.back();
  /**
   * Direct and custody discounts go back to the same search, and a negotiation to its own.
   */
  readonly editar = () => this.navigation.go(TIPOS[this.solicitud.tipo].busqueda);
  readonly cancelar = () => this.navigation.go('banca.echeq.descuentoNegociado');

  readonly crear = oneAtATime(async (firma: ConFirma) => {
    const { resource, solicitud } = this;
    const conFirma = firma === 's';
    // A negotiation sends only the common fields. A discount adds its kind, the operation number
    // and the sworn statements.
    const creacion =
      solicitud.tipo === 'negociado'
        ? resource.generarOperacionNegociado({ ...negociacionDe(solicitud), conFirma })
        : resource.generarOperacionDescuento({ ...descuentoDe(solicitud), conFirma });
    const entrega = await this.crearOAvisar(creacion);
    // With nothing delivered there is no result to route, so the method ends without navigating.
    if (!entrega) return;
    // The order matters: a signed operation, or one left without a reply, goes to the signing
    // screen even if it carries an error. Only an unsigned result that did get a reply is split
    // into error and success.
    if (conFirma || !esResultado(entrega) || entrega.sinRespuesta) this.navigation.go('banca.echeq.firmarEnvioDescuento', { entrega });
    else if (entrega.error) this.fallar(entrega);
    else this.navigation.go('banca.echeq.envioExitoso', { mensaje: entrega.mensaje });
  });

  private readonly fallar = (fallo: unknown) => this.navigation.go('banca.echeq.echeqError', { fallo });
}
