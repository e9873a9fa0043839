import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { logFailure } from '../../core/log';
import { IconComponent } from '../../core/screen/icon.component';
import { SETTINGS } from '../../../settings';
import { StatisticDirective } from '../../shared/directives/statistic.directive';
import { suggestEmail } from '../../shared/email-suggestion/suggest-email';
import { latestOnly } from '../../shared/latest-only';
import { rows } from '../../shared/list/rows';
import type { Celular, Id, Persona } from '../apertura.model';
import { OnBoardingResource } from '../onboarding.resource';
import { OBLIGATORIO, celularEscrito, enPesos, enTitulo, faltaDeDigitos, ingresoValido, opciones } from '../reglas';
import { CampoComponent } from './campo.component';
import { ListaComponent } from './lista.component';

/** The two fields of a mobile number, which write into the given record. */
@Component({
  selector: 'apertura-celular',
  imports: [CampoComponent],
  host: { campo: '' },
  template: `
    <span>{{ titulo }}</span>
    <div class="numero">
      <apertura-campo
        #area
        prefijo="0"
        placeholder="Área"
        teclado="numeric"
        etiqueta="Ingrese el código de área"
        descripcion="Ingrese el código de área de su número celular."
        [formato]="celularEscrito"
        [disabled]="disabled"
        [error]="obligatorioPorCampo && !de.areaCode && obligatorio"
        [(valor)]="de.areaCode"
      />
      <apertura-campo
        #numero
        prefijo="15"
        placeholder="Número de celular"
        teclado="numeric"
        [formato]="celularEscrito"
        etiqueta="Ingrese su celular"
        descripcion="Ingrese su número celular."
        [disabled]="disabled"
        [error]="obligatorioPorCampo && !de.cellPhone && obligatorio"
        [(valor)]="de.cellPhone"
      >
        <ng-container ngProjectAs="[junto]"><ng-content /></ng-container>
      </apertura-campo>
    </div>
    @for (falta of faltas(area.visitado || exigido, numero.visitado || exigido); track falta) {
      <span class="campo-error" role="alert">{{ falta }}</span>
    }
  `,
  styles:
    '.numero { display: flex; flex-wrap: wrap; align-items: start; gap: 8px } apertura-campo { flex: 0 0 92px; min-width: 0 } apertura-campo + apertura-campo { flex: 1 1 250px }',
})
export class CelularComponent {
  readonly obligatorio = OBLIGATORIO;
  readonly celularEscrito = celularEscrito;

  @Input({ required: true }) de!: Celular;
  @Input() titulo = 'Número de teléfono celular';
  @Input() maximoArea = 4;
  @Input() disabled = false;
  @Input() exigido = false;
  @Input() obligatorioPorCampo = false;

  faltas(areaDejada: boolean, numeroDejado: boolean): string[] {
    if (this.disabled) return [];
    const { areaCode, cellPhone } = this.de;
    const [area, numero] = [faltaDeDigitos(areaCode, 2, this.maximoArea), faltaDeDigitos(cellPhone, 5, 8)];
    if (!area && !numero && (areaCode + cellPhone).length !== 10) {
      return ['El número telefónico debe contener 10 dígitos en total (código de área + número) – Verifique el dato ingresado.'];
    }
    const vacio = this.obligatorioPorCampo ? undefined : 'Ingresá tu número de teléfono celular.';
    return [...new Set([areaDejada && (areaCode ? area : vacio), numeroDejado && (cellPhone ? numero : vacio)])].filter(
      (falta): falta is string => !!falta,
    );
  }
}

/** An e-mail address, with the one that was probably meant. */
@Component({
  selector: 'apertura-email',
  imports: [CampoComponent],
  template: `
    <apertura-campo
      titulo="Correo electrónico"
      teclado="email"
      largo="45"
      descripcion="Ingrese su dirección de correo electronico."
      [placeholder]="ejemplo"
      [disabled]="disabled"
      [yaMismo]="exigido"
      [error]="error"
      [valor]="valor"
      (valorChange)="escribir($event)"
    >
      @if (sugerido && valor && !error) {
        <span class="suave"
          >¿Quisiste decir <mark>{{ sugerido.split('@')[0] }}<wbr />@{{ sugerido.split('@')[1] }}</mark
          >?</span
        >
      }
    </apertura-campo>
  `,
})
export class EmailComponent {
  private readonly ultimo = latestOnly();
  readonly ejemplo = `Ejemplo: ${SETTINGS.apertura.emailEjemplo}`;

