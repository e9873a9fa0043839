import { AjustesFirma, irAlInicio } from '../../segundo-factor';

const volverAlMenu = { texto: 'Volver al Menú', state: 'banca.cheques.menu' } as const;

/** Signing settings of the eCheq operations: the buttons lead to the cheques' menu or to the home. */
export const ajustesEcheq: AjustesFirma = {
  cancelar: { state: volverAlMenu.state },
  salidas: [volverAlMenu, irAlInicio],
  salidasActivacion: [volverAlMenu, irAlInicio],
};
