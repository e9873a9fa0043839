import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { Field } from '../form/field';

/** A text that shows as dots until the eye beside it is tapped. */
@Component({
  selector: 'app-password',
  imports: [IconComponent],
  templateUrl: './password.html',
})
export class PasswordComponent extends Field<string> {
  @Input() placeholder = 'Contraseña';
  @Input() etiqueta = 'Ingrese su contraseña.';
  @Input() maxlength = 8;
  /** How the fraud-detection collector knows the field. */
  @Input() collector?: string;
  @Input() shown = false;
  @Output() readonly shownChange = new EventEmitter<boolean>();

  constructor() {
    super();
    this.control?.control?.addValidators(() => (this.sobra ? { largo: true } : null));
  }

  get sobra(): boolean {
    return String(this.value ?? '').length > this.maxlength;
  }

  /** A key too many is passed over. What was pasted stays whole: cut, it would be another word, and unseen. */
  type({ target, data }: InputEvent): void {
    const input = target as HTMLInputElement;
    if (data?.length === 1 && input.value.length > this.maxlength && !this.sobra) input.value = this.value ?? '';
    this.set(input.value);
  }

  toggle(): void {
    this.shownChange.emit((this.shown = !this.shown));
  }
}
