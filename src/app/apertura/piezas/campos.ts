/*
 * Form pieces for contact and personal data: mobile number, e-mail, income, name with marital
 * status, and political exposure. The mobile number's inputs write straight into the record they
 * are given. The other pieces take a value and emit changes, so the parent owns the data and has
 * to pass the new value back. Messages about invalid input are derived from the current values and
 * reach the fields through `impide`.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { logFailure } from '../../core/log';
import { IconComponent } from '../../core/screen/icon.component';
import { SETTINGS } from '../../../settings';
import { correoValido } from '../../shared/correo/direccion';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { StatisticDirective } from '../../shared/directives/statistic.directive';
import { suggestEmail } from '../../shared/email-suggestion/suggest-email';
import { FormsModule } from '../../shared/form/forms.module';
import { latestOnly } from '../../shared/latest-only';
import { Listado } from '../../shared/list/listado';
import { listaDe } from '../../shared/list/listas';
import { VacioComponent } from '../../shared/list/vacio.component';
import { SelectorComponent } from '../../shared/selector/selector.component';
import type { Celular, Id, Persona } from '../apertura.model';
import { OnBoardingResource } from '../onboarding.resource';
import { enTitulo, faltaDeDigitos, formatIngreso, ingresoValido } from '../reglas';
import { CampoComponent } from './campo.component';

/** The two fields of a mobile number, which write into the given record. */
@Component({
  selector: 'apertura-celular',
  imports: [FormsModule, NumberValidationDirective],
  host: { campo: '' },
  template: `
    <span>{{ titulo }}</span>
    <div class="area-y-numero">
      <span class="campo-caja campo-prefijo">
        <span>0</span>
        <input
          numberValidation
          telefono
          required
          avisa="alDejar"
          nombre="Código de área"
          placeholder="Área"
          autocomplete="off"
          aria-label="Ingrese el código de área"
          aria-description="Ingrese el código de área de su número celular."
          [disabled]="disabled"
          [impide]="de.areaCode ? faltaDeDigitos(de.areaCode, 2, maximoArea) : 'Ingresá tu código de área.'"
          [(ngModel)]="de.areaCode"
        />
      </span>
      <div class="sobre-lista">
        <span class="campo-caja campo-prefijo">
          <span>15</span>
          <input
            numberValidation
            telefono
            required
            avisa="alDejar"
            nombre="Número de celular"
            placeholder="Número"
            autocomplete="off"
            aria-label="Ingrese su celular"
            aria-description="Ingrese su número celular."
            [disabled]="disabled"
            [impide]="faltaNumero"
            [(ngModel)]="de.cellPhone"
          />
        </span>
        <ng-content />
      </div>
    </div>
  `,
})
export class CelularComponent {
  /**
   * Held as a field because a template can only call members of its component.
   */
  readonly faltaDeDigitos = faltaDeDigitos;

  /**
   * Both inputs change this object itself, so the parent sees each edit without an event and has
   * to pass a record that may be written to.
   */
  @Input({ required: true }) de!: Celular;
  @Input() titulo = 'Número de teléfono celular';
  /**
   * Limits only the area code. The rule of 10 digits in total, in `faltaNumero`, holds whatever is
   * set here.
   */
  @Input() maximoArea = 4;
  @Input() disabled = false;

  /**
   * Checks the number in order: is it empty, is its own length right, does it fit the area code.
   * Area code 11 with 12345678 makes 10 digits and passes the last check; 351 with the same number
   * makes 11 and gets the message about the total.
   */
  get faltaNumero(): string | undefined {
    const { areaCode, cellPhone } = this.de;
    if (!cellPhone) return 'Ingresá tu número de teléfono celular.';
    const falta = faltaDeDigitos(cellPhone, 5, 8);
    // One return for two cases: a text if the length of the number is wrong, or the empty result
    // of that check, meaning no error, if the total is 10.
    if (falta || (areaCode + cellPhone).length === 10) return falta;
    return 'El número telefónico debe contener 10 dígitos en total (código de área + número) – Verifique el dato ingresado.';
  }
}

