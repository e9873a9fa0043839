/*
 * Asks the customer to confirm the payment of a slip from the chosen account, and sends it to the
 * bank. If the creation yields an `entrega`, control passes to the second-factor screen with it.
 * Editing returns to the choice of account with the same parameters, so nothing has to be chosen
 * again.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { crearOAvisar } from '../../segundo-factor';
import { ConFirma, ConfirmacionComponent } from '../../shared/confirmacion/confirmacion.component';
import { VEPResource } from '../vep.resource';
import { ResumenComponent } from './resumen.component';

/** Shows a slip's payment for confirmation, and creates it. */
@Component({
  imports: [ConfirmacionComponent, ResumenComponent, ScreenComponent],
  template: `
    <app-screen titulo="Detalle de Pago" [volver]="editar">
      <app-confirmacion [firmantes]="{}" [editar]="editar" [cancelar]="cancelar" [confirmar]="pagar">
        <app-resumen-vep [pago]="params.pago" [cuenta]="params.cuentaOrigen" />
      </app-confirmacion>
    </app-screen>
  `,
})
export class DetallePagoVEPCtrl {
  private readonly resource = inject(VEPResource);
  private readonly navigation = inject(NavigationService);
  private readonly user = inject(UserService).user;
  private readonly crear = crearOAvisar();
  readonly params = screenParams<'banca.pagosVEP.detallePagoVEP'>();

  /**
   * While one request is under way, a second press sends nothing, so a double click creates one
   * payment.
   */
  readonly pagar = oneAtATime(async (conFirma: ConFirma) => {
    const { pago, cuentaOrigen } = this.params;
    const { esTipoCERA, nroFormulario } = pago;
    // The bank gets the whole slip back, with two of its fields repeated beside it. `conFirma`
    // becomes true for "s" and false for "n".
    const cuerpo = { volantePendienteDTO: pago, esTipoCERA, conFirma: conFirma === 's', nroFormulario, cuenta: cuentaOrigen.id };
    const entrega = await this.crear(this.resource.generarPagoVEP(cuerpo));
    // After a refusal there is no `entrega`, and the customer stays here.
    if (entrega) this.navigation.go('banca.pagosVEP.segundo-factor', { pago, cuentaOrigen, entrega });
  });

  readonly editar = () => this.navigation.go('banca.pagosVEP.pagoVEP', this.params);

  /**
   * A "persona" returns to the VEP menu with the contributors' data loaded so far; other users go
   * to their accounts.
   */
  readonly cancelar = () => {
    if (this.user.tipo === 'persona') this.navigation.go('banca.pagosVEP.VEP', { data: this.params.lista.consulta.data });
    else this.navigation.go('banca.cuentas');
  };
}
