import { Injectable, NgZone, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { loadSheets } from '../modal/modal.component';
import { wait } from '../wait';
import { ScreenChanges } from './screen-changes';
import { StateCatalog } from './state-catalog';

/** Leaves the screen its first moment, and the processor a breath between downloads. */
const PAUSE = 30;

/**
 * Once a screen stands, fetches the code of those it is likely to lead to: the screens beside it in its branch, and the
 * first screen of each branch beside it. The login adds the frame and the home, the frame its menu's entries.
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

  /** These come before what was wanted earlier. */
  want(states: string[]): void {
    this.wanted = [...new Set([...states, ...this.wanted])].filter((name) => !this.asked.has(name));
    if (!this.fetching) void this.zone.runOutsideAngular(() => this.fetch());
  }

  /** One at a time, so that a slow line stays free for what the customer asks for. */
  private async fetch(): Promise<void> {
    this.fetching = true;
    // First of all what tells of a lost connection, and what every field opens.
    await import('../popup/create-alert').catch(() => undefined);
    await loadSheets().catch(() => undefined);
    while (this.wanted.length && this.network.isOnline()) {
      await wait(PAUSE);
      const name = this.wanted.shift()!;
      this.asked.add(name);
      // Whoever enters the screen is told.
      await this.catalog.loadFirst(name).catch(() => (this.wanted = []));
    }
    this.fetching = false;
  }
}
