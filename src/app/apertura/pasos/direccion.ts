import { itemsDe } from '../../shared/list/listas';
import { sinSeparadores, soloDigitos } from '../../shared/textos';
import type { Lugar } from './lugares.service';

export interface Direccion {
  calle: string;
  numero: string;
  piso: string;
  depto: string;
  adicional: string;
  codigoPostal: string;
  ciudad: string;
  provincia: string;
  /** Only set for an address typed by hand: there the province is chosen from the bank's list. */
  idProvincia?: string;
}

export const SIN_NUMERO = 's/n';

/** Street and additional data share one line of the bank's records. */
export const LARGO_CALLE = 35;

export const esTexto = (texto: string): boolean => /^[a-zA-Z\u00c0-\u00ff\d\s]*$/.test(texto);
export const esAdicional = (texto: string): boolean => esTexto(texto.replace(/[,./'"#&+-]/g, ''));
export const esNumero = (texto: string): boolean => texto.length <= 8 && /^([1-9]\d*|[1-9]\d{0,4}\s[1-9]\/[1-9]|s\/n)$/.test(texto);
export const esCodigoPostal = (texto: string): boolean => /^\d{4}$/.test(texto);

/** The four digits, also from the long form "S2000ABC". */
export const codigoPostalDe = (texto: string): string => sinSeparadores(texto).replace(/^[a-z](\d{4})[a-z]{3}$/i, '$1');

/** Removes the spaces around each field. */
export const sinBordes = (direccion: Direccion): Direccion =>
  Object.assign({}, ...Object.entries(direccion).map(([campo, texto]) => ({ [campo]: String(texto ?? '').trim() })));

export function direccionDe(lugar?: Lugar): Direccion & { localidad: string } {
  const componentes = itemsDe(lugar?.address_components).reverse();
  const ultimo = (...tipos: string[]) => componentes.find(({ types }) => tipos.every((tipo) => itemsDe(types).includes(tipo)));
  const nombre = (...tipos: string[]) => String(ultimo(...tipos)?.long_name ?? '');
  const [numero, localidad] = [nombre('street_number'), nombre('locality', 'political')];
  return {
    calle: nombre('route'),
    numero: numero.toLowerCase() === SIN_NUMERO ? '' : numero,
    piso: '',
    depto: '',
    adicional: '',
    codigoPostal: soloDigitos(nombre('postal_code')),
    localidad,
    ciudad: localidad || nombre('sublocality'),
    provincia: ultimo('administrative_area_level_1', 'political')?.short_name ?? '',
  };
}
