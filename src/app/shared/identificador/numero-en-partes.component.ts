import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { AwLimitLengthDirective } from '../directives/aw-limit-length.directive';
import { NumberValidationDirective } from '../directives/number-validation.directive';

/** A tax number as it is typed, in three parts. */
export class NumeroEnPartes {
  readonly partes = [
    { etiqueta: 'Primeros dos dígitos', placeholder: 'xx', digitos: '' },
    { etiqueta: 'Ocho dígitos del documento', placeholder: 'xxxxxxxx', digitos: '' },
    { etiqueta: 'Dígito verificador', placeholder: 'x', digitos: '' },
  ];

  get completo(): boolean {
    return this.partes.every(({ digitos, placeholder }) => digitos.length === placeholder.length);
  }

  get conGuiones(): string {
    return this.partes.map(({ digitos }) => digitos).join('-');
  }
}

@Component({
  selector: 'app-numero-en-partes',
  imports: [AwLimitLengthDirective, FormsModule, NumberValidationDirective],
  template: `
    @for (parte of de.partes; track parte) {
      @if (!$first) {
        <span aria-hidden="true">-</span>
      }
      <input
        class="campo-caja"
        numberValidation
        [awLimitLength]="parte.placeholder.length"
        [placeholder]="parte.placeholder"
        [attr.aria-label]="parte.etiqueta"
        [(ngModel)]="parte.digitos"
      />
    }
  `,
  styles: ':host { display: grid; grid-template-columns: 4em auto 1fr auto 3em; align-items: center; gap: 6px; font-size: 16px }',
})
export class NumeroEnPartesComponent {
  @Input({ required: true }) de!: NumeroEnPartes;
}
