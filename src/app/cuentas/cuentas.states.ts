/*
 * Ties the state 'banca.cuentas' to its path and imports the controller only on demand.
 */
import { screen } from '../core/navigation/states';
import type { CuentasParams } from './cuentas.ctrl';

export const cuentasStates = {
  'banca.cuentas': screen<CuentasParams>('/cuentas', () => import('./cuentas.ctrl').then((m) => m.CuentasCtrl)),
};
