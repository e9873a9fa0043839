import { Component, Input } from '@angular/core';
import { soloDigitos } from '../textos';

/** A tax number as it is typed, in three parts. */
export class NumeroEnPartes {
  readonly partes: { etiqueta: string; placeholder: string; digitos: string }[];

  /** With what screen readers say of each part. */
  constructor(etiquetas = ['Primeros dos dígitos', 'Ocho dígitos del documento', 'Dígito verificador']) {
    this.partes = ['xx', 'xxxxxxxx', 'x'].map((placeholder, lugar) => ({ etiqueta: etiquetas[lugar], placeholder, digitos: '' }));
  }

  get completo(): boolean {
    return this.partes.every(({ digitos, placeholder }) => digitos.length === placeholder.length);
  }

  get conGuiones(): string {
    return this.partes.map(({ digitos }) => digitos).join('-');
  }
}

@Component({
  selector: 'app-numero-en-partes',
  template: `
    @for (parte of de.partes; track parte) {
      @if (!$first) {
        <span aria-hidden="true">-</span>
      }
      <input
        #campo
        class="campo-caja"
        inputmode="numeric"
        autocomplete="off"
        [placeholder]="parte.placeholder"
        [attr.aria-label]="parte.etiqueta"
        [value]="parte.digitos"
        (input)="escribir(parte, campo)"
      />
    }
  `,
  styles: ':host { display: grid; grid-template-columns: 4em auto 1fr auto 3em; align-items: center; gap: 6px; font-size: 16px }',
})
export class NumeroEnPartesComponent {
  @Input({ required: true }) de!: NumeroEnPartes;

  /** The dots of a pasted number take no room. */
  escribir(parte: NumeroEnPartes['partes'][number], campo: HTMLInputElement): void {
    parte.digitos = campo.value = soloDigitos(campo.value).slice(0, parte.placeholder.length);
  }
}