  @Input() disabled = false;
  @Input() exigido = false;
  @Input() error?: string;
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();
  sugerido?: string;

  escribir(texto: string): void {
    this.valorChange.emit(texto.trim());
    this.ultimo(suggestEmail(texto.trim())).then(
      (sugerido) => (this.sugerido = sugerido),
      (failure) => logFailure('E-mail suggestion', failure),
    );
  }
}

@Component({
  selector: 'apertura-ingresos',
  imports: [CampoComponent],
  template: `
    <apertura-campo
      placeholder="$"
      teclado="numeric"
      [titulo]="titulo"
      [descripcion]="descripcion"
      [formato]="enPesos"
      [yaMismo]="!!valor"
      [error]="error"
      [valor]="valor"
      (valorChange)="valorChange.emit($event)"
    />
  `,
})
export class IngresosComponent {
  readonly enPesos = enPesos;

  @Input({ required: true }) titulo!: string;
  @Input() descripcion?: string;
  @Input() minimo = 1;
  @Input({ required: true }) valor!: string;
  @Output() readonly valorChange = new EventEmitter<string>();

  get error(): string | undefined {
    if (!this.valor) return OBLIGATORIO;
    return ingresoValido(this.valor, this.minimo) ? undefined : 'El monto ingresado es incorrecto - Verificalo y reingresalo.';
  }
}

/** The applicant's name, and the marital status to choose. */
@Component({
  selector: 'apertura-persona',
  imports: [ListaComponent],
  host: { class: 'formulario' },
  template: `
    @let nombre = enTitulo(de?.nombre, de?.apellido);
    @if (sinNombre) {
      <p class="suave">No pudimos mostrar tu nombre: {{ sinNombre }}</p>
    } @else if (nombre || !de) {
      <dl class="datos">
        <div>
          <dt>Nombre y Apellido</dt>
          <dd>{{ nombre }}&nbsp;</dd>
        </div>
      </dl>
    }
    <apertura-lista
      titulo="Estado civil"
      etiqueta="Seleccione su estado civil."
      placeholder="Seleccione"
      obligatorio="Debés seleccionar un estado civil."
      [de]="estados"
      [exigida]="exigido"
      [valor]="'' + estadoCivil"
      (valorChange)="elegir($event)"
    />
  `,
})
export class PersonaComponent {
  private readonly resource = inject(OnBoardingResource);
  private ids: Id[] = [];
  readonly enTitulo = enTitulo;
  readonly estados = opciones(() => this.pedirEstados(), 'id', 'descripcion');

  @Input() de?: Persona;
  /** Why the name is not known. */
  @Input() sinNombre?: string;
  @Input() exigido = false;
  @Input({ required: true }) estadoCivil!: Id;
  @Output() readonly estadoCivilChange = new EventEmitter<Id>();

  /** The id goes back as it came, number or text. */
  elegir(valor: string): void {
    this.estadoCivilChange.emit(this.ids.find((id) => String(id) === valor));
  }

  private async pedirEstados() {
    const estados = rows(await this.resource.getMaritalStatus());
    this.ids = estados.map(({ id }) => id);
    return estados;
  }
}

/** Whether the applicant is politically exposed. */
@Component({
  selector: 'apertura-pep',
  imports: [IconComponent, StatisticDirective],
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
      <label class="opcion"><input type="radio" name="pep" [checked]="!valor" (change)="valorChange.emit(false)" /><span>No</span></label>
      <label class="opcion"><input type="radio" name="pep" [checked]="valor" (change)="valorChange.emit(true)" /><span>Si</span></label>
    </div>
  `,
})
export class PepComponent {
  readonly etiqueta = 'Ayuda con respecto a ser una persona políticamente expuesta.';

  /** Counts who asks for the help. */
  @Input() evento?: { codigo: string; componente: string };
  @Input({ required: true }) valor!: boolean;
  @Output() readonly valorChange = new EventEmitter<boolean>();
  @Output() readonly ayuda = new EventEmitter<void>();
}
