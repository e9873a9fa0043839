/*
 * Shows a static invitation to install the newer application, with no request of its own. The back
 * arrow leads to the security menu or, during a first login, to the unsigned terms.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../../core/screen/screen.component';
import { NuevaAppComponent } from '../../shared/nueva-app/nueva-app.component';
import { PrimerIngresoEnCurso } from '../primer-ingreso-en-curso';

/** For a customer whose mobile key has moved to the bank's newer application. */
@Component({
  imports: [NuevaAppComponent, ScreenComponent],
  template: `
    <app-screen titulo="Clave Móvil" [volver]="primerIngreso.volver">
      <p class="centrado">Descargá la <b>nueva app</b></p>
      <app-nueva-app>Disfrutá de todos los beneficios en tu nueva <b>Banca Orvalenta</b></app-nueva-app>
    </app-screen>
  `,
})
export class MigracionClaveMovilCtrl {
  /**
   * `volver` is an arrow property, so it keeps its `this` when the template passes it as an input.
   */
  readonly primerIngreso = inject(PrimerIngresoEnCurso);
}
