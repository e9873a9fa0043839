import { Injectable, inject } from '@angular/core';
import { toCents } from '../../core/money';
import { PopupService } from '../../core/popup/popup.service';

@Injectable({ providedIn: 'root' })
export class SaldoService {
  private readonly popups = inject(PopupService);

  /** Whether the balance, a number or as the bank shows it, is too low for an amount. One that is not known never is. */
  saldoInsuficiente(saldo: string | number | null | undefined, monto: number): boolean {
    return toCents(saldo) < toCents(monto);
  }

  /** Whether to go on with an operation: at once where the balance will do, else the customer is asked. */
  async confirmarSaldo(saldo: string | number | null | undefined, monto: number): Promise<boolean> {
    if (!this.saldoInsuficiente(saldo, monto)) return true;
    const text = '<p>El saldo de la cuenta origen es inferior al monto de la operación.</p><p>¿Desea continuar?</p>';
    return this.popups.confirm(text, 'Saldo Insuficiente', ['Cancelar', 'Avanzar']);
  }
}
