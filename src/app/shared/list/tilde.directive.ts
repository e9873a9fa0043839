import { Directive, Input } from '@angular/core';

/** A tick box that shows what it is told and leaves its tap to the screen: the browser's own would keep a refused tick. */
@Directive({
  selector: 'button[appTilde]',
  host: { type: 'button', role: 'checkbox', class: 'tilde', '[attr.aria-checked]': 'appTilde' },
})
export class TildeDirective {
  @Input({ required: true }) appTilde!: boolean;
}
