import { Component, Input } from '@angular/core';
import { MontoComponent } from '../monto/monto.component';

/** An amount without a caption. An empty field is 0, and a single digit of cents counts as tens: "1,5" is 1.50. */
@Component({
  selector: 'enter-amount',
  templateUrl: '../monto/monto.html',
  host: { campo: '' },
})
export class EnterAmountComponent extends MontoComponent {
  @Input() min?: number;
  @Input() max?: number;

  override titulo = '';
  override etiquetaEntero = 'Ingrense la parte entera del monto';
  override etiquetaDecimales = 'Ingrense la parte decimal del monto';
  override digitos = 8;
  override placeholder = '0';

  /** Marks an amount outside the range once something was typed. The form stays valid: the screen decides what it accepts. */
  override get invalido(): boolean {
    return super.invalido || (!!(this.entero || this.decimales) && !(this.value! >= this.min! && this.value! <= this.max!));
  }

  override writeValue(amount: number | null): void {
    super.writeValue(amount);
    if (!amount) this.preset(0);
  }

  override set(amount: number | null): void {
    super.set(amount ?? 0);
  }

  protected override completar(decimales: string): string {
    return decimales && decimales.padEnd(2, '0');
  }
}
