/*
 * Asks the device for its position and turns a failure into a marked fallback, so callers check
 * `locationNotFound` instead of catching. A successful answer is stored with the user, where a
 * later failure finds it.
 */
import { Injectable, inject } from '@angular/core';
import { Platform, Position } from '../../../platform/platform';
import { LoadingService } from '../../core/popup/loading.service';
import { UserService } from '../../core/user/user.service';

export interface Ubicacion extends Position {
  /** The device gave no position: this is the last known one, or else the centre of Buenos Aires. */
  locationNotFound?: true;
}

const WAIT = 15_000;

@Injectable({ providedIn: 'root' })
export class LocationService {
  private readonly platform = inject(Platform);
  private readonly loading = inject(LoadingService);
  private readonly users = inject(UserService);

  /** Never rejects. */
  async getLocation(): Promise<Ubicacion> {
    // Outside the native app `hide` stays undefined, and the `finally` block has nothing to close.
    const hide = this.platform.isNative ? this.loading.show('Localizando...', WAIT) : undefined;
    try {
      const { latitude, longitude } = await this.platform.position({ maximumAge: 3000, timeout: WAIT });
      this.users.saveLastRememberedLocation({ latitude, longitude });
      return { latitude, longitude };
    } catch {
      return { ...this.users.user.lastRememberedLocation, locationNotFound: true };
    } finally {
      // Runs on success and on failure, before the caller gets the result.
      hide?.();
    }
  }
}
