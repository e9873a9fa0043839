/*
 * Turns a chosen payment into the texts of the summary, for use before and after paying. The
 * pagado input changes the label and the currency sign and hides the promotion. Values that do not
 * apply come out false or undefined, so the template can leave them out.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { formatCents } from '../../core/money';
import { HtmlDirective } from '../../core/screen/html.directive';
import { DatoComponent } from '../../shared/dato/dato.component';
import { formatDecimal } from '../../shared/formats/importes';
import { ModoMedioPagoFormatPipe } from '../../shared/formats/modo';
import { IconoTarjetaComponent } from '../../shared/modo/imagen-tarjeta.component';
import { cuotasEnTexto } from '../../shared/modo/medios';
import type { Cifra } from '../modo-wallet.resource';
import { PagoElegido, centavosDe, cobroDe, enCuotas, paymentDe, qrStatus, rewardDe, signoDe } from '../pago';

/** All data of a payment, before it is confirmed and after it is paid. */
@Component({
  selector: 'qr-resumen',
  imports: [DatoComponent, HtmlDirective, IconoTarjetaComponent, ModoMedioPagoFormatPipe],
  host: { class: 'formulario' },
  templateUrl: '../views/resumen.html',
  styles: '.con-imagen { display: flex; align-items: center; gap: 14px; overflow-wrap: anywhere }',
})
export class ResumenComponent {
  @Input({ required: true }) pago!: PagoElegido;
  @Input({ transform: booleanAttribute }) pagado = false;

  /**
   * Computed again on each read, so it follows changes of either input without stored state.
   */
  get resumen() {
    const { pago, pagado } = this;
    const payment = paymentDe(pago);
    const { centavos, cuotas } = cobroDe(pago);
    const signo = signoDe(payment.currency, pagado ? 'u$d' : undefined);
    // "Monto Total" needs instalment data and an unpaid code that is not one of the two dynamic
    // kinds; otherwise the label is "Monto".
    const esTotal = !pagado && cuotas && !['dinamico', 'dinamico-cuotas'].includes(qrStatus(payment));
    // Rates need a plan or a cashier's answer, a payment in instalments and a total cost of at
    // least 1. A cost of 12.5 shows both rates, 0.5 hides both, and a missing cost becomes NaN,
    // which fails the comparison.
    const conCostos = !!(pago.plan ?? pago.cajero) && enCuotas(cuotas) && Number(cuotas?.totalFinancialCost) >= 1;
    // Checks for null rather than falsiness, so a rate of 0 is still shown next to a cost that
    // qualifies.
    const tasa = (valor?: Cifra) => conCostos && valor != null && `${formatDecimal(valor)}%`;
    // Hide the promotion after the payment. Hide it also if the cashier has set the amount, because it was calculated before.
    const reward = pagado || pago.cajero ? undefined : rewardDe(pago, pago.medio);
    return {
      comercio: payment.merchantName,
      rotulo: esTotal ? 'Monto Total' : 'Monto',
      monto: `${signo} ${formatCents(centavos)}`,
      propina: centavosDe(payment.tip) > 0 && `${signo} ${formatDecimal(payment.tip)} (incluida en el total)`,
      reintegro: reward && `${signoDe(reward.currency)}\u00a0${formatDecimal(reward.totalRewardAmount)}`,
      cuotas: cuotasEnTexto(cuotas),
      cft: tasa(cuotas?.totalFinancialCost),
      tna: tasa(cuotas?.annualNominalRate),
    };
  }
}
