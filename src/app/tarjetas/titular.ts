import { inject } from '@angular/core';
import { UserService } from '../core/user/user.service';

/** "Vidal, Elena": the logged-in customer, shown as the holder of every card. */
export function titular(): string {
  const { apellidoOperador, nombreOperador } = inject(UserService).user;
  return [apellidoOperador, nombreOperador]
    .map((parte) => String(parte ?? '').trim())
    .filter(Boolean)
    .join(', ');
}
