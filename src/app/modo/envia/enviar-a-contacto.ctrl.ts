/*
 * Collects the amount, the reason and the paying account of a transfer, or just the account when a
 * request is being paid, and hands them to the confirmation screen. The fields edit the one object
 * `envio`, which starts from the parameters so that nothing is lost when the customer returns to
 * edit. People are held to a maximum while they type, whereas companies are asked about their
 * balance when they continue.
 */
import { Component, inject } from '@angular/core';
import { errorGenerico } from '../../core/modo/error-generico';
import { toCents } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { UserService } from '../../core/user/user.service';
import { whileShown } from '../../core/while-shown';
import { SaldoService } from '../../shared/comprobaciones/saldo.service';
import { TextoHastaDirective } from '../../shared/directives/texto-hasta.directive';
import { EnterAmountComponent } from '../../shared/enter-amount/enter-amount.component';
import { saldoEnCentavos } from '../../shared/formats/modo';
import { FormsModule } from '../../shared/form/forms.module';
import { Listado } from '../../shared/list/listado';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { Opcion, SelectorComponent } from '../../shared/selector/selector.component';
import { Concepto, ConceptoService } from '../../transferencias';
import { SelectCuentaComponent } from '../campos/select-cuenta.component';
import { EnvioDinero, EnvioParams, VARIOS, destinatario, importe } from './envia.service';

/** The amount of a transfer, and the account that pays it. To pay a request, the customer chooses only the account. */
@Component({
  imports: [
    EnterAmountComponent,
    FormsModule,
    ModoLogoComponent,
    ScreenComponent,
    SelectCuentaComponent,
    SelectorComponent,
    TextoHastaDirective,
  ],
  templateUrl: './views/enviar-a-contacto.html',
  styles: '.pedido { font-size: 28px; font-weight: 650 }',
})
export class EnviarAContactoCtrl {
  private readonly conceptoService = inject(ConceptoService);
  private readonly saldos = inject(SaldoService);
  private readonly navigation = inject(NavigationService);
  private readonly errorGenerico = errorGenerico({ alEntrar: true });
  private readonly whileShown = whileShown();
  private readonly params: EnvioParams = screenParams<'banca.modo.envia.detalle-envio'>();

  readonly esPersona = inject(UserService).user.tipo === 'persona';
  readonly cupon = this.params.cupon;
  readonly destinatario = destinatario(this.params);
  readonly importePedido = importe(this.params);
  /**
   * The spread comes last, so values brought back from the confirmation replace the defaults. On a
   * first visit there are none, and the amount starts at 0.
   */
  readonly envio: EnvioDinero = { observacion: '', monto: 0, ...this.params.envioDinero };
  readonly conceptos = new Listado<Opcion<Concepto>>();

  constructor() {
    // The payment of a request is always sent with `VARIOS`, so there is no reason to choose and
    // no list to load.
    if (!this.cupon) void this.cargarConceptos();
  }

  /** A person's savings account can't be overdrawn. A company is asked for a confirmation in `continuar` instead. */
  get maximo(): number {
    if (!this.esPersona) return 99_999_999;
    const { cuentaOrigen } = this.envio;
    // `NaN` stands for "no balance to hold to": no account chosen yet, or one that isn't a savings
    // account. The fixed ceiling applies then. A savings balance of 150050 cents gives a maximum
    // of 1500.5.
    const saldo = cuentaOrigen?.accountType === 'SAVINGS' ? saldoEnCentavos(cuentaOrigen) : NaN;
    return Number.isNaN(saldo) ? 99_999_999.99 : saldo / 100;
  }

  /**
   * Compares whole cents, to keep decimal fractions from tipping the result. With a maximum of
   * 1500.5, an amount of 1500.5 passes and 1500.51 doesn't. An amount of 0 isn't reported, so the
   * empty form shows no error.
   */
  get sinSaldo(): boolean {
    return this.esPersona && this.envio.monto > 0 && toCents(this.envio.monto) > toCents(this.maximo);
  }

  readonly continuar = oneAtATime(async () => {
    // `maximo` ignores a company's balance, so the question is asked here. Declining it keeps the
    // customer on this screen with the data intact.
    if (!this.esPersona && !this.cupon) {
      const saldo = saldoEnCentavos(this.envio.cuentaOrigen!) / 100;
      if (!(await this.whileShown(this.saldos.confirmarSaldo(saldo, this.envio.monto)))) return;
    }
    // `envioDinero` comes after the spread so that the edited data replaces what arrived, while
    // `contacto` or `cupon` is carried along unchanged.
    this.navigation.go('banca.modo.envia.confirmar-envio', { ...this.params, envioDinero: this.envio });
  });

  private async cargarConceptos(): Promise<void> {
    await this.conceptos.cargar(this.conceptoService.getOpciones('transferenciaOnlineOtrosBancos'));
    const { items, fallo } = this.conceptos;
    // `cargar` leaves a failure in `fallo` instead of throwing it, so the list itself has to be
    // checked. A transfer can't go on without a reason, so an empty list counts as an error too.
    if (!items.length) return this.errorGenerico(fallo, 'banca.modo.home');
    const codigo = this.envio.concepto?.businessPK ?? VARIOS.codigo;
    // Swaps the reason brought back from the confirmation for the entry with the same code in the
    // fresh list. If a code appears twice, the last entry wins; if it doesn't appear, the reason
    // stays unset.
    this.envio.concepto = items.filter(({ value }) => value.businessPK === codigo).at(-1)?.value;
  }
}
