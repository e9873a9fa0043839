import { inject } from '@angular/core';
import { listen } from '../../core/events/event.service';
import { NavigationService } from '../../core/navigation/navigation.service';

/** For a controller, while it is being built: where the bank asks for a newer application, the login tells of it. */
export function leaveForUpdate(): void {
  const navigation = inject(NavigationService);
  listen('session:update', (update) => navigation.go('login', { update }));
}
