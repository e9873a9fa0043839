import { Injectable, inject } from '@angular/core';
import { toCents } from '../../core/money';
import { PopupService } from '../../core/popup/popup.service';

/** Whether the balance, as the bank shows it, is too low for an amount. */
export const saldoInsuficiente = (saldo: string, monto: number): boolean => toCents(saldo) < toCents(monto);

@Injectable({ providedIn: 'root' })
export class SaldoService {
  private readonly popups = inject(PopupService);

  /** Whether to go on with an operation: at once where the balance will do or is not known, else the customer is asked. */
  async confirmarSaldo(saldo: string | null | undefined, monto: number): Promise<boolean> {
    if (!saldo || !saldoInsuficiente(saldo, monto)) return true;
    const text = '<p>El saldo de la cuenta origen es inferior al monto de la operación.</p><p>¿Desea continuar?</p>';
    return this.popups.confirm(text, 'Saldo Insuficiente', ['Cancelar', 'Avanzar']);
  }
}
