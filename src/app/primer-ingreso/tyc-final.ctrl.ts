import { Component, inject } from '@angular/core';
import { keepFromAlert } from '../core/connectivity/untold';
import { logFailure } from '../core/log';
import { onBackButton } from '../core/navigation/back-button';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import type { FirmaPrimerIngreso } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { TitleCasePipe } from '../shared/formats/textos';
import { ResultComponent } from '../shared/result/result.component';
import { PrimerIngresoResource } from './primer-ingreso.resource';

/** The result of a signature: other operators still have to sign, or the company's banking is active. */
@Component({
  imports: [ResultComponent, ScreenComponent, TitleCasePipe],
  templateUrl: './views/tyc-final.html',
})
export class TyCFinalCtrl {
  private readonly resource = inject(PrimerIngresoResource);
  private readonly primerIngreso = inject(PrimerIngresoService);
  private readonly firma = inject(UserService).user.firmaPrimerIngreso;
  private readonly whileShown = whileShown();
  private readonly navigation = inject(NavigationService);

  pendientes = screenParams<'banca.primer-ingreso.tyc-final'>().response;
  /** Only true if the bank confirms that no signature is missing. */
  activada = false;

  readonly salir = () => this.navigation.go(this.activada ? 'banca.cuentas' : 'login');

  constructor() {
    onBackButton(this.salir);
    if (!this.pendientes && this.firma) void this.buscarPendientes(this.firma);
  }

  /** Requests the operators who still have to sign. A failure is not shown, because the signature itself was successful. */
  private async buscarPendientes(firma: FirmaPrimerIngreso): Promise<void> {
    try {
      this.pendientes = (await this.whileShown(this.resource.findPendientesDeFirma(firma))).operadoresPendienteDeFirma ?? null;
      this.activada = !this.pendientes;
      if (this.activada) this.primerIngreso.terminar();
    } catch (fallo) {
      keepFromAlert(fallo);
      logFailure('Other signers', fallo);
    }
  }
}
