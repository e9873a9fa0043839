/*
 * Building this screen stores the seen flag at once, even when the wallet isn't active. QRHomeCtrl
 * reads the flag before it navigates here and passes the result as `showQRInstructions`, so this
 * write doesn't hide the instructions on the current visit.
 */
import { Component, inject } from '@angular/core';
import { NavigationService, screenParams } from '../../core/navigation/navigation.service';
import { ScreenComponent } from '../../core/screen/screen.component';
import { ModoLogoComponent } from '../../shared/modo/logo.component';
import { WalletService } from './wallet.service';

/** How to scan, or why this device can't pay yet. */
@Component({ imports: [ModoLogoComponent, ScreenComponent], templateUrl: '../views/onboarding.html' })
export class QROnboardingCtrl {
  private readonly params = screenParams<'qr-onboarding'>();
  readonly navigation = inject(NavigationService);
  readonly isWalletActive = this.params.walletStatus === 'activo';
  readonly puedeComenzar = this.isWalletActive && this.params.showQRInstructions;

  constructor() {
    inject(WalletService).setHasSeenOnboarding();
  }
}
