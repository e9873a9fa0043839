/*
 * Lets a tax number be typed or pasted into three fields. `NumeroEnPartes` holds the digits, and
 * the component draws one input for each part and writes into that same object. It emits nothing,
 * so the owner of the object reads `completo` and `conGuiones` from it.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { faltaDeCifras } from '../form/aviso';
import { FormsModule } from '../form/forms.module';
import { stopSurplus, rewrite } from '../../core/typing/keys';
import { soloDigitos } from '../textos';

/** A tax number as it is typed, in three parts. */
export class NumeroEnPartes {
  /**
   * The length of a placeholder is also the size of its part: 2, 8 and 1 digits. The array stays
   * the same, while `digitos` changes in place.
   */
  readonly partes: { etiqueta: string; placeholder: string; digitos: string }[];

  /** `etiquetas`: what screen readers say for each part. */
  constructor(etiquetas = ['Primeros dos dígitos', 'Ocho dígitos del documento', 'Dígito verificador']) {
    this.partes = ['xx', 'xxxxxxxx', 'x'].map((placeholder, lugar) => ({ etiqueta: etiquetas[lugar], placeholder, digitos: '' }));
  }

  get completo(): boolean {
    // The length must be exact, so a part with too many digits is incomplete too.
    return this.partes.every(({ digitos, placeholder }) => digitos.length === placeholder.length);
  }

  repartir(numero: string): void {
    // Each turn takes its digits off the front: "30712345671" gives "30", "71234567" and "1". A
    // shorter number leaves the last parts short or empty, and surplus digits are dropped.
    for (const parte of this.partes) {
      parte.digitos = numero.slice(0, parte.placeholder.length);
      numero = numero.slice(parte.placeholder.length);
    }
  }

  get conGuiones(): string {
    // Joins what there is, so an empty number gives "--". Check `completo` first.
    return this.partes.map(({ digitos }) => digitos).join('-');
  }
}

@Component({
  selector: 'app-numero-en-partes',
  imports: [FormsModule],
  template: `
    @for (parte of de.partes; track parte) {
      @if (!$first) {
        <span aria-hidden="true">-</span>
      }
      <input
        #campo
        class="campo-caja"
        inputmode="numeric"
        [placeholder]="parte.placeholder"
        [attr.aria-label]="parte.etiqueta"
        [required]="required"
        [impide]="required && falta(parte)"
        [ngModel]="parte.digitos"
        [attr.aria-invalid]="parte.digitos.length > parte.placeholder.length"
        (beforeinput)="stopSurplus($event, parte.placeholder.length)"
        (input)="escribir(parte, campo)"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 6px;
      font-size: 16px;
    }
    input {
      flex: 1 1 calc(1.3ch + 18px);
      min-width: 0;
      padding-inline: 8px;
      text-align: center;
    }
    input:first-of-type {
      flex: 2 1 calc(2.3ch + 18px);
    }
    input:nth-of-type(2) {
      flex: 6 1 calc(8.3ch + 18px);
    }
  `,
})
export class NumeroEnPartesComponent {
  /**
   * A template reaches just the members of its class, so the imported function needs this field.
   */
  readonly stopSurplus = stopSurplus;

  /**
   * Changed in place while the user types.
   */
  @Input({ required: true }) de!: NumeroEnPartes;
  @Input({ transform: booleanAttribute }) required = false;

  falta({ digitos, placeholder }: NumeroEnPartes['partes'][number]): string | undefined {
    return faltaDeCifras(digitos, placeholder.length, placeholder.length);
  }

  /** A complete number is split into its parts. A part that is too long is not cut: it would be another person's number. */
  escribir(parte: NumeroEnPartes['partes'][number], campo: HTMLInputElement): void {
    const digitos = soloDigitos(campo.value);
    // 11 is 2 + 8 + 1. This works from any of the three fields and replaces the digits of all of
    // them. Otherwise an emptied field clears its part, while text without a digit leaves the part
    // as it was.
    if (digitos.length === 11) this.de.repartir(digitos);
    else if (digitos || !campo.value) parte.digitos = digitos;
    // The binding alone would not correct the field: if "12" becomes "12a", `digitos` stays "12"
    // and Angular sees no change to write.
    rewrite(campo, parte.digitos);
  }
}
