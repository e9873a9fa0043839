/*
 * Serves a monthly summary of chances that is the same for any id, and adds a login callback that
 * gives one known user a count of 12, equal to the monthly total of 9 + 3.
 */
import type { ChancesResource } from '../../src/app/chances/chances.resource';
import type { Api, Bank } from '../ground';

export function chances(api: Api, bank: Bank): void {
  bank.alIngresar.push((usuario) => (usuario === bank.habituales.elena ? { chancesUsalo: 12 } : {}));

  // The descriptions are HTML, with tags and entities.
  api.get<ChancesResource['getChancesMensual']>('/privado/chances/findDetalleMensual/:idDidivi', () => ({
    chances: {
      totalMensual: 12,
      totalAnual: 87,
      fecha: '201910',
      conceptos: [
        { descripcion: 'Compras con <b>Cabal D&eacute;bito</b>', chances: 9 },
        { descripcion: 'D&eacute;bitos autom&aacute;ticos', chances: 3 },
      ],
    },
  }));
}
