import { FormControl, Validators } from '@angular/forms';

/** The bank's own rule, which wants an ending of two to four letters. Before the address anything may stand. */
export const TERMINA_EN_DIRECCION = /[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;
export const DIRECCION = new RegExp(`^${TERMINA_EN_DIRECCION.source}`, 'i');

/** The web's wider rule, by which the wallet and a new account go. */
export const correoValido = (correo: string): boolean => !!correo && !Validators.email(new FormControl(correo));
