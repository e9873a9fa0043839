const llano = (texto: string) => texto.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

function contiene(valor: unknown, buscado: string): boolean {
  if (typeof valor === 'string' || typeof valor === 'number') return llano(String(valor)).includes(buscado);
  return typeof valor === 'object' && valor !== null && Object.values(valor).some((campo) => contiene(campo, buscado));
}

/** Those that hold the text, whatever its case and accents: in any of their fields, or in what `campos` picks. */
export function buscar<T>(items: readonly T[], texto: string, campos: (item: T) => unknown = (item) => item): T[] {
  const buscado = llano(texto.trim());
  return items.filter((item) => !buscado || contiene(campos(item), buscado));
}

const alfabeto = new Intl.Collator('es', { sensitivity: 'base' });

/** In the order of the alphabet, whatever the case. */
export function alfabetico<T>(items: readonly T[], texto: (item: T) => string | null | undefined): T[] {
  return [...items].sort((a, b) => alfabeto.compare(texto(a) ?? '', texto(b) ?? ''));
}
