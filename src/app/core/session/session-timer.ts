import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { ENV } from '../config/env';
import { stopwatch } from '../stopwatch';

const LIMIT = (Number(ENV.timeouts.timeoutSesion) + 1) * 1000;

/** Ends a session at its time limit, even if the customer is using the application. */
@Injectable({ providedIn: 'root' })
export class SessionTimer {
  private timer?: ReturnType<typeof setTimeout>;
  private lasted = () => 0;
  onTimeout: () => void = () => undefined;

  constructor() {
    // Timers stand still while a phone sleeps.
    inject(Platform).app.onResume(() => this.lasted() >= LIMIT && this.end());
  }

  watch(): void {
    this.unwatch();
    this.lasted = stopwatch();
    this.timer = setTimeout(() => this.end(), LIMIT);
  }

  unwatch(): void {
    clearTimeout(this.timer);
    this.lasted = () => 0;
  }

  private end(): void {
    this.unwatch();
    this.onTimeout();
  }
}
