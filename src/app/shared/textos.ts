/** A tax number or an account's key as requests carry it. */
export const sinGuiones = (numero?: string | number | null): string => String(numero ?? '').replaceAll('-', '');

export const soloDigitos = (texto?: string | number | null): string => String(texto ?? '').replace(/\D/g, '');

/** A pasted number without what groups its digits. */
export const sinSeparadores = (texto: string): string => texto.replace(/[\s().+-]/g, '');

/** A telephone, or a part of one, as the bank takes it: without the country, the 0 before the area and the 15 before the number. */
export function telefonoDe(texto?: string | number | null): string {
  const digitos = soloDigitos(texto)
    .replace(/^(00)?54(?=\d{10})/, '')
    .replace(/^9(?=\d{10}$)/, '')
    .replace(/^0+/, '');
  return digitos.length === 12 ? digitos.replace(/^(11|\d{3,4}?)15/, '$1') : digitos.replace(/^15/, '');
}

/** The parts that are there, of an address or a name. */
export const unir = (partes: unknown[], separador = ', '): string => partes.filter((parte) => parte || parte === 0).join(separador);

/** A tag for a text with values of an answer: one that the bank left out shows as nothing, as it does in a template. */
export const frase = (fijos: TemplateStringsArray, ...valores: unknown[]): string =>
  String.raw({ raw: fijos }, ...valores.map((valor) => valor ?? ''));

/** "Lunes, Martes y Jueves". */
export const enumerar = (nombres: string[]): string => unir([nombres.slice(0, -1).join(', '), nombres.at(-1)], ' y ');
