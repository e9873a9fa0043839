import { Injectable, inject } from '@angular/core';
import { Platform } from '../../../platform/platform';
import { NavigationService } from '../navigation/navigation.service';
import type { User } from '../user/user.model';
import { UserService } from '../user/user.service';

/** What leads to a screen, wherever it stands. */
interface Entry {
  state?: string;
  shown?: (user: User, platform: Platform) => boolean;
}

@Injectable({ providedIn: 'root' })
export class MenuService {
  private readonly platform = inject(Platform);
  private readonly navigation = inject(NavigationService);
  private readonly users = inject(UserService);

  /** Those that are for this customer, and lead to a screen that exists. */
  offered<E extends Entry>(entries: readonly E[]): E[] {
    const { user } = this.users;
    return entries.filter(({ state, shown }) => (!state || this.navigation.exists(state)) && (!shown || shown(user, this.platform)));
  }
}
