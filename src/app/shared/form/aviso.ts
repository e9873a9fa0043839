/** The word for a number that is there, and has too few digits or too many. */
export function faltaDeCifras(digitos: string, minimo: number, maximo: number): string | undefined {
  if (!digitos || (digitos.length >= minimo && digitos.length <= maximo)) return undefined;
  if (minimo === maximo) return `Ingresar los ${maximo} dígitos`;
  return minimo ? `Ingresar entre ${minimo} y ${maximo} dígitos` : `Ingresar hasta ${maximo} dígitos`;
}

/** The word for a paste of which nothing stays. A stray key is only passed over. */
export const sinCifras = (texto: string): string | undefined => (/^\D{2,}$/.test(texto.trim()) ? 'Debe ingresar sólo números' : undefined);
