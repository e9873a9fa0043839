import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { isLostCode } from './connectivity/connectivity-monitor.service';
import { logFailure } from './log';
import { cameFromTap } from './one-at-a-time';
import { PopupService } from './popup/popup.service';

/**
 * Receives every uncaught error. Opens an alert if code can't be downloaded, or if a tap caused the error: otherwise the
 * button would seem to do nothing.
 */
@Injectable()
export class EscapedErrors implements ErrorHandler {
  /** `PopupService` is injected only when needed: it can't be created yet when Angular creates this handler. */
  private readonly injector = inject(Injector);

  handleError(error: unknown): void {
    const lost = isLostCode(error);
    logFailure(lost ? 'Missing code' : 'Unexpected error', error);
    const duringTap = ['click', 'submit'].includes(window.event?.type ?? '');
    if (lost || duringTap || cameFromTap(error)) void this.injector.get(PopupService).failure(error);
  }
}
