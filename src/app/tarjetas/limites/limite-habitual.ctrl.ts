import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormatDebitCardPipe } from '../../shared/filters/cuentas';
import { SelectorComponent } from '../../shared/selector/selector.component';
import { sinNuevoLimite } from './cambio-limite';
import { LimitesComponent } from './limites.component';

/** Moves a debit card to another class of limits. */
@Component({
  selector: 'limite-habitual',
  imports: [DatoComponent, FormatDebitCardPipe, LimitesComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/limite-habitual.html',
})
export class LimiteHabitualCtrl {
  readonly navigation = inject(NavigationService);
  readonly loading = CONST_CORE.mensajes.loading;
  readonly data = sinNuevoLimite(screenParams<'banca.tarjetas-modificar-limite'>().data);

  get clases() {
    return (this.data.limites ?? []).map((value) => ({ value, title: '' }));
  }

  continuar(): void {
    this.navigation.go('banca.tarjetas-detalle-limite', { data: this.data });
  }
}
