import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../config/env';

/** Ends a session that has lasted its time, whatever the customer does meanwhile. */
@Injectable({ providedIn: 'root' })
export class IdleTimer {
  private timer?: ReturnType<typeof setTimeout>;
  private deadline = Infinity;
  onTimeout: () => void = () => undefined;

  constructor() {
    // Timers stand still while a phone sleeps.
    inject(Platform).app.onResume(() => Date.now() >= this.deadline && this.end());
  }

  watch(): void {
    this.unwatch();
    const milliseconds = (parseInt(ENV.timeouts.timeoutSesion, 10) + 1) * 1000;
    this.deadline = Date.now() + milliseconds;
    this.timer = setTimeout(() => this.end(), milliseconds);
  }

  unwatch(): void {
    clearTimeout(this.timer);
    this.deadline = Infinity;
  }

  private end(): void {
    this.unwatch();
    this.onTimeout();
  }
}
