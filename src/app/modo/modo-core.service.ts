import { Injectable, inject } from '@angular/core';
import { Platform } from '../../platform/platform';
import { ModoTokenDBService } from '../core/modo/modo-token-db.service';
import { whileInSession } from '../core/session/session-end';
import type { Cuenta } from '../core/user/user.model';
import { UserService } from '../core/user/user.service';

/** Part of a request that identifies this device's wallet. */
export interface ConToken {
  tokenBilletera: string;
}

export const cbuDe = ({ cbu }: Cuenta): string => String(cbu ?? '').replace('-', '');

/** The device's and the customer's data for requests of the wallet and of QR payments. */
@Injectable({ providedIn: 'root' })
export class ModoCoreService {
  private readonly platform = inject(Platform);
  private readonly tokens = inject(ModoTokenDBService);
  private readonly users = inject(UserService);
  private readonly whileInSession = whileInSession();

  /** Returns an empty text if the device has no wallet. */
  getTokenBilleteraMODO(): Promise<string> {
    return this.whileInSession(this.tokens.getToken());
  }

  /** The wallet's token, as part of a request's body. */
  async token(): Promise<ConToken> {
    return { tokenBilletera: await this.getTokenBilleteraMODO() };
  }

  async getFingerprint() {
    const device = await this.platform.device();
    return {
      ip: null,
      user_agent: null,
      timeStamp: new Date().toISOString(),
      hardwareId: this.platform.installedOn === 'android' ? device.uuid : device.serial,
      // The wallet network requires a position, and gets the same one for every customer.
      modoGeolocalization: { latitude: -18.011775864280644, longitude: -70.24436930849632 },
      deviceModel: device.model,
      deviceName: null,
      osName: device.platform,
      osVersion: device.version,
      osId: null,
      language: 'Spanish',
      wifiSsid: null,
      celltowerId: null,
      localizationAreaId: null,
      compromised: null,
      emulator: device.isVirtual,
    };
  }

  /** The CBUs of the checking and savings accounts in pesos. */
  filtrarCBUCuentasPermitidas(): string[] {
    const permitida = ({ moneda, tipo, cbu }: Cuenta) => Number(moneda) === 1 && [0, 1].includes(Number(tipo ?? NaN)) && cbu;
    return (this.users.user.cuentas ?? []).filter(permitida).map(cbuDe);
  }
}
