import { Injectable, NgZone, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { loadSheets } from '../modal/modal.component';
import { wait } from '../wait';
import { ScreenChanges } from './screen-changes';
import { StateCatalog } from './state-catalog';

/** Milliseconds before each download, so that the screen and the processor are not blocked. */
const PAUSE = 30;

/**
 * After each change of screen, downloads the code of the screens that probably follow: those in the same branch, and the first
 * screen of each neighbouring branch. The login adds the logged-in frame and the home, the frame adds the entries of its menu.
 */
@Injectable({ providedIn: 'root' })
export class Prefetch {
  private readonly changes = inject(ScreenChanges);
  private readonly catalog = inject(StateCatalog);
  private readonly network = inject(Platform).network;
  private readonly zone = inject(NgZone);
  private readonly asked = new Set<string>();
  private wanted: string[] = [];
  private fetching = false;

  start(): void {
    this.changes.landed.subscribe((state) => this.want([...(state === 'login' ? ['banca'] : []), ...this.catalog.beside(state)]));
  }

  /** Puts these states before those that still wait. */
  want(states: string[]): void {
    this.wanted = [...new Set([...states, ...this.wanted])].filter((name) => !this.asked.has(name));
    if (!this.fetching) void this.zone.runOutsideAngular(() => this.fetch());
  }

  /** One at a time, so that a slow connection stays free for the customer's own requests. */
  private async fetch(): Promise<void> {
    this.fetching = true;
    // First the alert, which has to report a lost connection, and the sheets that many fields open.
    await import('../popup/create-alert').catch(() => undefined);
    await loadSheets().catch(() => undefined);
    while (this.wanted.length && this.network.isOnline()) {
      await wait(PAUSE);
      const name = this.wanted.shift()!;
      this.asked.add(name);
      // Stop without a message: the customer gets one when opening the screen.
      await this.catalog.loadFirst(name).catch(() => (this.wanted = []));
    }
    this.fetching = false;
  }
}
