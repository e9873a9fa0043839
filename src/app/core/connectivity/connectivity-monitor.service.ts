import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { EventService } from '../events/event.service';
import { leaveToAlert } from './untold';

@Injectable({ providedIn: 'root' })
export class ConnectivityMonitor {
  private readonly network = inject(Platform).network;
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

  /** A part of the application could not be downloaded. */
  reportLost(): void {
    this.report(this.isOnline() ? 'connection:error' : 'connection:disconnected');
  }

  report(trouble: 'connection:error' | 'connection:disconnected', failure: unknown = trouble): void {
    leaveToAlert(failure);
    if (!this.control) return;
    this.control = false;
    this.events.broadcast(trouble);
  }
}
