/*
 * Shows the price and lets the payer pick a card or account, plus a plan where the card has
 * several. Choosing a method loads its plans, the plan feeds back into the amount and into
 * `isValid`, and `continue` hands the whole selection to the next screen. The lists of methods are
 * computed once, when the screen is built, from the payment received as a parameter.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject } from '@angular/core';
import { ModalComponent } from '../../core/modal/modal.component';
import { formatCents } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { IconComponent } from '../../core/screen/icon.component';
import { ScreenComponent } from '../../core/screen/screen.component';
import { FormatDecimalPipe } from '../../shared/formats/importes';
import { CuantosPipe } from '../../shared/formats/textos';
import { FormsModule } from '../../shared/form/forms.module';
import { CuentaListItemComponent } from '../../shared/modo/cuenta-list-item.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { SelectTarjetaListComponent } from '../../shared/modo/select-tarjeta-list.component';
import type { Plan } from '../modo-wallet.resource';
import { Medio, centavosDe, cobroDe, enCuotas, paymentDe, rewardDe, rewardsDe, signoDe } from '../pago';
import { CostosComponent } from './costos.component';
import { impedimento, isValid, mediosDe, planesDe } from './medios';

/** What is to be paid, and the choice of the card or account that pays it. */
@Component({
  imports: [
    CostosComponent,
    CuantosPipe,
    CuentaListItemComponent,
    FormatDecimalPipe,
    FormsModule,
    IconComponent,
    ModalComponent,
    ModoLogoComponent,
    NgTemplateOutlet,
    ScreenComponent,
    SelectTarjetaListComponent,
  ],
  templateUrl: '../views/amount.html',
  styleUrl: '../views/amount.css',
})
export class ModoQRAmountCtrl {
  private readonly navigation = inject(NavigationService);
  /**
   * The fields below are derived from this one in order, so it has to stay first, and `medios` has
   * to come before `impedimento`.
   */
  readonly pago = screenParams<'modo-qr-amount'>().pago;
  readonly payment = paymentDe(this.pago);
  readonly signo = signoDe(this.payment.currency);
  readonly medios = mediosDe(this.pago);
  /**
   * Methods listed as disabled don't count here: a payer who has nothing else gets the message
   * that no method is enabled.
   */
  readonly impedimento = impedimento(
    this.pago,
    [this.medios.tarjetasOrvalenta, this.medios.cuentasHabilitadas, this.medios.tarjetasOtros].some(({ length }) => length),
  );
  readonly hayPromos = rewardsDe(this.pago).length > 0;
  readonly hayPropina = centavosDe(this.payment.tip) > 0;
  /** The merchant's own instalments, unless the bank or the cashier will set others. */
  readonly cuotasDelComercio =
    enCuotas(this.payment.installments) && !this.payment.installmentsFinancingEnable && !this.payment.selectPaymentMethod
      ? this.payment.installments
      : undefined;

  medio?: Medio;
  /** The plans of the chosen card. */
  planes: Plan[] = [];
  /**
   * Undefined while the payer still has to pick among several plans, and for methods without
   * plans.
   */
  plan?: Plan;
  eligiendoPlan = false;
  ocultarSaldo = false;

  readonly enCuotas = enCuotas;
  readonly sinInteres = ({ totalFinancialCost }: Plan) => centavosDe(totalFinancialCost) === 0;
  readonly rewardDe = (medio?: Medio) => medio && rewardDe(this.pago, medio);
  /**
   * A typed amount goes back with the payment, so that the typing screen starts from it; otherwise
   * the payer scans again.
   */
  readonly goBack = () =>
    this.pago.tipeado ? this.navigation.go('modo-qr-open-amount', { pago: this.pago }) : this.navigation.go('qr-scan');

  get monto(): string {
    return formatCents(this.centavos);
  }

  get isValid(): boolean {
    return !!this.medio && isValid(this.pago, this.medio, this.plan);
  }

  /**
   * Recomputed with the current plan, because choosing one can change what is charged.
   */
  private get centavos(): number {
    return cobroDe({ ...this.pago, plan: this.plan }).centavos;
  }

  /** Chooses the payment method, or deselects it. */
  habilitarMedioPago(medio: Medio): void {
    // Written as a negation so that NaN is refused as well as zero.
    if (!(this.centavos > 0)) return;
    // Compares object identity, which works because `medios` is built once; rebuilding the lists
    // would break deselecting.
    this.medio = medio === this.medio ? undefined : medio;
    this.planes = this.medio ? planesDe(this.pago, medio) : [];
    this.eligiendoPlan = this.planes.length > 1;
    // A single plan is taken without asking, and no plans leave this undefined. With plans of 1, 3
    // and 6 instalments the picker opens and the plan stays undefined, so `isValid` is false until
    // the payer picks one.
    this.plan = this.eligiendoPlan ? undefined : this.planes[0];
  }

  seleccionarFormaPago(plan: Plan): void {
    this.plan = plan;
    this.eligiendoPlan = false;
  }

  closeModalFormaPago(): void {
    this.eligiendoPlan = false;
    // Closing without a plan also drops the card, which couldn't be paid with anyway. A plan
    // chosen earlier is kept together with its card.
    if (!this.plan) this.medio = undefined;
  }

  continue(): void {
    // Needs a chosen method; `isValid` is false without one.
    const pago = { ...this.pago, medio: this.medio!, plan: this.plan };
    // Where the cashier sets the final amount, the payment goes through polling before its detail
    // is shown.
    this.navigation.go(this.payment.selectPaymentMethod ? 'modo-payment-polling-sp-v2' : 'modo-payment-detail', { pago });
  }
}
