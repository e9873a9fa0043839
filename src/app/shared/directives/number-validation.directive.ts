import { Directive, ElementRef, HostListener, Input, inject } from '@angular/core';
import { NgControl } from '@angular/forms';
import { soloDigitos } from '../textos';

/** Digits only, typed or pasted. What is shown and what the form holds never differ. */
@Directive({ selector: '[numberValidation]', host: { inputmode: 'numeric', pattern: '[0-9]*' } })
export class NumberValidationDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly control = inject(NgControl, { self: true, optional: true });

  /** A further digit takes the place of the last. */
  @Input() maxDigits = Infinity;

  @HostListener('input') clean(): void {
    let digits = soloDigitos(this.input.value);
    if (digits.length > this.maxDigits) digits = digits.slice(0, this.maxDigits - 1) + digits.slice(-1);
    if (digits === this.input.value) return;
    this.input.value = digits;
    this.control?.control?.setValue(digits);
  }
}
