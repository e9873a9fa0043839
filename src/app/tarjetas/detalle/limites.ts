import { conSigno } from '../../shared/filters/importes';
import { rows } from '../../shared/list/rows';
import type { DisponibleCabal, ResumenesVisa } from '../tarjetas.model';
import { tituloDe } from './titulo';

/** A card's limits, whichever its brand. Without `filas` the bank has none for it. */
export interface LimitesDeTarjeta {
  titulo: string;
  filas?: { rotulo: string; valor: string }[];
}

const VISA = {
  compra: 'Límite de compra',
  compracuotas: 'Límite de compra en cuotas',
  compradisp: 'Límite de compra disponible',
  compracuotasdisp: 'Límite de compra en cuotas disponible',
  financiacion: 'Límite de financiación',
  adelantos: 'Límite de adelantos',
};

const CABAL: [keyof DisponibleCabal, rotulo: string, signo: string][] = [
  ['importePesosCompra', 'Compra', '$'],
  ['importePesosCompraCuotas', 'Compra Cuota', '$'],
  ['importePesosAnticipo', 'Adelantos', '$'],
  ['importePesosAnticipoCuotas', 'Adelantos Cuotas', '$'],
  ['importeDolaresCompra', 'Compra', 'U$S'],
  ['importeDolaresCompraCuotas', 'Compra Cuota', 'U$S'],
  ['importeDolaresAnticipo', 'Adelanto', 'U$S'],
  ['importeDolaresAnticipoCuotas', 'Adelanto Cuotas', 'U$S'],
];

export function limitesVisa(respuesta: ResumenesVisa = {}): LimitesDeTarjeta[] {
  return rows(Object.values(respuesta).map((tarjeta) => tarjeta?.resumen)).map((resumen) => {
    const { nombre, apellido, tarjetaActiva } = resumen?.dataHeader ?? {};
    const limits = resumen?.content?.limits;
    const valorDe = (clave: string) =>
      rows(limits).find(({ descriptionKey }) => descriptionKey === `tarjetas.visa.resumen.cuenta.limite.${clave}`)?.value;
    return {
      titulo: tituloDe(rows([nombre, apellido]).join(' '), tarjetaActiva),
      filas: limits && Object.entries(VISA).map(([clave, rotulo]) => ({ rotulo, valor: conSigno(valorDe(clave)) })),
    };
  });
}

export function limitesCabal(respuesta?: { tarjetas?: DisponibleCabal[] }): LimitesDeTarjeta[] {
  return rows(respuesta?.tarjetas).map((tarjeta) => ({
    titulo: tituloDe(tarjeta.titularTarjeta, tarjeta.numeroTarjeta),
    filas: CABAL.map(([campo, rotulo, signo]) => ({ rotulo, valor: conSigno(tarjeta[campo], signo) })),
  }));
}
