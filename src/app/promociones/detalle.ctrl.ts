/*
 * Shows one promotion, found by the id in the screen parameters. The promotion is requested while
 * the controller is being built and ends up in either promocion or error. The legal texts are a
 * separate request that waits until the customer opens them, with their own state in a Listado.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { takeReason } from '../core/http/outcome';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { ASUNTO_BENEFICIO, CompartirComponent } from '../shared/beneficios/compartir.component';
import { CompartirService } from '../shared/compartir.service';
import { LogosTarjetasComponent } from '../shared/beneficios/logos-tarjetas.component';
import { DiaPipe } from '../shared/formats/fechas';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { VacioComponent } from '../shared/list/vacio.component';
import { Legal, Promocion, PromocionesResource } from './promociones.resource';
import { finDe } from './vigencia';

@Component({
  imports: [
    AccionesComponent,
    CompartirComponent,
    DiaPipe,
    HtmlDirective,
    IconComponent,
    ListadoComponent,
    LogosTarjetasComponent,
    ModalComponent,
    ScreenComponent,
    VacioComponent,
  ],
  templateUrl: './views/detalle.html',
  styles: 'h2 { display: flex; gap: 8px }',
})
export class PromocionDetalleCtrl {
  private readonly resource = inject(PromocionesResource);
  private readonly idPromocion = screenParams<'promocion.detalle'>().id;
  private readonly compartidor = inject(CompartirService);
  readonly platform = inject(Platform);
  readonly navigation = inject(NavigationService);
  /**
   * A template can only reach members of its class, so the imported function is exposed here. It
   * returns milliseconds: fechaVencimiento '1001' gives 1001000, and 0 means that there is no end
   * to show.
   */
  readonly finDe = finDe;
  readonly legales = new Listado<Legal>();

  promocion?: Promocion;
  error = '';
  bases = false;

  constructor() {
    // The argument is optional because an answer without a promotion fails too, and then there is
    // no error object to read a reason from.
    const fallar = (fallo?: unknown) => (this.error = takeReason(fallo));
    const pedido = whileShown()(this.resource.getPromocion({ idPromocion: this.idPromocion }));
    // An answer without an id counts as a failure, so promocion is only set to something that can
    // be shown. The second argument of then handles a rejected request.
    pedido.then((promocion) => (promocion?.id ? (this.promocion = promocion) : fallar()), fallar);
  }

  showLegales(): void {
    // While bases is true, further calls return here and don't load the texts again.
    if (this.bases) return;
    this.bases = true;
    void this.legales.cargar(() => this.resource.getLegales({ idPromocion: this.idPromocion }));
  }

  shareNative({ nombre, descripcion }: Promocion): void {
    // A missing name or description becomes empty text, otherwise the word undefined would appear
    // in what is shared.
    this.compartidor.compartir(`${nombre ?? ''}${descripcion ?? ''}`, ASUNTO_BENEFICIO);
  }
}
