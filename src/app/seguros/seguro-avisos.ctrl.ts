import { Component, Input, inject } from '@angular/core';
import { MediaService } from '../core/media/media.service';
import { oneAtATime } from '../core/one-at-a-time';
import { whileShown } from '../core/while-shown';
import { SaliendoComponent, pause } from './saliendo.component';
import { AccionSeguro, SegurosResource } from './seguros.resource';

/** An insurance offer: the customer goes to the insurer's site, or the bank learns that not now, or never. */
@Component({ selector: 'seguro-avisos-view', imports: [SaliendoComponent], templateUrl: './views/seguro-avisos.html' })
export class SeguroAvisosCtrl {
  private readonly resource = inject(SegurosResource);
  private readonly media = inject(MediaService);
  private readonly whileShown = whileShown();

  @Input({ required: true }) imagen!: string;
  @Input({ required: true }) idSeguro!: number;
  @Input({ required: true }) cerrar!: () => void;
  saliendo = false;

  readonly cotizar = oneAtATime(async () => {
    this.saliendo = true;
    try {
      const { errorMessage, linkAseguradora } = await this.whileShown(this.registrar('COTIZAR_SEGURO_POPUP'));
      if (errorMessage !== 'OK') return;
      await this.whileShown(pause());
      this.cerrar();
      this.media.openWebsite(linkAseguradora);
    } catch {
      this.cerrar();
    }
  });

  readonly responder = oneAtATime(async (accion: 'POSPONER_SEGURO_POPUP' | 'RECHAZAR_SEGURO_POPUP') => {
    await this.registrar(accion).catch(() => undefined);
    this.cerrar();
  });

  private registrar(accion: AccionSeguro['accion']) {
    return this.resource.registrarSocios({ accion, idSegAutogestion: this.idSeguro });
  }
}
