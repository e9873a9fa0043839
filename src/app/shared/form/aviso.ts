/** Error message for a number with too few or too many digits. An empty text gives none. */
export function faltaDeCifras(digitos: string, minimo: number, maximo: number): string | undefined {
  if (!digitos || (digitos.length >= minimo && digitos.length <= maximo)) return undefined;
  if (minimo === maximo) return `Ingresar los ${maximo} dígitos`;
  return minimo ? `Ingresar entre ${minimo} y ${maximo} dígitos` : `Ingresar hasta ${maximo} dígitos`;
}

/** Error message for a pasted text without digits. A single wrong key is ignored without a message. */
export const sinCifras = (texto: string): string | undefined => (/^\D{2,}$/.test(texto.trim()) ? 'Debe ingresar sólo números' : undefined);
