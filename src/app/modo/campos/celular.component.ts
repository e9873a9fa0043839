/*
 * Provides the wallet's phone field and the format in which its number goes to the bank. The input
 * passes each change to `escribir` and its blur to `dejar`, both inherited from `CampoModo`, which
 * show the message that `falta` returns. `uso` names the screen and selects the texts. The
 * customer types ten digits without the prefix, which `conPrefijo` adds: the parts "011" and "1234
 * 5678" would fail on the inner space, while "011" and "12345678" give "+5491112345678".
 */
import { Component } from '@angular/core';
import { NumberValidationDirective } from '../../shared/directives/number-validation.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { CampoModo } from './campo-modo';

const leido = 'Cuadro de edición para ingresar el número del celular.';

/** Texts that differ between the three screens with a phone field. */
const usos = {
  registro: {
    leido: 'Cuadro de edición para ingresar el número del celular sin característica.',
    corto: 'El número telefónico debe contener 10 dígitos en total (código de área + número). Verificá el dato ingresado.',
  },
  envio: { leido, corto: 'El número debe tener 10 dígitos. No incluir 0.' },
  cambio: { leido, corto: 'El número debe tener 10 dígitos. No incluir 0 ni 15' },
};

/** Formats the wallet's own phone for the bank: each part without spaces or leading zeros. */
export const conPrefijo = (...partes: string[]): string => `+549${partes.map(Number).join('')}`;

/** A mobile phone's ten digits, behind the country's prefix. */
@Component({
  selector: 'modo-celular',
  imports: [FormsModule, NumberValidationDirective],
  host: { campo: '' },
  template: `
    <span class="campo-caja campo-prefijo">
      <span aria-hidden="true">(+549)</span>
      <input
        numberValidation
        telefono="entero"
        cifras="10"
        sinAviso
        type="tel"
        placeholder="11 1234 5678"
        aria-required="true"
        [attr.aria-label]="usos[uso].leido"
        [ngModel]="value"
        (ngModelChange)="escribir($event)"
        (blur)="dejar()"
      />
    </span>
  `,
})
export class CelularComponent extends CampoModo<keyof typeof usos> {
  /**
   * The template can reach members of the class but not the constants of the module.
   */
  readonly usos = usos;

  get falta(): string | undefined {
    const { value, uso } = this;
    if (!value) return 'El número de celular es obligatorio.';
    const { corto } = usos[uso];
    // Checked before the length, because a number such as 1512345678 has ten digits and would
    // otherwise pass. On the `envio` screen it gives "No incluir el 15."; the other screens show
    // their general text.
    const prefijo = /^(15|54|0)/.exec(value)?.[0];
    if (prefijo) return uso === 'envio' ? `No incluir el ${prefijo}.` : corto;
    return value.length === 10 ? undefined : corto;
  }
}
