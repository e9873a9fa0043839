const alfabeto = new Intl.Collator('es', { sensitivity: 'base' });

/** Sorts items alphabetically, ignoring case and accents. */
export function alfabetico<T>(items: readonly T[], texto: (item: T) => string | null | undefined): T[] {
  return [...items].sort((a, b) => alfabeto.compare(texto(a) ?? '', texto(b) ?? ''));
}
