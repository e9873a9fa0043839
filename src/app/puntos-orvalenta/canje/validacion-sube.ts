export const PREFIJO_SUBE = '606126';

/** Takes the digits after the prefix, and checks the length and the Luhn digit of the whole number. */
export function esNumeroSube(digitos: string): boolean {
  const numero = PREFIJO_SUBE + digitos;
  if (!/^\d{15,16}$/.test(numero)) return false;
  const sumandos = [...numero].reverse().map((digito, i) => Number(digito) * (i % 2 ? 2 : 1));
  return sumandos.reduce((suma, sumando) => suma + (sumando > 9 ? sumando - 9 : sumando), 0) % 10 === 0;
}
