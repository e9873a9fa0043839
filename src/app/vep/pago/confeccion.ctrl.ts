/*
 * Lets the customer choose the account that pays a slip. The slip, the list it came from and
 * perhaps an earlier choice arrive as screen parameters; the customer's accounts are loaded on
 * creation. Moving on passes all of this to the confirmation, and going back reopens the list with
 * its own parameters.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { DiaPipe } from '../../shared/formats/fechas';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { importeDe, monedas } from '../datos';

/** Shows a slip, and asks for the account that pays it. */
@Component({
  imports: [CuentaComponent, DatoComponent, DiaPipe, FormsModule, ScreenComponent],
  templateUrl: '../views/confeccion.html',
})
export class ConfeccionPagoVEPCtrl {
  private readonly params = screenParams<'banca.pagosVEP.pagoVEP'>();
  private readonly navigation = inject(NavigationService);

  readonly pago = this.params.pago;
  readonly importe = importeDe(this.pago);
  readonly cuentas = new Listado<CuentaPropia>();
  /**
   * Already set when the customer comes back from the confirmation to edit, because that screen
   * returns all its parameters.
   */
  cuentaOrigen = this.params.cuentaOrigen;

  constructor() {
    const propias = inject(CuentasPropiasService);
    void this.cuentas.cargar(() => propias.getCuentas('consultarVep'));
  }

  /**
   * A USD slip accepts an account with `moneda` 2 or "2". A slip with no currency, or one outside
   * `monedas` such as EUR, accepts none.
   */
  readonly admite = ({ opera, moneda }: CuentaPropia) => !!opera && String(moneda) === monedas[this.pago.moneda ?? '']?.deCuenta;

  /** The bank's remark below an account. For a slip of the CERA kind every account shows it, but can still be chosen. */
  readonly nota = ({ isAptoSolicitud, mensajeSolicitud }: CuentaPropia) =>
    isAptoSolicitud && Number(this.pago.esTipoCERA) !== 1 ? undefined : mensajeSolicitud;

  continuar(): void {
    // The `!` checks nothing at run time: an account must be chosen before this is called.
    this.navigation.go('banca.pagosVEP.detallePagoVEP', { ...this.params, cuentaOrigen: this.cuentaOrigen! });
  }

  readonly volver = () => this.navigation.go('banca.pagosVEP.VEP-GeneradoUsuario-PagosPendientes', this.params.lista);
}
