import type { Lookup } from '../../core/http/lost-answer';

/** The signing screens, and what a person's button reads on each. */
export const hosts = {
  'banca.echeq.adhesionEcheq-sf': 'Adherir',
  'banca.echeq.habilitarCuenta-sf': 'Aceptar',
  'banca.echeq.emitir-sf': 'Emitir',
  'banca.echeq.endosar-sf': 'Endosar',
  'banca.echeq.depositar-sf': 'Depositar',
  'banca.echeq.anular-sf': 'Anular',
  'banca.echeq.aceptarDevolucion-sf': 'Aceptar Devolución',
  'banca.echeq.rechazarDevolucion-sf': 'Rechazar Devolución',
  'banca.echeq.aceptarAcuerdo-sf': 'Aceptar Acuerdo',
  'banca.echeq.rechazarAcuerdo-sf': 'Rechazar Acuerdo',
};

export type Host = keyof typeof hosts;

/** Where it shows what came of an operation that is not on a cheque. */
export const consultas: Partial<Record<Host, Lookup>> = {
  'banca.echeq.adhesionEcheq-sf': { texto: 'Términos y Condiciones', state: 'banca.echeq.adhesionEcheq' },
  'banca.echeq.habilitarCuenta-sf': { texto: 'Cuentas Habilitadas', state: 'banca.echeq.habilitarCuenta' },
};
