import { Directive, ElementRef, HostListener, Input, OnChanges, booleanAttribute, inject } from '@angular/core';
import { afterTap } from '../../core/screen/forms';
import { faltaDeCifras, sinCifras } from '../form/aviso';
import { AL_ENVIAR, CampoDirective } from '../form/campo.directive';
import { soloDigitos, telefonoDe } from '../textos';

/**
 * Digits only, typed or pasted: what else stands between them is taken out, and their number is measured afterwards. What
 * is shown and what the form holds never differ.
 */
@Directive({ selector: '[numberValidation]', host: { inputmode: 'numeric', pattern: '[0-9]*' } })
export class NumberValidationDirective implements OnChanges {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly campo = inject(CampoDirective);
  private readonly control = this.campo.control.control!;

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
    this.control.addValidators(({ value }) => {
      const falta = this.falta(soloDigitos(value));
      return falta ? { [AL_ENVIAR]: falta } : null;
    });
  }

  /** Its length may depend on another field. Judged after this drawing, in which the form's button may have been drawn already. */
  ngOnChanges(): void {
    void Promise.resolve().then(() => this.control.updateValueAndValidity({ emitEvent: false }));
  }

  @HostListener('input', ['$event']) clean(event: Event): void {
    const { data } = event as InputEvent;
    const { value } = this.input;
    let digits = this.telefono ? telefonoDe(value) : soloDigitos(value);
    if (this.cambiaLaUltima && data?.length === 1 && digits.length === this.limites[1] + 1) digits = digits.slice(0, -2) + digits.slice(-1);
    if (digits.length > this.limites[1] && digits.startsWith(this.prefijo)) digits = digits.slice(this.prefijo.length);
    const tooMany = digits.length > this.limites[1] && this.falta(digits);
    if (tooMany && data?.length === 1 && this.before) digits = this.before;
    this.before = digits;
    if (digits !== value) {
      this.input.value = digits;
      this.control.setValue(digits);
    }
    // Too few are told when the field is left.
    this.campo.decir(sinCifras(value) || tooMany || '');
  }

  @HostListener('blur') tell(): void {
    const falta = this.falta(this.input.value);
    if (falta) afterTap(() => this.campo.decir(falta));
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
    return faltaDeCifras(digits, ...this.limites);
  }
}
