import { Directive, Input } from '@angular/core';
import { AbstractControl, NG_VALIDATORS, ValidationErrors, Validator } from '@angular/forms';
import { DIRECCION, TERMINA_EN_DIRECCION } from '../correo/direccion';

/** The bank's own rule for mail addresses. A wrong one shows as such while it is being typed. */
@Directive({
  selector: '[overwriteEmail]',
  providers: [{ provide: NG_VALIDATORS, useExisting: OverwriteEmailDirective, multi: true }],
})
export class OverwriteEmailDirective implements Validator {
  /** Anything may stand before the address, unless it has to be the whole text. */
  @Input() soloDireccion = false;

  validate(control: AbstractControl<string | null>): ValidationErrors | null {
    const rule = this.soloDireccion ? DIRECCION : TERMINA_EN_DIRECCION;
    if (!control.value || rule.test(control.value)) return null;
    control.markAsDirty();
    return { email: true };
  }
}
