/*
 * Checks the typed CUIT, sends the registration and shows its result on a separate screen.
 * Refusals take the same way as successes: the answer is turned into a message and an icon, and
 * both travel as parameters to 'banca.pagosVEP.detalleAdhesionContribuyente'.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../core/config/const-core';
import { codeOf, evenIfRefused, outcome, reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { UtilTransferenciaService } from '../../shared/comprobaciones/util-transferencia.service';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { FormsModule } from '../../shared/form/forms.module';
import { CuitComponent, nuevoCuit } from '../cuit.component';
import { VEPResource } from '../vep.resource';

/** The form that registers a contributor ("adhesión"): the customer can then pay this contributor's slips. */
@Component({
  imports: [CuitComponent, FormsModule, ScreenComponent, TextoHastaDirective],
  templateUrl: '../views/adhesion.html',
})
export class AdhesionVEPCtrl {
  private readonly resource = inject(VEPResource);
  private readonly util = inject(UtilTransferenciaService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  readonly data = screenParams<'banca.pagosVEP.VEP-Adhesion'>().data;
  /**
   * Also stored in `data`, so that `volver` hands back what was typed.
   */
  readonly cuitAdh = (this.data.cuitAdh ??= nuevoCuit());

  readonly adherir = oneAtATime(async () => {
    const cuit = this.cuitAdh.conGuiones;
    const { referenciaAdh = '' } = this.data;
    if (!this.util.validarCuit(cuit))
      return void this.popups.inform(`El CUIT ${cuit} ingresado es incorrecto. Por favor reingréselo.`, 'CUIT ');
    // A refusal has to arrive here as a value. If it were thrown, the lines below couldn't turn it
    // into a result.
    const respuesta = await this.whileShown(evenIfRefused(this.resource.adherirContribuyente({ cuit, referencia: referenciaAdh.trim() })));
    const adherido = outcome(respuesta) === 'done';
    // The bank's own text comes first. Without one, a success shows no text and anything else the
    // generic error.
    const mensajeVEP = reasonOf(respuesta) ?? (adherido ? '' : CONST_CORE.mensajeError.generico);
    // In this answer, the code 2 is a notice instead of an error.
    const icono = adherido ? '0' : codeOf(respuesta) === 2 ? '2' : '1';
    this.navigation.go('banca.pagosVEP.detalleAdhesionContribuyente', { mensajeVEP, icono });
  });

  /**
   * `data` still holds any contributors loaded before, so the list can reappear without a new
   * request.
   */
  readonly volver = () => this.navigation.go('banca.pagosVEP.VEP-AFIP-Contribuyentes', { data: this.data });
}
