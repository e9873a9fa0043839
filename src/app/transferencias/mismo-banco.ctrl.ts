/*
 * Sets up a transfer between accounts of this bank on top of the shared transfer form. The
 * constructor starts the loads that the kind of transfer needs, and the template then filters
 * destinations by the chosen source: `esDestino` for own accounts, `destinos` for beneficiaries.
 * Both read the source from `datos`, so they follow it when it changes.
 */
import { Component, inject } from '@angular/core';
import { ScreenComponent } from '../core/screen/screen.component';
import { today } from '../shared/calendar/dates';
import { CuentaComponent } from '../shared/cuenta/cuenta.component';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';
import { FormsModule } from '../shared/form/forms.module';
import { MailsComponent } from '../shared/mails/mails.component';
import { MontoComponent } from '../shared/monto/monto.component';
import { BeneficiarioComponent } from './campos/beneficiario.component';
import { ObservacionComponent } from './campos/observacion.component';
import { Beneficiario, destinosDe } from './cuentas/beneficiario';
import { CuentasTercerosService } from './cuentas/cuentas-terceros.service';
import { TransferenciasCtrl } from './transferencias.ctrl';

/** Form for a transfer within the bank, to an own account or to somebody else's. */
@Component({
  imports: [BeneficiarioComponent, CuentaComponent, FormsModule, MailsComponent, MontoComponent, ObservacionComponent, ScreenComponent],
  templateUrl: './views/mismo-banco.html',
})
export class MismoBancoCtrl extends TransferenciasCtrl {
  private readonly cuentasTerceros = inject(CuentasTercerosService);

  readonly aTerceros = this.tipoTransferencia === 'terceroMismoBanco';

  constructor() {
    super();
    // The customer may have left the form before the limits had loaded.
    if (!this.datos.limites) this.cargarLimites();
    // Data that comes back already holds its lists and day; loading again would also reset
    // `diaPago` to today.
    if (this.vuelve) return;
    this.carga.cuentas();
    if (this.aTerceros) {
      void this.datos.listas!.beneficiarios.cargar(() => this.cuentasTerceros.getAll());
      void this.carga.fechas();
    } else {
      this.datos.diaPago = today();
    }
  }

  /**
   * An arrow function, so that it can be handed over as a filter without losing `this`. Before a
   * source is chosen no account with a currency symbol qualifies.
   */
  readonly esDestino = ({ id, simboloMoneda }: CuentaPropia): boolean => {
    const { cuentaOrigen } = this.datos;
    return id !== cuentaOrigen?.id && simboloMoneda === cuentaOrigen?.simboloMoneda;
  };

  get destinos(): Beneficiario[] {
    const { cuentaOrigen, listas } = this.datos;
    return cuentaOrigen ? destinosDe(cuentaOrigen, listas!.beneficiarios.items) : [];
  }
}
