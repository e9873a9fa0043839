import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../config/const-core';
import { BackButton } from '../navigation/back-button';
import { NavigationService } from '../navigation/navigation.service';
import { MENU_FRAME } from './frame';
import { ScreenComponent } from './screen.component';

/** Replaces a screen whose controller has failed. Its way out is not the previous screen, which may already have sent a payment. */
@Component({
  selector: 'app-broken-screen',
  imports: [ScreenComponent],
  template: '<app-screen titulo="Aviso" [volver]="volver"><p class="tarjeta" role="alert">{{ texto }}</p></app-screen>',
})
export class BrokenScreenComponent {
  private readonly backButton = inject(BackButton);
  private readonly isHome = inject(NavigationService).current === 'banca.cuentas' && inject(MENU_FRAME, { optional: true });

  readonly texto = CONST_CORE.mensajeError.generico;
  readonly volver = this.isHome ? undefined : () => void this.backButton.leave();
}
