import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';

const KEY = 'hasSeenQROnboarding';

/** Whether the introduction has shown on this installation, to whomever. */
@Injectable({ providedIn: 'root' })
export class WalletService {
  private readonly storage = inject(Platform).storage;

  readonly hasSeenOnboarding = () => !!this.storage.get<boolean>(KEY);
  readonly setHasSeenOnboarding = () => this.storage.set(KEY, true);
}
