import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { PopupService } from '../core/popup/popup.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { TitleCasePipe } from '../shared/filters/textos';
import { ResultComponent } from '../shared/result/result.component';
import { Firmante, PrimerIngresoResource } from './primer-ingreso.resource';

/** Tells an operator who can't sign whose signatures the company waits for. */
@Component({
  selector: 'tyc-firmantes-pendientes',
  imports: [ResultComponent, ScreenComponent, TitleCasePipe],
  templateUrl: './views/tyc-firmantes-pendientes.html',
})
export class TyCFirmantesPendientesCtrl {
  readonly navigation = inject(NavigationService);
  pendientes: Firmante[] = [];

  constructor() {
    const popups = inject(PopupService);
    const { firmaPrimerIngreso } = inject(UserService).user;
    if (!firmaPrimerIngreso) return;
    whileShown()(inject(PrimerIngresoResource).findPendientesDeFirma(firmaPrimerIngreso)).then(
      (respuesta) => (this.pendientes = respuesta?.operadoresPendienteDeFirma ?? []),
      (failure) => popups.failure(failure),
    );
  }
}
