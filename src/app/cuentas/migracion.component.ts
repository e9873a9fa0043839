/*
 * Shows the bank's picture in a modal and follows its link on a tap. The link is either a web
 * address, which the media service opens, or the name of a screen, which is looked up before
 * navigating. Both ways end by closing the modal, whose `oculto` event then tells the parent
 * through `cerrado`.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { AvisoMigracion } from '../adhesion';
import { MediaService, isWebPage } from '../core/media/media.service';
import { ModalComponent } from '../core/modal/modal.component';
import { NavigationService } from '../core/navigation/navigation.service';
import { whileShown } from '../core/while-shown';

/** Notice with a picture from the bank. A tap on it may open a web page or a screen. */
@Component({
  selector: 'cuentas-migracion',
  imports: [ModalComponent],
  template: `
    <app-modal chico titulo="Aviso" [abierto]="abierto" (oculto)="cerrado.emit()">
      <button type="button" (click)="seguir()"><img [src]="'data:image/png;base64,' + aviso.imagen" alt="Aviso del banco" /></button>
    </app-modal>
  `,
  styles: ':host { display: contents } button { padding: 0; background: none; cursor: pointer } img { display: block; width: 100% }',
})
export class MigracionComponent {
  private readonly media = inject(MediaService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  @Input({ required: true }) aviso!: AvisoMigracion;
  @Output() readonly cerrado = new EventEmitter<void>();

  abierto = true;

  async seguir(): Promise<void> {
    const url = String(this.aviso.url ?? '');
    if (isWebPage(url)) {
      this.media.openWebsite(url);
    } else {
      const state = await this.whileShown(this.navigation.screenNamed(url));
      // A name that matches no screen leads nowhere, but the notice still closes.
      if (state) this.navigation.go(state);
    }
    // `cerrado` isn't emitted here, so that closing by tap and closing by the modal's own means
    // share one path.
    this.abierto = false;
  }
}
