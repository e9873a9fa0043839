/*
 * Sends the prepared deposit and chooses the way on from the result. Success opens the screen of
 * the deposited cheque, a refusal shows the reason and starts a new capture, and a failure that
 * was already reported leaves everything in place for another try. The deposit is the object held
 * by `DepositoService`, so changes made here are seen by the other screens of the flow.
 */
import { Component, inject } from '@angular/core';
import { CONST_CORE } from '../../../core/config/const-core';
import { alreadyReported } from '../../../core/http/error-body';
import { evenIfRefused, outcome, reasonOf } from '../../../core/http/outcome';
import { NavigationService } from '../../../core/navigation/navigation.service';
import { oneAtATime } from '../../../core/one-at-a-time';
import { PopupService } from '../../../core/popup/popup.service';
import { ScreenComponent } from '../../../core/screen/screen.component';
import { whileShown } from '../../../core/while-shown';
import { ConfirmacionComponent } from '../../../shared/confirmacion/confirmacion.component';
import { ChequesResource } from '../../cheques.resource';
import { ESTADO_FINAL } from '../estado-final';
import { OperadorService } from '../operador.service';
import { DatosDepositoComponent } from './datos-deposito.component';
import { DepositoService, solicitudDe } from './deposito.service';

const NO_SE_PUDO = 'No se pudo constituir el deposito';

/** Confirms a deposit and sends it at once: it needs no second factor. */
@Component({
  imports: [ConfirmacionComponent, DatosDepositoComponent, ScreenComponent],
  template: `
    <app-screen titulo="Digitalizar Cheque" [volver]="editar">
      <app-confirmacion [editar]="editar" [cancelar]="cancelar" [confirmar]="constituirDeposito">
        <app-datos-deposito [deposito]="deposito" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class ConfirmarDepositoCtrl {
  private readonly resource = inject(ChequesResource);
  private readonly service = inject(DepositoService);
  private readonly operador = inject(OperadorService);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  /**
   * The service's own object, not a copy: emptying `fotos` below empties them for the whole flow.
   */
  readonly deposito = this.service.deposito;
  readonly editar = () => this.navigation.go('banca.cheques.constituirdeposito');
  readonly cancelar = () => this.navigation.go('banca.cheques.menuChequeMovil');

  constructor() {
    // A deposit needs both sides, so without them the customer is sent back to the form at once.
    if (!this.service.conAmbosLados) this.editar();
  }

  readonly constituirDeposito = oneAtATime(async () => {
    const solicitud = solicitudDe(this.deposito, this.operador.esAdministrador);
    try {
      const respuesta = await this.whileShown(evenIfRefused(this.resource.constituirDeposito(solicitud)));
      // The bank can refuse within a successful response, for example with `errorCode` '-1', so
      // arriving here doesn't yet mean that the deposit was taken.
      if (outcome(respuesta) === 'refused') return await this.rechazado(NO_SE_PUDO, reasonOf(respuesta));
      // `||` rather than `??`, so that an empty message is replaced by the standard text too.
      const mensajeEstado = respuesta?.estado?.[0]?.mensaje || ESTADO_FINAL;
      // Drops the pictures once the bank has taken the cheque, so that the same one isn't offered
      // for sending again.
      this.deposito.fotos = {};
      this.navigation.go('banca.cheques.chequeDepositado', { mensajeEstado });
    } catch (fallo) {
      // `rechazado` discards the pictures. After a connection alert keep them, so that the customer can send them again.
      if (!alreadyReported(fallo)) await this.rechazado(reasonOf(fallo) ? '' : NO_SE_PUDO, reasonOf(fallo));
    }
  });

  /**
   * The general message stands in only for an undefined reason, as default parameters do.
   */
  private async rechazado(titulo: string, motivo: string = CONST_CORE.mensajeError.generico): Promise<void> {
    // The new capture starts only after the alert is closed, so the customer can read the reason
    // first. The account and type of operation are kept for the next cheque.
    await this.whileShown(this.popups.getAlert(motivo, titulo, [{ text: 'Ir al Inicio' }]));
    this.service.goToNuevaCaptura();
  }
}
