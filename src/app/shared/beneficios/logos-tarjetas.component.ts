import { Component, Input } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';

const tarjetas = new Map([
  ['1', { nombre: 'Cabal Crédito', logo: 'cabal_credito' }],
  ['2', { nombre: 'Visa', logo: 'visa' }],
  ['3', { nombre: 'Mastercard', logo: 'mastercard' }],
  ['4', { nombre: 'Cabal Débito', logo: 'cabal_debito' }],
]);

/** The last character of a code identifies the card. */
export const tarjetaDe = (codigo: string) => tarjetas.get(String(codigo).slice(-1));

/** The cards that a benefit is for. */
@Component({
  selector: 'app-logos-tarjetas',
  imports: [IconComponent],
  template: `
    @for (codigo of codigos; track $index) {
      @if (tarjetaDe(codigo); as tarjeta) {
        <img [src]="'img/cards/' + tarjeta.logo + '.svg'" alt="{{ tarjeta.nombre }}" />
      } @else {
        <app-icon name="card" />
      }
    }
  `,
  styles: ':host { display: flex; flex-wrap: wrap; align-items: center; gap: 8px } :host:empty { display: none } img { width: 48px }',
})
export class LogosTarjetasComponent {
  @Input({ required: true }) codigos?: string[] | null;
  readonly tarjetaDe = tarjetaDe;
}
