/*
 * Offers the help desk as one of two buttons, chosen by `enlace`. The class extends `Paso` to run
 * the tap through `accion`, as the steps do with their own buttons.
 */
import { Component, Input, booleanAttribute, inject } from '@angular/core';
import { MediaService } from '../../core/media/media.service';
import { IconComponent } from '../../core/screen/icon.component';
import { OnBoardingService } from '../../shared/onboarding/onboarding.service';
import { Paso } from '../paso';

/** Opens the help desk's chat: an icon for the bar, or a link within a text. */
@Component({
  selector: 'apertura-mesa-de-ayuda',
  imports: [IconComponent],
  template: `
    @if (enlace) {
      <button type="button" class="sumate" (click)="goToMesaAyuda()">Mesa de ayuda</button>
    } @else {
      <button type="button" class="boton-barra" aria-label="Mesa de ayuda" (click)="goToMesaAyuda()"><app-icon name="chat" /></button>
    }
  `,
})
export class MesaDeAyudaComponent extends Paso {
  private readonly onBoarding = inject(OnBoardingService);
  private readonly media = inject(MediaService);

  /**
   * The transform lets the bare attribute `enlace` count as true, although Angular passes it as an
   * empty string.
   */
  @Input({ transform: booleanAttribute }) enlace = false;

  /**
   * The address is requested on each tap, not when the button is created.
   */
  readonly goToMesaAyuda = this.accion(() => this.media.openWebsite(this.onBoarding.getURLMesaAyuda()));
}
