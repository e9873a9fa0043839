/*
 * Lists the accounts enrolled to collect DEBINs and lets the customer remove one. The list is
 * loaded on opening; a removal asks for confirmation, sends the change and then updates the same
 * list.
 */
import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../../core/connectivity/untold';
import { NavigationService } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { AvisosDebin } from '../avisos-debin.service';
import type { CuentaDebin } from '../debin.model';
import { DebinResource } from '../debin.resource';
import { DebinService } from '../debin.service';

const PREGUNTA =
  'Al desadherir esta cuenta perderás el historial de DEBIN guardados y vinculados a la misma. ¿Deseas avanzar de todos modos?';

@Component({
  imports: [ListadoComponent, ScreenComponent],
  templateUrl: './views/adhesiones-debin.html',
})
export class AdhesionesDebinCtrl {
  private readonly resource = inject(DebinResource);
  private readonly debin = inject(DebinService);
  private readonly avisos = inject(AvisosDebin);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  readonly cuentas = new Listado<CuentaDebin>();

  constructor() {
    void this.cuentas.cargar(() => this.debin.cargarCuentasAdheridas());
  }

  readonly desadherirCuenta = oneAtATime(async ({ id }: CuentaDebin) => {
    if (!(await this.whileShown(this.popups.confirm(PREGUNTA, '', ['NO', 'SI'])))) return;
    // Uses the same request as the enrolment, with "BV" where that sends "AV". No address goes
    // with it, and `guardaEmail` is false.
    const baja = this.resource.modificacionDeAdhesionDebin({ email: null, idCuenta: id, guardaEmail: false, codigoModificacion: 'BV' });
    // The list update has its own `catch`, so a failed reload is not reported as a failed removal,
    // which the bank has already accepted by then. The update is not awaited: `desadherirCuenta`
    // finishes without waiting for the new list.
    await this.whileShown(baja).then(
      () => void this.cuentas.quitar((cuenta) => cuenta.id === id, this.debin.cargarCuentasAdheridas()).catch(keepFromAlert),
      (fallo) => void this.avisos.mostrarAviso(fallo),
    );
  });
}
