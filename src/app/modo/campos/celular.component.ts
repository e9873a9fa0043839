import { Component, EventEmitter, Input, Output } from '@angular/core';
import { soloDigitos, telefonoDe } from '../../shared/textos';

const DIGITOS = 10;
const leido = 'Cuadro de edición para ingresar el número del celular.';

/** In what the three screens that ask for a phone differ. */
const usos = {
  registro: {
    leido: 'Cuadro de edición para ingresar el número del celular sin característica.',
    corto: 'El número telefónico debe contener 10 dígitos en total (código de área + número). Verificá el dato ingresado.',
    prefijos: [],
  },
  envio: { leido, corto: 'El número debe tener 10 dígitos. No incluir 0.', prefijos: ['15', '54', '0'] },
  cambio: { leido, corto: 'El número debe tener 10 dígitos. No incluir 0 ni 15', prefijos: [] },
};

type Uso = keyof typeof usos;

export function errorDeCelular(numero: string, uso: Uso): string | undefined {
  if (!numero) return 'El número de celular es obligatorio.';
  const prefijo = usos[uso].prefijos.find((prefijo) => numero.startsWith(prefijo));
  if (prefijo) return `No incluir el ${prefijo}.`;
  return numero.length === DIGITOS ? undefined : usos[uso].corto;
}

/** As the bank takes a wallet's own phone: each part as a number, without blanks or a zero in front. */
export const conPrefijo = (...partes: string[]): string => `+549${partes.map(Number).join('')}`;

/** A mobile phone's ten digits, behind the country's prefix. */
@Component({
  selector: 'modo-celular',
  host: { campo: '' },
  template: `
    @let error = tocado && errorDeCelular(numero, uso);
    <span class="campo-caja campo-prefijo" [class.invalido]="error">
      <span aria-hidden="true">(+549)</span>
      <input
        #campo
        type="tel"
        inputmode="numeric"
        autocomplete="off"
        placeholder="11 1234 5678"
        [attr.aria-label]="usos[uso].leido"
        [attr.aria-invalid]="!!error"
        [value]="numero"
        (input)="escrito(campo)"
        (blur)="tocado = tocado || uso === 'registro'"
      />
    </span>
    @if (error) {
      <span class="campo-error" role="alert">{{ error }}</span>
    }
  `,
})
export class CelularComponent {
  @Input({ required: true }) uso!: Uso;
  @Input({ required: true }) numero!: string;
  @Output() readonly numeroChange = new EventEmitter<string>();
  readonly usos = usos;
  readonly errorDeCelular = errorDeCelular;
  /** The registration tells what is wrong once the field is left, the others from the first key. */
  tocado = false;

  /** A pasted number may come with blanks, hyphens and what is dialled before it, which do not count. */
  escrito(campo: HTMLInputElement): void {
    const escritos = soloDigitos(campo.value);
    const digitos = usos[this.uso].prefijos.length && escritos.length <= DIGITOS ? escritos : telefonoDe(escritos);
    if (digitos !== campo.value) campo.value = digitos;
    this.tocado ||= this.uso !== 'registro';
    this.numeroChange.emit(digitos);
  }
}
