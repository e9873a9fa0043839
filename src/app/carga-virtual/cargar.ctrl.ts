/*
 * Collects account, amount and identifier for a top-up and leads to its confirmation. The form
 * works on the carga object received from the previous screen, so what is entered travels with it
 * in either direction. Going on requires two checks in turn: the amount against the balance, then
 * a request to the bank. Accounts and the daily limit load on creation.
 */
import { Component, inject } from '@angular/core';
import { formatAmount, readAmount } from '../core/money';
import { NavigationService, screenParams } from '../core/navigation/navigation.service';
import { oneAtATime } from '../core/one-at-a-time';
import { ScreenComponent } from '../core/screen/screen.component';
import { UserService } from '../core/user/user.service';
import { whileShown } from '../core/while-shown';
import { TarjetaDebito } from '../shared/adhesiones/tarjeta-debito';
import { SaldoService } from '../shared/comprobaciones/saldo.service';
import { CuentaComponent } from '../shared/cuenta/cuenta.component';
import { CuentaPropia, CuentasPropiasService } from '../shared/cuenta/cuentas-propias.service';
import { DatoComponent } from '../shared/dato/dato.component';
import { NumberValidationDirective } from '../shared/directives/number-validation.directive';
import { FormsModule } from '../shared/form/forms.module';
import { HelpComponent } from '../shared/help/help.component';
import { InformacionComponent } from '../shared/informacion/informacion.component';
import { Listado } from '../shared/list/listado';
import { itemsDe } from '../shared/list/listas';
import { Limite, MontoComponent } from '../shared/monto/monto.component';
import { ContratoResource } from '../shared/resources/contrato.resource';
import { SelectorComponent } from '../shared/selector/selector.component';
import { montoDe, pesosDe, sinMonto } from './carga';
import { CargaVirtualResource } from './carga-virtual.resource';

/**
 * Sent with both the account request and the limit request.
 */
const componente = 'adhesionCargaCredito';

/** The form of a top-up. With `nueva`, the bank also saves the identifier, such as a phone number, for later top-ups ("adhesión"). */
@Component({
  imports: [
    CuentaComponent,
    DatoComponent,
    FormsModule,
    HelpComponent,
    InformacionComponent,
    MontoComponent,
    NumberValidationDirective,
    ScreenComponent,
    SelectorComponent,
  ],
  templateUrl: './views/cargar.html',
})
export class CargarCtrl {
  private readonly navigation = inject(NavigationService);
  private readonly saldos = inject(SaldoService);
  private readonly contrato = inject(ContratoResource);
  private readonly whileShown = whileShown();
  private readonly resource = inject(CargaVirtualResource);
  private readonly tarjeta = inject(TarjetaDebito);
  /**
   * Typed by one state, but the states for a new adhesion open this class too. They supply the
   * same two parameters.
   */
  private readonly params = screenParams<'banca.cargavirtual.cargar'>();

  readonly user = inject(UserService).user;
  readonly carga = this.params.carga;
  readonly nueva = this.params.nueva;
  readonly rubro = this.carga.rubro.codigoRubro;
  /**
   * Number turns a null amount into 0 and unreadable text into NaN, and neither is greater than 0,
   * so such entries are left out. An amount of '150000' cents gets the title '$ 1.500,00', while
   * the option's value remains the original entry with its code.
   */
  readonly montos = itemsDe(this.carga.empresa.importesPosibles)
    .filter(({ importe }) => Number(importe) > 0)
    .map((value) => ({ value, title: montoDe({ monto: value }) }));
  readonly cuentas = new Listado<CuentaPropia>();
  limite?: Limite;

  constructor() {
    const propias = inject(CuentasPropiasService);
    void this.cuentas.cargar(() => propias.getCuentas(componente, 'pesos'));
    // A failed request for the limit is ignored on purpose: the form then works without showing
    // one.
    if (this.user.tipo === 'persona') this.cargarLimite().catch(() => undefined);
  }

  /**
   * An account must be chosen before this runs, since its balance is read at once. The balance
   * comes first so that a declined confirmation sends no request. If the request fails, the
   * navigation below it is not reached.
   */
  readonly continuar = oneAtATime(async () => {
    const { carga, nueva } = this;
    if (!(await this.whileShown(this.saldos.confirmarSaldo(carga.cuenta!.saldo, pesosDe(carga))))) return;
    // This request is a check: top-ups are possible only while the bank returns the categories for this card.
    await this.whileShown(this.resource.getRubros({ numeroTarjeta: await this.tarjeta.numero }));
    this.navigation.go('banca.cargavirtual.adhesionCarga-detalle', { carga, nueva });
  });

  /**
   * For an existing adhesion, amount and account are cleared in the shared object, so the next
   * top-up does not start with them. For a new one, the data stays as entered.
   */
  readonly cancelar = (): void => {
    this.navigation.go('banca.cargavirtual.listado', { carga: Object.assign(this.carga, this.nueva ? {} : sinMonto) });
  };

  /**
   * Unlike cancelar, this leaves the entered data untouched in both cases.
   */
  readonly volver = () => this.navigation.go('banca.cargavirtual.listado', { carga: this.carga });

  private async cargarLimite(): Promise<void> {
    const { limites } = await this.whileShown(this.contrato.getLimite({ componente }));
    // The bank may list limits in several currencies. The accounts here are in pesos, so the first
    // entry with '$' counts.
    const limite = itemsDe(limites).find(({ monedaSimbolo }) => monedaSimbolo === '$')?.monto;
    // The same value is kept twice, as text to show and as a number for the maximum. Without a
    // value, limite stays undefined.
    if (limite) this.limite = { limite: formatAmount(limite), textoLimite: 'Límite diario', maximo: readAmount(limite) };
  }
}
