/*
 * Joins a plan's CFT and TNA into one line of text, and hides the host element when neither is
 * left to show.
 */
import { Component, Input } from '@angular/core';
import { formatDecimal } from '../../shared/formats/importes';
import type { Costos } from '../modo-wallet.resource';

/** A plan's rates on one line; a rate below 1% isn't shown. */
@Component({ selector: 'qr-costos', host: { class: 'suave', '[hidden]': '!texto' }, template: '{{ texto }}' })
export class CostosComponent {
  texto = '';

  @Input({ required: true }) set de({ totalFinancialCost, annualNominalRate }: Costos) {
    // A missing rate converts to NaN and null to 0, so neither passes the comparison.
    this.texto = Object.entries({ CFT: totalFinancialCost, TNA: annualNominalRate })
      .flatMap(([nombre, tasa]) => (Number(tasa) >= 1 ? `${nombre} ${formatDecimal(tasa)}%` : []))
      .join(' · ');
  }
}
