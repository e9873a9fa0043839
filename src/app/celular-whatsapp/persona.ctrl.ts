/*
 * Collects the personal data of a contact and has the bank validate it before the phone screen
 * opens. An `operador` in the screen parameters switches the whole controller: the data then
 * starts from that operator, and only part of it is sent. `persona` is the one mutable object
 * behind the form: the getters compute their answers from it on each read, and `continuar` builds
 * both the request and the next screen's `cambio` from it. The list of countries loads separately
 * from the constructor and may fill in the nationality later.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { plainText } from '../core/popup/safe-html';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { UtilTransferenciaService } from '../shared/comprobaciones/util-transferencia.service';
import { CodPaisService } from '../shared/cod-pais/cod-pais.service';
import { DatoComponent } from '../shared/dato/dato.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { formatCuit } from '../shared/formats/cuentas';
import { titleCaseFilter } from '../shared/formats/textos';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { itemsDe } from '../shared/list/listas';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { CelularWhatsappResource } from './celular-whatsapp.resource';
import { avisos } from './comun';
import { altaDe, nombreCompleto, personaDe } from './contacto';

/**
 * Must equal the code that the list below gives to 'DNI para Extranjeros': it is the fifth title,
 * so n = 4 becomes '05'.
 */
const DNI_EXTRANJERO = '05';

/**
 * The code of a type is its position, padded to two digits: 'DNI' gets '01' and the eleventh title
 * '11'. Inserting or moving a title changes the codes after it, so a new one can only go at the
 * end.
 */
const TIPOS_DE_DOCUMENTO = [
  'DNI', 'Libreta Cívica', 'Libreta de Enrolamiento', 'Cédula de Identidad', 'DNI para Extranjeros', 'Carnet o Documento Internacional',
  'Cert. Prov. de Nacidos en I. Malvinas', 'Permiso Ingreso Extranjero (≥3 meses)', 'Pasaporte Visado', 'Tarjeta Individual', 'Cédula u Otro Documento Extranjero',
].map((title, n) => ({ value: String(n + 1).padStart(2, '0'), title })); // prettier-ignore

const GENEROS = [
  { value: 'F', title: 'Femenino' },
  { value: 'M', title: 'Masculino' },
  { value: 'X', title: 'No Binario' },
];

/**
 * The form for a new contact, or for an operator's missing data. The bank checks the data before the next screen asks for the
 * phone number.
 */
@Component({
  imports: [DatoComponent, FormsModule, IconComponent, NumberValidationDirective, ScreenComponent, SelectorComponent],
  templateUrl: './views/persona.html',
})
export class PersonaWhatsappCtrl {
  private readonly resource = inject(CelularWhatsappResource);
  private readonly util = inject(UtilTransferenciaService);
  private readonly whileShown = whileShown();
  private readonly avisos = avisos();
  private readonly params = screenParams<'banca.celular.agregar' | 'banca.celular.agregarNuevoOperadorNoDidivi'>();
  private readonly navigation = inject(NavigationService);

  readonly TIPOS_DE_DOCUMENTO = TIPOS_DE_DOCUMENTO;
  readonly GENEROS = GENEROS;
  readonly operador = this.params.operador;
  readonly persona = personaDe(this.operador ?? {});
  /**
   * Worked out once, when the screen is created, so later edits of `persona` don't reach it.
   */
  readonly nombreCompleto = nombreCompleto(this.persona);
  readonly paises = new Listado<Opcion<string>>();

  constructor() {
    // `inject` works only while the constructor runs, so the service is fetched here and passed on
    // to the asynchronous loading.
    void this.cargarPaises(inject(CodPaisService));
  }

  /**
   * For an operator the registered document type counts, not the form's. An operator without a
   * type gives undefined, which is not foreign.
   */
  get esExtranjero(): boolean {
    return (this.operador ? this.operador.tipoDocumento?.businessPK : this.persona.tipoDoc) === DNI_EXTRANJERO;
  }

  /** Only shows a check mark: the bank decides whether the CUIT is accepted. */
  get cuitValido(): boolean {
    return this.util.validarCuit(formatCuit(this.persona.cuitcuil));
  }

  /** Whether the document belongs to a contact who is already registered. Not checked for the company's operators. */
  get registrado(): boolean {
    // An empty document becomes 0 and a missing one NaN. Both are falsy, so a blank field never
    // matches a contact.
    const dni = Number(this.persona.dni);
    const otros = this.operador ? [] : this.params.otrosContactos;
    // Compares numbers, so '030123456' equals 30123456. A contact without a number gives NaN,
    // which equals nothing.
    return !!dni && !!otros?.some(({ celularesContactosDTO: otro }) => parseInt(String(otro?.nroDocumento)) === dni);
  }

  get tieneCorreo(): boolean {
    // A loose check: one @ with something other than spaces on both sides. 'a@b' passes; 'a@',
    // 'a@b@c' and an empty address don't.
    return /^[^\s@]+@[^\s@]+$/.test(this.persona.correo ?? '');
  }

  /** The error if an operator's name is incomplete: the form has no fields for it. */
  get faltaNombre(): string | false {
    const { nombre, apellido } = this.persona;
    // Names one field at a time: with both missing it asks for 'Nombre' first, then for
    // 'Apellido'. It is false for a new contact or a complete name.
    return !!this.operador && !(nombre && apellido) && `Debe completar el campo ${nombre ? 'Apellido' : 'Nombre'} para continuar.`;
  }

  readonly continuar = oneAtATime(async () => {
    const { operador, persona } = this;
    const { nombre, apellido, correo, genero } = persona;
    // The types differ by case: an operator's CUIT goes as text, while a new contact's CUIT and
    // document go as numbers.
    const completa = operador
      ? { ...persona, cuitcuil: String(persona.cuitcuil) }
      : { ...persona, cuitcuil: Number(persona.cuitcuil), dni: Number(persona.dni) };
    // For an operator only these fields and the id are sent; for a new contact the whole of
    // `completa` goes.
    const datos = operador ? { nombre, apellido, cuitcuil: completa.cuitcuil, correo, genero, operadorId: operador.operadorId } : completa;
    try {
      await this.whileShown(this.resource.validarFormulario(datos));
      // Reached only if the validation didn't reject. A rejection leaves the customer here with
      // the data still in `persona`.
      this.navigation.go('banca.celular.agregarNuevoOperador', {
        cambio: { ...altaDe(completa, operador, !operador), empezado: true },
      });
    } catch (fallo) {
      this.avisos.fallo(fallo, operador ? undefined : 'Aviso');
    }
  });

  private async cargarPaises(service: CodPaisService): Promise<void> {
    await this.paises.cargar(async () => {
      // Entries without an id or a name are dropped: they could be neither stored nor shown as an
      // option.
      const todos = itemsDe(await service.getCodPaises()).filter((pais) => pais.paisId && pais.paisDescripcion);
      return todos.map(({ paisId, paisBandera, paisDescripcion }) => ({
        value: paisId,
        title: `${plainText(paisBandera ?? '')} ${titleCaseFilter(paisDescripcion)}`,
      }));
    });
    // Has to follow the loading, since 'AR' is preset only if the list offers it. `??=` keeps a
    // nationality that was set in the meantime.
    if (!this.operador && this.paises.items.some(({ value }) => value === 'AR')) this.persona.nacionalidad ??= 'AR';
  }
}
