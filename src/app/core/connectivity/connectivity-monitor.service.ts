import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { EventService } from '../events/event.service';
import { leaveToAlert } from './untold';

@Injectable({ providedIn: 'root' })
export class ConnectivityMonitor {
  private readonly platform = inject(Platform);
  private readonly network = this.platform.network;
  private readonly events = inject(EventService);

  /** Armed, the next connection trouble is reported; disarmed until its alert has opened, so that a burst shows one. */
  control = true;

  isOnline(): boolean {
    return this.network.isOnline();
  }

  isOffline(): boolean {
    return !this.isOnline();
  }

  startWatching(): void {
    this.network.onChange((online) => {
      if (online) this.events.broadcast('connection:connected');
      else this.report('connection:disconnected');
    });
  }

  /** A part of the application could not be downloaded: for want of a connection, or for good, as under a new build. */
  async reportLost(failure: unknown): Promise<void> {
    if (this.isOffline()) this.report('connection:disconnected');
    else if (await this.platform.app.needsReload(failure)) this.events.broadcast('application:incomplete');
    else this.report('connection:error');
  }

  report(trouble: 'connection:error' | 'connection:disconnected', failure: unknown = trouble): void {
    leaveToAlert(failure);
    if (!this.control) return;
    this.control = false;
    this.events.broadcast(trouble);
  }
}

/** Whether an `import()` or a `@defer` block has failed: each browser has words for the one, Angular a code for the other. */
export const isLostCode = (failure: unknown): boolean =>
  (failure as { code?: unknown } | null)?.code === -750 ||
  /dynamically imported module|module script|JavaScript MIME/.test(String(failure));
