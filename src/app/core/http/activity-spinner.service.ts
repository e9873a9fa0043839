import { Injectable, inject } from '@angular/core';
import { EventService } from '../events/event.service';
import { LoadingService } from '../popup/loading.service';

/** Shows the loading overlay 100 ms after the first request went out, until all have been answered. */
@Injectable({ providedIn: 'root' })
export class ActivitySpinner {
  private readonly events = inject(EventService);
  private readonly loading = inject(LoadingService);
  private started = 0;
  private answered = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor() {
    this.events.on('activitySpinner:start', () => this.loading.show());
    this.events.on('activitySpinner:stop', () => this.loading.hide());
  }

  requestStarted(): void {
    if (this.started === 0) this.timer = setTimeout(() => this.events.broadcast('activitySpinner:start'), 100);
    this.started++;
  }

  requestAnswered(): void {
    this.answered++;
    if (this.answered < this.started) return;
    clearTimeout(this.timer);
    this.started = this.answered = 0;
    this.events.broadcast('activitySpinner:stop');
  }
}
