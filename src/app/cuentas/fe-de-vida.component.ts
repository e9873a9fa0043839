/*
 * Decides from the month stored on the device whether the reminder shows, and stores the current
 * month when the customer confirms that it is done. Months count from 0 both when saved and when
 * compared, so March is 2 in both places.
 */
import { Component, Input, inject } from '@angular/core';
import { AvisosService } from '../avisos';
import { logFailure } from '../core/log';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { today } from '../shared/calendar/dates';
import { DiaPipe } from '../shared/formats/fechas';

const recordatorio =
  'Recordá que todos los meses deberás presentar tu fe de vida para el cobro de tu pensión o jubilación.<br>El próximo mes te lo volveremos a recordar.';

/** 0 for January. */
const esteMes = () => Number(today().slice(5, 7)) - 1;

/** Reminds a pensioner of the monthly proof of life, unless "Ya la hice" was ticked this month. */
@Component({
  selector: 'cuentas-fe-de-vida',
  imports: [DiaPipe],
  templateUrl: './views/fe-de-vida.html',
  styles: ':host { display: contents } .boton { padding-inline: 8px }',
})
export class FeDeVidaComponent {
  private readonly avisos = inject(AvisosService);
  private readonly popups = inject(PopupService);
  readonly navigation = inject(NavigationService);

  @Input({ required: true }) fechaPago!: string;

  /**
   * Stays false until the stored month has been read, and also if reading fails, so the reminder
   * doesn't flash up and vanish.
   */
  visible = false;

  constructor() {
    this.avisos.getAvisoFeVida().then(
      (aviso) => (this.visible = !aviso || Number(aviso.mesAviso) !== esteMes()),
      (fallo) => logFailure('Proof of life reminder', fallo),
    );
  }

  async yaLaHice(tilde: { checked: boolean }): Promise<void> {
    if (!tilde.checked) return;
    try {
      if (!(await this.popups.confirm(recordatorio, '', ['Cancelar', 'Aceptar']))) return;
      // Saved before hiding: if saving fails, the reminder stays on view.
      await this.avisos.guardarAvisoFeVida(esteMes());
      this.visible = false;
    } catch (fallo) {
      logFailure('Proof of life reminder', fallo);
    } finally {
      // Runs after a cancel, a success and a failure alike, so the box is clear again and the next
      // tap is once more a tick.
      tilde.checked = false;
    }
  }
}
