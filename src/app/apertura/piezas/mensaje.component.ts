import { Component, Input, inject } from '@angular/core';
import { SETTINGS } from '../../../settings';
import { MediaService } from '../../core/media/media.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ReplaceHtmlDirective } from '../../shared/directives/replace-html.directive';

export type Seccion = 'tramite' | 'pep' | 'uif' | 'calle' | 'fecha' | 'ciiu' | 'error';

/** The popup that personal and commercial account applications share: a help text, or the reason why the bank refused something. */
@Component({
  selector: 'apertura-mensaje',
  imports: [IconComponent, ReplaceHtmlDirective],
  templateUrl: './mensaje.html',
  host: { class: 'hoja' },
  styles: ':host { padding-top: 24px } app-icon { width: 56px; height: 56px; align-self: center; color: var(--aviso) }',
})
export class MensajeComponent {
  private readonly media = inject(MediaService);
  readonly enlaces = { ...SETTINGS.apertura, turno: `${SETTINGS.publicSiteHost}/turnos/personas` };

  @Input({ required: true }) seccion!: Seccion;
  @Input({ required: true }) cerrar!: () => void;
  @Input() mensaje?: string;
  /** The action of the "Salir" button. Without it the popup doesn't have this button. */
  @Input() salir?: () => void;
  @Input() enlaceCierra?: boolean;

  openWebsite(url: string): void {
    if (this.enlaceCierra) this.cerrar();
    this.media.openWebsite(url);
  }
}
