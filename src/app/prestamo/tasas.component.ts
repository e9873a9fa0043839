/*
 * Lists the rates of a payment option under their short labels. `nombres` selects the labels and
 * their order, and `TASAS` translates each into a field of `opcion`. A rate of "45,50" reads
 * "45,50 %"; a missing one is passed on without the percent sign.
 */
import { Component, Input } from '@angular/core';
import { DatoComponent } from '../shared/dato/dato.component';
import type { OpcionDePago } from './prestamo.resource';

/**
 * The CFTA and CFTEA labels read the same two fields, so `nombres` decides only which wording
 * appears.
 */
const TASAS = {
  TNA: 'tasaNominalAnual',
  TEA: 'tasaEfectivaAnual',
  TEM: 'tasaEfectivaMensual',
  'CFTA s/IVA': 'costoFinancieroTotalSinIVA',
  'CFTA c/IVA': 'costoFinancieroTotalConIVA',
  'CFTEA s/IVA': 'costoFinancieroTotalSinIVA',
  'CFTEA c/IVA': 'costoFinancieroTotalConIVA',
} as const;

@Component({
  selector: 'app-tasas',
  imports: [DatoComponent],
  template: `
    <dl class="datos en-linea">
      @for (nombre of nombres; track nombre) {
        @let tasa = opcion[TASAS[nombre]];
        <div [dato]="nombre" [valor]="tasa && tasa + ' %'"></div>
      }
    </dl>
  `,
})
export class TasasComponent {
  readonly TASAS = TASAS;
  @Input({ required: true }) opcion!: OpcionDePago;
  @Input() nombres: (keyof typeof TASAS)[] = ['TNA', 'TEA', 'TEM', 'CFTA s/IVA', 'CFTA c/IVA'];
}
