/*
 * Shows the explanation of the mobile key, with a note on how to enable it as long as no stored
 * seed has been reported.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ClaveMovilService } from '../clave-movil.service';
import { AcercaDeComponent } from './acerca-de.component';
import { salidaDelGenerador } from './generador';

/** Replaces the code generator on a device without a mobile key. */
@Component({
  imports: [AcercaDeComponent, ScreenComponent],
  template: `
    <app-screen titulo="Acerca de Clave Móvil" [volver]="volver">
      <clave-movil-acerca>
        @if (!haySemilla) {
          <p>
            Para habilitar esta aplicación y comenzar a operar, deberá ingresar a su Banca Móvil y acceder desde el menú a la opción
            <b>“Seguridad Móvil”</b>
          </p>
        }
      </clave-movil-acerca>
    </app-screen>
  `,
})
export class ClaveMovilAcercaDeCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * Worked out on the way back, from the state current then: the security menu within `banca`, the
   * login elsewhere.
   */
  readonly volver = () => this.navigation.go(salidaDelGenerador(this.navigation));
  /**
   * False until the lookup ends, so the note also shows during it.
   */
  haySemilla = false;

  constructor() {
    void inject(ClaveMovilService)
      .haySemilla()
      .then((hay) => (this.haySemilla = hay));
  }
}
