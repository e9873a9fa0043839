/** Simplifies texts to compare them, one value per line: "S.R.L." becomes "srl", "20-12345678-9" its digits, "Saenz-Peña" two words. */
const llano = (texto: string): string =>
  texto
    .normalize('NFD')
    .toLowerCase()
    .replace(/\p{M}/gu, '')
    .replace(/(\d)[^\p{L}\d\n]+(?=\d)/gu, '$1')
    .replace(/(\p{L}{2})\./gu, '$1 ')
    .replace(/[.'’]/g, '')
    .replace(/[^\p{L}\d\n]+/gu, ' ');

const valores = (valor: unknown): string =>
  typeof valor === 'object' && valor !== null ? Object.values(valor).map(valores).join('\n') : String(valor ?? '');

/**
 * The items that contain every word of the text, ignoring case and accents. It searches all values of an item, or those that
 * `campos` returns.
 */
export function buscar<T>(items: readonly T[], texto: string, campos: (item: T) => unknown = (item) => item): T[] {
  const palabras = llano(texto.replace(/\s+/g, '\n')).match(/\S+/g) ?? [];
  if (!palabras.length) return [...items];
  return items.filter((item) => {
    const dicho = llano(valores(campos(item)));
    return palabras.every((palabra) => dicho.includes(palabra));
  });
}
