import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';
import { EventService } from '../events/event.service';
import { LoadingService } from '../popup/loading.service';
import { onSessionEnd } from '../session/session-end';

/** Shows the loading overlay 100 ms after the first request went out, until all have been answered or their session has ended. */
@Injectable({ providedIn: 'root' })
export class ActivitySpinner {
  private readonly events = inject(EventService);
  private readonly loading = inject(LoadingService);
  private readonly pending = new Set<object>();
  private timer?: ReturnType<typeof setTimeout>;
  /** The button that was tapped last, and whether a request that followed is still on its way. */
  private tapped?: { button: Element; waits: boolean };

  constructor() {
    this.events.on('activitySpinner:start', () => this.loading.show());
    this.events.on('activitySpinner:stop', () => this.loading.hide());
    onSessionEnd(() => this.stop());
    fromEvent(window, 'click', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe((click) => this.stopSecondTap(click));
  }

  requestStarted(request: object): void {
    if (!this.pending.size) this.timer = setTimeout(() => this.events.broadcast('activitySpinner:start'), 100);
    this.pending.add(request);
    if (this.tapped) this.tapped.waits = true;
  }

  requestAnswered(request: object): void {
    if (this.pending.delete(request) && !this.pending.size) this.stop();
  }

  private stop(): void {
    clearTimeout(this.timer);
    this.pending.clear();
    this.tapped = undefined;
    this.events.broadcast('activitySpinner:stop');
  }

  /** The overlay comes too late for a double tap, and stops no key. */
  private stopSecondTap(click: Event): void {
    const button = click.composedPath().find((target) => target instanceof HTMLButtonElement);
    if (!button) return;
    if (button === this.tapped?.button && this.tapped.waits) {
      click.preventDefault();
      click.stopImmediatePropagation();
    } else {
      this.tapped = { button, waits: false };
    }
  }
}
