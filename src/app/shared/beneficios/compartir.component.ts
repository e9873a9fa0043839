import { Component, Input, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { SETTINGS } from '../../../settings';
import { IconComponent } from '../../core/screen/icon.component';
import { CompartirService } from '../compartir.service';

export const ASUNTO_BENEFICIO = 'Beneficio Orvalenta';

/** Rows of `app-acciones` that share a benefit. A phone opens its own share dialog; a browser gets links instead. */
@Component({
  selector: 'app-compartir',
  imports: [IconComponent],
  template: `
    @if (platform.isNative) {
      <button type="button" class="fila" (click)="compartidor.compartir(texto, asunto)">
        <app-icon name="share" /><span>Compartir</span>
      </button>
    } @else {
      <ng-content />
      <a class="fila" target="_blank" rel="noopener noreferrer" [href]="publicar"><app-icon name="chat" /><span>Twitter</span></a>
      <a class="fila" target="_blank" rel="noopener noreferrer" [href]="mail"><app-icon name="mail" /><span>Mail</span></a>
    }
  `,
  styles: ':host { display: block }',
})
export class CompartirComponent {
  readonly platform = inject(Platform);
  readonly compartidor = inject(CompartirService);
  readonly asunto = ASUNTO_BENEFICIO;

  @Input({ required: true }) texto!: string;
  /** What a post says before the bank's name. */
  @Input({ required: true }) publicacion!: string;

  get publicar(): string {
    const texto = `${this.publicacion} con Banco Orvalenta ${SETTINGS.benefitsShortLink}`;
    return `${SETTINGS.postHost}/intent/tweet?text=${encodeURIComponent(texto)}`;
  }

  get mail(): string {
    return `mailto:?subject=${encodeURIComponent('Beneficio con Orvalenta')}&body=${encodeURIComponent(this.texto)}`;
  }
}
