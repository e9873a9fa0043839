/*
 * Introduces the advance with its rates and checks, when the customer continues, whether the
 * company can ask for one. The rates arrive as a screen parameter and are passed to
 * `precalificar`, which puts them into the advance that the later screens share.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { DatoComponent } from '../../shared/dato/dato.component';
import { porciento } from '../../shared/dato/filas.component';
import { enPesos } from '../../shared/formats/importes';
import { CuantosPipe } from '../../shared/formats/textos';
import { PaginadorComponent } from '../../shared/paginador/paginador.component';
import { PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { precalificar } from './precalificar';

@Component({
  imports: [CuantosPipe, DatoComponent, PaginadorComponent, ScreenComponent],
  templateUrl: './views/introduccion.html',
})
export class AdelantoCuponesCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly enPesos = enPesos;
  readonly porciento = porciento;
  readonly tasas = screenParams<'banca.plataforma-comercios.adelanto-cupones'>().datosCupon;

  readonly continuarAdquirente = oneAtATime(async () => {
    // The result may be an advance or an impediment. Both travel under the name `adelanto`, and
    // the next screen tells them apart. If the check fails with an error, the navigation below
    // doesn't run and the customer stays here.
    const adelanto = await this.whileShown(precalificar(this.resource, this.tasas));
    this.navigation.go('banca.plataforma-comercios.configurar-adelanto-cupones', { adelanto });
  });
}
