/*
 * Tells the customer why the ATM keys can't be used yet and offers a way to the mobile security
 * menu. The message comes from the screen before, and the back link leads to the menu of cards,
 * where the check runs again on the next tap. The button sits in a block controlled by the
 * permission `activarSoftToken`.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ViewcomponentDirective } from '../core/permissions/viewcomponent.directive';
import { ScreenComponent } from '../core/screen/screen.component';
import { ResultComponent } from '../shared/result/result.component';

/** Opens instead of the list of cards if the customer has no active mobile key, and shows the bank's message. */
@Component({
  imports: [ResultComponent, ScreenComponent, ViewcomponentDirective],
  template: `
    <app-screen titulo="Clave para Cajeros Automáticos" volver="banca.clave-cajero-automatico.menu-tarjetas">
      <app-result icono="2" [mensaje]="mensaje" />
      <div [viewcomponent]="['activarSoftToken']">
        <button
          type="button"
          class="boton"
          aria-label="Acceso a Solicitud de Activación"
          (click)="navigation.go('banca.seguridad-movil.menu')"
        >
          Activar Clave Móvil
        </button>
      </div>
    </app-screen>
  `,
})
export class ValidarClaveMovilCtrl {
  readonly navigation = inject(NavigationService);
  readonly mensaje = screenParams<'banca.clave-cajero-automatico.validar-claveMovil'>().mensaje;
}
