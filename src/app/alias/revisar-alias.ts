const REGLA = /^[A-Za-z0-9.-]{6,20}$/;

export const tieneForma = (alias: string): boolean => REGLA.test(alias);

/** Checks a new alias and its repetition. They are compared with each other only if both have the right format. */
export function revisarAlias(nuevo: string, repetido: string, actual?: string) {
  const esElActual = (texto: string) => tieneForma(texto) && texto.toLowerCase() === String(actual ?? '').toLowerCase();
  const validos = tieneForma(nuevo) && tieneForma(repetido);
  const iguales = validos && nuevo === repetido;
  const sinCambio = esElActual(repetido) || (validos && esElActual(nuevo));
  return { validos, iguales, sinCambio };
}
