/*
 * Turns the limits of Visa and Cabal cards into one shape, a title with labelled amounts, so that
 * one view can show both. Each brand has a table that fixes the rows, their order and their
 * labels, and a function that looks up the amounts in the answer. The currency sign is part of the
 * label, joined to it by a non-breaking space.
 */
import { formatCurrency } from '../../shared/formats/importes';
import { itemsDe } from '../../shared/list/listas';
import type { DisponibleCabal, ResumenesVisa } from '../tarjetas.model';
import { tituloDe } from './titulo';

/** The limits of a card of any brand. `filas` is missing if the bank has no limits for it. */
export interface LimitesDeTarjeta {
  titulo: string;
  filas?: { rotulo: string; valor?: string }[];
}

/**
 * Each key is the end of a `descriptionKey`: `compra` finds the entry
 * `tarjetas.visa.resumen.cuenta.limite.compra`. The order here is the order of the rows.
 */
const VISA = {
  compra: 'Límite de compra\u00a0$',
  compracuotas: 'Límite de compra en cuotas\u00a0$',
  compradisp: 'Límite de compra disponible\u00a0$',
  compracuotasdisp: 'Límite de compra en cuotas disponible\u00a0$',
  financiacion: 'Límite de financiación\u00a0$',
  adelantos: 'Límite de adelantos\u00a0$',
};

/**
 * `keyof` ties the first column to the model, so a field that does not exist there fails to
 * compile.
 */
const CABAL: [keyof DisponibleCabal, string][] = [
  ['importePesosCompra', 'Compra\u00a0$'],
  ['importePesosCompraCuotas', 'Compra Cuota\u00a0$'],
  ['importePesosAnticipo', 'Adelantos\u00a0$'],
  ['importePesosAnticipoCuotas', 'Adelantos Cuotas\u00a0$'],
  ['importeDolaresCompra', 'Compra\u00a0U$S'],
  ['importeDolaresCompraCuotas', 'Compra Cuota\u00a0U$S'],
  ['importeDolaresAnticipo', 'Adelanto\u00a0U$S'],
  ['importeDolaresAnticipoCuotas', 'Adelanto Cuotas\u00a0U$S'],
];

export function limitesVisa(respuesta: ResumenesVisa = {}): LimitesDeTarjeta[] {
  return itemsDe(Object.values(respuesta).map((tarjeta) => tarjeta?.resumen)).map((resumen) => {
    const { nombre, apellido, tarjetaActiva } = resumen?.dataHeader ?? {};
    const limits = resumen?.content?.limits;
    // Gives undefined if the bank sent no such limit. The row stays, with whatever
    // `formatCurrency` makes of undefined.
    const valorDe = (clave: string) =>
      itemsDe(limits).find(({ descriptionKey }) => descriptionKey === `tarjetas.visa.resumen.cuenta.limite.${clave}`)?.value;
    // `limits &&` leaves `filas` undefined when the summary has no limits; an empty array of
    // limits still gives the six rows.
    return {
      titulo: tituloDe(itemsDe([nombre, apellido]).join(' '), tarjetaActiva),
      filas: limits && Object.entries(VISA).map(([clave, rotulo]) => ({ rotulo, valor: formatCurrency(valorDe(clave)) })),
    };
  });
}

/**
 * The rows come from the table and not from the answer, so each Cabal card gets all eight.
 */
export function limitesCabal(respuesta?: { tarjetas?: DisponibleCabal[] }): LimitesDeTarjeta[] {
  return itemsDe(respuesta?.tarjetas).map((tarjeta) => ({
    titulo: tituloDe(tarjeta.titularTarjeta, tarjeta.numeroTarjeta),
    filas: CABAL.map(([campo, rotulo]) => ({ rotulo, valor: formatCurrency(tarjeta[campo]) })),
  }));
}
