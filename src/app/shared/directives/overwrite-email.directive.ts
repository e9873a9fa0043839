import { Directive, Input } from '@angular/core';
import { AbstractControl, NG_VALIDATORS, ValidationErrors, Validator } from '@angular/forms';
import { DIRECCION, TERMINA_EN_DIRECCION } from '../correo/direccion';

/** Checks mail addresses by the bank's own rule. An invalid one is marked during typing. */
@Directive({
  selector: '[overwriteEmail]',
  providers: [{ provide: NG_VALIDATORS, useExisting: OverwriteEmailDirective, multi: true }],
})
export class OverwriteEmailDirective implements Validator {
  /** Whether the whole text must be the address. By default, other text may come before it. */
  @Input() soloDireccion = false;

  validate(control: AbstractControl<string | null>): ValidationErrors | null {
    const rule = this.soloDireccion ? DIRECCION : TERMINA_EN_DIRECCION;
    if (!control.value || rule.test(control.value)) return null;
    control.markAsDirty();
    return { email: true };
  }
}
