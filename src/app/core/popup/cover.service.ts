import { Injectable, inject } from '@angular/core';
import { LoadingService } from './loading.service';

/** Hides from screen readers whatever is covered by something else. */
@Injectable({ providedIn: 'root' })
export class CoverService {
  private readonly loading = inject(LoadingService);
  private readonly covers = new Set<object>();
  /** An alert is open, which covers a sheet too. */
  extraBodyHidden = false;

  /** Something lies over the screen: a sheet, an alert, the menu, the loading overlay. */
  get bodyHidden(): boolean {
    return this.covers.size > 0 || this.loading.visible;
  }

  set(cover: object, shown: boolean): void {
    if (shown) this.covers.add(cover);
    else this.covers.delete(cover);
  }
}
