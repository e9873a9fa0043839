import { Component, Input, booleanAttribute } from '@angular/core';
import { HtmlDirective } from '../../core/screen/html.directive';
import { LeidoComponent } from '../leido/leido.component';
import { tonoDeDato } from '../estado/estado.component';

/** 0 is shown. `false` counts as missing, so that `condition && value` can be passed. */
type Valor = string | number | false | null | undefined;

interface Extra {
  /** What screen readers say in place of the value (`leido`) and of the name (`datoLeido`). */
  leido?: string;
  datoLeido?: string;
  /** The operation's amount. */
  monto?: boolean;
  destacada?: boolean;
  adversa?: boolean;
  /** Text below the value, as HTML. */
  nota?: string;
}

/** A row without a value is left out. */
export type Fila = [dato: string, valor: Valor, extra?: Extra];

const falta = (valor: Valor) => valor !== 0 && !String(valor || '').trim();

/** Puts texts before and after a value. A missing value gives an empty text. */
export const entre = (antes: string | undefined, valor: Valor, despues = ''): string =>
  falta(valor) ? '' : `${antes ?? ''}${valor}${despues}`;

/** A rate, "42,5%", which the bank sends as a number or as a text. */
export const porciento = (tasa: Valor): string => entre('', tasa && String(tasa).replace(/^(\d+)\.(\d+)$/, '$1,$2'), '%');

/** Shows rows from an array, for example if one screen passes them to another. */
@Component({
  selector: 'app-filas',
  imports: [HtmlDirective, LeidoComponent],
  template: `
    <dl class="datos" [class.en-linea]="enLinea">
      @for (fila of visibles; track $index) {
        <div [class.monto]="fila.monto">
          @if (fila.datoLeido) {
            <dt [leido]="fila.datoLeido + ':'">{{ fila.dato }}</dt>
          } @else {
            <dt>{{ fila.dato }}</dt>
          }
          <dd [attr.data-tono]="tonoDeDato(fila.dato, fila.valor)">
            @if (fila.leido) {
              <span [leido]="fila.leido">{{ fila.valor }}</span>
            } @else {
              <span [class.destacada]="fila.destacada" [class.adversa]="fila.adversa">{{ fila.valor }}</span>
            }
            @if (fila.nota) {
              <small [appHtml]="fila.nota"></small>
            }
          </dd>
        </div>
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    span {
      white-space: pre-line;
    }
    small {
      display: block;
      font-style: italic;
      font-weight: 400;
    }
    .destacada {
      font-weight: 800;
    }
    .adversa {
      color: var(--error);
    }
  `,
})
export class FilasComponent {
  readonly tonoDeDato = tonoDeDato;
  @Input({ required: true }) filas!: readonly Fila[];
  /** Each value beside its name, not below it. */
  @Input({ transform: booleanAttribute }) enLinea = false;

  get visibles() {
    return this.filas.filter(([, valor]) => !falta(valor)).map(([dato, valor, extra]) => ({ dato, valor, ...extra }));
  }
}
