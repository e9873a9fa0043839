/*
 * Creates a payment intention for the scanned code and polls it until the cashier has finished. A
 * final answer with an amount above zero is added to the payment and opens the detail screen. A
 * failure, a timeout or an answer without an amount sets pollingError instead. The flag cancelado
 * is shared by the loop and the exits, so that leaving stops both further polls and late
 * navigation.
 */
import { Component, OnDestroy, OnInit, inject } from '@angular/core';
import { reasonOf } from '../../core/http/outcome';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { HtmlDirective } from '../../core/screen/html.directive';
import { ScreenComponent } from '../../core/screen/screen.component';
import { stopwatch } from '../../core/stopwatch';
import { wait } from '../../core/wait';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import type { Poll } from '../modo-wallet.resource';
import { centavosDe, sinEleccion, tipoDe } from '../pago';
import { WalletMODOService } from '../wallet-modo.service';

const PAUSA_MS = 3500;
/**
 * Counted from the creation of the intention, so a slow creation takes nothing from it.
 */
const LIMITE_MS = 90_000;

/** Waits for the cashier, who sets the final amount and the instalments at the till. */
@Component({
  imports: [HtmlDirective, ModoLogoComponent, ScreenComponent],
  templateUrl: '../views/polling.html',
})
export class ModoQRPaymentPollingCtrl implements OnInit, OnDestroy {
  private readonly service = inject(WalletMODOService);
  private readonly navigation = inject(NavigationService);
  private readonly pago = screenParams<'modo-payment-polling-sp-v2'>().pago;
  readonly tipo = tipoDe(this.pago.medio);

  pollingError = false;
  /** The bank's reason for the error. */
  motivo?: string;
  /** True once the customer leaves: a late answer opens no screen. Taps set it at once, because the component is destroyed later. */
  private cancelado = false;

  async ngOnInit(): Promise<void> {
    // The void makes the catch return undefined, so a failure continues below like a missing
    // answer, with its reason kept in motivo.
    const cajero = await this.esperarAlCajero().catch((fallo) => void (this.motivo = reasonOf(fallo)));
    // Must come before the navigation, because a poll already under way can still answer after the
    // customer has left.
    if (this.cancelado) return;
    if (centavosDe(cajero?.montoTotal) > 0) this.navigation.go('modo-payment-detail', { pago: { ...this.pago, cajero } });
    else this.pollingError = true;
  }

  ngOnDestroy(): void {
    this.cancelado = true;
  }

  cancelarPolling(): void {
    this.cancelado = true;
    this.navigation.go('login');
  }

  readonly goBack = () => {
    this.cancelado = true;
    this.navigation.go('modo-qr-amount', { pago: sinEleccion(this.pago) });
  };

  /**
   * Gives the final poll, or undefined if there is no id, the time is up or the customer has left.
   * Failed requests reject and end the loop without another try.
   */
  private async esperarAlCajero(): Promise<Poll | undefined> {
    const { qr, medio } = this.pago;
    const metodoPago = { tipo: medio.type, id: medio.type === 'CARD' ? medio.cardId : undefined };
    const id = (await this.service.crear({ qr, metodoPago }))?.id;
    if (id == null) return undefined;
    const pasado = stopwatch();
    for (;;) {
      await wait(PAUSA_MS);
      // Checked after the pause and before the request. A poll sent at 87.5 s is therefore still
      // accepted if its answer comes after 90 s.
      if (this.cancelado || pasado() >= LIMITE_MS) return undefined;
      const poll = await this.service.polling(id);
      // An empty list means that nothing is due any more. A missing list does not count as empty,
      // so the wait goes on even if an amount is present.
      if (Array.isArray(poll?.due) && !poll.due.length) return poll;
    }
  }
}
