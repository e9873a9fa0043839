import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { UserService } from '../user/user.service';
import type { MenuEntry } from './menu-entries';

@Injectable({ providedIn: 'root' })
export class MenuService {
  private readonly platform = inject(Platform);
  private readonly users = inject(UserService);

  /** The entries that this customer may see. */
  offered<E extends Pick<MenuEntry, 'shown'>>(entries: readonly E[]): E[] {
    const { user } = this.users;
    return entries.filter(({ shown }) => !shown || shown(user, this.platform));
  }
}
