import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { toCents } from '../../core/money';
import { NumberValidationDirective } from '../directives/number-validation.directive';
import { Field } from '../form/field';

/** An amount, its whole part and its cents each in a box. Never empty: nothing typed is 0. */
@Component({ selector: 'enter-amount', imports: [FormsModule, NumberValidationDirective], templateUrl: './enter-amount.html' })
export class EnterAmountComponent extends Field<number> {
  @Input() currency = '$';
  @Input() min?: number;
  @Input() max?: number;
  entera = '';
  decimal = '';

  /** Only shown, and not before something is typed: the screen that asks for the amount decides what it lets pass. */
  get invalid(): boolean {
    return !!(this.entera || this.decimal) && !(this.value! >= this.min! && this.value! <= this.max!);
  }

  override writeValue(amount: number | null): void {
    [this.entera = '', this.decimal = ''] = amount ? String(toCents(Number(amount)) / 100).split('.') : [];
    super.writeValue(amount);
    if (!amount) this.preset(0);
  }

  count(): void {
    const cents = Number(this.entera) * 100 + Number(this.decimal.padEnd(2, '0'));
    this.set(cents / 100);
  }
}
