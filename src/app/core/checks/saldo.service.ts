import { Injectable } from '@angular/core';
import { toCents } from '../money';

@Injectable({ providedIn: 'root' })
export class SaldoService {
  /** Whether the balance, as the bank shows it, is too low for an amount; a text has a decimal point. */
  validarSaldo(saldo: string, monto: number | string): boolean {
    return toCents(saldo) < toCents(Number(monto));
  }
}
