import { Injectable, inject } from '@angular/core';
import { ENV } from '../core/config/env';
import { PopupService } from '../core/popup/popup.service';
import type { WhileShown } from '../core/while-shown';
import { SeguroAvisosCtrl } from './seguro-avisos.ctrl';
import { SegurosResource } from './seguros.resource';

@Injectable({ providedIn: 'root' })
export class SegurosService {
  private readonly resource = inject(SegurosResource);
  private readonly popups = inject(PopupService);

  /** Offers an insurance where the bank has one for the customer; says nothing else. Settles once that is over. */
  async mostrarAvisosSeguro(whileShown: WhileShown): Promise<void> {
    const oferta = await whileShown(this.resource.segurosPopup(null)).catch(() => undefined);
    if (oferta?.errorMessage !== 'OK') return;
    const { idSeguro, nombreImagen } = oferta;
    const popup = this.popups.show(SeguroAvisosCtrl, 'Oferta de seguro', {
      idSeguro,
      imagen: ENV.urlBMAvisos.url + nombreImagen,
      cerrar: () => popup.close(),
    });
    await popup.closed;
  }
}
