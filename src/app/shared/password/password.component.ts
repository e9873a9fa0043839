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
  /** A user name: phones' keyboards put a blank behind a word. */
  @Input({ transform: booleanAttribute }) sinBlancos = false;
  /** How the fraud-detection collector knows the field. */
  @Input() collector?: string;
  @Input() shown = false;
  @Output() readonly shownChange = new EventEmitter<boolean>();
  @ViewChild('campo', { static: true }) private readonly campo!: ElementRef<HTMLInputElement>;

  constructor() {
    super();
    this.control?.control?.addValidators(() => (this.sobra ? { largo: true } : null));
  }

  /** What was pasted stays whole: cut, it would be another word, and unseen. */
  get sobra(): boolean {
    return String(this.value ?? '').length > this.maxlength;
  }

  /** Only what the screen sets is written: drawn again after a quick key, the text would lose the next one's place. */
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
    this.shownChange.emit((this.shown = !this.shown));
  }
}
