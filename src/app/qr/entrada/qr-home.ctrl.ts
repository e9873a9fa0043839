import { inject } from '@angular/core';
import { errorBody } from '../../core/http/error-body';
import { AccesoModo } from '../../core/modo/acceso-modo';
import { NavigationService } from '../../core/navigation/navigation.service';
import { whileShown } from '../../core/while-shown';
import { WalletMODOService } from '../wallet-modo.service';
import { WalletService } from './wallet.service';

/** Handles the QR buttons of the login and of the home. */
export class QRHomeCtrl {
  private readonly service = inject(WalletMODOService);
  private readonly wallet = inject(WalletService);
  private readonly acceso = inject(AccesoModo);
  private readonly navigation = inject(NavigationService);
  private readonly whileShown = whileShown();

  async scanQR(fromHome: boolean): Promise<void> {
    // A logged-in customer without an active wallet on this device can activate one first.
    if (fromHome) return this.acceso.qrModo();
    const walletStatus = await this.whileShown(this.service.tieneBilleteraActivaPublico()).catch((fallo) =>
      this.navigation.go('qr-error', { error: errorBody(fallo) }),
    );
    if (!walletStatus) return;
    const seen = this.wallet.hasSeenOnboarding();
    if (seen && walletStatus === 'activo') this.navigation.go('qr-scan');
    else this.navigation.go('qr-onboarding', { walletStatus, showQRInstructions: !seen });
  }
}
