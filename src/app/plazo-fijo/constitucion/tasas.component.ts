/*
 * Puts a percent button on screen and, behind it, a dialog with the rates of one deposit type. The
 * `tablas` getter turns `tipo` into titled tables, which the template draws one section at a time.
 * They are derived again on each read, so they follow a change of `tipo` or `enDolares` without
 * further work. The only state kept here is `abierto`, which the button sets and the modal shares
 * through its two-way binding.
 */
import { Component, Input } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { formatAmount, formatCents, readDecimal } from '../../core/money';
import { Fila, FilasComponent, entre } from '../../shared/dato/filas.component';
import { itemsDe } from '../../shared/list/listas';
import { Circular, Tramo, tramosPorMonto } from './nuevo';

/**
 * A rate that can't be read gives an empty text instead of "NaN%". A rate read as 37.5 becomes
 * "37,5000%".
 */
function porcentaje({ tasa }: Tramo): string {
  const valor = readDecimal(tasa);
  return Number.isNaN(valor) ? '' : `${valor.toFixed(4).replace('.', ',')}%`;
}

/** The button that opens the interest rates of one type of deposit. */
@Component({
  selector: 'plazofijo-tasas',
  imports: [FilasComponent, ModalComponent],
  template: `
    <button type="button" class="boton-icono" aria-label="Ver tasas de interés" aria-haspopup="dialog" (click)="abierto = true">
      <b>%</b>
    </button>
    <app-modal titulo="Tipo de Plazo y Tasas de Interés" [(abierto)]="abierto">
      <div class="contenido">
        <p class="lineas">
          <strong>{{ tipo.descripcionComercial }}</strong>
          <span class="suave">Monto mínimo {{ tipo.tipoMoneda }}&nbsp;{{ formatAmount(tipo.montoMinimo) }}</span>
        </p>
        @for (tabla of tablas; track $index) {
          <section class="tarjeta">
            <h3 class="subtitulo">{{ tabla.titulo }}</h3>
            <app-filas enLinea [filas]="tabla.filas" />
          </section>
        }
      </div>
    </app-modal>
  `,
  styles: 'b { font-size: 22px }',
})
export class TasasComponent {
  @Input({ required: true }) tipo!: Circular;
  @Input({ required: true }) enDolares!: boolean;
  readonly formatAmount = formatAmount;
  abierto = false;

  get tablas(): { titulo: string; filas: Fila[] }[] {
    // Each group from `tramosPorMonto` becomes one table, titled with its upper amount and holding
    // one row per term.
    const tablas = tramosPorMonto(this.tipo).map(({ hasta, tramos }) => ({
      titulo: entre(`Hasta ${this.enDolares ? 'USD$' : '$'} `, formatCents(hasta)),
      filas: tramos.map((tramo): Fila => [entre('TNA ', tramo.plazo, ' Días'), porcentaje(tramo)]),
    }));
    const filas = itemsDe(this.tipo.tramosPrecancelacion).map((tramo): Fila => [
      entre('Hasta ', tramo.plazo, ' días.'),
      entre('TNA ', porcentaje(tramo)),
    ]);
    // The early cancellation table goes last, and only for types that allow it.
    return this.tipo.isPrecancelable ? [...tablas, { titulo: 'Tasa de Precancelación', filas }] : tablas;
  }
}
