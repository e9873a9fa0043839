import { Component, Input } from '@angular/core';
import { toCents } from '../../core/money';
import { Field } from '../../shared/form/field';
import type { Limite } from '../limite';
import { monedaHablada } from './cuenta-texto.component';

/** An amount in two parts. Its value is the number; none while the decimals are half typed. */
@Component({
  selector: 'app-monto',
  templateUrl: '../views/templates/monto.html',
  styleUrl: '../views/templates/monto.css',
  host: { class: 'campo', role: 'group', 'aria-label': 'Monto' },
})
export class MontoComponent extends Field<number> {
  readonly monedaHablada = monedaHablada;

  @Input() simboloMoneda = '$';
  /** Shown, and held against what is typed; none for companies. */
  @Input() limite?: Limite;

  entero = '';
  decimales = '';

  /** The whole part alone reaches the limit: there is no room for cents. */
  get alLimite(): boolean {
    return !!this.limite && Number(this.entero) >= this.limite.maximo;
  }

  get excedido(): boolean {
    return !!this.limite && Number(this.entero) > this.limite.maximo;
  }

  override writeValue(monto: number | null): void {
    super.writeValue(monto);
    const cents = toCents(monto ?? 0);
    this.entero = cents ? String(Math.floor(cents / 100)) : '';
    this.decimales = cents % 100 ? String(cents % 100).padStart(2, '0') : '';
  }

  type(parte: 'entero' | 'decimales', input: HTMLInputElement): void {
    this[parte] = input.value = input.value.replace(/\D/g, '');
    if (parte === 'entero' && this.alLimite) this.decimales = '00';
    const completo = this.decimales.length !== 1 && this.entero + this.decimales;
    this.set(completo ? (Number(this.entero) * 100 + Number(this.decimales)) / 100 : null);
  }
}
