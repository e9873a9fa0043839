/*
 * Prepares the wording of the screen that follows a decision on pending deposits. The list of
 * pending deposits passes the decision and the bank's results as screen parameters, and nothing is
 * requested here.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../../core/navigation/navigation.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { InformacionComponent } from '../../../shared/informacion/informacion.component';
import { ResultComponent } from '../../../shared/result/result.component';
import { ESTADO_FINAL } from '../estado-final';

/** The result of an administrator's decision, for each cheque. */
@Component({
  imports: [InformacionComponent, ResultComponent, ScreenComponent],
  templateUrl: './views/decididos.html',
})
export class AutorizarRechazarBatchCtrl {
  readonly navigation = inject(NavigationService);
  readonly ESTADO_FINAL = ESTADO_FINAL;
  readonly params = screenParams<'banca.cheques.autorizadoRechazadoBatch'>();
  /**
   * The parameters don't change while the screen is open, so the texts are chosen once. With
   * autorizado false, the title is "Cheques Anulados" and the state "RECHAZADO".
   */
  readonly decision = this.params.autorizado
    ? { titulo: 'Cheques Autorizados', nombre: 'autorización', estado: 'AUTORIZADO' }
    : { titulo: 'Cheques Anulados', nombre: 'anulación', estado: 'RECHAZADO' };
}
