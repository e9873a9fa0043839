/*
 * Tells the customer that the recipient can't receive money yet, and opens WhatsApp with an
 * invitation to that number. The contact and the flag that picks the wording arrive as screen
 * parameters. The invitation itself comes with the contact, in `modoLinkResponse`, so this screen
 * makes no request of its own.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { soloDigitos } from '../../shared/textos';

const deLaAgenda = { titulo: 'Invitar a un contacto', imagen: 'img/modo-enviar.svg', titular: 'Tu contacto no usa MODO' };
const desconocido = {
  titulo: 'Invitar a MODO',
  imagen: 'img/modo-pagar.svg',
  titular: 'El número teléfono no pertenece a un usuario con MODO',
};

/** Invites somebody who can't receive money yet. */
@Component({
  imports: [ScreenComponent],
  template: `
    <app-screen [titulo]="textos.titulo" [volver]="contactos">
      <section class="tarjeta resultado">
        <img [src]="textos.imagen" alt="" width="240" height="170" />
        <h2 class="subtitulo">{{ textos.titular }}</h2>
        <p>
          Mandale una invitación al <strong>{{ usuario.phoneNumber }}</strong> para poder enviarle dinero.
        </p>
      </section>
      <button type="button" class="boton" (click)="enviarPorWhatsapp()">Invitá por Whatsapp</button>
      <button type="button" class="boton secundario" (click)="navigation.go(contactos)">Volver</button>
    </app-screen>
  `,
})
export class InvitarContactoCtrl {
  private readonly media = inject(MediaService);
  private readonly params = screenParams<'banca.modo.envia.invitar-contacto'>();
  readonly navigation = inject(NavigationService);

  readonly contactos = 'banca.modo.envia.seleccionar-contactos';
  readonly textos = this.params.isContactoDesconocido ? desconocido : deLaAgenda;
  readonly usuario = this.params.contacto.modoUserPhoneNumber;

  enviarPorWhatsapp(): void {
    const { onBoard, withAccounts, phoneNumber } = this.usuario;
    // A person with `onBoard` but without `withAccounts` already uses MODO and only has to link an
    // account; anybody else is invited to sign up. A missing flag counts as false, and a missing
    // `modoLinkResponse` gives no invitation.
    const invitacion = this.params.contacto.modoLinkResponse?.[onBoard && !withAccounts ? 'linkAccounts' : 'signup'];
    // Missing parts are dropped before joining, so a message without a link has no trailing space.
    // If both are missing, the text is empty and WhatsApp is opened all the same.
    const texto = [invitacion?.message, invitacion?.link].filter(Boolean).join(' ');
    // The text must be encoded: an "&" or "#" inside the link would otherwise cut the `text`
    // parameter short.
    this.media.open(`${SETTINGS.whatsappHost}/${soloDigitos(phoneNumber)}?text=${encodeURIComponent(texto)}`);
  }
}
