import { AjustesFirma, irAlInicio } from '../../segundo-factor';

const volverAlMenu = { texto: 'Volver al Menú', state: 'banca.cheques.menu' } as const;

/** Every operation on eCheqs ends at the cheques' menu. */
export const ajustesEcheq: AjustesFirma = {
  cancelar: { state: volverAlMenu.state },
  salidas: [volverAlMenu, irAlInicio],
  salidasActivacion: [volverAlMenu, irAlInicio],
};
