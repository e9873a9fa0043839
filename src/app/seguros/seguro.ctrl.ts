import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { ENV } from '../core/config/env';
import { reasonOf, reasonOrGeneric } from '../core/http/outcome';
import { MediaService } from '../core/media/media.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { SaliendoComponent, pause } from './saliendo.component';
import { SegurosResource } from './seguros.resource';

const { generico } = CONST_CORE.mensajeError;

/** The bank's present offer, which is quoted on the insurer's site. */
@Component({
  selector: 'seguros-view',
  imports: [HtmlDirective, ScreenComponent],
  templateUrl: './views/seguro.html',
  styles: 'img { width: 100%; border-radius: var(--radio) }',
})
export class SeguroCtrl {
  private readonly resource = inject(SegurosResource);
  private readonly media = inject(MediaService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  oferta?: { imagen: string; idSeguro: number };
  noApto?: string;

  constructor() {
    this.whileShown(this.resource.segurosPopup('verOfertaSeguro')).then(
      (oferta) => {
        if (oferta?.errorMessage === 'OK') this.oferta = { imagen: ENV.urlBMAvisos.url + oferta.nombreImagen, idSeguro: oferta.idSeguro };
        else this.noApto = reasonOf(oferta) ?? 'No hay ofertas de seguros disponibles.';
      },
      (failure) => (this.noApto = reasonOrGeneric(failure)),
    );
  }

  readonly cotizar = oneAtATime(async (idSegAutogestion: number) => {
    const aviso = this.popups.show(SaliendoComponent, '¡Ya casi estamos!', { cerrar: () => aviso.close() });
    await this.whileShown(pause());
    try {
      const answer = await this.whileShown(this.resource.registrarSocios({ accion: 'COTIZAR_SEGURO_COMPONENTE', idSegAutogestion }));
      if (answer?.errorMessage !== 'OK') return;
      aviso.close();
      this.media.openWebsite(answer.linkAseguradora);
    } catch (failure) {
      aviso.close();
      void this.popups.failure(failure, generico, 'Error');
    }
  });
}
