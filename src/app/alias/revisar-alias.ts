const REGLA = /^[A-Za-z0-9.-]{6,20}$/;

export const tieneForma = (alias: string): boolean => REGLA.test(alias);

/** What the form says of a new alias and its repetition. A text that breaks the rule is compared with nothing. */
export function revisarAlias(nuevo: string, repetido: string, actual?: string) {
  const esElActual = (texto: string) => tieneForma(texto) && texto.toLowerCase() === String(actual ?? '').toLowerCase();
  const validos = tieneForma(nuevo) && tieneForma(repetido);
  const iguales = validos && nuevo === repetido;
  const sinCambio = esElActual(repetido) || (validos && esElActual(nuevo));
  return { validos, iguales, sinCambio };
}
