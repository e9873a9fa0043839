import { Component, Input, inject } from '@angular/core';
import { CoverService } from '../core/popup/cover.service';

/**
 * The frame of the login screen, and of those for persons who can't use this application any more: the bank's name at the top,
 * and content with the attribute `pie` at the bottom.
 */
@Component({
  selector: 'marco-ingreso',
  templateUrl: './views/marco-ingreso.html',
  host: { class: 'ion-page', '[attr.aria-hidden]': 'cover.bodyHidden || null' },
})
export class MarcoIngresoComponent {
  readonly cover = inject(CoverService);

  /** The screen's name for screen readers. */
  @Input() etiqueta = 'Banco Orvalenta';
}
