/*
 * Loads the current offer into a list of one entry at most, and passes its `idSeguro` to the
 * service when the customer wants a quote. Without an offer the list is empty, and `sinOfertas`
 * holds the reason.
 */
import { Component, inject } from '@angular/core';
import { ENV } from '../core/config/env';
import { reasonOf } from '../core/http/outcome';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { SegurosResource } from './seguros.resource';
import { SegurosService } from './seguros.service';

/** The bank's current insurance offer. The button opens the insurer's site for a quote. */
@Component({
  imports: [ListadoComponent, ScreenComponent],
  templateUrl: './views/seguro.html',
  styles: 'img { width: 100%; border-radius: var(--radio) }',
})
export class SeguroCtrl {
  private readonly resource = inject(SegurosResource);
  private readonly service = inject(SegurosService);

  sinOfertas = 'No hay ofertas de seguros disponibles.';
  readonly ofertas = new Listado(async () => {
    const oferta = await this.resource.segurosPopup('verOfertaSeguro');
    if (oferta?.errorMessage === 'OK') return [{ imagen: ENV.urlBMAvisos.url + oferta.nombreImagen, idSeguro: oferta.idSeguro }];
    // If the answer gives no reason, the text stays as it was.
    this.sinOfertas = reasonOf(oferta) ?? this.sinOfertas;
    return [];
  }).pedirSiFalta();

  /**
   * The promise lasts until the popup, and an error message after it, are closed, so the call
   * counts as running until then.
   */
  readonly cotizar = oneAtATime((idSeguro: number) => this.service.irALaAseguradora(idSeguro));
}
