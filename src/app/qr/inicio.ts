import { inject } from '@angular/core';
import { UserService } from '../core/user/user.service';

/** While a screen is being built: the state that the payer came from. */
export const inicio = () => (inject(UserService).getUserToken() ? 'banca.cuentas' : 'login');
