import { ErrorHandler, Injectable, Injector, inject } from '@angular/core';
import { isLostCode } from './connectivity/connectivity-monitor.service';
import { logFailure } from './log';
import { cameFromTap } from './one-at-a-time';
import { PopupService } from './popup/popup.service';

/** Where every error ends that nobody caught. A tap that failed must not look like a dead button. */
@Injectable()
export class EscapedErrors implements ErrorHandler {
  /** The framework asks for its handler before the popups can be built. */
  private readonly injector = inject(Injector);

  handleError(error: unknown): void {
    const lost = isLostCode(error);
    logFailure(lost ? 'Missing code' : 'Unexpected error', error);
    const duringTap = ['click', 'submit'].includes(window.event?.type ?? '');
    if (lost || duringTap || cameFromTap(error)) void this.injector.get(PopupService).failure(error);
  }
}
