/*
 * Shows liquidated amounts: one component turns a single amount into text, and a card uses it for
 * the net amount, the gross amount and the deductions. Both compare in cents through `toCents`.
 * The card leaves out a gross amount that isn't above zero and deductions that are zero or can't
 * be read.
 */
import { Component, Input } from '@angular/core';
import { formatCents, toCents } from '../../core/money';
import { DatoComponent } from '../../shared/dato/dato.component';
import { currencySymbol } from '../../shared/formats/importes';
import type { Importe } from '../plataforma-comercios.resource';

/** An amount with its currency. Deductions and negative amounts are red. */
@Component({
  selector: 'app-importe-liquidado',
  template: '{{ texto }}',
  styles: ':host { white-space: nowrap } :host(.resta) { color: var(--error) }',
  host: { '[class.resta]': 'deduccion || centavos < 0' },
})
export class ImporteComponent {
  @Input({ required: true }) importe?: Importe;
  @Input() simbolo?: string;
  @Input() deduccion = false;

  get centavos(): number {
    return toCents(this.importe?.monto);
  }

  get texto(): string {
    // An amount that gives no number of cents shows as an empty text, not as "NaN".
    if (Number.isNaN(this.centavos)) return '';
    // The minus is added only if the amount isn't negative already: a deduction of 1500 cents gets
    // one here, a deduction of -1500 doesn't.
    const signo = this.deduccion && this.centavos >= 0 ? '-' : '';
    return `${signo}${this.simbolo ?? currencySymbol(this.importe?.moneda as number)} ${formatCents(this.centavos)}`;
  }
}

/** The net amount, the gross amount and the deductions, of a day or of one settlement. */
@Component({
  selector: 'app-importes-liquidados',
  imports: [DatoComponent, ImporteComponent],
  host: { class: 'tarjeta' },
  template: `
    <dl class="datos">
      <div [dato]="titulo"><app-importe-liquidado class="cifra" [importe]="neto" /></div>
    </dl>
    <dl class="datos en-linea">
      @if (centavos(bruto) > 0) {
        <div dato="Importe bruto"><app-importe-liquidado [importe]="bruto" /></div>
      }
      @for (nombre of nombres; track nombre) {
        @if (centavos(deducciones[$index])) {
          <div [dato]="nombre"><app-importe-liquidado [deduccion]="true" [importe]="deducciones[$index]" /></div>
        }
      }
    </dl>
  `,
})
export class ImportesComponent {
  /**
   * The position of a name also selects its amount in `deducciones`, so a change of order here
   * must be made in the callers too.
   */
  readonly nombres = ['Comisiones', 'Impuestos', 'Costo Financiero'];

  @Input({ required: true }) titulo!: string;
  @Input({ required: true }) neto?: Importe;
  @Input({ required: true }) bruto?: Importe;
  /** In the order of `nombres`. */
  @Input({ required: true }) deducciones!: (Importe | undefined)[];

  /**
   * NaN fails both tests in the template, `> 0` and plain truth, so a row with an unreadable
   * amount is left out.
   */
  centavos(importe?: Importe): number {
    return toCents(importe?.monto);
  }
}
