import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { Field } from '../form/field';

/** A text that shows as dots until the eye beside it is tapped. */
@Component({ selector: 'app-password', imports: [IconComponent], templateUrl: './password.html' })
export class PasswordComponent extends Field<string> {
  @Input() placeholder = 'Contraseña';
  @Input() etiqueta = 'Ingrese su contraseña.';
  @Input() maxlength = 8;
  /** How the fraud-detection collector knows the field. */
  @Input() collector?: string;
  @Input() shown = false;
  @Output() readonly shownChange = new EventEmitter<boolean>();

  toggle(): void {
    this.shownChange.emit((this.shown = !this.shown));
  }
}
