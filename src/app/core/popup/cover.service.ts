import { Injectable } from '@angular/core';

/** What screen readers must not see: the screen behind whatever lies on top of it. */
@Injectable({ providedIn: 'root' })
export class CoverService {
  /** The screen behind is covered. */
  bodyHidden = false;
  /** An alert lies over a modal, which is covered too. */
  extraBodyHidden = false;
  private readonly modals = new Set<object>();

  /** A modal of the screen is open. */
  get modalShown(): boolean {
    return this.modals.size > 0;
  }

  /** One modal may open over another, or before the last one is quite gone. */
  setModal(modal: object, shown: boolean): void {
    if (shown) this.modals.add(modal);
    else if (!this.modals.delete(modal)) return;
    this.bodyHidden = this.modalShown;
  }
}
