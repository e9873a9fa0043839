/*
 * Lists the company's operators and other contacts, and starts the adding of an operator and the
 * change or removal of a contact. The constructor loads the contacts and both catalogues, and fila
 * turns a contact into the texts of its row. Adding and changing hand their data to a form, while
 * a removal is confirmed here, requested from the bank and then taken to the signature. The
 * contacts from the first load also decide which operators can still be added.
 */
import { Component, inject } from '@angular/core';
import { evenIfRefused, reasonOf } from '../core/http/outcome';
import { NavigationService } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { asText } from '../core/popup/safe-html';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { EstadoComponent } from '../shared/estado/estado.component';
import { inicialesContacto } from '../shared/formats/modo';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { listaDe } from '../shared/list/listas';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { CelularWhatsappResource, Contacto, Operador } from './celular-whatsapp.resource';
import { Catalogo } from './comun';
import {
  aceptaNotificaciones,
  altaDe,
  celularAMostrar,
  celularDe,
  codigoDe,
  modificacionDe,
  nombreCompleto,
  numeroDe,
  personaDe,
} from './contacto';

/**
 * Here the single operatoria comes first, and the list is used only when it is missing or empty.
 */
const operatoriaDe = ({ operatoria, operatorias }: Contacto) => operatoria || operatorias?.[0];

/** The registered operators and other contacts. Every change starts here. */
@Component({
  imports: [EstadoComponent, FormsModule, IconComponent, ListadoComponent, ScreenComponent, SelectorComponent],
  templateUrl: './views/contactos.html',
  styleUrl: './views/contactos.css',
})
export class CelularWhatsappCtrl {
  private readonly resource = inject(CelularWhatsappResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  private readonly relaciones = new Catalogo('relaciones');
  private readonly operatorias = new Catalogo('operatorias');
  readonly navigation = inject(NavigationService);

  /**
   * Kept apart from grupos because cargarOperadores compares against it. It stays empty until the
   * contacts have arrived.
   */
  operadores: Contacto[] = [];
  otrosContactos: Contacto[] = [];
  /** Both groups come in one answer. The list is empty if neither group has a contact. */
  readonly grupos = new Listado<{ titulo: string; contactos: Contacto[] }>();
  readonly sinRegistrar = new Listado<Opcion<Operador>>();

  constructor() {
    // Started before the contacts are requested, so that the two requests overlap instead of
    // adding up their times.
    const relaciones = this.relaciones.cargar();
    void this.grupos.cargar(async () => {
      const respuesta = await this.resource.getContactosJuridicas();
      // Wait for the texts of the list "Relación": they add a line to the rows, which would move the buttons below it.
      await relaciones;
      this.operadores = listaDe(respuesta?.misContactos);
      this.otrosContactos = listaDe(respuesta?.otrosContactos);
      const grupos = [
        { titulo: 'Tus operadores', contactos: this.operadores },
        { titulo: 'Otros contactos', contactos: this.otrosContactos },
      ];
      // Two titles without contacts would still be two items, so an empty array is returned for
      // the list to count as empty.
      return grupos.some(({ contactos }) => contactos.length) ? grupos : [];
    });
    // Not awaited by the contacts: until it arrives, fila finds no description for an operatoria.
    void this.operatorias.cargar();
  }

  /**
   * Looks up both descriptions on each call, so a row picks up a catalogue that loads later; an
   * unknown code gives undefined. An operator counts as disabled only if operadorHabilitado is
   * exactly false, so a missing flag leaves the row enabled.
   */
  fila(contacto: Contacto, esOperador: boolean) {
    return {
      nombre: nombreCompleto(contacto),
      iniciales: inicialesContacto(nombreCompleto(contacto)),
      celular: (esOperador ? '+ ' : '') + celularAMostrar(contacto),
      relacion: this.relaciones.buscar(codigoDe(contacto.relacion))?.descripcion,
      operatoria: this.operatorias.buscar(codigoDe(operatoriaDe(contacto)))?.descripcion,
      acepta: aceptaNotificaciones(contacto),
      inhabilitado: esOperador ? contacto.operadorHabilitado === false : contacto.desvinculado,
    };
  }

  readonly cargarOperadores = () => {
    // An operator is free if no registered contact carries the same id. Both ids are compared as
    // text, so 7 and '7' are the same operator.
    const libre = ({ operadorId }: Operador) => !this.operadores.some(({ idOperador }) => String(idOperador) === String(operadorId));
    void this.sinRegistrar.cargar(async () => {
      const libres = listaDe((await this.resource.getOperadores())?.operadores).filter(libre);
      // Operators with neither a name nor a surname are dropped, as their option would have no
      // text.
      return libres.map((value) => ({ value, title: nombreCompleto(value) })).filter(({ title }) => title);
    });
  };

  /** If the operator is missing in the bank's register, a form first asks for the personal data. */
  readonly agregarOperador = oneAtATime(async (operador: Operador) => {
    // Only an exact true skips the form for personal data; an empty answer or any other value
    // leads to it.
    const respuesta = await this.whileShown(this.resource.obtenerOperadorExisteEnDidivi({ operadorId: String(operador.operadorId ?? '') }));
    if (respuesta?.existe === true)
      this.navigation.go('banca.celular.agregarNuevoOperador', { cambio: altaDe(personaDe(operador), operador) });
    else this.navigation.go('banca.celular.agregarNuevoOperadorNoDidivi', { operador });
  });

  modificar(contacto: Contacto): void {
    this.navigation.go('banca.celular.modificar', { cambio: modificacionDe(contacto) });
  }

  readonly eliminar = oneAtATime(async (contacto: Contacto) => {
    // The name comes from the bank's data and goes into a popup message, so asText escapes it: a
    // name such as <b>Ema is shown as text and not read as markup. The number appears in full
    // here, unlike in the rows.
    const quien = asText(`${contacto.nombre ?? ''} ${celularDe(contacto)}`);
    const pregunta = `¿Estás seguro de eliminar el número celular de ${quien}? Si confirmas la eliminación, se dará de baja el número de WhatsApp asociado y ya no recibirá notificaciones.`;
    if (!(await this.whileShown(this.popups.confirm(pregunta, 'Eliminar celular Whatsapp', ['Cancelar', 'Aceptar'])))) return;
    const { id, estado, idPersonaFisica } = contacto;
    // Missing values are filled in for the request: no id becomes null, and no estado becomes an
    // empty text.
    const baja = {
      idCelularWhatsApp: id ?? null,
      ...numeroDe(contacto),
      estado: estado ?? '',
      idPersonaFisica,
      operatoria: operatoriaDe(contacto),
    };
    try {
      // The signature state needs a response, so an empty answer is replaced by an empty object.
      // cambio carries the whole contact, because the result message names it.
      const response = (await this.whileShown(evenIfRefused(this.resource.solicitarBaja(baja)))) ?? {};
      this.navigation.go('banca.celular.segundoFactor', { response, cambio: { baja: contacto } });
    } catch (fallo) {
      // The title depends on whether the failure has a reason to show.
      void this.popups.failure(fallo, undefined, reasonOf(fallo) ? 'Error al baja usuario' : 'Aviso');
    }
  });
}
