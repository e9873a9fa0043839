/*
 * Loads a person's employees as soon as the screen is built, and starts a payment for the one
 * chosen. The choice is wrapped in a new `Pago`, which the form, the detail and the signature then
 * hand on as a parameter.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { Listado } from '../../shared/list/listado';
import { ListadoComponent } from '../../shared/list/listado.component';
import { TandasComponent } from '../../shared/list/tandas.component';
import { Beneficiario, BeneficiarioTextoComponent, CuentasBeneficiariosService, sinCargar } from '../../transferencias';
import { tipoPago } from './pago';

/** The employees of a person. */
@Component({
  imports: [BeneficiarioTextoComponent, InformacionComponent, ListadoComponent, ScreenComponent, TandasComponent],
  templateUrl: '../views/listado-beneficiarios.html',
})
export class ListadoBeneficiariosHaberesCtrl {
  private readonly navigation = inject(NavigationService);
  readonly beneficiarios = new Listado<Beneficiario>();

  constructor() {
    // Injected here and not inside the callback below, since `inject` works only while the class
    // is being constructed. If the service gives no answer, `?.` passes `undefined` to the list
    // instead of throwing.
    const cuentas = inject(CuentasBeneficiariosService);
    const { tipoTransf } = tipoPago;
    void this.beneficiarios.cargar(async () => (await cuentas.cuentasTercerosGenerico({ tipoTransf }))?.cuentasTerceros);
  }

  goPago(cuentaDestino: Beneficiario): void {
    this.navigation.go('banca.pago-haberes.pago', { data: { ...sinCargar(), cuentaDestino, montoCompleto: null, conceptoIngresado: '' } });
  }
}
