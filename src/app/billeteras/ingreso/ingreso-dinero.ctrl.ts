/*
 * Collects the source, destination, amount and note of a deposit in one `data` object and passes
 * it to the shared confirmation screen. That object comes back as a parameter when the customer
 * returns, so the form reopens filled in. The limit is not part of it and is loaded separately, as
 * soon as a destination account is known.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { today } from '../../shared/calendar/dates';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../../shared/cuenta/cuentas-propias.service';
import { DateFieldComponent } from '../../shared/calendar/date-field.component';
import { FormsModule } from '../../shared/form/forms.module';
import { latestOnly } from '../../shared/latest-only';
import { Listado } from '../../shared/list/listado';
import { Limite, MontoComponent } from '../../shared/monto/monto.component';
import { ContratoResource } from '../../shared/resources/contrato.resource';
import { limiteDe } from '../../transferencias';
import { BilleterasResource } from '../billeteras.resource';
import { describirIngreso } from './describir-ingreso';
import type { IngresoDinero } from './ingreso-dinero';
import { OrigenComponent } from './origen.component';

/** Transfers money from the customer's account at another bank or wallet to one of their peso accounts at this bank. */
@Component({
  imports: [CuentaComponent, DateFieldComponent, FormsModule, MontoComponent, OrigenComponent, ScreenComponent],
  templateUrl: '../views/ingreso-dinero.html',
})
export class BilleterasIngresoDineroCtrl {
  private readonly resource = inject(BilleterasResource);
  private readonly cuentasPropias = inject(CuentasPropiasService);
  private readonly contrato = inject(ContratoResource);
  private readonly ultimoLimite = latestOnly();
  private readonly navigation = inject(NavigationService);
  readonly hoy = today();

  /**
   * Without parameters the form starts empty, and null means that there is no amount yet.
   */
  readonly data: IngresoDinero = screenParams<'banca.billeteras.ingresoDinero'>().data ?? {
    montoCompleto: null,
    conceptoIngresado: '',
  };
  readonly cuentas = new Listado<CuentaPropia>(() => this.cuentasPropias.getCuentas('trfCtasPropias'));
  limite?: Limite;

  constructor() {
    // A form that comes back with an account has no limit yet, so it is requested again here.
    if (this.data.cuentaDestino) void this.cargarLimite();
  }

  /**
   * Leaves out accounts in dollars only by their symbol 'U$S'; an account with any other symbol is
   * accepted.
   */
  readonly esDestino = ({ simboloMoneda }: CuentaPropia) => simboloMoneda !== 'U$S';

  setCuentaDestino(cuenta: CuentaPropia): void {
    this.data.cuentaDestino = cuenta;
    // The request doesn't depend on the account, so a limit that has been loaded serves for all of
    // them. While there is none, each new choice asks again.
    if (!this.limite) void this.cargarLimite();
  }

  continuar(): void {
    // `describirIngreso` requires both accounts and the amount, so the form must be complete
    // before this is called.
    this.navigation.go('banca.transferencias.detalleMismoBanco', { confirmacion: describirIngreso(this.data, this.resource) });
  }

  /** If the bank sends no limit, there is no maximum, unlike in a transfer. */
  private async cargarLimite(): Promise<void> {
    // A failed request counts as no answer, so it neither shows an error nor blocks the form.
    const limites = await this.ultimoLimite(this.contrato.getLimite({ componente: 'ingresarDinero' }).catch(() => undefined));
    const limite = limiteDe('$', limites);
    // The whole limit object is kept only if it has an amount. One of 5000 is kept, while a
    // missing or zero amount leaves `limite` undefined.
    this.limite = limite.limite ? limite : undefined;
  }
}
