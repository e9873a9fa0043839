import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../../core/config/env';

/** Data about the device, sent with account openings, registrations, new passwords and identity checks. */
export interface Fingerprint {
  deviceModel?: string;
  emulator?: boolean;
  hardwareId?: string;
  ip?: string | null;
  language: string;
  osName?: string;
  osVersion?: string;
  timestamp: number | null;
  version: string;
}

@Injectable({ providedIn: 'root' })
export class FingerprintService {
  private readonly platform = inject(Platform);

  /** A browser sends no data of its device. `ip` and `timestamp` differ between the flows. */
  async getFingerprint({ ip, timestamp }: Pick<Fingerprint, 'ip' | 'timestamp'>): Promise<Fingerprint> {
    const device = this.platform.isNative ? await this.platform.device() : undefined;
    return {
      deviceModel: device?.model,
      emulator: device?.isVirtual,
      hardwareId: device?.serial,
      ip,
      language: 'Spanish',
      osName: device?.platform,
      osVersion: device?.version,
      timestamp,
      version: ENV.version.version,
    };
  }
}
