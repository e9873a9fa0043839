import { Component, ElementRef, EventEmitter, Input, Output, ViewChild, booleanAttribute } from '@angular/core';
import { IconComponent } from '../../core/screen/icon.component';
import { InputBase } from '../form/input-base';
import { stopSurplus, rewrite } from '../../core/typing/keys';

/** A text that shows as dots until the eye beside it is tapped. */
@Component({
  selector: 'app-password',
  imports: [IconComponent],
  templateUrl: './password.html',
})
export class PasswordComponent extends InputBase<string> {
  @Input() placeholder = '';
  @Input() etiqueta = 'Ingrese su contraseña.';
  @Input() maxlength = 8;
  /** Removes blanks, for a user name: phone keyboards add one after a word. */
  @Input({ transform: booleanAttribute }) sinBlancos = false;
  /** Name of the field for the fraud-detection collector. */
  @Input() collector?: string;
  @Input() visible = false;
  @Output() readonly visibleChange = new EventEmitter<boolean>();
  @ViewChild('campo', { static: true }) private readonly campo!: ElementRef<HTMLInputElement>;

  constructor() {
    super();
    this.control?.control?.addValidators(() => (this.sobra ? { largo: true } : null));
  }

  /** A long pasted text is not cut: it would be a different password, and the customer could not see it. */
  get sobra(): boolean {
    return String(this.value ?? '').length > this.maxlength;
  }

  /** Only the screen's own changes are written into the field. Writing each typed text again would move the caret during quick typing. */
  override writeValue(value: string | null): void {
    super.writeValue(value);
    this.campo.nativeElement.value = value ?? '';
  }

  judge(event: InputEvent): void {
    if (this.sinBlancos && event.data === ' ') event.preventDefault();
    else stopSurplus(event, this.maxlength);
  }

  type(input: HTMLInputElement): void {
    if (this.sinBlancos) rewrite(input, input.value.trim());
    this.set(input.value);
  }

  toggle(): void {
    this.visibleChange.emit((this.visible = !this.visible));
  }
}
