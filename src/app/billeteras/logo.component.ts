import { Component, Input, booleanAttribute } from '@angular/core';
import type { Institucion } from './billeteras.resource';

const SIN_LOGO = 'img/iconBankImgError.svg';

/** An institution's logo, or a plain picture if the logo can't be loaded. */
@Component({
  selector: 'logo-institucion',
  template: `
    @if (logo; as logo) {
      <img [src]="logo === roto ? sinLogo : logo" alt="{{ de.nombre }}" (error)="roto = logo" />
    } @else if (enLista) {
      <img alt="dato nulo" [src]="sinLogo" />
    }
  `,
  styles: ':host { display: contents } img { flex: none; width: 40px; height: 40px; border-radius: 8px; object-fit: contain }',
})
export class LogoComponent {
  readonly sinLogo = SIN_LOGO;

  @Input({ required: true }) de!: Institucion;
  /** Shows the plain picture also for an institution without a logo, so that the rows of a list are aligned. */
  @Input({ transform: booleanAttribute }) enLista = false;
  roto?: string;

  get logo(): string {
    return this.de.imagenUrl || (this.de.clienteId === 'playsistemico' ? 'img/modoGreen.svg' : '');
  }
}
