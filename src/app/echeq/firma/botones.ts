/** The signing screens, each with the text of its confirm button in personal banking. */
export const botones = {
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

export type PantallaFirma = keyof typeof botones;
