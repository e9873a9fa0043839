import { Injectable, inject } from '@angular/core';
import { CoverService } from './cover.service';

/** The one loading overlay. */
@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly cover = inject(CoverService);
  private timer?: ReturnType<typeof setTimeout>;
  visible = false;
  text = '';

  /** Hides by itself after `atMost` milliseconds, when given. */
  show(text = '', atMost?: number): void {
    clearTimeout(this.timer);
    this.text = text;
    this.visible = true;
    this.cover.set(this, true);
    if (atMost) this.timer = setTimeout(() => this.hide(), atMost);
  }

  hide(): void {
    clearTimeout(this.timer);
    this.visible = false;
    this.cover.set(this, false);
  }
}
