import { readDecimal } from '../../core/money';
import type { Numero } from '../cuentas-comitentes.resource';

/** Formats units and their values, which have more decimals than money. Text that isn't a number stays unchanged. */
export function conDecimales(valor: Numero | null | undefined, decimales: number, leer = readDecimal): string {
  const numero = leer(valor);
  if (!Number.isFinite(numero)) return String(valor ?? '').trim();
  return numero.toLocaleString('es-AR', { minimumFractionDigits: decimales, maximumFractionDigits: decimales });
}
