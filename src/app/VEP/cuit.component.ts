import { Component, EventEmitter, Input, Output } from '@angular/core';

const casillas = [
  { placeholder: 'xx', etiqueta: 'Ingrese los primeros dos dígitos del cuit' },
  { placeholder: 'xxxxxxxx', etiqueta: 'Ingrese los siguientes ocho dígitos del cuit' },
  { placeholder: 'x', etiqueta: 'Ingrese el último dígito del cuit' },
];

/** Every box is full. Whether the check digit is right is the form's to ask. */
export const cuitCompleto = (cuit = ''): boolean => /^\d{2}-\d{8}-\d$/.test(cuit);

/** A CUIT in its three boxes. Its value is what they hold, joined by hyphens, also while it is half typed. */
@Component({
  selector: 'app-cuit',
  template: `
    <span aria-hidden="true">{{ titulo }}</span>
    <div>
      @for (casilla of casillas; track casilla) {
        @if (!$first) {
          <span aria-hidden="true">-</span>
        }
        <input
          #campo
          class="campo-caja"
          inputmode="numeric"
          autocomplete="off"
          [maxLength]="casilla.placeholder.length"
          [placeholder]="casilla.placeholder"
          [attr.aria-label]="casilla.etiqueta"
          [value]="partes[$index]"
          (input)="escribir($index, campo)"
        />
      }
    </div>
  `,
  styles: `
    div {
      display: grid;
      grid-template-columns: 56px auto minmax(0, 1fr) auto 48px;
      align-items: center;
      gap: 6px;
    }
    input {
      text-align: center;
    }
  `,
  host: { class: 'campo', role: 'group', '[attr.aria-label]': 'titulo' },
})
export class CuitComponent {
  readonly casillas = casillas;

  @Input({ required: true }) titulo!: string;
  @Input() cuit?: string;
  @Output() readonly cuitChange = new EventEmitter<string>();

  get partes(): string[] {
    return (this.cuit ?? '--').split('-');
  }

  escribir(lugar: number, campo: HTMLInputElement): void {
    const { partes } = this;
    // Soft keyboards pass over `maxlength`.
    partes[lugar] = campo.value = campo.value.replace(/\D/g, '').slice(0, campo.maxLength);
    this.cuitChange.emit((this.cuit = partes.join('-')));
  }
}
