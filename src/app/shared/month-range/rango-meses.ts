import { addMonths, today } from '../calendar/dates';
import { monthName } from '../formats/fechas';

/** The first and the last month, as "2024-05"; undefined until they are chosen. */
export interface RangoMeses {
  desde?: string;
  hasta?: string;
}

export const meses = Array.from({ length: 12 }, (_, index) => monthName(index + 1).toLowerCase());

/** Last month and this one. */
export function rangoInicial(): RangoMeses {
  const hoy = today();
  return { desde: addMonths(hoy, -1).slice(0, 7), hasta: hoy.slice(0, 7) };
}

export const primerDia = (mes?: string): string => `${mes}-01`;

/** "mayo/2024". */
export function textoDelMes(mes: string): string {
  const [year, numero] = mes.split('-');
  return `${meses[Number(numero) - 1]}/${year}`;
}

export function mesesEntre(desde: string, hasta: string): number {
  const contar = (mes: string) => Number(mes.slice(0, 4)) * 12 + Number(mes.slice(5));
  return contar(hasta) - contar(desde);
}
