import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { EventService } from '../events/event.service';
import { leaveToAlert } from './untold';

@Injectable({ providedIn: 'root' })
export class ConnectivityMonitor {
  private readonly platform = inject(Platform);
  private readonly network = this.platform.network;
  private readonly events = inject(EventService);

  /**
   * Whether the next connection failure is reported. False from one failure until its alert has opened, so that several get
   * only one alert.
   */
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

  /** Reports a failed download of code. The event depends on the reason: no connection, a new build on the server, or another error. */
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

/**
 * Whether the download for an `import()` or a `@defer` block has failed. Angular's error for `@defer` has a code; for
 * `import()` each browser has its own message.
 */
export const isLostCode = (failure: unknown): boolean =>
  (failure as { code?: unknown } | null)?.code === -750 ||
  /dynamically imported module|module script|JavaScript MIME/.test(String(failure));
