/*
 * Presents the offer of the wallet and leaves the consequences to its opener, which passes in the
 * function that receives the answer.
 */
import { Component, Input } from '@angular/core';
import { IconComponent } from '../core/screen/icon.component';
import { ModoLogoComponent } from '../shared/modo/logo.component';

/** Offers the MODO wallet to a company that has none. */
@Component({
  imports: [IconComponent, ModoLogoComponent],
  host: { class: 'formulario' },
  templateUrl: './views/aviso-modo.html',
  styles: `
    :host {
      padding: 20px;
      overflow-y: auto;
    }
    ul {
      margin: 0;
      padding: 0;
    }
    li,
    .logos {
      display: flex;
      gap: 12px;
    }
    .logos {
      justify-content: center;
    }
    app-icon {
      color: var(--tema);
    }
  `,
})
export class AvisoModoComponent {
  /**
   * A function as input, not an event: the opener must supply it, and learns from `acepta` whether
   * the offer was taken.
   */
  @Input({ required: true }) cerrar!: (acepta: boolean) => void;
}
