import { Directive, ElementRef, HostListener, Input, booleanAttribute, inject } from '@angular/core';
import { NgControl } from '@angular/forms';
import { afterTap } from '../../core/screen/forms';
import { avisoDelCampo } from '../form/aviso';
import { soloDigitos, telefonoDe } from '../textos';

/**
 * Digits only, typed or pasted: what else stands between them is taken out, and their number is measured afterwards. What
 * is shown and what the form holds never differ.
 */
@Directive({ selector: '[numberValidation]', host: { inputmode: 'numeric', pattern: '[0-9]*' } })
export class NumberValidationDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly control = inject(NgControl, { self: true, optional: true })?.control;
  private readonly avisar = avisoDelCampo();

  /**
   * How many it has: "8" for up to eight, "7-8", "11-11". A key too many is passed over. A pasted number of another length
   * stays whole, is told, and makes the form invalid.
   */
  @Input() cifras?: string | number;
  /** A part of a telephone: what is dialled before it is no part of it. */
  @Input({ transform: booleanAttribute }) telefono = false;
  /** A key too many takes the place of the last. */
  @Input({ transform: booleanAttribute }) cambiaLaUltima = false;

  /** The digits that stand in front of the field: entered with the rest, they are taken off. */
  @Input() prefijo = '';

  private before = '';

  constructor() {
    this.control?.addValidators(({ value }) => (this.falta(soloDigitos(value)) ? { cifras: true } : null));
    // What the screen has emptied has nothing wrong.
    this.control?.valueChanges.subscribe((value) => value || this.avisar(undefined, false));
  }

  @HostListener('input', ['$event']) clean(event: Event): void {
    const { data } = event as InputEvent;
    let digits = this.telefono ? telefonoDe(this.input.value) : soloDigitos(this.input.value);
    if (this.cambiaLaUltima && data?.length === 1 && digits.length === this.limites[1] + 1) digits = digits.slice(0, -2) + digits.slice(-1);
    if (digits.length > this.limites[1] && digits.startsWith(this.prefijo)) digits = digits.slice(this.prefijo.length);
    const tooMany = digits.length > this.limites[1] && this.falta(digits);
    if (tooMany && data?.length === 1 && this.before) digits = this.before;
    this.before = digits;
    if (digits !== this.input.value) {
      this.input.value = digits;
      this.control?.setValue(digits);
    }
    // Too few are told when the field is left.
    this.avisar(tooMany || undefined, !!this.falta(digits));
  }

  @HostListener('blur') tell(): void {
    const falta = this.falta(this.input.value);
    afterTap(() => this.avisar(falta, !!falta));
  }

  private get limites(): [minimo: number, maximo: number] {
    const [minimo, maximo] = String(this.cifras ?? '')
      .split('-')
      .map(Number);
    // With ten it is a whole telephone, whose area would be sent twice.
    const tope = this.telefono ? 9 : Infinity;
    return maximo ? [minimo, Math.min(maximo, tope)] : [0, Math.min(minimo || Infinity, tope)];
  }

  private falta(digits: string): string | undefined {
    const [minimo, maximo] = this.limites;
    if (!digits || (digits.length >= minimo && digits.length <= maximo)) return undefined;
    if (minimo === maximo) return `Ingrese los ${maximo} dígitos`;
    return minimo ? `Ingrese entre ${minimo} y ${maximo} dígitos` : `Ingrese hasta ${maximo} dígitos`;
  }
}
