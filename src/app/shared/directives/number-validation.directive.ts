import { Directive, ElementRef, HostListener, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/** Digits only, typed or pasted. What is shown and what the form holds never differ. */
@Directive({ selector: '[numberValidation]', host: { inputmode: 'numeric', pattern: '[0-9]*' } })
export class NumberValidationDirective {
  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
  private readonly control = inject(NgControl, { self: true, optional: true });

  @HostListener('input') clean(): void {
    const digits = this.input.value.replace(/\D/g, '');
    if (digits === this.input.value) return;
    this.input.value = digits;
    this.control?.control?.setValue(digits);
  }
}
