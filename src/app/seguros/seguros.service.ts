import { Injectable, Type, inject } from '@angular/core';
import { CONST_CORE } from '../core/config/const-core';
import { ENV } from '../core/config/env';
import { MediaService } from '../core/media/media.service';
import { PopupService } from '../core/popup/popup.service';
import type { WhileShown } from '../core/while-shown';
import { SaliendoComponent } from './saliendo.component';
import { SeguroAvisosCtrl } from './seguro-avisos.ctrl';
import { SegurosResource } from './seguros.resource';

const { generico } = CONST_CORE.mensajeError;

@Injectable({ providedIn: 'root' })
export class SegurosService {
  private readonly resource = inject(SegurosResource);
  private readonly media = inject(MediaService);
  private readonly popups = inject(PopupService);

  /** Offers an insurance where the bank has one for the customer; says nothing else. Settles once that is over. */
  async mostrarAvisosSeguro(whileShown: WhileShown): Promise<void> {
    const oferta = await whileShown(this.resource.segurosPopup(null)).catch(() => undefined);
    if (oferta?.errorMessage !== 'OK') return;
    const { idSeguro, nombreImagen } = oferta;
    await this.mostrar(SeguroAvisosCtrl, 'Oferta de seguro', { idSeguro, imagen: ENV.urlBMAvisos.url + nombreImagen });
  }

  irALaAseguradora(idSeguro: number): Promise<void> {
    return this.mostrar(SaliendoComponent, '¡Ya casi estamos!', { idSeguro, accion: 'COTIZAR_SEGURO_COMPONENTE' });
  }

  /** Settles once the popup has closed, and what it closed for has been read. */
  private async mostrar<C extends SeguroAvisosCtrl | SaliendoComponent>(
    popup: Type<C>,
    etiqueta: string,
    inputs: Partial<C>,
  ): Promise<void> {
    let leido: unknown;
    const cerrar = (fallo?: unknown, sitio?: string) => {
      abierto.close();
      if (sitio) leido = this.media.openWebsite(sitio);
      if (fallo) leido = this.popups.failure(fallo, generico, 'Error');
    };
    const abierto = this.popups.show(popup, etiqueta, { ...inputs, cerrar });
    await abierto.closed;
    await leido;
  }
}
