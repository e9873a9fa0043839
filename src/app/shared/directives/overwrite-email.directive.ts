import { Directive, Input } from '@angular/core';
import { AbstractControl, NG_VALIDATORS, ValidationErrors, Validator } from '@angular/forms';

const ADDRESS = /[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,4}$/i;

/** The bank's own rule for mail addresses. A wrong one shows as such while it is being typed. */
@Directive({
  selector: '[overwriteEmail]',
  providers: [{ provide: NG_VALIDATORS, useExisting: OverwriteEmailDirective, multi: true }],
})
export class OverwriteEmailDirective implements Validator {
  /** Anything may stand before the address, unless it has to be the whole text. */
  @Input() soloDireccion = false;

  validate(control: AbstractControl<string | null>): ValidationErrors | null {
    const address = ADDRESS.exec(control.value ?? '');
    if (!control.value || (address && !(this.soloDireccion && address.index))) return null;
    control.markAsDirty();
    return { email: true };
  }
}
