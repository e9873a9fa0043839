import { Component, inject } from '@angular/core';
import { outcome, reasonOrGeneric } from '../core/http/outcome';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { PrimerIngresoService } from '../core/session/primer-ingreso.service';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { TitleCasePipe } from '../shared/filters/textos';
import { ResultComponent } from '../shared/result/result.component';
import { Firmantes, PrimerIngresoResource } from './primer-ingreso.resource';

/** What came of a signature: others have yet to sign, or the company's banking is active. */
@Component({
  selector: 'tyc-final',
  imports: [ResultComponent, ScreenComponent, TitleCasePipe],
  templateUrl: './views/tyc-final.html',
})
export class TyCFinalCtrl {
  private readonly resource = inject(PrimerIngresoResource);
  private readonly popups = inject(PopupService);
  private readonly primerIngreso = inject(PrimerIngresoService);
  private readonly firma = inject(UserService).user.firmaPrimerIngreso;
  private readonly whileShown = whileShown();
  readonly navigation = inject(NavigationService);

  pendientes = screenParams<'banca.primer-ingreso.tyc-final'>().response;
  /** Only the bank's word that nobody is missing makes it so. */
  activada = false;
  rechazo?: string;

  constructor() {
    if (!this.pendientes && this.firma) void this.buscarPendientes(this.resource.findPendientesDeFirma(this.firma));
  }

  private async buscarPendientes(respuesta: Promise<Firmantes>): Promise<void> {
    try {
      this.pendientes = (await this.whileShown(respuesta)).operadoresPendienteDeFirma ?? null;
      this.activada = !this.pendientes;
      if (this.activada) this.primerIngreso.terminar();
    } catch (failure) {
      if (outcome(failure) === 'refused') this.rechazo = reasonOrGeneric(failure);
      else void this.popups.failure(failure);
    }
  }
}
