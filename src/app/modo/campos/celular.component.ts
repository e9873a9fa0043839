import { Component } from '@angular/core';
import { soloDigitos, telefonoDe } from '../../shared/textos';
import { CampoModo } from './campo-modo';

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

/** As the bank takes a wallet's own phone: each part as a number, without blanks or a zero in front. */
export const conPrefijo = (...partes: string[]): string => `+549${partes.map(Number).join('')}`;

/** A mobile phone's ten digits, behind the country's prefix. */
@Component({
  selector: 'modo-celular',
  host: { campo: '' },
  template: `
    <span class="campo-caja campo-prefijo">
      <span aria-hidden="true">(+549)</span>
      <input
        #caja
        type="tel"
        inputmode="numeric"
        autocomplete="off"
        placeholder="11 1234 5678"
        aria-required="true"
        [attr.aria-label]="usos[uso].leido"
        [value]="value ?? ''"
        (input)="limpiar(caja)"
        (blur)="dejar()"
      />
    </span>
  `,
})
export class CelularComponent extends CampoModo<keyof typeof usos> {
  readonly usos = usos;

  get falta(): string | undefined {
    const { value, uso } = this;
    if (!value) return 'El número de celular es obligatorio.';
    const prefijo = usos[uso].prefijos.find((prefijo) => value.startsWith(prefijo));
    if (prefijo) return `No incluir el ${prefijo}.`;
    return value.length === DIGITOS ? undefined : usos[uso].corto;
  }

  /** A pasted number may come with blanks, hyphens and what is dialled before it, which do not count. */
  limpiar(caja: HTMLInputElement): void {
    const escritos = soloDigitos(caja.value);
    const digitos = usos[this.uso].prefijos.length && escritos.length <= DIGITOS ? escritos : telefonoDe(escritos);
    if (digitos !== caja.value) caja.value = digitos;
    this.escribir(digitos);
  }
}
