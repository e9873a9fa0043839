/*
 * Joins the customer to the points or the miles programme with one form. The programa parameter
 * selects the programme and, through it, the resource for the conditions, the request to send and
 * the states to open. Each kind of request turns its outcome into a Resultado, failures included,
 * and adherir carries that to the detail screen. The customer's e-mail addresses are loaded
 * separately.
 */
import { Component, inject } from '@angular/core';
import { reasonOf, takeReason } from '../../core/http/outcome';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { asText } from '../../core/popup/safe-html';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { CorreoComponent } from '../../shared/correo/correo.component';
import { FormsModule } from '../../shared/form/forms.module';
import { HelpComponent } from '../../shared/help/help.component';
import { Listado } from '../../shared/list/listado';
import { DatosBasicosResource } from '../../shared/resources/datos-basicos.resource';
import { programas } from '../programas';
import { Interes, MillasResource, PuntosOrvalentaResource } from '../programas.resource';
import type { Resultado } from '../programas.states';
import { PreferenciasComponent } from './preferencias.component';

/**
 * For an answer without an account number. The outcome is unknown then, so the customer is told to
 * check before joining again.
 */
const SIN_CUENTA = 'El banco no confirmó la adhesión. Verifíquela en Puntos y Millas antes de repetirla.';

@Component({
  imports: [CorreoComponent, FormsModule, HelpComponent, HtmlDirective, ModalComponent, PreferenciasComponent, ScreenComponent],
  templateUrl: '../views/adhesion.html',
  styles: '.sobre-lista { align-items: end } app-help { margin-bottom: 3px }',
})
export class AdhesionCtrl {
  /**
   * Has to come first, because the initializers of resource and esMillas read it.
   */
  private readonly clave = screenParams<'banca.millas.adhesion'>().programa;
  /**
   * Only used for the conditions, which both programmes request in the same way. Joining differs
   * in its data, so that goes through puntos or millas.
   */
  private readonly resource = inject(programas[this.clave].resource);
  private readonly puntos = inject(PuntosOrvalentaResource);
  private readonly millas = inject(MillasResource);
  private readonly datos = inject(DatosBasicosResource);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  readonly esMillas = this.clave === 'millas';
  readonly correos = new Listado(async () => (await this.datos.getDatosBasicos())?.correos).pedirSiFalta();
  correo = '';
  aceptoInformacion = false;
  preferenciasSeleccionadas: Interes[] = [];
  aceptoBases = false;
  bases = '';
  modalBases = false;

  get faltaCorreo(): boolean {
    // True only after a completed load, so a list that is loading or has failed isn't mistaken for
    // a customer without an address. Entries with an empty email don't count: a list with only
    // such entries gives true.
    return this.correos.estado === 'cargado' && !this.correos.items.some(({ email }) => email);
  }

  readonly volver = () => this.navigation.go(`banca.${this.clave}.info`);

  /** The `aria-label` of a checkbox, with its state. In the points programme it is null, so screen readers say the visible text. */
  casilla(activada: boolean, texto: string): string | null {
    return this.esMillas ? `Casilla de verificación: ${activada ? 'activada' : 'desactivada'} ${texto}` : null;
  }

  readonly verBases = oneAtATime(async () => {
    // A failed request and an answer without text end the same way: the modal opens with the
    // fallback sentence.
    const answer = await this.whileShown(this.resource.bases()).catch(() => undefined);
    this.bases = answer?.bases || 'Momentáneamente no se encuentra disponible la información solicitada.';
    this.modalBases = true;
  });

  readonly adherir = oneAtATime(async () => {
    // Both methods catch the errors of their request and return them as a result, so a refused
    // request also reaches the detail screen.
    const resultado = await this.whileShown(this.esMillas ? this.adherirMillas() : this.adherirPuntos());
    this.navigation.go(`banca.${this.clave}.adhesion-detalle`, resultado);
  });

  private async adherirPuntos(): Promise<Resultado> {
    // Ticking topics and then withdrawing the consent leaves the topics in the field. They are
    // dropped here, so two chosen topics are sent as an empty list.
    const intereses = this.aceptoInformacion ? this.preferenciasSeleccionadas : [];
    try {
      const answer = await this.puntos.adherir({ correo: this.correo, aceptaComunicacion: this.aceptoInformacion, intereses });
      // A successful request isn't enough: only an account number in the answer proves that the
      // customer has joined.
      return answer?.alta?.nroCuentaPuntos ? { exito: true } : { exito: false, mensaje: SIN_CUENTA };
    } catch (fallo) {
      return { exito: false, mensaje: reasonOf(fallo) ?? 'Error en la comunicación con el servidor' };
    }
  }

  private async adherirMillas(): Promise<Resultado> {
    try {
      // Unlike the points request, the answer isn't examined, so a request that doesn't fail
      // counts as success.
      await this.millas.adherir({ correo: this.correo });
      return { exito: true };
    } catch (fallo) {
      return { exito: false, mensaje: asText(takeReason(fallo)) };
    }
  }
}
