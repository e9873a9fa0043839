/** Whether both blocks of a CBU end in their check digit. */
export function validarCBU(cbu: string): boolean {
  return /^\d{22}$/.test(cbu) && cierra(cbu.slice(0, 8), '71397131') && cierra(cbu.slice(8), '39713971397131');
}

/** The sum of the digits, each multiplied by its weight (`pesos`), must be a multiple of ten. */
const cierra = (bloque: string, pesos: string) =>
  [...bloque].reduce((suma, digito, i) => suma + Number(digito) * Number(pesos[i]), 0) % 10 === 0;
