import { Component, ElementRef, Input, QueryList, ViewChildren, booleanAttribute } from '@angular/core';
import { Field } from '../form/field';
import { soloDigitos } from '../textos';

/** A code entered digit by digit, each in a box of its own. Its value is the digits joined as text, zeros kept. */
@Component({ selector: 'app-code-boxes', templateUrl: './code-boxes.html', host: { class: 'campo' } })
export class CodeBoxesComponent extends Field<string> {
  @Input({ required: true }) largo!: number;
  /** What screen readers say of the whole. */
  @Input({ required: true }) etiqueta!: string;
  /** Ends what they say of each box: "Ingrese el primer dígito …". */
  @Input() complemento = '';
  /** Shows dots in place of the digits. */
  @Input({ transform: booleanAttribute }) oculto = false;
  /** Whether a key that is no digit is remarked upon. */
  @Input() avisaFormato = true;
  @ViewChildren('box') private readonly boxes!: QueryList<ElementRef<HTMLInputElement>>;
  readonly ordinales = ['primer', 'segundo', 'tercer', 'cuarto', 'quinto', 'sexto'];
  private digits: string[] = [];
  /** The last key was no digit. */
  erroneo = false;

  get places(): string[] {
    return Array.from({ length: this.largo }, (_, place) => this.digits[place] ?? '');
  }

  override writeValue(value: string | null): void {
    this.digits = [...(value ?? '')];
    super.writeValue(value);
  }

  /** A digit typed into a full box replaces its own, wherever the caret stood; a pasted code fills the boxes that follow. */
  type(place: number, input: HTMLInputElement, event: Event): void {
    const { data } = event as InputEvent;
    const typed = soloDigitos(data && /\d/.test(data) ? data : input.value);
    this.erroneo = /[^\d\s]/.test(input.value);
    const digits = typed.length > 2 ? [...typed] : [typed.slice(-1)];
    digits.slice(0, this.largo - place).forEach((digit, i) => (this.digits[place + i] = digit));
    input.value = this.digits[place];
    this.set(this.places.join(''));
    if (typed) this.focus(place + digits.length);
  }

  erase(place: number, key: Event): void {
    if (this.places[place] || place === 0) return;
    key.preventDefault();
    this.focus(place - 1);
  }

  focus(place = 0): void {
    this.boxes.get(Math.min(place, this.largo - 1))?.nativeElement.focus();
  }
}
