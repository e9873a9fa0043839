/*
 * Opens any screen over the fake application with a user saved, and returns helpers to answer its
 * requests and read its text.
 */
import type { Type } from '@angular/core';
import type { UserSource } from '../app/core/user/user.model';
import { show, testApp } from './app';

/** Opens a screen for a logged-in customer. `before` runs before the screen is created. */
export async function openScreen<T>(controller: Type<T>, options: { params?: object; user?: UserSource; before?: () => void } = {}) {
  const app = testApp({ params: options.params, user: { tipo: 'persona', token: 'abc', cuentas: [], ...options.user } });
  // The services exist by now and the user is saved, so `before` can inject and prepare them.
  options.before?.();
  const screen = await show(controller);
  const element = screen.nativeElement as HTMLElement;

  const answer: typeof app.answer = async (...given) => {
    const sent = await app.answer(...given);
    screen.detectChanges();
    return sent;
  };
  // This `answer` follows the spread of `app` and so replaces the one that doesn't draw the
  // screen.
  return { ...app, screen, ctrl: screen.componentInstance, element, answer, text: () => element.textContent.replace(/\s+/g, ' ') };
}
