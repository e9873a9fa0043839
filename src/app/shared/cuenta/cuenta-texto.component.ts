import { Component, Input, booleanAttribute } from '@angular/core';
import { formatCurrency } from '../formats/importes';
import { frase } from '../textos';
import type { CuentaPropia } from './cuentas-propias.service';

const tipos: Record<string, string> = {
  CA$: 'Caja de ahorro en pesos',
  CAU$S: 'Caja de ahorro en dólares',
  CC$: 'Cuenta corriente en pesos',
  CCU$S: 'Cuenta corriente en dólares',
};

export const tipoHablado = (descripcionCorta?: string) => tipos[descripcionCorta ?? ''] ?? descripcionCorta ?? '';

export const cuentaHablada = ({ descripcionCorta, cuentaFormateada }: Partial<CuentaPropia>) =>
  frase`${tipoHablado(descripcionCorta)} número: ${cuentaFormateada}`;
export const monedaHablada = (simboloMoneda?: string) => (simboloMoneda === 'U$S' ? 'Dólares' : 'Pesos');

/** An own account with its balance. Screen readers say the kind of account in full. */
@Component({
  selector: 'app-cuenta-texto',
  templateUrl: './cuenta-texto.html',
})
export class CuentaTextoComponent {
  @Input({ required: true }) cuenta!: Partial<CuentaPropia>;
  /** Hides the balance, for example because an operation has changed it. */
  @Input({ transform: booleanAttribute }) sinSaldo = false;

  get saldo(): string {
    return this.sinSaldo ? '' : formatCurrency(this.cuenta.saldo);
  }

  get hablada(): string {
    const { descripcionCorta, cuentaFormateada, simboloMoneda } = this.cuenta;
    const numero = frase`${tipoHablado(descripcionCorta)} número ${cuentaFormateada}.`;
    return this.saldo ? `${numero} Saldo ${this.saldo} ${monedaHablada(simboloMoneda)}.` : numero;
  }
}
