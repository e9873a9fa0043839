import { Injectable, inject } from '@angular/core';
import { toCents } from '../../core/money';
import { PopupService } from '../../core/popup/popup.service';

@Injectable({ providedIn: 'root' })
export class SaldoService {
  private readonly popups = inject(PopupService);

  /** Whether the balance is too low for an amount. An unknown balance counts as sufficient. */
  saldoInsuficiente(saldo: string | number | null | undefined, monto: number): boolean {
    return toCents(saldo) < toCents(monto);
  }

  /** Whether to continue with an operation. If the balance is too low, the customer decides. */
  async confirmarSaldo(saldo: string | number | null | undefined, monto: number): Promise<boolean> {
    if (!this.saldoInsuficiente(saldo, monto)) return true;
    const text = '<p>El saldo de la cuenta origen es inferior al monto de la operación.</p><p>¿Desea continuar?</p>';
    return this.popups.confirm(text, 'Saldo Insuficiente', ['Cancelar', 'Avanzar']);
  }
}
