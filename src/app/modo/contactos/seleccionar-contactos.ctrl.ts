/*
 * Shows the address book in two groups, contacts with MODO and without it, next to the frequent
 * contacts, and leads from the chosen one to the transfer or the invitation. On entry it makes
 * sure that the customer has agreed to the use of the address book, and then starts two loads that
 * don't wait for each other. A finished load and a typed search both go through `buscar`, which
 * rebuilds the two groups from a full list and the current search text.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { keepFromAlert } from '../../core/connectivity/untold';
import { NavigationService } from '../../core/navigation/navigation.service';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { InicialesContactoPipe } from '../../shared/formats/modo';
import { BuscadorComponent } from '../../shared/list/buscador.component';
import { buscar } from '../../shared/list/buscar';
import { Listado } from '../../shared/list/listado';
import { TandasComponent } from '../../shared/list/tandas.component';
import { VacioComponent } from '../../shared/list/vacio.component';
import { Contacto, ModoContactosService } from './contactos.service';

/**
 * Storage key for the customer's consent. Only acceptance is stored, so after a refusal the
 * question comes back on the next visit.
 */
const PERMISO = 'permiso_banca.modo.envia.seleccionar-contactos';

/** Lists the contacts that the customer can send money to, or invite. */
@Component({
  imports: [BuscadorComponent, IconComponent, InicialesContactoPipe, NgTemplateOutlet, ScreenComponent, TandasComponent, VacioComponent],
  templateUrl: './views/seleccionar-contactos.html',
  styleUrl: './views/seleccionar-contactos.css',
})
export class SeleccionarContactosCtrl {
  private readonly service = inject(ModoContactosService);
  private readonly storage = inject(Platform).storage;
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  /** If the address book can't be read, the customer can still choose a frequent contact or type a number. */
  readonly contactos = new Listado<Contacto>();
  frecuentes: Contacto[] = [];
  buscado = '';
  conModo: Contacto[] = [];
  sinModo: Contacto[] = [];

  constructor() {
    void this.cargar();
  }

  /**
   * Remembers the text, so that a list that arrives after the customer has typed is filtered by it
   * at once. It starts from the full list each time, not from the last matches, so deleting
   * letters brings contacts back.
   */
  buscar(texto: string, entre = this.contactos.items): void {
    this.buscado = texto;
    const encontrados = buscar(entre, texto, ({ modoUserPhoneNumber: { phoneNumber, displayName } }) => [phoneNumber, displayName]);
    this.conModo = encontrados.filter(({ modoUserPhoneNumber }) => modoUserPhoneNumber.onBoard);
    // A contact without `onBoard` lands here too, so each match is in exactly one of the two
    // groups.
    this.sinModo = encontrados.filter(({ modoUserPhoneNumber }) => !modoUserPhoneNumber.onBoard);
  }

  /**
   * Receiving money takes both flags. Somebody who uses MODO but has no accounts goes to the
   * invitation, which then offers the `linkAccounts` text instead of the one for signing up.
   */
  elegir(contacto: Contacto): void {
    const { onBoard, withAccounts } = contacto.modoUserPhoneNumber;
    if (onBoard && withAccounts) this.navigation.go('banca.modo.envia.detalle-envio', { contacto });
    else this.navigation.go('banca.modo.envia.invitar-contacto', { contacto, isContactoDesconocido: false });
  }

  private async cargar(): Promise<void> {
    // Neither the address book nor the frequent contacts are requested before the customer agrees.
    // A refusal leads back to the MODO home.
    if (!this.storage.get(PERMISO)) {
      if (!(await this.whileShown(this.pedirPermiso()))) return this.navigation.go('banca.modo.home');
      this.storage.set(PERMISO, true);
    }
    void this.contactos.cargar(async () => {
      const todos = await this.service.getContactosMODO();
      this.buscar(this.buscado, todos);
      return todos;
    });
    // The frequent contacts are an extra: if they fail, the handler yields no list and `?? []`
    // leaves the section empty, while the address book goes on loading.
    this.frecuentes = (await this.whileShown(this.service.getFrecuentes()).catch(keepFromAlert)) ?? [];
  }

  private pedirPermiso(): Promise<boolean> {
    const texto =
      'Al aceptar nos autorizas a ingresar a tu agenda de contactos para verificar con MODO quiénes son usuarios del servicio, y así puedas enviarles o pedirles dinero fácilmente. No guardaremos esta información.';
    return this.popups.confirm(texto, 'Permiso para acceder a tu agenda de contactos.', ['Cancelar', 'Aceptar']);
  }
}