/** An e-mail field, which suggests the correction of a probable typing error. */
@Component({
  selector: 'apertura-email',
  imports: [CampoComponent, FormsModule],
  template: `
    <apertura-campo
      required
      avisa="alDejar"
      titulo="Correo electrónico"
      teclado="email"
      largo="45"
      descripcion="Ingrese su dirección de correo electronico."
      [placeholder]="ejemplo"
      [disabled]="disabled"
      [impide]="falta"
      [ngModel]="valor"
      (ngModelChange)="escribir($event)"
    >
      @if (sugerido && !falta) {
        <span class="suave"
          >¿Quisiste decir <mark>{{ sugerido.split('@')[0] }}<wbr />@{{ sugerido.split('@')[1] }}</mark
          >?</span
        >
      }
    </apertura-campo>
  `,
})
export class EmailComponent {
  /**
   * Wraps each suggestion request so that only the answer for the latest text counts, even if an
   * earlier one arrives after it.
   */
  private readonly ultimo = latestOnly();
  readonly ejemplo = `Ejemplo: ${SETTINGS.apertura.emailEjemplo}`;

  @Input() disabled = false;
  /**
   * The parent can replace the rule for a valid address. The function is called on each evaluation
   * of `falta`, so it should be quick and free of side effects.
   */
  @Input() regla = correoValido;
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
  /**
   * The template shows it only while `falta` is empty, so an address with a wrong format gets its
   * error message and no suggestion beside it.
   */
  sugerido?: string;

  /**
   * An empty value is answered before the rule is tried, so it gets the request to fill in the
   * field and not the message about the format.
   */
  get falta(): string | undefined {
    if (!this.valor) return 'Ingresá tu correo electrónico.';
    if (this.regla(this.valor)) return undefined;
    return 'El formato del correo electrónico ingresado es inválido. Verificá el dato e intenta nuevamente.';
  }

  escribir(texto: string): void {
    // The parent gets the text first, without waiting for the suggestion.
    this.valorChange.emit(texto);
    // A failed suggestion is only logged, since the field works without it. The previous
    // suggestion then stays in place.
    this.ultimo(suggestEmail(texto)).then(
      (sugerido) => (this.sugerido = sugerido),
      (fallo) => logFailure('E-mail suggestion', fallo),
    );
  }
}

/**
 * An amount field that keeps its value as text. `formatIngreso` rewrites each edit, and the
 * message about a wrong amount appears only for a value that isn't empty; an empty one is left to
 * `required`.
 */
@Component({
  selector: 'apertura-ingresos',
  imports: [CampoComponent, FormsModule],
  template: `
    <apertura-campo
      required
      avisa="alEscribir"
      placeholder="$"
      teclado="numeric"
      [titulo]="titulo"
      [descripcion]="descripcion"
      [formato]="formatIngreso"
      [impide]="!!valor && !ingresoValido(valor, minimo) && 'El monto ingresado es incorrecto - Verificalo y reingresalo.'"
      [ngModel]="valor"
      (ngModelChange)="valorChange.emit($event)"
    />
  `,
})
export class IngresosComponent {
  /**
   * Handed over as a function: the text field calls it with the new text and the value before it.
   */
  readonly formatIngreso = formatIngreso;
  readonly ingresoValido = ingresoValido;

  @Input({ required: true }) titulo!: string;
  @Input() descripcion?: string;
  /**
   * Read each time the template is evaluated, so a new minimum also applies to an amount that was
   * typed before.
   */
  @Input() minimo = 1;
  /**
   * Has to be updated by the parent after each `valorChange`, because the check of the amount
   * reads this input and not the text in the box.
   */
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
}

