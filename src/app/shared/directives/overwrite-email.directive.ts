import { Directive, ElementRef, Input, inject } from '@angular/core';
import { AbstractControl, NG_VALIDATORS, ValidationErrors, Validator } from '@angular/forms';
import { reescribir } from '../form/teclas';

const ADDRESS = /[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;

/** The bank's own rule for mail addresses. A wrong one shows as such while it is being typed. */
@Directive({
  selector: '[overwriteEmail]',
  providers: [{ provide: NG_VALIDATORS, useExisting: OverwriteEmailDirective, multi: true }],
})
export class OverwriteEmailDirective implements Validator {
  /** Anything may stand before the address, unless it has to be the whole text. */
  @Input() soloDireccion = false;

  /** A pasted address may come with blanks around it. A field of the type `email` drops them itself; of any other, the form reads what is left. */
  constructor() {
    const input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;
    const clean = () => this.soloDireccion && reescribir(input, input.value.trim());
    input.addEventListener('input', clean, { capture: true });
  }

  validate(control: AbstractControl<string | null>): ValidationErrors | null {
    const address = ADDRESS.exec(control.value ?? '');
    if (!control.value || (address && !(this.soloDireccion && address.index))) return null;
    control.markAsDirty();
    return { email: true };
  }
}
