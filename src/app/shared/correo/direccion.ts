import { FormControl, Validators } from '@angular/forms';

/** The bank's own rule: an address ends in two to four letters. Other text may come before it. */
export const TERMINA_EN_DIRECCION = /[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;
export const DIRECCION = new RegExp(`^${TERMINA_EN_DIRECCION.source}`, 'i');

/** Angular's rule, which accepts more addresses. The wallet and account openings use it. */
export const correoValido = (correo: string): boolean => !!correo && !Validators.email(new FormControl(correo));
