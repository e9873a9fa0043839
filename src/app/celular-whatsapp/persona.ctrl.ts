import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { plainText } from '../core/popup/safe-html';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { whileShown } from '../core/while-shown';
import { UtilTransferenciaService } from '../shared/checks/util-transferencia.service';
import { CodPaisService } from '../shared/cod-pais/cod-pais.resource';
import { DatoComponent } from '../shared/dato/dato.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { formatCuit } from '../shared/filters/cuentas';
import { titleCaseFilter } from '../shared/filters/textos';
import { FormsModule } from '../shared/form/forms.module';
import { Listado } from '../shared/list/listado';
import { rows } from '../shared/list/rows';
import { Opcion, SelectorComponent } from '../shared/selector/selector.component';
import { CelularWhatsappResource, Persona } from './celular-whatsapp.resource';
import { avisos } from './comun';
import { altaDe, nombreCompleto, personaDe } from './contacto';

const DNI_EXTRANJERO = '05';

const TIPOS_DE_DOCUMENTO = [
  'DNI', 'Libreta Cívica', 'Libreta de Enrolamiento', 'Cédula de Identidad', 'DNI para Extranjeros', 'Carnet o Documento Internacional',
  'Cert. Prov. de Nacidos en I. Malvinas', 'Permiso Ingreso Extranjero (≥3 meses)', 'Pasaporte Visado', 'Tarjeta Individual', 'Cédula u Otro Documento Extranjero',
].map((title, n) => ({ value: String(n + 1).padStart(2, '0'), title })); // prettier-ignore

const GENEROS = [
  { value: 'F', title: 'Femenino' },
  { value: 'M', title: 'Masculino' },
  { value: 'X', title: 'No Binario' },
];

/** What must be there, with its name for a contact and, where it is asked of one, for an operator. */
const REQUERIDOS: [keyof Persona, RegExp, string, string?][] = [
  ['nombre', /\S/, 'nombre', 'Nombre'],
  ['apellido', /\S/, 'apellido', 'Apellido'],
  ['tipoDoc', /./, 'tipo de documento'],
  ['dni', /^\d{7,15}$/, 'número de documento'],
  ['cuitcuil', /^\d{11}$/, 'CUIT', 'CUIT/CUIL'],
  ['correo', /^[^\s@]+@[^\s@]+$/, 'correo electrónico', 'Correo'],
  ['genero', /./, 'género', 'Género'],
];

/** The data of a new contact, or what is missing of an operator. The bank accepts them before a phone is asked for. */
@Component({
  selector: 'whatsapp-persona-view',
  imports: [DatoComponent, FormsModule, IconComponent, NumberValidationDirective, ScreenComponent, SelectorComponent],
  templateUrl: './views/persona.html',
})
export class PersonaWhatsappCtrl {
  private readonly resource = inject(CelularWhatsappResource);
  private readonly util = inject(UtilTransferenciaService);
  private readonly whileShown = whileShown();
  private readonly avisos = avisos();
  private readonly params = screenParams<'banca.celular.agregar' | 'banca.celular.agregarNuevoOperadorNoDidivi'>();
  readonly navigation = inject(NavigationService);

  readonly TIPOS_DE_DOCUMENTO = TIPOS_DE_DOCUMENTO;
  readonly GENEROS = GENEROS;
  readonly operador = this.params.operador;
  readonly persona = personaDe(this.operador ?? {});
  readonly nombreCompleto = nombreCompleto(this.persona);
  private readonly antes = JSON.stringify(this.persona);
  readonly cambiado = () => JSON.stringify(this.persona) !== this.antes;
  readonly paises = new Listado<Opcion<string>>();

  constructor() {
    void this.cargarPaises(inject(CodPaisService));
  }

  get esExtranjero(): boolean {
    return (this.operador ? this.operador.tipoDocumento?.businessPK : this.persona.tipoDoc) === DNI_EXTRANJERO;
  }

  /** Only informs: it is the bank that decides. */
  get cuitValido(): boolean {
    return this.util.validarCuit(formatCuit(this.persona.cuitcuil));
  }

  /** Whether it may stay. */
  revisarDocumento(): boolean {
    const { dni } = this.persona;
    if (!dni || this.operador) return true;
    const registrado = this.params.otrosContactos?.some(
      ({ celularesContactosDTO: otro }) => parseInt(String(otro?.nroDocumento)) === Number(dni),
    );
    if (String(dni).length >= 7 && !registrado) return true;
    this.persona.dni = null;
    if (registrado)
      this.avisos.avisar('Campo requerido', 'No es posible agregar al operador como contacto porque ya tiene un celular cargado.');
    else this.pedir('DNI');
    return false;
  }

  readonly continuar = oneAtATime(async () => {
    if (!this.revisarDocumento() || !this.completa()) return;
    const { operador, persona } = this;
    const { nombre, apellido, correo, genero } = persona;
    const completa = operador
      ? { ...persona, cuitcuil: String(persona.cuitcuil) }
      : { ...persona, cuitcuil: Number(persona.cuitcuil), dni: Number(persona.dni) };
    const datos = operador ? { nombre, apellido, cuitcuil: completa.cuitcuil, correo, genero, operadorId: operador.operadorId } : completa;
    try {
      await this.whileShown(this.resource.validarFormulario(datos));
      this.navigation.go('banca.celular.agregarNuevoOperador', { cambio: altaDe(completa, operador, !operador) });
    } catch (failure) {
      this.avisos.fallo(failure, operador ? undefined : 'Aviso');
    }
  });

  /** Says what is missing, if anything. */
  private completa(): boolean {
    const { operador, persona } = this;
    const falta = REQUERIDOS.find(([campo, regla, , deOperador]) => (!operador || deOperador) && !regla.test(String(persona[campo] ?? '')));
    const sinNacionalidad = !operador && this.esExtranjero && !persona.nacionalidad;
    if (falta && operador) this.avisos.avisar('Error', `Debe completar el campo ${falta[3]} para continuar.`);
    else if (falta) this.pedir(falta[2]);
    else if (sinNacionalidad)
      this.avisos.avisar('Campo requerido', 'Para el tipo de documento seleccionado, debe especificar la nacionalidad.');
    return !falta && !sinNacionalidad;
  }

  private pedir(campo: string): void {
    this.avisos.avisar('Campo requerido', `Por favor, complete el campo ${campo} antes de continuar.`);
  }

  private async cargarPaises(service: CodPaisService): Promise<void> {
    await this.paises.cargar(async () => {
      const todos = rows(await service.getCodPaises()).filter((pais) => pais.paisId && pais.paisDescripcion);
      return todos.map(({ paisId, paisBandera, paisDescripcion }) => ({
        value: paisId,
        title: `${plainText(paisBandera ?? '')} ${titleCaseFilter(paisDescripcion)}`,
      }));
    });
    if (!this.operador && this.paises.items.some(({ value }) => value === 'AR')) this.persona.nacionalidad ??= 'AR';
  }
}
