import { Injectable, inject } from '@angular/core';
import { CoverService } from './cover.service';

/** The one loading overlay. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly cover = inject(CoverService);
  private timer?: ReturnType<typeof setTimeout>;
  private shown = false;
  private changing = false;
  text = '';

  get visible(): boolean {
    return this.shown || this.changing;
  }

  get changingScreen(): boolean {
    return this.changing;
  }

  /** A change of screen keeps the overlay up, whichever request is answered meanwhile. Its end takes the overlay down. */
  set changingScreen(changing: boolean) {
    this.changing = changing;
    if (changing) this.cover.set(this, true);
    else this.hide();
  }

  /** Hides by itself after `atMost` milliseconds, when given. */
  show(text = '', atMost?: number): void {
    clearTimeout(this.timer);
    this.text = text;
    this.shown = true;
    this.cover.set(this, true);
    if (atMost) this.timer = setTimeout(() => this.hide(), atMost);
  }

  hide(): void {
    clearTimeout(this.timer);
    this.text = '';
    this.shown = false;
    this.cover.set(this, this.changing);
  }
}
