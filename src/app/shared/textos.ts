/** Removes the hyphens of a tax number or an account key, as requests need it. */
export const sinGuiones = (numero?: string | number | null): string => String(numero ?? '').replaceAll('-', '');

export const soloDigitos = (texto?: string | number | null): string => String(texto ?? '').replace(/\D/g, '');

/** Removes the characters that separate the digits of a pasted number. */
export const sinSeparadores = (texto: string): string => texto.replace(/[\s().+-]/g, '');

/** A telephone, or a part of one, as the bank takes it: without the country, the 0 before the area and the 15 before the number. */
export function telefonoDe(texto?: string | number | null): string {
  const digitos = soloDigitos(texto)
    .replace(/^(00)?54(?=\d{10})/, '')
    .replace(/^9(?=\d{10}$)/, '')
    .replace(/^0+/, '');
  return digitos.length === 12 ? digitos.replace(/^(11|\d{3,4}?)15/, '$1') : digitos.replace(/^15/, '');
}

/** Joins the parts of an address or a name, without the missing ones. */
export const unir = (partes: unknown[], separador = ', '): string => partes.filter((parte) => parte || parte === 0).join(separador);

/** Template tag for texts with values of an answer: a missing value gives an empty text, not "undefined". */
export const frase = (fijos: TemplateStringsArray, ...valores: unknown[]): string =>
  String.raw({ raw: fijos }, ...valores.map((valor) => valor ?? ''));

/** "Lunes, Martes y Jueves". */
export const enumerar = (nombres: string[]): string => unir([nombres.slice(0, -1).join(', '), nombres.at(-1)], ' y ');
