/*
 * Lets the customer switch accounts or cards on and off, in the editable copy that came with the
 * navigation. The original list stays beside it, so the two can be compared here and again at the
 * signature. Saving sends nothing to the bank: it only opens the confirmation.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormsModule } from '../../shared/form/forms.module';
import { InformacionComponent } from '../../shared/informacion/informacion.component';
import { CuentaListItemComponent } from '../../shared/modo/cuenta-list-item.component';
import { esFavorita } from '../../shared/modo/medios';
import { SelectTarjetaListComponent } from '../../shared/modo/select-tarjeta-list.component';
import type { Edicion } from './medios-pago.service';

/** Every account or every card, each with its switch. */
@Component({
  imports: [CuentaListItemComponent, FormsModule, InformacionComponent, ScreenComponent, SelectTarjetaListComponent],
  templateUrl: './views/agregar-quitar.html',
})
export class AgregarQuitarCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly edicion: Edicion = screenParams<'banca.modo.medios-pago.agregar-y-quitar'>();

  readonly cuentas = this.edicion.mediosPagoView.cuentas;
  readonly tarjetas = this.edicion.mediosPagoView.tarjetas;
  /**
   * The filled list decides the word: with two accounts and no cards it says 'cuenta'.
   */
  readonly minimo = `Debés seleccionar al menos una ${this.cuentas.length ? 'cuenta' : 'tarjeta'}.`;
  /** The customer came back from the confirmation, with changes. */
  readonly vuelve = JSON.stringify(this.edicion.mediosPagoSrc) !== JSON.stringify(this.edicion.mediosPagoView);
  readonly esFavorita = esFavorita;

  /**
   * Worked out at each read, so it follows the switches. The list of the other kind is empty and
   * adds nothing.
   */
  get quedaAlguna(): boolean {
    return [...this.cuentas, ...this.tarjetas].some(({ vinculada }) => vinculada);
  }

  guardar(): void {
    this.navigation.go('banca.modo.medios-pago.confirmar', this.edicion);
  }
}
