import { Component, Input, inject } from '@angular/core';
import { CoverService } from '../core/popup/cover.service';

/** The look of the login screen: the bank's name on top, and what is marked `pie` at the bottom of the page. */
@Component({
  selector: 'login-frame',
  templateUrl: './views/login-frame.html',
  host: { class: 'ion-page', '[attr.aria-hidden]': 'cover.bodyHidden || null' },
})
export class LoginFrameComponent {
  readonly cover = inject(CoverService);

  /** What screen readers say of the screen. */
  @Input() etiqueta = 'Banco Orvalenta';
}
