import { Component, EventEmitter, Output, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { NavigationService } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { InputBase } from '../../shared/form/input-base';
import { Listado } from '../../shared/list/listado';
import { itemsDe } from '../../shared/list/listas';
import { VacioComponent } from '../../shared/list/vacio.component';
import { BilleterasResource, ConsentimientoSolicitado, CuentaVinculada } from '../billeteras.resource';
import { LogoComponent } from '../logo.component';
import type { Origen } from './ingreso-dinero';
import { OrigenTextoComponent } from './origen-texto.component';

/** The field that asks where the money comes from: first for the institution, then for the account in it. */
@Component({
  selector: 'origen-ingreso',
  imports: [IconComponent, LogoComponent, ModalComponent, OrigenTextoComponent, VacioComponent],
  templateUrl: '../views/origen.html',
  styles: '.clave { font-size: min(15px, 3.6vw) }',
  host: { campo: '' },
})
export class OrigenComponent extends InputBase<Origen> {
  private readonly resource = inject(BilleterasResource);
  private readonly navigation = inject(NavigationService);
  readonly rows = itemsDe;

  /** Emits when the institutions have been loaded, if there are any. */
  @Output() readonly cargados = new EventEmitter<void>();

  readonly consentimientos = new Listado<ConsentimientoSolicitado>();
  /** The institution that was tapped last. */
  consentimiento?: ConsentimientoSolicitado;
  eligeInstitucion = false;
  eligeCuenta = false;

  /** Reloads the list and clears the choice each time: the linked accounts may have changed on the outside page. */
  async openModalOrigen(): Promise<void> {
    if (this.value) this.set(null);
    this.eligeInstitucion = true;
    await this.consentimientos.cargar(async () => (await this.resource.getConsentimientosSolicitados())?.consentimientosSolicitados);
    if (this.consentimientos.items.length) return this.cargados.emit();
    // Without institutions, open the screen for linked accounts, unless the request failed or the customer has closed the sheet.
    if (this.consentimientos.estado === 'fallido' || !this.eligeInstitucion) return;
    this.cerrar();
    this.navigation.go('banca.billeteras.cuentasAsociadas');
  }

  showCbuModal(consentimiento: ConsentimientoSolicitado): void {
    this.consentimiento = consentimiento;
    this.eligeCuenta = true;
  }

  selectCbu(cuenta: CuentaVinculada): void {
    this.set({ consentimiento: this.consentimiento!, cuenta });
    this.cerrar();
  }

  cerrar(): void {
    this.eligeCuenta = this.eligeInstitucion = false;
  }
}
