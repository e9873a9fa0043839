/*
 * Draws rows of label and value as a definition list. Callers build the values, often with
 * `entre`, and `visibles` drops the empty ones, so both rely on `falta` for what counts as empty.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { HtmlDirective } from '../core/screen/html.directive';
import { DatoComponent } from '../shared/dato/dato.component';
import { LeidoComponent } from '../shared/leido/leido.component';

/**
 * `false` is allowed so that a row can be written as a condition followed by `&&` and its text.
 */
export type Valor = string | number | false | null | undefined;

/** A row without a value is left out. */
export type Fila = [dato: string, valor: Valor, extra?: { leido?: string; clase?: string; nota?: string }];

/**
 * Zero is a real value and stays: `entre('TNA ', 0, ' %')` gives "TNA 0 %", while an empty text,
 * false, null or undefined gives "".
 */
const falta = (valor: Valor) => !valor && valor !== 0;

/** A value between its signs; nothing where the bank sent none. */
export const entre = (antes: string | undefined, valor: Valor, despues = ''): string =>
  falta(valor) ? '' : `${antes ?? ''}${valor}${despues}`;

@Component({
  selector: 'plazofijo-filas',
  imports: [DatoComponent, HtmlDirective, LeidoComponent],
  template: `
    <dl class="datos" [class.en-linea]="enLinea">
      @for (fila of visibles; track $index) {
        <div [dato]="fila[0]">
          @if (fila[2]?.leido; as leido) {
            <span [leido]="leido">{{ fila[1] }}</span>
          } @else {
            <span [class]="fila[2]?.clase ?? ''">{{ fila[1] }}</span>
          }
          @if (fila[2]?.nota; as nota) {
            <small [appHtml]="nota"></small>
          }
        </div>
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    small {
      display: block;
      font-style: italic;
      font-weight: 400;
    }
    .rectificada {
      font-weight: 800;
    }
    .inferior {
      color: var(--error);
    }
  `,
})
export class FilasComponent {
  @Input({ required: true }) filas!: Fila[];
  /**
   * The transform lets the bare attribute `enLinea` count as true.
   */
  @Input({ transform: booleanAttribute }) enLinea = false;

  get visibles(): Fila[] {
    return this.filas.filter(([, valor]) => !falta(valor));
  }
}
