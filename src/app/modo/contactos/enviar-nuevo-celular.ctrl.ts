/*
 * Looks up a typed phone number through the contacts service and opens the transfer or the
 * invitation, depending on the answer. The contact that comes back travels to the next screen as a
 * parameter, so that screen needs no second lookup. A failed request and an answer without a
 * contact both end in the same popup.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { FormsModule } from '../../shared/form/forms.module';
import { CelularComponent } from '../campos/celular.component';
import { ModoContactosService, numeroModo } from './contactos.service';

/** Sends money to a number that is not in the address book. */
@Component({
  imports: [CelularComponent, FormsModule, ScreenComponent],
  template: `
    <app-screen titulo="Enviar" volver="banca.modo.envia.seleccionar-contactos">
      <form class="formulario" (ngSubmit)="continuar()">
        <p>Escribí el número al que le querés enviar.</p>
        <div campo class="tarjeta">Celular<modo-celular name="numero" uso="envio" [(ngModel)]="numero" /></div>
        <button type="submit" class="boton">Continuar</button>
      </form>
    </app-screen>
  `,
})
export class EnviarNuevoCelularCtrl {
  private readonly service = inject(ModoContactosService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  numero = '';

  readonly continuar = oneAtATime(async () => {
    try {
      const [contacto] = await this.whileShown(this.service.consultar([numeroModo(this.numero)]));
      // `consultar` drops entries without `modoUserPhoneNumber`, so even one number can give an
      // empty list. Throwing here hands that case to the `catch` below.
      if (!contacto) throw new Error('The network does not tell whose number it is');
      // The invitation screen picks its wording by `isContactoDesconocido`: here the text speaks
      // of a number, not of a contact from the address book.
      if (contacto.modoUserPhoneNumber.onBoard) this.navigation.go('banca.modo.envia.detalle-envio', { contacto });
      else this.navigation.go('banca.modo.envia.invitar-contacto', { contacto, isContactoDesconocido: true });
    } catch (fallo) {
      void this.popups.failure(fallo);
    }
  });
}
