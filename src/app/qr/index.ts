import { Injector, inject, runInInjectionContext } from '@angular/core';
import { whileShown } from '../core/while-shown';

/** What a QR button does, where `inject` works. Its code comes with the tap: the login and the home show without it. */
export async function pagarConQR(fromHome: boolean): Promise<void> {
  const injector = inject(Injector);
  const { QRHomeCtrl } = await whileShown()(import('./entrada/qr-home.ctrl'));
  await runInInjectionContext(injector, () => new QRHomeCtrl()).scanQR(fromHome);
}
