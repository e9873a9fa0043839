import { today } from '../calendar/dates';
import { monthName } from '../filters/fechas';

/** From a month until another. Each counts as chosen while its text ("mayo/2024") is set. */
export interface RangoMeses {
  month?: string;
  mes?: number;
  year?: number;
  monthYear?: string;
  monthHasta?: string;
  mesHasta?: number;
  yearHasta?: number;
  monthYearHasta?: string;
}

export const meses = Array.from({ length: 12 }, (_, index) => monthName(index + 1).toLowerCase());

/** Last month and this one. */
export function rangoInicial(): RangoMeses {
  const [yearHasta, mesHasta] = today().split('-').map(Number);
  const [year, mes] = mesHasta === 1 ? [yearHasta - 1, 12] : [yearHasta, mesHasta - 1];
  const [month, monthHasta] = [meses[mes - 1], meses[mesHasta - 1]];
  return {
    ...{ month, mes, year, monthYear: `${month}/${year}` },
    ...{ monthHasta, mesHasta, yearHasta, monthYearHasta: `${monthHasta}/${yearHasta}` },
  };
}

export const primerDia = (year?: number, mes?: number): string => `${year}-${String(mes).padStart(2, '0')}-01`;

export function borrarMes(rango: RangoMeses, side: '' | 'Hasta'): void {
  rango[`month${side}`] = rango[`year${side}`] = rango[`monthYear${side}`] = undefined;
}
