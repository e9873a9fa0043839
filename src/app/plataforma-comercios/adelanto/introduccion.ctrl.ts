import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { DatoComponent } from '../../shared/dato/dato.component';
import { entre, porciento } from '../../shared/dato/filas.component';
import { CuantosPipe } from '../../shared/filters/textos';
import { PaginadorComponent } from '../../shared/paginador/paginador.component';
import { PlataformaComerciosResource } from '../plataforma-comercios.resource';
import { precalificar } from './precalificar';

@Component({
  selector: 'adelanto-introduccion-view',
  imports: [CuantosPipe, DatoComponent, PaginadorComponent, ScreenComponent],
  templateUrl: './views/introduccion.html',
})
export class AdelantoCuponesCtrl {
  private readonly resource = inject(PlataformaComerciosResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly entre = entre;
  readonly porciento = porciento;
  readonly tasas = screenParams<'banca.plataforma-comercios.adelanto-cupones'>().datosCupon;

  readonly continuarAdquirente = oneAtATime(async () => {
    try {
      const adelanto = await this.whileShown(precalificar(this.resource, this.tasas));
      this.navigation.go('banca.plataforma-comercios.configurar-adelanto-cupones', { adelanto });
    } catch (failure) {
      void this.popups.failure(failure);
    }
  });
}
