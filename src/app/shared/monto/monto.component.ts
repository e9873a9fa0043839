import { Component, Input, OnChanges, booleanAttribute, numberAttribute } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { groupWhole, readTyped, toCents } from '../../core/money';
import { wholeAmounts } from '../../core/whole-amounts';
import { monedaHablada } from '../cuenta/cuenta-texto.component';
import { InputBase } from '../form/input-base';
import { DOS_CIFRAS, NO_ES_MONTO, SIN_CENTAVOS, faltaDeMonto, mostrar, recibir, sobreElLimite } from './entrada';

export interface Limite {
  /** Shown beside the caption, after its text; as the bank writes it: "1.234,56". */
  limite?: string;
  textoLimite?: string;
  /** What the amount's whole part is held against; without it the limit is only shown. */
  maximo?: number;
}

/**
 * An amount in two boxes, either of which takes a whole one: "1.500,50". Its value is the number; what can't be read and
 * half-typed cents are none, and errors of the form. What stands inside its tag shows below.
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
  /** How many the whole part may have. */
  @Input() digitos = 12;
  /** Whole amounts only. */
  @Input({ transform: booleanAttribute }) sinDecimales = false;
  /** Cents alone are no amount: fifty of them are typed as 0 and 50. */
  @Input({ transform: booleanAttribute }) exigeEntero = false;
  @Input() simboloMoneda = '$';
  @Input({ transform: numberAttribute }) minimo = 0;
  @Input() limite?: Limite;
  /** An amount above the limit is not only marked: it is the form's error `limite`. */
  @Input({ transform: booleanAttribute }) exigeLimite = false;
  placeholder = '00';

  /** The first may hold cents too, until it is left: "1500.5" may become "1.500". */
  cajas = { entero: '', decimales: '' };
  private rechazo?: string;
  private topes = '0,';

  constructor() {
    super();
    this.control?.control?.addValidators(() => this.defecto() ?? (this.exigeLimite && this.excedido ? { limite: true } : this.bajo));
  }

  /** The limits may come after the amount. Judged after this drawing, in which the form's button may have been drawn already. */
  ngOnChanges(): void {
    const topes = [this.minimo, this.exigeLimite ? this.limite?.maximo : undefined].join();
    // Judging draws again: a limit that is built anew at each drawing would never let the page rest.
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

  /** What is wrong. */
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
      // Who empties it begins another amount.
      if (!texto) cajas.decimales = '';
      cajas.entero = texto;
    } else if (tecla || /^\d{0,2}$/.test(texto)) {
      if (!/^[.,]/.test(texto)) cajas.decimales = texto;
    } else {
      this.cajas = { entero: /^[.,]/.test(texto) ? this.entero + texto : texto, decimales: '' };
    }
    if (!tecla) this.ordenar();
    // At the limit the cents' box is about to be locked: what follows the comma stays here.
    if (tecla && texto.endsWith(',') && !this.alLimite && decimal && !decimal.disabled) {
      cajas.entero = this.entero;
      decimal.focus();
      decimal.select();
    }
    if (parte === 'entero' && this.alLimite && !readTyped(texto)?.cents) this.cajas.decimales = '00';
    mostrar(caja, this.cajas[parte]);
    const vacio = !this.entero && (this.exigeEntero || !this.decimales);
    this.set(vacio || this.defecto() ? null : this.centavos / 100);
    // Drawn later, this text would be written over the next one that a phone's keyboard is composing.
    this.changes.detectChanges();
  }

  /** Gives each part its box. */
  ordenar(): void {
    const leido = readTyped(this.cajas.entero);
    if (!leido || (this.sinDecimales && Number(leido.cents))) return;
    this.cajas = { entero: groupWhole(leido.whole), decimales: this.completar(leido.cents || this.cajas.decimales) };
  }

  /** How a lone digit of cents is taken: as half an entry. */
  protected completar(decimales: string): string {
    return decimales;
  }

  private get centavos(): number {
    return Number(this.entero) * 100 + Number(this.completar(this.decimales));
  }

  /** What keeps it from being an amount. */
  protected defecto(): ValidationErrors | undefined {
    if (this.cajas.entero && !readTyped(this.cajas.entero)) return { monto: NO_ES_MONTO };
    if (this.sinDecimales && Number(this.decimales)) return { monto: SIN_CENTAVOS };
    return /^(\d{2})?$/.test(this.completar(this.decimales)) ? undefined : { decimales: DOS_CIFRAS };
  }
}