/** The applicant's name, and the marital status to choose. */
@Component({
  selector: 'apertura-persona',
  imports: [FormsModule, SelectorComponent, VacioComponent],
  host: { class: 'formulario' },
  template: `
    @let nombre = enTitulo(de?.nombre, de?.apellido);
    @if (sinNombre) {
      <app-vacio fallo texto="No pudimos mostrar tu nombre: {{ sinNombre }}" />
    } @else if (nombre || !de) {
      <dl class="datos">
        <div>
          <dt>Nombre y Apellido</dt>
          <dd>{{ nombre }}&nbsp;</dd>
        </div>
      </dl>
    }
    <app-selector
      rotulado="Estado civil"
      avisa="alDejar"
      etiqueta="Seleccione su estado civil."
      [opciones]="estados"
      [impide]="estadoCivil === '' && 'Debés seleccionar un estado civil.'"
      [ngModel]="estadoCivil"
      (ngModelChange)="estadoCivilChange.emit($event)"
    />
  `,
})
export class PersonaComponent {
  private readonly resource = inject(OnBoardingResource);
  readonly enTitulo = enTitulo;
  /** The id is sent back with the type that it came with, number or text. */
  readonly estados = new Listado(() =>
    this.resource
      .getMaritalStatus()
      .then((lista) => listaDe(lista).map(({ id, descripcion }) => ({ value: id, title: descripcion ?? '' }))),
  ).pedirSiFalta();

  /**
   * While it is undefined, the row for the name is already drawn with a non-breaking space, which
   * keeps its height until the name arrives. If a person is given but the formatted name is empty,
   * the row is left out.
   */
  @Input() de?: Persona;
  /** The error message if the name could not be loaded. */
  @Input() sinNombre?: string;
  /**
   * An empty string means that nothing has been chosen, and blocks the form. The comparison is
   * strict, so an id of 0 counts as a choice.
   */
  @Input({ required: true }) estadoCivil!: Id;
  @Output() readonly estadoCivilChange = new EventEmitter<Id>();
}

/** Whether the applicant is politically exposed. */
@Component({
  selector: 'apertura-pep',
  imports: [FormsModule, IconComponent, StatisticDirective],
  template: `
    <div class="extremos">
      <strong id="pregunta-pep">¿Sos una persona expuesta políticamente?</strong>
      @if (evento) {
        <button
          type="button"
          class="boton-icono"
          statistic
          [eventoCodigo]="evento.codigo"
          [eventoComponente]="evento.componente"
          [attr.aria-label]="etiqueta"
          (click)="ayuda.emit()"
        >
          <app-icon name="help" />
        </button>
      } @else {
        <button type="button" class="boton-icono" [attr.aria-label]="etiqueta" (click)="ayuda.emit()"><app-icon name="help" /></button>
      }
    </div>
    <div class="lado-a-lado" role="radiogroup" aria-labelledby="pregunta-pep">
      @for (opcion of [false, true]; track opcion) {
        <label class="opcion">
          <input type="radio" name="pep" [value]="opcion" [ngModel]="valor" (ngModelChange)="valorChange.emit($event)" />
          <span>{{ opcion ? 'Si' : 'No' }}</span>
        </label>
      }
    </div>
  `,
})
export class PepComponent {
  /**
   * Used by both variants of the help button, with and without a statistics event, so that they
   * are announced alike.
   */
  readonly etiqueta = 'Ayuda con respecto a ser una persona políticamente expuesta.';

  /** The statistics event of a tap on the help button. */
  @Input() evento?: { codigo: string; componente: string };
  /**
   * There is no state for a question not yet answered: the parent starts with true or false, and
   * that option is selected from the beginning.
   */
  @Input({ required: true }) valor!: boolean;
  /**
   * Emits real booleans, because the radio buttons bind `[value]` to `false` and `true` and not to
   * text.
   */
  @Output() readonly valorChange = new EventEmitter<boolean>();
  /**
   * The help itself is left to the parent; this component only reports the tap.
   */
  @Output() readonly ayuda = new EventEmitter<void>();
}
