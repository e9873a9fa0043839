/*
 * Shows a fixed welcome text about the WhatsApp channel, with one button that leads on to the list
 * of contacts. It loads and sends nothing.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';

@Component({
  imports: [IconComponent, ScreenComponent],
  template: `
    <app-screen titulo="Te damos la bienvenida">
      <section class="tarjeta resultado">
        <app-icon name="chat" />
        <p>
          Los contactos registrados recibirán notificaciones y podrán realizar consultas relacionadas con los servicios de su empresa a
          través de este canal verificado.
        </p>
      </section>
      <button type="button" class="boton" (click)="navigation.go('banca.celular.whatsapp')">Contacto Oficial por WhatsApp</button>
    </app-screen>
  `,
})
export class BienvenidaWhatsappCtrl {
  /**
   * Public because the click handler in the template calls it, and Angular templates can't reach
   * private members.
   */
  readonly navigation = inject(NavigationService);
}
