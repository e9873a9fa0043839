/*
 * Draws the logo of a card's brand and type, or a general card icon if `LOGOS` has no entry for
 * them.
 */
import { Component, Input } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import type { MedioDePago } from '../plataforma-comercios.resource';

/**
 * Keys are in lower case, brand first, with one space before the type.
 */
const LOGOS: Record<string, string> = {
  'cabal credito': 'cabal_credito',
  'cabal debito': 'cabal_debito',
  'visa credito': 'visa',
  'visa debito': 'visa_debito',
  'mastercard credito': 'mastercard',
  'mastercard debito': 'mastercard',
};

@Component({
  selector: 'app-medio-de-pago',
  imports: [IconComponent],
  template: `@if (logo) {
      <img width="40" alt="" [src]="'img/cards/' + logo + '.svg'" />
    } @else {
      <app-icon name="card" />
    }`,
  styles: ':host { display: inline-flex; flex: none; justify-content: center; width: 40px; vertical-align: middle }',
})
export class MedioDePagoComponent {
  @Input({ required: true }) medio?: MedioDePago;

  get logo(): string | undefined {
    // "Visa" with "DEBITO" looks up "visa debito" and gives `visa_debito`. Without `medio` the key
    // is "undefined undefined", which has no entry.
    return LOGOS[`${this.medio?.marcaTarjeta} ${this.medio?.tipoTarjeta}`.toLowerCase()];
  }
}
