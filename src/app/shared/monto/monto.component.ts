import { Component, Input, OnChanges, booleanAttribute, numberAttribute } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { groupWhole, readTyped, toCents } from '../../core/money';
import { wholeAmounts } from '../../core/whole-amounts';
import { monedaHablada } from '../cuenta/cuenta-texto.component';
import { InputBase } from '../form/input-base';
import { DOS_CIFRAS, NO_ES_MONTO, SIN_CENTAVOS, faltaDeMonto, mostrar, recibir, sobreElLimite } from './entrada';

export interface Limite {
  /** The limit as the bank writes it: "1.234,56". It shows beside the caption, after `textoLimite`. */
  limite?: string;
  textoLimite?: string;
  /** The limit as a number. Without it, the limit only shows and is not checked. */
  maximo?: number;
}

/**
 * An amount in two boxes; either also accepts a complete one: "1.500,50". The value is a number, or `null` and a form error
 * if the input is unreadable or has one digit of cents. The tag's content shows below.
 */
@Component({
  selector: 'app-monto',
  templateUrl: './monto.html',
  styleUrl: './monto.css',
  host: { campo: '', role: 'group', '[attr.aria-label]': 'titulo' },
})
export class MontoComponent extends InputBase<number> implements OnChanges {
  readonly monedaHablada = monedaHablada;
  readonly wholeAmounts = wholeAmounts;

  @Input() titulo = 'Monto';
  /** What screen readers say of the two parts. */
  @Input() etiquetaEntero = 'Ingrese la parte entera a transferir';
  @Input() etiquetaDecimales = 'Ingrese la parte decimal a transferir';
  /** Maximum number of digits in the whole part. */
  @Input() digitos = 12;
  /** Whole amounts only. */
  @Input({ transform: booleanAttribute }) sinDecimales = false;
  /** Cents alone are not accepted: 50 cents must be typed as 0 and 50. */
  @Input({ transform: booleanAttribute }) exigeEntero = false;
  @Input() simboloMoneda = '$';
  @Input({ transform: numberAttribute }) minimo = 0;
  @Input() limite?: Limite;
  /** An amount above the limit is not only marked: it is the form's error `limite`. */
  @Input({ transform: booleanAttribute }) exigeLimite = false;
  placeholder = '00';

  /** The text of both boxes. The first may include cents until it is left: a typed "1.5" may still become "1.500". */
  cajas = { entero: '', decimales: '' };
  private rechazo?: string;
  private topes = '0,';

  constructor() {
    super();
    this.control?.control?.addValidators(() => this.defecto() ?? (this.exigeLimite && this.excedido ? { limite: true } : this.bajo));
  }

  /**
   * Validates again, because the limits may arrive after the amount. It waits for the end of this rendering: elements that
   * depend on the validity may already be rendered.
   */
  ngOnChanges(): void {
    const topes = [this.minimo, this.exigeLimite ? this.limite?.maximo : undefined].join();
    // Validating renders again. A screen that creates a new limit object in each rendering would cause an endless loop.
    if (topes === this.topes) return;
    this.topes = topes;
    void Promise.resolve().then(() => this.control?.control?.updateValueAndValidity({ emitEvent: false }));
  }

  /** The digits of each part, as they were entered. */
  get entero(): string {
    return readTyped(this.cajas.entero)?.whole ?? '';
  }

  get decimales(): string {
    return readTyped(this.cajas.entero)?.cents || this.cajas.decimales;
  }

  /** The whole part alone reaches the limit: there is no room for cents. */
  get alLimite(): boolean {
    return !!this.entero && Number(this.entero) >= (this.limite?.maximo ?? Infinity);
  }

  get excedido(): boolean {
    return this.alLimite && this.centavos > toCents(this.limite!.maximo!);
  }

  private get bajo(): ValidationErrors | null {
    return faltaDeMonto(this.value, this.minimo, this.required, this.simboloMoneda);
  }

  /** The error message to show. */
  get falta(): string | undefined {
    const limite = this.excedido && sobreElLimite(this.simboloMoneda, toCents(this.limite!.maximo!));
    return this.rechazo ?? Object.values(this.defecto() ?? {})[0] ?? (limite || this.bajo?.['minimo']);
  }

  get invalido(): boolean {
    return !!this.falta;
  }

  override writeValue(monto: number | null): void {
    super.writeValue(monto);
    const cents = toCents(monto ?? 0);
    this.cajas = {
      entero: cents ? groupWhole(String(Math.floor(cents / 100))) : '',
      decimales: cents % 100 ? String(cents % 100).padStart(2, '0') : '',
    };
    this.rechazo = undefined;
  }

  type(parte: 'entero' | 'decimales', evento: Event, decimal?: HTMLInputElement): void {
    const caja = evento.target as HTMLInputElement;
    const { cajas } = this;
    const anterior = cajas[parte];
    const { texto, aviso, tecla } = recibir(evento, anterior, this.digitos);
    this.rechazo = aviso;
    if (parte === 'entero') {
      // Emptying the whole part starts a new amount, so clear the cents too.
      if (!texto) cajas.decimales = '';
      cajas.entero = texto;
    } else if (tecla || /^\d{0,2}$/.test(texto)) {
      if (!/^[.,]/.test(texto)) cajas.decimales = texto;
    } else {
      this.cajas = { entero: /^[.,]/.test(texto) ? this.entero + texto : texto, decimales: '' };
    }
    if (!tecla) this.ordenar();
    // A typed comma moves the focus to the cents, except at the limit, which disables them.
    if (tecla && texto.endsWith(',') && !this.alLimite && decimal && !decimal.disabled) {
      cajas.entero = this.entero;
      decimal.focus();
      decimal.select();
    }
    if (parte === 'entero' && this.alLimite && !readTyped(texto)?.cents) this.cajas.decimales = '00';
    mostrar(caja, this.cajas[parte]);
    const vacio = !this.entero && (this.exigeEntero || !this.decimales);
    this.set(vacio || this.defecto() ? null : this.centavos / 100);
    // Render now: a later rendering would overwrite the next digit that a phone's keyboard is composing.
    this.changes.detectChanges();
  }

  /** Moves the whole part and the cents into their own boxes. */
  ordenar(): void {
    const leido = readTyped(this.cajas.entero);
    if (!leido || (this.sinDecimales && Number(leido.cents))) return;
    this.cajas = { entero: groupWhole(leido.whole), decimales: this.completar(leido.cents || this.cajas.decimales) };
  }

  /** Completes a single digit of cents. By default it stays as typed, which is an error. */
  protected completar(decimales: string): string {
    return decimales;
  }

  private get centavos(): number {
    return Number(this.entero) * 100 + Number(this.completar(this.decimales));
  }

  /** Validation error if the input is not a valid amount. */
  protected defecto(): ValidationErrors | undefined {
    if (this.cajas.entero && !readTyped(this.cajas.entero)) return { monto: NO_ES_MONTO };
    if (this.sinDecimales && Number(this.decimales)) return { monto: SIN_CENTAVOS };
    return /^(\d{2})?$/.test(this.completar(this.decimales)) ? undefined : { decimales: DOS_CIFRAS };
  }
}
