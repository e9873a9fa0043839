import { formatCents, toCents } from '../core/money';
import type { CuentaPropia } from '../shared/cuenta/cuentas-propias.service';

/** The accounts to request. Of these, only peso checking accounts (`CC$`) can receive the money for sold cheques. */
export const CUENTAS = { componente: 'descontarEcheq', moneda: 'pesos' } as const;
export const recibeDescuentos = ({ id, descripcionCorta }: CuentaPropia) => !!id && descripcionCorta === 'CC$';

/** The sum as "1.234,56". Empty if one of the amounts can't be read. */
export const sumar = (importes: (string | undefined)[]): string =>
  formatCents(importes.reduce((total, importe) => total + toCents(importe), 0));

/** Sort key of an amount, in cents. A missing amount counts as 0. */
export const centavos = (importe?: string): number => toCents(importe) || 0;

/** Sort key of a date or a number. An unreadable value gives `Infinity`, so it comes last. */
export const alFinal = (valor: unknown): number => Number(valor) || Infinity;

/** Error message if the ticked cheques can't be sold yet. */
export function motivoDe(elegidos: number, total: string): string | undefined {
  if (!elegidos) return 'Elegí al menos un cheque para continuar.';
  return total ? undefined : 'Uno de los cheques elegidos no tiene importe.';
}
