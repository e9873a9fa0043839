/*
 * Lists the pending certificates received from others and offers to reject or admit them. Creating
 * the component starts two independent requests: one for the list, through `Listado` and `pedir`,
 * and one for the description of the state shown above it. The actions only name an operation; its
 * sheet is described under the same name in `hojas`.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { collectorContext } from '../../shared/collector/collector-context';
import { DatoComponent } from '../../shared/dato/dato.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { PlazoFijoResource } from '../plazo-fijo.resource';
import { Cedip, PENDIENTE, consulta } from './cedip';
import { Accion, CertificadosComponent } from './certificados.component';
import { detalleRecibido } from './filas';

/** The certificates that others have transmitted, and that wait for the customer's answer. */
@Component({
  imports: [CertificadosComponent, DatoComponent, InformacionComponent, ScreenComponent],
  template: `
    <app-screen titulo="CEDIP Recibidos" volver="banca.plazofijo.cedip">
      <app-informacion>
        Corresponden a todos los CEDIP Ud. recibió de parte de un tercero, y que están disponibles para ADMITIR o REPUDIAR. Hasta tanto no
        lo haga, quien le transmitió el CEDIP puede anular dicha transmisión.
      </app-informacion>
      <dl class="datos"><div dato="Estado" [valor]="estado"></div></dl>
      <cedip-certificados [de]="cedips" [estado]="pendiente" [hayMas]="hayMas" [detalle]="detalle" [acciones]="acciones" />
    </app-screen>
  `,
})
export class CedipRecibidosCtrl {
  private readonly resource = inject(PlazoFijoResource);
  readonly detalle = detalleRecibido;

  readonly pendiente = PENDIENTE;
  /**
   * `resource` has to be initialized above this line, since the list may be requested at once and
   * `pedir` reads it.
   */
  readonly cedips = new Listado(() => this.pedir()).pedirSiFalta();
  /**
   * This initial value can't overwrite an answer: `pedir` assigns the field only after an `await`,
   * when the initializers have finished.
   */
  hayMas = false;
  /**
   * The values of `operacion` must be keys of `hojas`. Both actions require the pending state, the
   * same one that `pedir` asks for.
   */
  readonly acciones: Accion[] = [
    { texto: 'Repudiar', par: 'consultaGestionCedip/repudiarTransmision', operacion: 'repudiarCedip', estado: PENDIENTE },
    { texto: 'Admitir', principal: true, par: 'consultaGestionCedip/aceptarTransmision', operacion: 'admitirCedip', estado: PENDIENTE },
  ];
  estado = '';

  constructor() {
    void collectorContext('cediprecibidos');
    // The description is only informative, so a failure is ignored and the list stays usable. An
    // answer without states also leaves the text empty.
    whileShown()(this.resource.getEstadoCedip({ tipoEstado: 'R' })).then(
      (respuesta) => (this.estado = respuesta?.estados?.[0]?.descripcion ?? ''),
      () => undefined,
    );
  }

  private async pedir(): Promise<Cedip[] | null | undefined> {
    const respuesta = await this.resource.getCedipRecibidos(consulta({ estado: PENDIENTE }));
    // Set anew by each request that succeeds; a missing answer or flag counts as `false`.
    this.hayMas = !!respuesta?.excedeLimiteBM;
    return respuesta?.cedips;
  }
}
