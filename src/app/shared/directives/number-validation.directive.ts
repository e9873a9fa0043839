import { Directive, ElementRef, Input, OnChanges, booleanAttribute, inject } from '@angular/core';
import { afterTap } from '../../core/typing/leave-field';
import { faltaDeCifras, sinCifras } from '../form/aviso';
import { AL_ENVIAR, CampoDirective } from '../form/campo.directive';
import { rewrite } from '../../core/typing/keys';
import { soloDigitos, telefonoDe } from '../textos';

/**
 * Digits only, typed or pasted: what else stands between them is taken out, and their number is measured afterwards. The form
 * holds what they mean, which is what the field shows once it is left.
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
   * How many it has: "8" for up to eight, "7-8", "11-11". A key too many does not enter. A pasted number of another length
   * stays whole, is told, and makes the form invalid.
   */
  @Input() cifras?: string | number;
  /** A part of a telephone, or area and number in one: what is dialled before it is no part of it. */
  @Input({ transform: (value: unknown) => (value === 'entero' ? value : booleanAttribute(value)) }) telefono: boolean | 'entero' = false;
  /** Filled up with zeros in front, which make room for what is typed afterwards. */
  @Input({ transform: booleanAttribute }) conCeros = false;
  /** A key too many takes the place of the last. */
  @Input({ transform: booleanAttribute }) cambiaLaUltima = false;
  /** The screen has its own words for what is wrong. */
  @Input({ transform: booleanAttribute }) sinAviso = false;
  /** The digits that stand in front of the field: entered with the rest, they are taken off. */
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

  /** Its length may depend on another field. Judged after this drawing, in which the form's button may have been drawn already. */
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
    // Who corrects a number is not yet done with it: only a whole one is put in order at once.
    const whole = !inputType?.startsWith('delete') && data?.length !== 1 && (!data || soloDigitos(data) === digits);
    rewrite(this.input, whole ? meant : digits);
    // Too few are told when the field is left.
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
    // A whole telephone of ten digits lacks some, if it begins with a prefix.
    const conPrefijo = this.telefono === 'entero' ? escritos.length > maximo : this.telefono;
    const digits = conPrefijo ? telefonoDe(escritos) : escritos;
    if (digits.length > maximo && digits.startsWith(this.prefijo)) return digits.slice(this.prefijo.length);
    return this.conCeros && Number(digits) ? digits.padStart(maximo, '0') : digits;
  }

  private get limites(): [minimo: number, maximo: number] {
    const [minimo, maximo] = String(this.cifras ?? '')
      .split('-')
      .map(Number);
    // With ten it is a whole telephone, whose area would be sent twice.
    const tope = this.telefono === true ? 9 : Infinity;
    return maximo ? [minimo, Math.min(maximo, tope)] : [0, Math.min(minimo || Infinity, tope)];
  }

  private falta(digits: string): string | undefined {
    return this.sinAviso ? undefined : faltaDeCifras(digits, ...this.limites);
  }
}
