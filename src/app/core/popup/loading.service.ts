import { Injectable, NgZone, inject } from '@angular/core';
import { isAsked } from '../../../platform/asked';
import { screenIsHeld } from '../screen/guard';
import { isNewsUnread } from './news';

/** Milliseconds after which the overlay shows that the screen is blocked. */
const UNNOTICED = 500;

/** The one loading overlay. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly zone = inject(NgZone);
  private readonly waits = new Set<{ text: string }>();
  private changing = false;

  get visible(): boolean {
    return this.changing || this.waits.size > 0;
  }

  get text(): string {
    return [...this.waits].at(-1)?.text ?? '';
  }

  get changingScreen(): boolean {
    return this.changing;
  }

  /**
   * A change of screen keeps the overlay visible until it ends. Then the overlay closes, even if the old screen still waits for
   * an answer.
   */
  set changingScreen(changing: boolean) {
    this.changing = changing;
    if (!changing) this.waits.clear();
  }

  /** Keeps the overlay up until the returned function is called, or for `atMost` milliseconds, when given. */
  show(text = '', atMost?: number): () => void {
    const wait = { text };
    const hide = () => {
      clearTimeout(timer);
      this.waits.delete(wait);
    };
    const timer = atMost && setTimeout(hide, atMost);
    this.waits.add(wait);
    return hide;
  }

  /**
   * For a button's action, which blocks the screen until the returned function is called. If that takes long, the overlay
   * shows, but not while the customer has to answer a question.
   */
  whileHeld(): () => void {
    let since = performance.now();
    let hide: (() => void) | undefined;
    const look = () => {
      const waits = screenIsHeld() && !isNewsUnread() && !isAsked();
      if (!waits) since = performance.now();
      // Keep an overlay that a request has opened: if it closed and opened again, a screen reader would repeat it.
      const lasts = waits && (this.visible || performance.now() - since > UNNOTICED);
      if (lasts !== !!hide) this.zone.run(() => (hide = lasts ? this.show(this.text) : void hide?.()));
    };
    const timer = this.zone.runOutsideAngular(() => setInterval(look, 25));
    return () => {
      clearInterval(timer);
      hide?.();
    };
  }
}
