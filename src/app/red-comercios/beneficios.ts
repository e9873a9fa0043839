import { readAmount } from '../core/money';
import { tarjetaDe } from '../shared/beneficios/logos-tarjetas.component';
import { cuantos } from '../shared/formats/textos';
import { itemsDe } from '../shared/list/listas';
import { enumerar, unir } from '../shared/textos';
import type { Beneficio, Comercio } from './comercios.resource';

/** False for 0 and "0" too: the bank sends them for "none". */
export const hay = (cifra: Beneficio['tope']): boolean => !!cifra && readAmount(cifra) !== 0;

const ahorro = ({ porcentaje }: Beneficio) => (hay(porcentaje) ? `${porcentaje}% de ahorro` : '');

export const ventajas = (beneficio: Beneficio): string[] =>
  [ahorro(beneficio), hay(beneficio.cuotas) ? `${cuantos(beneficio.cuotas, 'cuota')} sin interes` : ''].filter(Boolean);

/** "Lunes, Martes y Jueves". */
export function arrayToString(dias: Beneficio['dias']): string {
  if (dias?.length === 7) return 'Todos los dias';
  const nombres = itemsDe(dias).flatMap((dia) => Object.keys(dia).slice(0, 1));
  return enumerar(nombres.map((nombre) => nombre.charAt(0).toUpperCase() + nombre.slice(1).toLowerCase()));
}

/** The texts for sharing a shop, with its first benefit. */
export function compartido({ nombre, direccion, localidad, provincia, beneficios }: Comercio) {
  const [beneficio] = itemsDe(beneficios);
  if (!beneficio) return undefined;
  const tarjetas = itemsDe(beneficio.tarjetas).flatMap((codigo) => tarjetaDe(codigo) ?? []);
  const con = tarjetas.map((tarjeta) => `tarjeta ${tarjeta.nombre}`).join(' y ');
  const dias = itemsDe(beneficio.dias).map((dia) => `${Object.keys(dia)} `);
  const lugar = unir([direccion, localidad, provincia]);
  const oferta = unir([nombre, ahorro(beneficio), con && `con ${con}`], ' ');
  return {
    texto: unir([oferta, dias.length ? ` Los días: ${dias.join('')}` : '', lugar && `Dirección: ${lugar}`], '\n'),
    publicacion: unir([ahorro(beneficio), nombre], ' en '),
  };
}

/** Adds a missing "https://": without it, the browser would look for the page on our own server. */
export const paginaDe = (web: string): string =>
  /^https?:\/\//i.test(web.trim()) ? web.trim() : `https://${web.trim().replace(/^\/+/, '')}`;
