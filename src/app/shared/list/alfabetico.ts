const alfabeto = new Intl.Collator('es', { sensitivity: 'base' });

/** In the order of the alphabet, whatever the case. */
export function alfabetico<T>(items: readonly T[], texto: (item: T) => string | null | undefined): T[] {
  return [...items].sort((a, b) => alfabeto.compare(texto(a) ?? '', texto(b) ?? ''));
}
