import { Directive, ElementRef, Input, booleanAttribute, inject } from '@angular/core';
import { safeEmphasis, safeHtml } from '../popup/safe-html';
import type { SentText } from '../whole-amounts';

/** Shows a text that comes as markup, as far as the allow-list lets it through. */
@Directive({ selector: '[appHtml]' })
export class HtmlDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** For a text in which other people's words stand. */
  @Input({ transform: booleanAttribute }) soloEnfasis = false;

  @Input() set appHtml(text: SentText) {
    this.element.innerHTML = (this.soloEnfasis ? safeEmphasis : safeHtml)(text);
  }
}
