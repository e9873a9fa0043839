import { Component, Input, booleanAttribute } from '@angular/core';

/** A name and its value, with what screen readers say of either where that differs. One without a value is left out. */
export interface Fila {
  dato: string;
  valor: string | number | null | undefined;
  datoHablado?: string;
  valorHablado?: string;
}

/** Rows as data, so that a confirmation can hand them to its result. */
@Component({
  selector: 'app-filas',
  template: `
    <dl class="datos" [class.en-linea]="enLinea">
      @for (fila of filas; track fila.dato) {
        @if (fila.valor || fila.valor === 0) {
          <div>
            <dt>
              <span [attr.aria-hidden]="!!fila.datoHablado || null">{{ fila.dato }}</span>
              @if (fila.datoHablado) {
                <span class="solo-lector">{{ fila.datoHablado }}:</span>
              }
            </dt>
            <dd>
              <span [attr.aria-hidden]="!!fila.valorHablado || null">{{ fila.valor }}</span>
              @if (fila.valorHablado) {
                <span class="solo-lector">{{ fila.valorHablado }}</span>
              }
            </dd>
          </div>
        }
      }
    </dl>
  `,
  styles: `
    span {
      white-space: pre-line;
    }
    .en-linea {
      gap: 6px;
    }
    .en-linea > div {
      display: flex;
      align-items: baseline;
      justify-content: space-between;
      gap: 12px;
    }
    .en-linea dd {
      flex: 1 0 auto;
      max-width: 65%;
      text-align: right;
    }
  `,
})
export class FilasComponent {
  @Input({ required: true }) filas!: readonly Fila[];
  /** Each value beside its name, not below it. */
  @Input({ transform: booleanAttribute }) enLinea = false;
}
