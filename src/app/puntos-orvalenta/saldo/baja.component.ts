/*
 * Offers the action to leave a programme, and runs it from the warning to the return to the
 * accounts. The texts and the resource come from the programas entry that the programa input
 * selects, so one component serves points and miles. A refusal of the warning ends the action
 * before a request is made.
 */
import { Component, Injector, Input, inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { IconComponent } from '../../core/screen/icon.component';
import { whileShown } from '../../core/while-shown';
import { AccionesComponent } from '../../shared/acciones/acciones.component';
import { Clave, programas } from '../programas';

/** The menu with which a member leaves a reward programme, in the bar of the balance screen. */
@Component({
  selector: 'programa-baja',
  imports: [AccionesComponent, IconComponent],
  template: `
    <app-acciones [etiqueta]="programas[programa].baja.etiqueta">
      <button type="button" class="fila" (click)="darDeBaja()"><app-icon name="remove" /><span>Dar de baja adhesión</span></button>
    </app-acciones>
  `,
})
export class BajaComponent {
  /**
   * The resource depends on an input, which is not set yet while the fields are initialised, so
   * the injector is kept for the tap.
   */
  private readonly injector = inject(Injector);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly programas = programas;

  @Input({ required: true }) programa!: Clave;

  readonly darDeBaja = oneAtATime(async () => {
    const { nombre, baja, resource } = programas[this.programa];
    const advertencia = `Se eliminará la adhesión al programa ${nombre}. Al hacerlo perderá ${baja.perdida}.<br>¿Desea Continuar?`;
    if (!(await this.whileShown(this.popups.confirm(advertencia, 'Dar de Baja', ['Cancelar', 'Continuar'])))) return;
    try {
      await this.whileShown(this.injector.get(resource).baja());
      // Points have an exito text and show it before the navigation; miles have none and go
      // straight to the accounts.
      if (baja.exito) await this.whileShown(this.popups.inform(baja.exito, 'Baja exitosa'));
      this.navigation.go('banca.cuentas');
    } catch (fallo) {
      // With a reason from the bank the title is the programme's own, 'Error' for points and
      // 'Aviso' for miles. Without one it is 'Aviso' for both.
      void this.popups.failure(fallo, undefined, reasonOf(fallo) ? baja.tituloRechazo : 'Aviso');
    }
  });
}
