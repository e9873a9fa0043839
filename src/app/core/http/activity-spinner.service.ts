/*
 * Counts the requests under way and turns that into two broadcasts, to which this same class
 * listens to show and hide the overlay. A request must be reported as answered with the same
 * object that reported its start, since the set compares by identity.
 */
import { Injectable, inject } from '@angular/core';
import { EventService } from '../events/event.service';
import { LoadingService } from '../popup/loading.service';
import { holdTappedButton, releaseButtons } from '../screen/guard';
import { onSessionEnd } from '../session/session-end';

/** Shows the loading overlay 100 ms after the first request went out, until all have been answered or their session has ended. */
@Injectable({ providedIn: 'root' })
export class ActivitySpinner {
  private readonly events = inject(EventService);
  private readonly loading = inject(LoadingService);
  private readonly pending = new Set<object>();
  private timer?: ReturnType<typeof setTimeout>;
  private hide?: () => void;

  constructor() {
    this.events.on('activitySpinner:start', () => (this.hide = this.loading.show()));
    this.events.on('activitySpinner:stop', () => this.hide?.());
    onSessionEnd(() => this.stop());
  }

  requestStarted(request: object): void {
    // Just the first request starts the timer. If the last answer comes within 100 ms, stop()
    // cancels it and no overlay appears.
    if (!this.pending.size) this.timer = setTimeout(() => this.events.broadcast('activitySpinner:start'), 100);
    this.pending.add(request);
    holdTappedButton();
  }

  requestAnswered(request: object): void {
    // After a session's end the set is empty, so a late answer deletes nothing and can't stop the
    // overlay of newer requests.
    if (this.pending.delete(request) && !this.pending.size) this.stop();
  }

  private stop(): void {
    clearTimeout(this.timer);
    this.pending.clear();
    releaseButtons();
    this.events.broadcast('activitySpinner:stop');
  }
}
