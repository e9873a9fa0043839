/*
 * Runs the form for one salary and passes the filled `data` on to the detail. The currency of the
 * employee's account decides which source accounts are offered and which daily limit applies.
 * Loaded answers are kept in the same `data` object as the customer's entries, so a return from
 * the detail finds both.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { SaldoService } from '../../shared/comprobaciones/saldo.service';
import { tipoHablado } from '../../shared/cuenta/cuenta-texto.component';
import { CuentaComponent } from '../../shared/cuenta/cuenta.component';
import { DatoComponent } from '../../shared/dato/dato.component';
import { FormsModule } from '../../shared/form/forms.module';
import { LeidoComponent } from '../../shared/leido/leido.component';
import { Limite, MontoComponent } from '../../shared/monto/monto.component';
import { Carga, FechaPagoComponent, ObservacionComponent, limiteDiario, monedaDe, numeroFormateado } from '../../transferencias';
import { tipoPago } from './pago';

/** A person's form for one salary, in the currency of the employee's account. */
@Component({
  imports: [
    CuentaComponent,
    DatoComponent,
    FechaPagoComponent,
    FormsModule,
    LeidoComponent,
    MontoComponent,
    ObservacionComponent,
    ScreenComponent,
  ],
  templateUrl: '../views/pago-haberes.html',
})
export class PagoHaberesCtrl {
  private readonly saldos = inject(SaldoService);
  private readonly navigation = inject(NavigationService);

  readonly data = screenParams<'banca.pago-haberes.pago'>().data;
  readonly destino = this.data.cuentaDestino;
  /**
   * Falls back to `$` when the account gives no currency.
   */
  readonly moneda = monedaDe(this.destino) || '$';
  readonly numero = numeroFormateado(this.destino);
  readonly tipoHablado = tipoHablado(this.destino.tipoCuenta);
  private readonly carga = new Carga(tipoPago, this.data);
  /**
   * Initializers run from top to bottom, and `leerLimite` reads `data` and `moneda`, so both must
   * stay above this line. The value is `undefined` until the limits are known.
   */
  limite = this.leerLimite();

  constructor() {
    // Request only what is missing: the customer may return to a form that was left before all answers arrived.
    if (!this.data.diaPagoLong) void this.carga.fechas();
    // The first reading found no limits, so the field has to be set again once they arrive.
    if (!this.data.limites) void this.carga.limites().then(() => (this.limite = this.leerLimite()));
    if (!this.data.cuentaOrigen) this.carga.cuentas(({ simboloMoneda }) => simboloMoneda === this.moneda);
  }

  /**
   * The `!` marks rely on the form having an account and an amount by now. If the balance check
   * doesn't return true, the customer stays on the form.
   */
  readonly continuar = oneAtATime(async () => {
    const { data } = this;
    if (!(await this.saldos.confirmarSaldo(data.cuentaOrigen!.saldo, data.montoCompleto!))) return;
    this.navigation.go('banca.pago-haberes.detalle', { data });
  });

  /** The daily limit, without its cents. */
  private leerLimite(): Limite | undefined {
    // Rounding down keeps the shown maximum from exceeding the real one: 5000.50 becomes 5000.
    // Without a limit for this currency the result stays `undefined`.
    const limite = limiteDiario(this.moneda, this.data.limites);
    return limite && { ...limite, maximo: Math.floor(limite.maximo!) };
  }
}
