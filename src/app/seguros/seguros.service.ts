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

  /** Shows the bank's insurance offer, if there is one. Resolves when its popup is closed. */
  async mostrarAvisosSeguro(whileShown: WhileShown): Promise<void> {
    const oferta = await whileShown(this.resource.segurosPopup(null)).catch(() => undefined);
    if (oferta?.errorMessage !== 'OK') return;
    const { idSeguro, nombreImagen } = oferta;
    const imagen = ENV.urlBMAvisos.url + nombreImagen;
    await this.mostrar(SeguroAvisosCtrl, 'Oferta de seguro', (salir) => ({ idSeguro, imagen, salir }));
  }

  irALaAseguradora(idSeguro: number): Promise<void> {
    return this.mostrar(SaliendoComponent, '¡Ya casi estamos!', (salir) => {
      salir();
      return { idSeguro, accion: 'COTIZAR_SEGURO_COMPONENTE' as const };
    });
  }

  /** Resolves when the popup and the error message after it are closed. */
  private async mostrar<C extends SeguroAvisosCtrl | SaliendoComponent>(
    popup: Type<C>,
    etiqueta: string,
    inputs: (salir: () => void) => Partial<C>,
  ): Promise<void> {
    let leido: unknown;
    let llegar!: (sitio?: string) => void;
    const sitio = new Promise<string | undefined>((resolve) => (llegar = resolve));
    const cerrar = (fallo?: unknown, sitio?: string) => {
      abierto.close();
      llegar(sitio);
      if (fallo) leido = this.popups.failure(fallo, generico, 'Error');
    };
    // In a browser, `salir` opens an empty page at once. `cerrar` closes the popup; if it gets the insurer's address, that page loads
    // it.
    const propios = inputs(() => (leido = this.media.openWebsite(sitio)));
    const abierto = this.popups.show(popup, etiqueta, { ...propios, cerrar });
    await abierto.closed;
    llegar();
    await leido;
  }
}
