/*
 * Fills a form with the contact data already known and sends back only what differs from it.
 * `sabidos` is the fixed starting point: the fields are initialised from it, and `cambios`
 * compares them with it on sending. The list of phone companies loads by itself while the form is
 * already open.
 */
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../core/modal/modal.component';
import { oneAtATime } from '../core/one-at-a-time';
import { PopupService } from '../core/popup/popup.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { OverwriteEmailDirective } from '../shared/directives/overwrite-email.directive';
import { FieldErrorComponent } from '../shared/form/field-error.component';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { listaDe } from '../shared/list/listas';
import { DatosBasicosResource, DatosContacto } from '../shared/resources/datos-basicos.resource';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';

/**
 * The value behind each option of the selector. It carries the description as well as the id,
 * because both are sent.
 */
interface Empresa {
  id?: string | number;
  descripcion?: string;
}

const texto = (valor: unknown) => String(valor ?? '');
/**
 * Zero, blank and unreadable text all become undefined, so a 0 from the bank shows as an empty
 * field.
 */
const numero = (valor: unknown) => Number(valor) || undefined;

/** Asks a person for the contact data that the bank lacks; what it has can't be changed here. */
@Component({
  selector: 'cuentas-datos-contacto',
  imports: [FieldErrorComponent, FormsModule, ModalComponent, NumberValidationDirective, OverwriteEmailDirective, SelectorComponent],
  templateUrl: './views/datos-contacto.html',
  styleUrl: './views/datos-contacto.css',
})
export class DatosContactoComponent {
  private readonly resource = inject(DatosBasicosResource);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly sabidos: DatosContacto = inject(UserService).user.datosContacto ?? {};
  abierto = true;
  readonly empresas = new Listado<Opcion<Empresa>>();
  /**
   * Preselected only if the description is known, since an id alone would leave nothing to show.
   */
  empresa: Empresa | null = this.sabidos.empresaCelularDesc
    ? { id: this.sabidos.empresaCelular, descripcion: this.sabidos.empresaCelularDesc }
    : null;
  mail = texto(this.sabidos.mail);
  area = texto(numero(this.sabidos.codAreaCelular));
  celular = texto(numero(this.sabidos.numeroCelular));

  constructor() {
    void this.empresas.cargar(async () =>
      listaDe((await this.resource.getEmpresas())?.empresas).map((empresa) => ({ value: empresa, title: empresa.descripcion })),
    );
  }

  readonly enviar = oneAtATime(async () => {
    // The failure is caught here, so the form closes after a failed attempt too, once the popup
    // has been asked for.
    await this.whileShown(this.resource.actualizarDatos(this.cambios())).catch((fallo) => void this.popups.failure(fallo));
    this.abierto = false;
  });

  /** Removes the area code from a pasted number, because it has its own field. */
  private get sinArea(): string {
    const { area, celular, sabidos } = this;
    // With area 11, "1145678901" has ten digits and starts with the area, so "45678901" remains. A
    // number that the bank already had is never cut.
    return !sabidos.numeroCelular && celular.length === 10 && celular.startsWith(area) ? celular.slice(area.length) : celular;
  }

  private cambios(): DatosContacto {
    const datos: DatosContacto = {
      empresaCelular: this.empresa?.id,
      empresaCelularDesc: this.empresa?.descripcion,
      codAreaCelular: numero(this.area),
      numeroCelular: numero(this.sinArea),
      mail: this.mail,
    };
    // Compared as text, so that 11 and "11" are equal, and so are null, undefined and an empty
    // field.
    const cambiados = Object.entries(datos).filter(([campo, valor]) => texto(valor) !== texto(this.sabidos[campo as keyof DatosContacto]));
    return Object.fromEntries(cambiados);
  }
}
