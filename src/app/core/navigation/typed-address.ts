import { Injectable, inject } from '@angular/core';
import { logFailure } from '../log';
import { screenIsFree } from '../screen/hold';
import { ScreenLoop } from './screen-loop';
import { StateCatalog } from './state-catalog';

/** In a browser, an address typed while the application runs leads to its screen, and an unknown one to the login. */
@Injectable({ providedIn: 'root' })
export class TypedAddress {
  private readonly catalog = inject(StateCatalog);
  private readonly loop = inject(ScreenLoop);

  start(): void {
    addEventListener('hashchange', ({ newURL }) => {
      const address = new URL(newURL).hash.slice(1);
      if (!address) return;
      // The application stays in its one entry of the browser's history.
      history.back();
      this.follow(address).catch((failure) => logFailure('Typed address', failure));
    });
  }

  private async follow(address: string): Promise<void> {
    const visit = (await this.catalog.at(address)) ?? { state: 'login', params: {} };
    await screenIsFree();
    await this.loop.change(visit);
  }
}
