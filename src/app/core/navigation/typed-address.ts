import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { logFailure } from '../log';
import { screenIsFree } from '../screen/guard';
import { BackButton } from './back-button';
import { ScreenChanges } from './screen-changes';
import { StateCatalog } from './state-catalog';
import type { StateName } from './states';

/** The only address that opens its own screen when the application starts. With any other one, the login opens. */
const PUBLIC_ADDRESS = '/retiro-dinero-digDoc';

/** In a browser, an address typed while the application runs leads to its screen, and an unknown one to the login. */
@Injectable({ providedIn: 'root' })
export class TypedAddress {
  private readonly catalog = inject(StateCatalog);
  private readonly changes = inject(ScreenChanges);
  private readonly backButton = inject(BackButton);
  private readonly startAddress = inject(Platform).startAddress;

  /** Where the application begins. */
  get first(): StateName {
    return this.startAddress === PUBLIC_ADDRESS ? 'retiroDineroDigDoc' : 'login';
  }

  start(): void {
    addEventListener('hashchange', ({ newURL }) => {
      const address = new URL(newURL).hash.slice(1);
      if (!address) return;
      // Remove the entry that the typed address has added to the browser's history.
      history.back();
      this.follow(address).catch((failure) => logFailure('Typed address', failure));
    });
  }

  private async follow(address: string): Promise<void> {
    const visit = (await this.catalog.at(address)) ?? { state: 'login', params: {} };
    await screenIsFree();
    this.backButton.depart(() => this.changes.change({ ...visit, typed: true }));
  }
}
