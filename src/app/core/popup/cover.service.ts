import { Injectable } from '@angular/core';

/** What screen readers must not see: the screen behind whatever lies on top of it. */
@Injectable({ providedIn: 'root' })
export class CoverService {
  /** The screen behind is covered. */
  bodyHidden = false;
  /** An alert lies over a modal, which is covered too. */
  extraBodyHidden = false;
  /** A modal of the screen is open. */
  modalShown = false;
}
