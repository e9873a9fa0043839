import { Component, Input } from '@angular/core';
import { marcaDe } from './arte';
import type { MedioPago } from './medios';

/** The picture of a card's brand and kind. Accounts and unknown brands have no picture. */
@Component({
  selector: 'imagen-tarjeta',
  template: `
    @if (marcaDe(tarjeta); as marca) {
      <img [src]="'img/cards/' + marca.imagen + '.svg'" alt="" width="56" height="36" />
    }
  `,
  styles: ':host { display: contents }',
})
export class ImagenTarjetaComponent {
  @Input({ required: true }) tarjeta!: MedioPago;
  readonly marcaDe = marcaDe;
}

/** The icon of a card's brand; the bank's for an account or an unknown brand. */
@Component({
  selector: 'icono-tarjeta',
  template: `
    @if (marcaDe(tarjeta); as marca) {
      <img [src]="'img/cards/' + marca.icono + '.svg'" alt="" width="44" height="28" />
    } @else {
      <img src="img/icono.svg" alt="Bank Icon" width="32" height="32" />
    }
  `,
  styles: ':host { display: contents }',
})
export class IconoTarjetaComponent {
  @Input({ required: true }) tarjeta!: MedioPago;
  readonly marcaDe = marcaDe;
}
