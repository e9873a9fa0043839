import { Injector, inject, runInInjectionContext } from '@angular/core';
import { whileShown } from '../core/while-shown';

/**
 * Starts a QR payment; call it where `inject` works. The code is downloaded on the tap, so that the login and the home don't
 * wait for it.
 */
export async function pagarConQR(fromHome: boolean): Promise<void> {
  const injector = inject(Injector);
  const { QRHomeCtrl } = await whileShown()(import('./entrada/qr-home.ctrl'));
  await runInInjectionContext(injector, () => new QRHomeCtrl()).scanQR(fromHome);
}
