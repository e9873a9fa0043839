import { Directive, ElementRef, Input, inject } from '@angular/core';
import { safeHtml } from '../popup/safe-html';

/** Shows a text that comes as markup, as far as the allow-list lets it through. */
@Directive({ selector: '[appHtml]' })
export class HtmlDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  @Input() set appHtml(text: string | null | undefined) {
    this.element.innerHTML = safeHtml(text ?? '');
  }
}
