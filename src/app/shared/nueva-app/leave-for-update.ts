import { inject } from '@angular/core';
import { listen } from '../../core/events/event.service';
import { NavigationService } from '../../core/navigation/navigation.service';

/** Call it while a controller is created. If the bank requires a newer application, the login opens and tells the customer. */
export function leaveForUpdate(): void {
  const navigation = inject(NavigationService);
  listen('session:update', (update) => navigation.go('login', { update }));
}
