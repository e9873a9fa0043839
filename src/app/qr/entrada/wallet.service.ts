import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

const KEY = 'hasSeenQROnboarding';

/** Remembers that the introduction was shown on this device, to any customer. */
@Injectable({ providedIn: 'root' })
export class WalletService {
  private readonly storage = inject(Platform).storage;

  readonly hasSeenOnboarding = () => !!this.storage.get<boolean>(KEY);
  readonly setHasSeenOnboarding = () => this.storage.set(KEY, true);
}
