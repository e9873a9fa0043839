import { Directive, ElementRef, Input, booleanAttribute, inject } from '@angular/core';
import { safeEmphasis, safeHtml } from '../popup/safe-html';
import type { SentText } from '../whole-amounts';

/** Shows an HTML text, reduced to the tags on the allow-list. */
@Directive({ selector: '[appHtml]' })
export class HtmlDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Keeps only emphasis, for a text that may contain other people's words. */
  @Input({ transform: booleanAttribute }) soloEnfasis = false;

  @Input() set appHtml(text: SentText) {
    this.element.innerHTML = (this.soloEnfasis ? safeEmphasis : safeHtml)(text);
  }
}
