import type { CuentaDebin } from './debin.model';

/** For `app-cuenta`: these accounts don't say whether they may be debited, and any with an id is offered. */
export const tieneId = ({ id }: CuentaDebin): boolean => id !== null && id !== undefined;
