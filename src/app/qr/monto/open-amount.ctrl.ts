/*
 * Lets the payer type the amount and, on continuing, collects what depends on it: rewards and the
 * cards' plans. These are stored with the amount in `tipeado`, which the next screen prefers over
 * the data from the reading. The getters work out the warnings again from the current amount,
 * while the requests wait until the payer continues.
 */
import { Component, inject } from '@angular/core';
import { errorBody } from '../../core/http/error-body';
import { toCents } from '../../core/money';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { ScreenComponent } from '../../core/screen/screen.component';
import { whileShown } from '../../core/while-shown';
import { EnterAmountComponent } from '../../shared/enter-amount/enter-amount.component';
import { FormatDecimalPipe, formatDecimal } from '../../shared/formats/importes';
import { FormsModule } from '../../shared/form/forms.module';
import { itemsDe } from '../../shared/list/listas';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { Pago, fueraDeRango, paymentDe, precioDe, qrStatus, signoDe } from '../pago';
import { WalletMODOService } from '../wallet-modo.service';
import { limiteSuperado } from './medios';

/** The payer types the amount that the merchant has left open. */
@Component({
  imports: [EnterAmountComponent, FormatDecimalPipe, FormsModule, ModoLogoComponent, ScreenComponent],
  templateUrl: '../views/open-amount.html',
})
export class ModoQROpenAmountCtrl {
  private readonly service = inject(WalletMODOService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  readonly pago = screenParams<'modo-qr-open-amount'>().pago;
  readonly payment = paymentDe(this.pago);
  readonly signo = signoDe(this.payment.currency);
  readonly conRango = qrStatus(this.payment) === 'estatico-rango';

  /**
   * From hundredths to units: 150050 becomes 1500.5. A price that is NaN starts the field at 0.
   */
  amount = precioDe(this.pago) / 100 || 0;

  /** Only a warning here: the customer can go on, but the next screen doesn't accept the payment. */
  get limiteSuperado(): string {
    const hayOtra = itemsDe(this.pago.info.supportedAccounts).length > 1;
    // The bare name is the imported function, not this getter. With one account or none, undefined
    // selects its default ending.
    return limiteSuperado(this.payment, hayOtra ? 'pero podés seleccionar otro.' : undefined);
  }

  get fueraDeRango(): string | undefined {
    const { minAmount, maxAmount } = this.payment;
    // Typed units are converted to hundredths, as the range check expects.
    const limite = fueraDeRango(this.payment, toCents(this.amount));
    if (limite === 'maximo') return `El monto máximo para pagar es de ${this.signo} ${formatDecimal(maxAmount)}`;
    return limite ? `El monto mínimo para pagar debe ser mayor o igual a ${this.signo} ${formatDecimal(minAmount)}` : undefined;
  }

  readonly continueOpen = oneAtATime(async () => {
    try {
      // The payment is copied, so a failure leaves this screen's data as it was.
      this.navigation.go('modo-qr-amount', { pago: { ...this.pago, tipeado: await this.consultar(this.amount) } });
    } catch (fallo) {
      // The typed amount goes along to the error screen, without rewards or plans.
      this.navigation.go('qr-error', { error: errorBody(fallo), pago: { ...this.pago, tipeado: { centavos: toCents(this.amount) } } });
    }
  });

  private async consultar(importe: number): Promise<Pago['tipeado']> {
    const { qr, info } = this.pago;
    const { status, installmentsFinancingEnable: financia } = this.payment;
    const centavos = toCents(importe);
    // With neither bank financing nor an open amount, nothing is requested.
    if (!financia && status !== 'OPEN') return { centavos };
    // An open code without financing stops after the rewards. If this request fails, the plans
    // aren't requested and `continueOpen` shows the error.
    const rewards = (await this.whileShown(this.service.getPromocionesQR(importe, qr)))?.rewards;
    if (!financia) return { centavos, rewards };
    // Cards without an id are left out, and numeric ids become text, as the request requires.
    const idTarjetas = itemsDe(info.allCards).flatMap(({ cardId }) => (cardId ? String(cardId) : []));
    // An empty answer is stored as an empty object so that `planesDe` finds no plans; with
    // undefined it would go back to those from the reading, which weren't requested for this
    // amount.
    return { centavos, rewards, financiacion: (await this.whileShown(this.service.sendCardInfoQR(idTarjetas, importe, qr))) ?? {} };
  }
}
