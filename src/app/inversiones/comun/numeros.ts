import { readDecimal } from '../../core/money';
import type { Numero } from '../cuentas-comitentes.resource';

/** Units and their values have more decimals than money. What is no number stays as it came. */
export function conDecimales(valor: Numero | null | undefined, decimales: number, leer = readDecimal): string {
  const numero = leer(valor);
  if (!Number.isFinite(numero)) return String(valor ?? '').trim();
  return numero.toLocaleString('es-AR', { minimumFractionDigits: decimales, maximumFractionDigits: decimales });
}
