import { Component, ElementRef, Input, QueryList, ViewChildren, booleanAttribute } from '@angular/core';
import { faltaDeCifras } from '../form/aviso';
import { AL_ENVIAR } from '../form/campo.directive';
import { InputBase } from '../form/input-base';
import { soloDigitos } from '../textos';

/** A code entered digit by digit, each in a box of its own. Its value is the digits joined as text, zeros kept. */
@Component({ selector: 'app-code-boxes', templateUrl: './code-boxes.html', host: { campo: '' } })
export class CodeBoxesComponent extends InputBase<string> {
  @Input({ required: true }) largo!: number;
  /** What screen readers say of all boxes together. */
  @Input({ required: true }) etiqueta!: string;
  /** What screen readers say after "Ingrese el primer dígito" for each box. */
  @Input() complemento = '';
  /** Shows dots in place of the digits. */
  @Input({ transform: booleanAttribute }) oculto = false;
  /** Whether rejected input shows an error message. */
  @Input() avisaFormato = true;
  @ViewChildren('box') private readonly boxes!: QueryList<ElementRef<HTMLInputElement>>;
  readonly ordinales = ['primer', 'segundo', 'tercer', 'cuarto', 'quinto', 'sexto'];
  private digits: string[] = [];
  /** The last input was rejected. */
  erroneo = false;

  constructor() {
    super();
    this.control?.control?.addValidators(({ value }) => {
      const falta = faltaDeCifras(value ?? '', this.largo, this.largo);
      return falta ? { [AL_ENVIAR]: falta } : null;
    });
  }

  get places(): string[] {
    return Array.from({ length: this.largo }, (_, place) => this.digits[place] ?? '');
  }

  override writeValue(value: string | null): void {
    this.digits = [...(value ?? '')];
    super.writeValue(value);
    // The screen has cleared the code for a new attempt: start in the first box.
    if (!value && this.boxes?.some(({ nativeElement }) => nativeElement === document.activeElement)) this.focus();
  }

  /** A digit typed into a full box replaces the old one, wherever the caret is. A code that the keyboard suggests arrives complete. */
  type(place: number, input: HTMLInputElement, event: Event): void {
    const typed = soloDigitos((event as InputEvent).data || input.value);
    this.erroneo = /[^\d\s]/.test(input.value);
    if (typed || !input.value) this.fill(place, typed.length > 2 ? typed : typed.slice(-1));
    input.value = this.places[place];
  }

  paste(place: number, event: ClipboardEvent): void {
    event.preventDefault();
    const digits = soloDigitos(event.clipboardData?.getData('text'));
    this.erroneo = !digits;
    if (digits) this.fill(place, digits);
  }

  erase(place: number, key: Event): void {
    if (this.places[place] || place === 0) return;
    key.preventDefault();
    this.focus(place - 1);
  }

  /**
   * A complete code fills all boxes, whichever box received it. Digits that don't fit are rejected: a part of them would be a
   * different code.
   */
  private fill(place: number, typed: string): void {
    const start = typed.length === this.largo ? 0 : place;
    if (start + typed.length > this.largo) return void (this.erroneo = true);
    (typed ? [...typed] : ['']).forEach((digit, i) => (this.digits[start + i] = digit));
    this.set(this.places.join(''));
    if (typed) this.focus(start + typed.length);
  }

  focus(place = 0): void {
    this.boxes.get(Math.min(place, this.largo - 1))?.nativeElement.focus();
  }
}
