import { Directive, Input } from '@angular/core';

/** A check box whose state only the screen changes. A native one would stay ticked after the screen refused the tick. */
@Directive({
  selector: 'button[appTilde]',
  host: { type: 'button', role: 'checkbox', class: 'tilde', '[attr.aria-checked]': 'appTilde' },
})
export class TildeDirective {
  @Input({ required: true }) appTilde!: boolean;
}
