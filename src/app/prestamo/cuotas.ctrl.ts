/*
 * Keeps the payment option picked on the instalments screen until the customer moves on. The
 * parameters of this screen travel on in both directions: `editar` returns them unchanged to the
 * proposal, and `continuar` copies them and adds the choice as `opcion`.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { FormatCurrencyPipe } from '../shared/formats/importes';
import { CuantosPipe } from '../shared/formats/textos';
import { FormsModule } from '../shared/form/forms.module';
import { TildeDirective } from '../shared/list/tilde.directive';
import type { OpcionDePago } from './prestamo.resource';
import { TasasComponent } from './tasas.component';

@Component({
  imports: [CuantosPipe, FormatCurrencyPipe, FormsModule, IconComponent, ScreenComponent, TasasComponent, TildeDirective],
  templateUrl: './views/cuotas.html',
})
export class CuotasCtrl {
  private readonly navigation = inject(NavigationService);
  readonly params = screenParams<'banca.prestamo.solicitud-cuotas'>();
  elegida?: OpcionDePago;

  readonly editar = () => this.navigation.go('banca.prestamo.solicitud-prestamo', this.params);

  continuar(): void {
    // With nothing picked, `opcion` goes out undefined. The detail screen reads that as "no choice
    // made" and takes the last option of the offer.
    this.navigation.go('banca.prestamo.solicitud-detalle', { ...this.params, opcion: this.elegida });
  }
}
