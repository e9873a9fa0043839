/*
 * Turns the text of one input into a number for the form, and an amount from the form into grouped
 * text. Reading, error checks and display all start from the shared field texto, so escribir and
 * writeValue set it before anything else looks at it. After a typed key only the message is
 * renewed; grouping waits for blur or for other kinds of input.
 */
import { Directive, ElementRef, Input, booleanAttribute, inject, numberAttribute } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { groupWhole, readTyped, toCents } from '../../core/money';
import { CampoDirective } from '../form/campo.directive';
import { InputBase } from '../form/input-base';
import { NO_ES_MONTO, SIN_CENTAVOS, faltaDeMonto, mostrar, recibir } from './entrada';

/** An amount in one box. The value is a number, or `null` if the input can't be read; the field then shows its own error message. */
@Directive({
  selector: 'input[appImporte]',
  host: {
    inputmode: 'decimal',
    '(input)': 'escribir($event)',
    '(blur)': 'ordenar()',
  },
})
export class ImporteDirective extends InputBase<number> {
  private readonly caja = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly campo = inject(CampoDirective);
  private texto = '';
  private rechazo?: string;

  /** Maximum number of digits in the whole part. */
  @Input() digitos = 13;
  @Input({ transform: booleanAttribute }) sinCentavos = false;
  @Input({ transform: numberAttribute }) minimo = 0;
  /** Replaces the standard error messages for unreadable or rejected input. */
  @Input() aviso?: string;

  constructor() {
    super();
    this.control?.control?.addValidators(() => this.errores);
  }

  override writeValue(monto: number | null): void {
    super.writeValue(monto);
    this.rechazo = undefined;
    // The decimal mark becomes a comma because a dot may also group thousands: 1500.5 gives
    // "1500,5", which ordenar then shows as "1.500,50".
    this.texto = typeof monto === 'number' ? String(toCents(monto) / 100).replace('.', ',') : '';
    this.ordenar();
  }

  override setDisabledState(disabled: boolean): void {
    this.caja.disabled = disabled;
  }

  escribir(evento: Event): void {
    const { texto, aviso, tecla } = recibir(evento, this.texto, this.digitos);
    this.texto = texto;
    mostrar(this.caja, texto);
    this.rechazo = aviso && (this.aviso ?? aviso);
    const { whole, cents } = readTyped(texto) ?? { whole: '', cents: '' };
    // The parts are added as whole cents and divided once: "1500,5" is 150000 + 50, so 1500.5.
    // Empty text and text with a defect give null.
    this.set(!texto || this.defecto ? null : (Number(whole) * 100 + Number(cents.padEnd(2, '0'))) / 100);
    if (tecla) this.decir();
    else this.ordenar();
  }

  /** Shows the amount as it was read: "1.500,50". */
  ordenar(): void {
    const leido = readTyped(this.texto);
    // Text with a defect stays as typed. Cents of zero are dropped, so "1500,00" becomes "1.500".
    if (leido && !this.defecto) this.texto = groupWhole(leido.whole) + (Number(leido.cents) ? `,${leido.cents.padEnd(2, '0')}` : '');
    mostrar(this.caja, this.texto);
    this.decir();
  }

  private decir(): void {
    // A rejection of the last input wins over a defect in the text, and the minimum comes last.
    this.campo.decir(this.rechazo ?? this.defecto ?? this.errores?.['minimo']);
  }

  private get errores(): ValidationErrors | null {
    return this.defecto ? { monto: this.defecto } : faltaDeMonto(this.value, this.minimo, this.required);
  }

  private get defecto(): string | undefined {
    const leido = readTyped(this.texto);
    if (this.texto && !leido) return this.aviso ?? NO_ES_MONTO;
    // Only cents other than zero count: "15,00" passes, "15,50" does not.
    return this.sinCentavos && Number(leido?.cents) ? (this.aviso ?? SIN_CENTAVOS) : undefined;
  }
}
