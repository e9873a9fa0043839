/*
 * Moves on to the terms by itself once the wait is over.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';

/** Waits ten seconds: the bank needs this time to register a newly activated mobile key. */
@Component({
  imports: [ScreenComponent],
  templateUrl: './views/tyc-spinner.html',
  styleUrl: './views/tyc-spinner.css',
})
export class TyCSpinnerCtrl {
  readonly puntos = Array.from({ length: 9 }, (_, i) => i);

  constructor() {
    const navigation = inject(NavigationService);
    // The terms screen only tests whether previousState is present, and takes it as the sign of a
    // newly activated key.
    const siguiente = () => navigation.go('banca.primer-ingreso.tyc-activo', { previousState: 'banca.primer-ingreso.tyc-spinner' });
    const timer = setTimeout(siguiente, 10_000);
    // Without this, leaving early would still pull the customer to the terms later.
    inject(DestroyRef).onDestroy(() => clearTimeout(timer));
  }
}
