import { Directive, ElementRef, Input, OnChanges, booleanAttribute, inject } from '@angular/core';
import { afterTap } from '../../core/typing/leave-field';
import { faltaDeCifras, sinCifras } from '../form/aviso';
import { AL_ENVIAR, CampoDirective } from '../form/campo.directive';
import { rewrite } from '../../core/typing/keys';
import { soloDigitos, telefonoDe } from '../textos';

/**
 * A field for digits. Other characters are removed before the length is checked; the model gets the cleaned number, and the
 * field shows it after it is left.
 */
@Directive({
  selector: 'input[numberValidation]',
  host: {
    inputmode: 'numeric',
    pattern: '[0-9]*',
    '(beforeinput)': 'judge($event)',
    '(input)': 'clean($event)',
    '(blur)': 'leave()',
  },
})
export class NumberValidationDirective implements OnChanges {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly campo = inject(CampoDirective);
  private readonly control = this.campo.control.control!;

  /**
   * Number of digits: "8" for up to eight, "7-8", "11-11". Surplus keys are ignored. A pasted number of another length is
   * not cut, but makes the form invalid.
   */
  @Input() cifras?: string | number;
  /** A part of a phone number, or a complete one ("entero"): prefixes such as +54, 0 and 15 are removed. */
  @Input({ transform: (value: unknown) => (value === 'entero' ? value : booleanAttribute(value)) }) telefono: boolean | 'entero' = false;
  /** Adds leading zeros up to the full length. A new digit replaces one of them. */
  @Input({ transform: booleanAttribute }) conCeros = false;
  /** A surplus digit replaces the last one. */
  @Input({ transform: booleanAttribute }) cambiaLaUltima = false;
  /** The screen checks the length itself, and shows its own error messages. */
  @Input({ transform: booleanAttribute }) sinAviso = false;
  /** Digits shown in front of the field. They are removed if the customer enters them too. */
  @Input() prefijo = '';

  constructor() {
    this.control.addValidators(({ value }) => {
      const falta = this.falta(this.meant(value));
      return falta ? { [AL_ENVIAR]: falta } : null;
    });
    const accessor = this.campo.control.valueAccessor!;
    const register = accessor.registerOnChange.bind(accessor);
    accessor.registerOnChange = (change: (digits: string) => void) => register((text: string) => change(this.meant(text)));
  }

  /**
   * Validates again, because the length may depend on another field. It waits for the end of this rendering: elements that
   * depend on the validity may already be rendered.
   */
  ngOnChanges(): void {
    void Promise.resolve().then(() => this.control.updateValueAndValidity({ emitEvent: false }));
  }

  judge(event: Event): void {
    const { data } = event as InputEvent;
    const { value, selectionStart: from, selectionEnd: to } = this.input;
    if (data?.length !== 1) return;
    const [, maximo] = this.limites;
    if (/\D/.test(data)) event.preventDefault();
    else if (from !== to || this.meant(value.slice(0, from!) + data + value.slice(from!)).length <= maximo) return;
    else if (this.conCeros && value.startsWith('0')) this.input.setRangeText('', 0, 1, 'preserve');
    else if (this.cambiaLaUltima && from === maximo) this.input.setSelectionRange(maximo - 1, maximo);
    else event.preventDefault();
  }

  clean(event: Event): void {
    const { data, inputType } = event as InputEvent;
    const { value } = this.input;
    const digits = soloDigitos(value);
    const meant = this.meant(value);
    // Remove prefixes at once only from a number that was entered as a whole: a typed one may be incomplete.
    const whole = !inputType?.startsWith('delete') && data?.length !== 1 && (!data || soloDigitos(data) === digits);
    rewrite(this.input, whole ? meant : digits);
    // Too few digits are reported when the field is left.
    if (!this.sinAviso) this.campo.decir(sinCifras(value) || (meant.length > this.limites[1] && this.falta(meant)) || '');
  }

  leave(): void {
    const { value } = this.input;
    const meant = this.meant(value);
    if (meant !== value) this.control.setValue(meant);
    const falta = this.falta(meant);
    if (falta) afterTap(() => this.campo.decir(falta));
  }

  private meant(text: string | number | null): string {
    const [, maximo] = this.limites;
    const escritos = soloDigitos(text);
    // Remove a prefix from a complete phone number only if it is too long: otherwise too few digits would remain.
    const conPrefijo = this.telefono === 'entero' ? escritos.length > maximo : this.telefono;
    const digits = conPrefijo ? telefonoDe(escritos) : escritos;
    if (digits.length > maximo && digits.startsWith(this.prefijo)) return digits.slice(this.prefijo.length);
    return this.conCeros && Number(digits) ? digits.padStart(maximo, '0') : digits;
  }

  private get limites(): [minimo: number, maximo: number] {
    const [minimo, maximo] = String(this.cifras ?? '')
      .split('-')
      .map(Number);
    // A part has nine digits at most. Ten are a complete number, and its area code would be sent twice.
    const tope = this.telefono === true ? 9 : Infinity;
    return maximo ? [minimo, Math.min(maximo, tope)] : [0, Math.min(minimo || Infinity, tope)];
  }

  private falta(digits: string): string | undefined {
    return this.sinAviso ? undefined : faltaDeCifras(digits, ...this.limites);
  }
}
