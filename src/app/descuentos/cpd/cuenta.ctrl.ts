/*
 * First step in discounting paper cheques: the customer sees the reference rate and picks the
 * account that will receive the money. Opening the account field loads the accounts, and
 * submitting the form loads the cheques of the chosen one. The rate, the account and the cheques
 * then form the request that the next screens pass along. A failed load of either kind leads to
 * the shared error screen.
 */
import { Component, inject } from '@angular/core';
import { formatAmount } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasResource } from '../../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { CUENTAS, recibeDescuentos } from '../comun';
import { ChequeCpd, DescuentosResource } from '../descuentos.resource';

@Component({
  imports: [CuentaComponent, DatoComponent, FormsModule, ScreenComponent],
  template: `
    <app-screen titulo="Descuento CPD" [volver]="volver">
      <form class="formulario" (ngSubmit)="continuar(cuenta!)">
        <section class="tarjeta">
          <app-cuenta
            name="cuenta"
            required
            titulo="Selección de cuenta"
            tituloLista="Cuenta origen"
            [alAbrir]="cargarCuentas"
            [cuentas]="cuentas"
            [admite]="recibeDescuentos"
            [(ngModel)]="cuenta"
          />
        </section>
        <section class="tarjeta">
          <h2 class="subtitulo">Tasa de referencia</h2>
          <dl class="datos">
            <div dato="Tasa (T.N.A.)">{{ tasa }}%</div>
          </dl>
        </section>
        <app-botones [cancelar]="volver">Continuar</app-botones>
      </form>
    </app-screen>
  `,
})
export class CuentaCpdCtrl {
  private readonly resource = inject(DescuentosResource);
  private readonly cuentasResource = inject(CuentasPropiasResource);
  private readonly navigation = inject(NavigationService);
  private readonly popups = inject(PopupService);
  /**
   * Kept as a number for the request; the tasa field is only its formatted text for the template.
   * This field must come first, because tasa is computed from it during construction.
   */
  private readonly tasaCpd = screenParams<'banca.cheques.seleccionarCuentaCpd'>().tasaCpd;
  private readonly cheques = new Listado<ChequeCpd>();

  readonly tasa = formatAmount(this.tasaCpd);
  readonly recibeDescuentos = recibeDescuentos;
  readonly cuentas = new Listado<CuentaPropia>();
  cuenta?: CuentaPropia;

  readonly volver = () => this.navigation.go('banca.cheques.menuChequesFisicos');

  /**
   * Runs when the account field opens. It resolves to true only if there is at least one account.
   * With none it shows an alert and resolves to false, and after a failure it goes to the error
   * screen and also resolves to false.
   */
  readonly cargarCuentas = async () => {
    try {
      // Waits for the list to be updated before its length is read below.
      await this.cuentas.actualizar(this.cuentasResource.getAll(CUENTAS).then((r) => r?.cuentas));
      if (this.cuentas.items.length) return true;
      void this.popups.getAlert('Usted no tiene cuentas vinculadas al servicio.', 'Aviso', [{ text: 'Volver' }]);
    } catch (fallo) {
      this.navigation.go('banca.cheques.chequesError', { fallo });
    }
    return false;
  };

  /**
   * oneAtATime guards against a second submission while the cheques are still loading.
   */
  readonly continuar = oneAtATime(async (cuenta: CuentaPropia) => {
    const pedido = this.resource.getChequesCpd({ numeroCuenta: cuenta.cuentaFormateada, tipoCuenta: cuenta.tipo });
    try {
      // An answer without an array of cheques counts as an empty list, so it isn't treated as a
      // failure and the next screen still opens.
      await this.cheques.actualizar(pedido.then((r) => (Array.isArray(r?.cheques) ? r.cheques : [])));
      // The choice starts empty here, so picking an account again discards earlier ticks.
      const solicitud = { tasaCpd: this.tasaCpd, cuenta, cheques: this.cheques.items, elegidos: [] };
      this.navigation.go('banca.cheques.seleccionarChequesCpd', { solicitud });
    } catch (fallo) {
      this.navigation.go('banca.cheques.chequesError', { fallo });
    }
  });
}
