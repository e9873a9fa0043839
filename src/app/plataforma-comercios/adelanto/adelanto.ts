import { BankDate, formatDay } from '../../shared/calendar/dates';
import type { CuentaPropia } from '../../shared/cuenta/cuentas-propias.service';
import type { Comercio, SolicitudDeAdelanto, Tasas } from '../plataforma-comercios.resource';

export const MONTO_MINIMO = 500_000;
export const MAX_COMERCIOS = 5;
/**
 * Fiserv gets one line for all of a company's merchants. The screen shows the company's CUIT for it; the request has the first
 * merchant's number.
 */
export const FISERV = 'Fiserv';
const ADQUIRENTES: Record<string, string> = { MA: FISERV, VI: 'Payway', CB: 'Cabal' };

export interface Linea {
  comercio: Comercio;
  /** In whole pesos. */
  monto: number;
}

/** The advance that is being prepared. Its screens hand it to each other. */
export interface Adelanto {
  tasas: Tasas;
  /** In cents. */
  limite: number;
  fechaVigencia: BankDate;
  cuentas: CuentaPropia[];
  comercios: Comercio[];
  /** Chosen with the first line, and used for all lines. */
  cuenta?: CuentaPropia;
  lineas: Linea[];
}

/** Why a company can't ask for an advance now, and what it can ask for instead. */
export interface Impedimento {
  titulo: string;
  mensaje?: string;
  pedido?: { texto: string; tieneComercio: 'SI' | 'NO' };
}

export const adquirenteDe = ({ marca }: Comercio): string | undefined => ADQUIRENTES[marca ?? ''];

/** The merchant's branch number with at least three digits, or an empty text. */
export const filialDe = ({ filial }: Comercio): string => String(filial ?? '') && String(filial).padStart(3, '0');

/** The merchants that can still get a line. */
export const libres = ({ comercios, lineas }: Adelanto): Comercio[] =>
  comercios.filter((comercio) => {
    const adquirente = adquirenteDe(comercio);
    return (
      adquirente &&
      !lineas.some((linea) => linea.comercio === comercio || (adquirente === FISERV && adquirenteDe(linea.comercio) === FISERV))
    );
  });

export const totalDe = ({ lineas }: Adelanto): number => lineas.reduce((total, { monto }) => total + monto, 0);

/** Keeps the day of a text such as "2026-12-24T00:00Z": converted to Buenos Aires time, it would be the day before. */
export const vigenciaDe = ({ fechaVigencia }: Adelanto): string =>
  formatDay(typeof fechaVigencia === 'string' ? fechaVigencia.replace(/^(\d{4}-\d\d-\d\d).*/, '$1') : fechaVigencia);

export const solicitudDe = (adelanto: Adelanto): SolicitudDeAdelanto => ({
  arancel: adelanto.tasas.arancel,
  importeTotal: totalDe(adelanto).toFixed(1),
  montoPrecalificado: (adelanto.limite / 100).toFixed(1),
  precalificado: 'Si',
  fechaVigencia: vigenciaDe(adelanto),
  cuentaComercio: adelanto.cuenta!.id,
  cupones: adelanto.lineas.map(({ comercio, monto }) => ({
    adquiriente: adquirenteDe(comercio)!,
    filialComercio: adquirenteDe(comercio) === FISERV ? '' : filialDe(comercio),
    montoSolicitado: monto.toFixed(2),
    nroComercioCUIT: comercio.nroComercio ?? '',
  })),
});
