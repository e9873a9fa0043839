import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { isLostCode } from './connectivity/connectivity-monitor.service';
import { logFailure } from './log';
import { cameFromTap } from './one-at-a-time';
import { PopupService } from './popup/popup.service';

/** Receives every uncaught error. After a tap it opens an alert: otherwise the button would seem to do nothing. */
@Injectable()
export class EscapedErrors implements ErrorHandler {
  /** Angular creates its error handler before `PopupService` can be created, so that is injected only when needed. */
  private readonly injector = inject(Injector);

  handleError(error: unknown): void {
    const lost = isLostCode(error);
    logFailure(lost ? 'Missing code' : 'Unexpected error', error);
    const duringTap = ['click', 'submit'].includes(window.event?.type ?? '');
    if (lost || duringTap || cameFromTap(error)) void this.injector.get(PopupService).failure(error);
  }
}
