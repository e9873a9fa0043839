import type { Numero } from '../cuentas-comitentes.resource';

/** Units and their values have more decimals than money. What is no number stays as it came. */
export function conDecimales(valor: Numero | null | undefined, decimales: number): string {
  const texto = String(valor ?? '').trim();
  if (!texto || !Number.isFinite(Number(texto))) return texto;
  return Number(texto).toLocaleString('es-AR', { minimumFractionDigits: decimales, maximumFractionDigits: decimales });
}
