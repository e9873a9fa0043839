import { formatCents, toCents } from '../core/money';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';

/** The accounts that the bank is asked for, and those of them that a discount can be credited to. */
export const CUENTAS = { componente: 'descontarEcheq', moneda: 'pesos' } as const;
export const recibeDescuentos = ({ id, descripcionCorta }: CuentaPropia) => !!id && descripcionCorta === 'CC$';

/** "1.234,56". Empty when one of them is no amount. */
export const sumar = (importes: (string | undefined)[]): string =>
  formatCents(importes.reduce((total, importe) => total + toCents(importe), 0));

/** A missing amount sorts as none. */
export const centavos = (importe?: string): number => toCents(importe) || 0;

/** Any other value to sort by: where it can't be read, last. */
export const alFinal = (valor: unknown): number => Number(valor) || Infinity;

/** What keeps the ticked cheques from being sold. */
export function motivoDe(elegidos: number, total: string): string | undefined {
  if (!elegidos) return 'Elegí al menos un cheque para continuar.';
  return total ? undefined : 'Uno de los cheques elegidos no tiene importe.';
}
