import { inject } from '@angular/core';
import { UserService } from '../core/user/user.service';

/** "Vidal, Elena". The bank names no holder with these cards: whoever is logged in stands on each. */
export function titular(): string {
  const { apellidoOperador, nombreOperador } = inject(UserService).user;
  return [apellidoOperador, nombreOperador]
    .map((parte) => String(parte ?? '').trim())
    .filter(Boolean)
    .join(', ');
}
