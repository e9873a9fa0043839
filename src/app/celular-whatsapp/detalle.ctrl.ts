/*
 * Shows a finished change for a last look before it is requested from the bank. The same screen
 * serves new phones and modifications: cambio holds either a persona or a contacto, and that
 * decides the title, the request and where editing returns. Accepting sends the request and takes
 * its response, with the change, to the signature.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { ConfirmacionComponent } from '../shared/confirmacion/confirmacion.component';
import { CelularWhatsappResource } from './celular-whatsapp.resource';
import { avisos } from './comun';
import { SIN_NUMERO, celularAEnviar } from './contacto';
import { DatosCelularComponent } from './datos-celular.component';

@Component({
  imports: [ConfirmacionComponent, DatosCelularComponent, ScreenComponent],
  template: `
    <app-screen [titulo]="cambio.persona ? 'Detalle alta celular' : 'Detalle modificar celular'" volver="banca.celular.whatsapp">
      <app-confirmacion [boton]="agrega ? 'Continuar' : 'Aceptar'" [editar]="editar" [cancelar]="cancelar" [confirmar]="aceptar"
        ><app-datos-celular [cambio]="cambio"
      /></app-confirmacion>
    </app-screen>
  `,
})
export class DetalleWhatsappCtrl {
  private readonly resource = inject(CelularWhatsappResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly avisos = avisos();

  readonly cambio = screenParams<'banca.celular.detallesModificar'>().cambio;
  /**
   * Read through the type of another state, because only detallesAgregar declares agrega; in the
   * other states it is undefined.
   */
  readonly agrega = screenParams<'banca.celular.detallesAgregar'>().agrega;
  readonly cancelar = () => this.navigation.go(this.agrega ? 'banca.celular.agregar' : 'banca.celular.whatsapp');

  /**
   * A modification goes back with its data intact. For a new person the number is cleared and the
   * country returns to 54, while relacion, operatoria and the choice about notices stay. The
   * copies leave this screen's own cambio unchanged.
   */
  readonly editar = () => {
    const { cambio } = this;
    if (cambio.contacto) this.navigation.go('banca.celular.modificar', { cambio });
    else
      this.navigation.go('banca.celular.agregarNuevoOperador', { cambio: { ...cambio, telefono: { ...cambio.telefono, ...SIN_NUMERO } } });
  };

  readonly aceptar = oneAtATime(async () => {
    const { cambio, resource } = this;
    // The descriptions are dropped here and only the codes are sent; cambio keeps them for the
    // next screen.
    const celular = celularAEnviar(cambio.telefono);
    const { persona, contacto } = cambio;
    const solicitud = contacto
      ? resource.solicitarModificacion({
          ...celular,
          idPersonaFisica: contacto.idPersonaFisica?.toString(),
          idCelularWhatsApp: contacto.id ?? null,
        })
      : resource.solicitarAlta({ ...persona, ...celular });
    try {
      this.navigation.go('banca.celular.segundoFactor', { response: (await this.whileShown(evenIfRefused(solicitud))) ?? {}, cambio });
    } catch (fallo) {
      // For a contact the third argument gives a failure without a reason the same title as one
      // with a reason. For a new person it is undefined, so the default 'Aviso' applies.
      this.avisos.fallo(fallo, undefined, contacto && 'Error al agregar usuario');
    }
  });
}
