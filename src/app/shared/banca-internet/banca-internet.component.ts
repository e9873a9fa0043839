import { Component, Input, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { InformacionComponent } from '../informacion/informacion.component';

/** Below a list that the bank has cut short: the rest is on its web site. */
@Component({
  selector: 'app-banca-internet',
  imports: [InformacionComponent],
  template: `
    <app-informacion>
      Para ver más {{ de }}, por favor ingrese a la Banca Internet.
      <button type="button" class="sumate" role="link" (click)="media.openWebsite(sitio)">{{ enlace ?? sitio }}</button>
    </app-informacion>
  `,
})
export class BancaInternetComponent {
  readonly media = inject(MediaService);
  readonly sitio = SETTINGS.publicSiteHost;

  /** What the list is of. */
  @Input({ required: true }) de!: string;
  /** What the link reads; the site's address unless given. */
  @Input() enlace?: string;
}
