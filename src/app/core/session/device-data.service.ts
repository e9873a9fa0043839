import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../config/env';
import { SqliteWrapService } from '../database/sqlite-wrap.service';

/** What the bank wants to know of the device and the application at every login. */
export interface DeviceData {
  version: string;
  /** Version of the fraud-detection collector. */
  sdkVersionLink: string;
  navegador: string;
  sistemaOperativo: string;
  tecnologia: 'compilada' | 'WEB';
  plataforma?: string;
  conCrosswalk: boolean;
  semillaPresente: boolean;
  semillaMigrada: boolean;
  semillaMigracionErr: boolean;
  fabricante?: string;
  modelo?: string;
  esVirtual?: boolean;
}

@Injectable({ providedIn: 'root' })
export class DeviceDataService {
  private readonly platform = inject(Platform);
  private readonly database = inject(SqliteWrapService);
  /** Started ahead of the login, because it downloads a library. */
  private readonly navegador = browser();

  readonly conCrosswalk = navigator.userAgent.toLowerCase().includes('crosswalk');
  /** The local database could not be opened, or an old seed could not be moved into it. */
  semillaMigracionErr = false;

  async gather(): Promise<DeviceData> {
    const [device, navegador, seed] = await Promise.all([this.platform.device(), this.navegador, this.seed()]);
    const { isNative } = this.platform;
    return {
      version: ENV.version.version,
      sdkVersionLink: ENV.linkURL.SDK_VERSION,
      navegador,
      sistemaOperativo: `${device.platform}/${device.version}`,
      tecnologia: isNative ? 'compilada' : 'WEB',
      plataforma: device.uuid,
      conCrosswalk: this.conCrosswalk,
      ...seed,
      ...(isNative ? { fabricante: device.manufacturer, modelo: device.model, esVirtual: device.isVirtual } : {}),
    };
  }

  /** Whether an older version has left a mobile-key seed in key-value storage. */
  private isThereASeed(): boolean {
    return this.platform.storage.get('seed') !== null;
  }

  /** A seed record that can't be read in time must not keep the customer out: the bank is told that there is none. */
  private async seed(): Promise<Pick<DeviceData, 'semillaPresente' | 'semillaMigrada' | 'semillaMigracionErr'>> {
    const { semillaMigracionErr } = this;
    try {
      const semillaMigrada = this.database.existsSeed(await this.database.getSeed());
      return { semillaPresente: this.isThereASeed() || semillaMigrada, semillaMigrada, semillaMigracionErr };
    } catch {
      return { semillaPresente: false, semillaMigrada: false, semillaMigracionErr: true };
    }
  }
}

async function browser(): Promise<string> {
  const bowser = await import('bowser').catch(() => undefined);
  const { name = '', version = '' } = bowser?.default.getParser(navigator.userAgent).getBrowser() ?? {};
  return `${name}/${version}`;
}
