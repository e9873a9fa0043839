/*
 * Shows the monthly raffle chances of the user's company. The constructor makes the single
 * request, and its answer fills `chances`, from which the getters derive the month and the list of
 * concepts. Until then, and after a failure, `chances` is an empty object, so whatever reads it
 * has to cope with missing fields.
 */
import { Component, inject } from '@angular/core';
import { SETTINGS } from '../../settings';
import { MediaService } from '../core/media/media.service';
import { ModalComponent } from '../core/modal/modal.component';
import { PopupService } from '../core/popup/popup.service';
import { HtmlDirective } from '../core/screen/html.directive';
import { IconComponent } from '../core/screen/icon.component';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { monthName } from '../shared/formats/fechas';
import { LeidoComponent } from '../shared/leido/leido.component';
import { itemsDe } from '../shared/list/listas';
import { Chances, ChancesResource } from './chances.resource';

@Component({
  imports: [HtmlDirective, IconComponent, LeidoComponent, ModalComponent, ScreenComponent],
  templateUrl: './views/chances.html',
  styles: `
    .chances {
      min-height: 1.45em;
      font-size: 40px;
      font-weight: 650;
    }
    .conceptos {
      display: grid;
      gap: 8px;
      align-self: stretch;
      max-height: 40vh;
      overflow: auto;
      text-align: left;
    }
    [aria-expanded='true'] app-icon {
      rotate: 180deg;
    }
  `,
})
export class ChancesCtrl {
  private readonly popups = inject(PopupService);
  readonly media = inject(MediaService);
  /**
   * `new URL` throws on a relative address, so the setting must be absolute or the screen can't be
   * created.
   */
  readonly sorteo = new URL(SETTINGS.rafflePage);

  chances: Chances = {};
  mostrarDetalle = false;
  informacion = false;

  constructor() {
    const pedido = inject(ChancesResource).getChancesMensual({ idDidivi: inject(UserService).user.idDidiviEmpresa });
    // An answer without `chances` falls back to the empty object, while a failed request is shown
    // in a popup.
    whileShown()(pedido).then(
      (answer) => (this.chances = answer?.chances ?? {}),
      (fallo) => this.popups.failure(fallo),
    );
  }

  /**
   * Cuts off the four digits of the year: '201911' gives '11'. Without a date, `monthName`
   * receives an empty string.
   */
  get mes(): string {
    return monthName(String(this.chances.fecha ?? '').slice(4));
  }

  get conceptos() {
    return itemsDe(this.chances.conceptos);
  }
}
