import { Component, Input, OnChanges, booleanAttribute } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { toCents } from '../../core/money';
import { monedaHablada } from '../cuenta/cuenta-texto.component';
import { Field } from '../form/field';
import { soloDigitos } from '../textos';

export interface Limite {
  /** Shown beside the caption, after its text; as the bank writes it: "1.234,56". */
  limite?: string;
  textoLimite?: string;
  /** What the amount's whole part is held against; without it the limit is only shown. */
  maximo?: number;
}

/**
 * An amount in two parts. Its value is the number; half-typed cents are none, and the form's error `decimales`. What
 * stands inside its tag shows below.
 */
@Component({
  selector: 'app-monto',
  templateUrl: './monto.html',
  styleUrl: './monto.css',
  host: { class: 'campo', role: 'group', '[attr.aria-label]': 'titulo' },
})
export class MontoComponent extends Field<number> implements OnChanges {
  readonly monedaHablada = monedaHablada;

  @Input() titulo = 'Monto';
  /** What screen readers say of the two parts. */
  @Input() etiquetaEntero = 'Ingrese la parte entera a transferir';
  @Input() etiquetaDecimales = 'Ingrese la parte decimal a transferir';
  /** How many the whole part may have. */
  @Input() digitos = 12;
  /** Whole amounts only. */
  @Input({ transform: booleanAttribute }) sinDecimales = false;
  /** Cents alone are no amount: fifty of them are typed as 0 and 50. */
  @Input({ transform: booleanAttribute }) exigeEntero = false;
  @Input() simboloMoneda = '$';
  @Input() limite?: Limite;
  /** An amount above the limit is not only marked: it is the form's error `limite`. */
  @Input({ transform: booleanAttribute }) exigeLimite = false;

  entero = '';
  decimales = '';
  private exigido?: number;

  constructor() {
    super();
    this.control?.control?.addValidators(() => this.errores());
  }

  /** The limit may come after the amount. Judged after this drawing, in which the form's button may have been drawn already. */
  ngOnChanges(): void {
    const exigido = this.exigeLimite ? this.limite?.maximo : undefined;
    // Judging draws again: a limit that is built anew at each drawing would never let the page rest.
    if (Object.is(exigido, this.exigido)) return;
    this.exigido = exigido;
    void Promise.resolve().then(() => this.control?.control?.updateValueAndValidity({ emitEvent: false }));
  }

  /** The whole part alone reaches the limit: there is no room for cents. */
  get alLimite(): boolean {
    return !!this.entero && Number(this.entero) >= (this.limite?.maximo ?? Infinity);
  }

  get excedido(): boolean {
    return this.alLimite && this.centavos > toCents(this.limite!.maximo!);
  }

  override writeValue(monto: number | null): void {
    super.writeValue(monto);
    const cents = toCents(monto ?? 0);
    this.entero = cents ? String(Math.floor(cents / 100)) : '';
    this.decimales = cents % 100 ? String(cents % 100).padStart(2, '0') : '';
  }

  type(parte: 'entero' | 'decimales', input: HTMLInputElement): void {
    if (input.value.endsWith(',')) input.parentElement?.querySelector<HTMLElement>('.importe-decimal')?.focus();
    // Soft keyboards pass over `maxlength`.
    this[parte] = input.value = soloDigitos(input.value).slice(0, input.maxLength);
    if (parte === 'entero' && this.alLimite) this.decimales = '00';
    const completo = this.decimales.length !== 1 && (this.entero || (!this.exigeEntero && this.decimales));
    this.set(completo ? this.centavos / 100 : null);
  }

  private get centavos(): number {
    return Number(this.entero) * 100 + Number(this.decimales);
  }

  private errores(): ValidationErrors | null {
    if (this.decimales.length === 1) return { decimales: true };
    return this.exigeLimite && this.excedido ? { limite: true } : null;
  }
}
