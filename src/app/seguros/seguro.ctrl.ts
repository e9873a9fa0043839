import { Component, inject } from '@angular/core';
import { ENV } from '../core/config/env';
import { foundNothing, reasonOf, takeReason } from '../core/http/outcome';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { VacioComponent } from '../shared/list/vacio.component';
import { SegurosResource } from './seguros.resource';
import { SegurosService } from './seguros.service';

const sinOfertas = 'No hay ofertas de seguros disponibles.';

/** The bank's present offer, which is quoted on the insurer's site. */
@Component({
  imports: [ScreenComponent, VacioComponent],
  templateUrl: './views/seguro.html',
  styles: 'img { width: 100%; border-radius: var(--radio) }',
})
export class SeguroCtrl {
  private readonly service = inject(SegurosService);

  oferta?: { imagen: string; idSeguro: number };
  noApto?: string;
  fallo = false;

  constructor() {
    whileShown()(inject(SegurosResource).segurosPopup('verOfertaSeguro')).then(
      (oferta) => {
        if (oferta?.errorMessage === 'OK') this.oferta = { imagen: ENV.urlBMAvisos.url + oferta.nombreImagen, idSeguro: oferta.idSeguro };
        else this.noApto = reasonOf(oferta) ?? sinOfertas;
      },
      (failure) => {
        this.fallo = !foundNothing(failure);
        this.noApto = this.fallo ? takeReason(failure) : (reasonOf(failure) ?? sinOfertas);
      },
    );
  }

  readonly cotizar = oneAtATime((idSeguro: number) => this.service.irALaAseguradora(idSeguro));
}
