/*
 * Declares the identity check's states and downloads its controller on demand. Unless `tipo` is
 * given, the check is for a transfer.
 */
import { branch, screen } from '../core/navigation/states';
import type { DesafioParams } from './desafio';

export const autenticacionStates = {
  'banca.autenticacion': branch('/autenticacion'),
  'banca.autenticacion.tipos': screen<DesafioParams>('/lista', () =>
    import('./autenticacion.ctrl').then((m) => m.AutenticacionCtrl),
  ).preset({
    titulo: '',
    tipo: 'transferencia',
    tieneByPassActivo: null,
    globalBioToken: null,
    tokenJWT: null,
    primerIngreso: false,
    primerIngresoSF: false,
  }),
};
