import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { productoDelIngreso } from './producto';

/** Asks whether the mobile key goes to the phone that the bank already knows. */
@Component({ selector: 'tyc-cel-cert', imports: [ScreenComponent], templateUrl: './views/tyc-cel-cert.html' })
export class TyCInactivoCelCertCtrl {
  readonly navigation = inject(NavigationService);
  readonly producto = productoDelIngreso();
  readonly celular = screenParams<'banca.primer-ingreso.tyc-cel-cert'>().celular;
}
