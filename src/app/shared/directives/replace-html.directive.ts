/*
 * Writes a server's text into a paragraph as cleaned HTML, puts a chat button in place of the
 * placeholder and styles the first link. Each new text replaces the whole content, including the
 * earlier button. A tap on the button asks for the help desk's address and opens it; a failure
 * goes to a popup.
 */
import { Directive, ElementRef, HostListener, Input, inject } from '@angular/core';
import { MediaService } from '../../core/media/media.service';
import { oneAtATime } from '../../core/one-at-a-time';
import { PopupService } from '../../core/popup/popup.service';
import { safeHtml } from '../../core/popup/safe-html';
import { whileShown } from '../../core/while-shown';
import { OnBoardingService } from '../onboarding/onboarding.service';

const CHAT = '{accesoChat}';

/** A paragraph with a text from the server. The first "{accesoChat}" becomes a button that opens the help desk's chat. */
@Directive({ selector: 'p[replaceHtml]' })
export class ReplaceHtmlDirective {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly onBoarding = inject(OnBoardingService);
  private readonly media = inject(MediaService);
  private readonly popups = inject(PopupService);
  private readonly whileShown = whileShown();

  @Input({ required: true }) set replaceHtml(text: string | null | undefined) {
    this.element.innerHTML = safeHtml(text);
    placeChatButton(this.element);
    this.element.querySelector('a')?.classList.add('sumate');
  }

  /**
   * The button is created by hand and has no listener of its own, so the paragraph catches the
   * click. It holds only text, so the target is the button itself.
   */
  @HostListener('click', ['$event.target']) tap(tapped: EventTarget | null): void {
    if (tapped instanceof HTMLButtonElement) void this.openChat();
  }

  private readonly openChat = oneAtATime(async () => {
    try {
      await this.whileShown(this.media.openWebsite(this.onBoarding.getURLMesaAyuda()));
    } catch (failure) {
      void this.popups.failure(failure);
    }
  });
}

/** Searches only texts, not attributes: a link's address that contains "{accesoChat}" must stay an address. */
function placeChatButton(paragraph: HTMLElement): void {
  const texts = document.createTreeWalker(paragraph, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    const at = text.data.indexOf(CHAT);
    if (at < 0) continue;
    const button = Object.assign(document.createElement('button'), { type: 'button', className: 'sumate', textContent: 'Mesa de Ayuda' });
    // "o en {accesoChat}." becomes "o en ", the button and ".". The walker's current node has now
    // left the paragraph, so the search ends here.
    text.replaceWith(text.data.slice(0, at), button, text.data.slice(at + CHAT.length));
    return;
  }
}
