import type { CuentaDebin } from './debin.model';

/** Filter for `app-cuenta`: these accounts come without `opera`, so all that have an id are offered. */
export const tieneId = ({ id }: CuentaDebin): boolean => id !== null && id !== undefined;
