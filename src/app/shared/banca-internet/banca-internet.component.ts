import { Component, Input, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { InformacionComponent } from '../informacion/informacion.component';

/** A note below an incomplete list: the rest is on the bank's web site. */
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

  /** What the list contains, such as "cheques". */
  @Input({ required: true }) de!: string;
  /** Text of the link; by default the site's address. */
  @Input() enlace?: string;
}
