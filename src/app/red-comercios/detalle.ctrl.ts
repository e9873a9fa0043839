/*
 * Shows one shop's branch with its benefits, its texts for sharing and, on request, the legal text
 * of a benefit. The constructor loads the branch by the id in the screen's parameters, and either
 * fills the fields through `mostrar` or leaves for the list through `salir`. The legal text is
 * loaded later, one benefit at a time, and ends in a modal whether or not the request works.
 */
import { Component, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { CONST_CORE } from '../core/config/const-core';
import { MediaService } from '../core/media/media.service';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { AccionesComponent } from '../shared/acciones/acciones.component';
import { CompartirComponent } from '../shared/beneficios/compartir.component';
import { LogosTarjetasComponent } from '../shared/beneficios/logos-tarjetas.component';
import { ConvertDistancePipe } from '../shared/formats/distancias';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import { itemsDe } from '../shared/list/listas';
import { arrayToString, compartido, hay, paginaDe, ventajas } from './beneficios';
import { Beneficio, Comercio, ComerciosResource } from './comercios.resource';

const { generico } = CONST_CORE.mensajeError;

@Component({
  imports: [
    AccionesComponent,
    CompartirComponent,
    ConvertDistancePipe,
    FormatCurrencyPipe,
    HtmlDirective,
    IconComponent,
    LogosTarjetasComponent,
    ModalComponent,
    ScreenComponent,
  ],
  templateUrl: './views/detalle.html',
  styles: 'h3.suave { padding: 12px var(--espacio) }',
})
export class RedDetalleCtrl {
  private readonly resource = inject(ComerciosResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);
  readonly media = inject(MediaService);
  readonly isNative = inject(Platform).isNative;
  /**
   * A template reaches only members of its component, so the imported functions are repeated here
   * as fields.
   */
  readonly arrayToString = arrayToString;
  readonly ventajas = ventajas;
  readonly hay = hay;

  comercio?: Comercio;
  beneficios: Beneficio[] = [];
  /**
   * Undefined for a shop without benefits, which has nothing to share.
   */
  compartido?: ReturnType<typeof compartido>;
  legales = '';
  verLegales = false;

  constructor() {
    this.whileShown(this.resource.getSucursal({ id: screenParams<'red.detalle'>().id })).then(
      (comercio) => (comercio?.nombre ? this.mostrar(comercio) : this.salir()),
      (fallo) => this.salir(fallo),
    );
  }

  readonly openModal = oneAtATime(async ({ idBeneficio }: Beneficio) => {
    // A failure becomes an empty answer, so the modal still opens, with the generic error message
    // as its text. A blank legal text ends the same way.
    const answer = await this.whileShown(this.resource.getLegales({ idPromocion: idBeneficio })).catch(() => undefined);
    this.legales = answer?.legales || generico;
    this.verLegales = true;
  });

  irWebComercio(web: string): void {
    this.media.openWebsite(paginaDe(web));
  }

  private mostrar(comercio: Comercio): void {
    this.comercio = comercio;
    this.beneficios = itemsDe(comercio.beneficios);
    this.compartido = compartido(comercio);
  }

  private salir(fallo?: unknown): void {
    // Not awaited, so the screen changes at once and does not wait for the message to be closed.
    void this.popups.failure(fallo);
    this.navigation.go(this.navigation.twin('red.listado'));
  }
}
