/*
 * Lists the operators whose signature is still missing, for a user who can only look. The request
 * starts while the controller is being built, and the Listado holds its outcome. The company data
 * comes from the user, not from screen parameters, so the screen can open without any.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../core/navigation/navigation.service';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { TitleCasePipe } from '../shared/formats/textos';
import { Listado } from '../shared/list/listado';
import { ListadoComponent } from '../shared/list/listado.component';
import { ResultComponent } from '../shared/result/result.component';
import { Firmante, PrimerIngresoResource } from './primer-ingreso.resource';

/** Shows an operator who can't sign which signatures the company still needs. */
@Component({
  imports: [ListadoComponent, ResultComponent, ScreenComponent, TitleCasePipe],
  templateUrl: './views/tyc-firmantes-pendientes.html',
})
export class TyCFirmantesPendientesCtrl {
  readonly navigation = inject(NavigationService);
  readonly pendientes = new Listado<Firmante>();

  constructor() {
    const resource = inject(PrimerIngresoResource);
    const { firmaPrimerIngreso: firma } = inject(UserService).user;
    // Without company data no request is made and the list stays as it was created. An empty
    // answer gives undefined to the list instead of throwing.
    if (firma) void this.pendientes.cargar(async () => (await resource.findPendientesDeFirma(firma))?.operadoresPendienteDeFirma);
  }
}
