/*
 * Stands between the list of debit cards and the second step of a temporary change. It takes the
 * `data` it was opened with and passes it on when the customer continues, with no request of its
 * own.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ConSignoPipe } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';

/** Asks which of a debit card's two limits to change temporarily. */
@Component({
  imports: [ConSignoPipe, FormsModule, ScreenComponent],
  templateUrl: './views/tipo-limite.html',
  styles: '.lista { font-size: 16px; font-weight: 400 }',
})
export class TipoLimiteCtrl {
  private readonly navigation = inject(NavigationService);
  readonly data = screenParams<'banca.tarjetas-modificar-limite-temporal'>().data;

  continuar(): void {
    // This is the very object received, so a value set on it here goes along.
    this.navigation.go('banca.tarjetas-modificar-limite-temporal-2', { data: this.data });
  }
}
