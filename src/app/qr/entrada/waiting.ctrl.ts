/*
 * Requests the payment data of the scanned code as soon as the screen starts, then moves on by
 * itself. A closed code goes straight to the choice of the payment method, and another status
 * first asks for the amount.
 */
import { Component, OnInit, inject } from '@angular/core';
import { errorBody } from '../../core/http/error-body';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { whileShown } from '../../core/while-shown';
import { WalletMODOService } from '../wallet-modo.service';

/** Shows while the bank reads the scanned code. */
@Component({
  host: { class: 'ion-page' },
  template: '<main class="contenido centrado"><p class="subtitulo" role="status">Esperá mientras procesamos el código QR.</p></main>',
  styles: ':host { background: var(--fondo) } main { padding-top: 32vh }',
})
export class QRWaitingCtrl implements OnInit {
  private readonly service = inject(WalletMODOService);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();
  private readonly qr = screenParams<'qr-waiting'>().qr;

  async ngOnInit(): Promise<void> {
    const { qr, navigation } = this;
    try {
      const info = await this.whileShown(this.service.getInfoQR(qr));
      // An answer without payment data leads to the error screen with no error body; a failed
      // request passes one.
      if (!info?.paymentPCTInformationResponse) return navigation.go('qr-error');
      const cerrado = info.paymentPCTInformationResponse.status === 'CLOSED';
      // The code travels with its data because later requests send it again.
      navigation.go(cerrado ? 'modo-qr-amount' : 'modo-qr-open-amount', { pago: { qr, info } });
    } catch (fallo) {
      navigation.go('qr-error', { error: errorBody(fallo) });
    }
  }
}
