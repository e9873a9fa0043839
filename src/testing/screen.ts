import type { Type } from '@angular/core';
import type { UserSource } from '../app/core/user/user.model';
import { settled, show, testApp } from './app';

/** A logged-in screen with the application around it. `before` runs in the application, before the screen is built. */
export async function openScreen<T>(controller: Type<T>, options: { params?: object; user?: UserSource; before?: () => void } = {}) {
  const app = testApp({ params: options.params, user: { tipo: 'persona', token: 'abc', cuentas: [], ...options.user } });
  options.before?.();
  const screen = await show(controller);
  const element = screen.nativeElement as HTMLElement;

  /** Answers the oldest open request whose path ends so, and gives its body. */
  const answer = async (path: string, body: object | null, status = 200): Promise<unknown> => {
    await settled();
    let found = false;
    const request = app.backend.expectOne(({ url }) => !found && (found = url.endsWith(path)), path);
    request.flush(body, { status, statusText: 'x' });
    await settled();
    screen.detectChanges();
    return JSON.parse(JSON.stringify(request.request.body));
  };
  return { ...app, screen, ctrl: screen.componentInstance, element, answer, text: () => element.textContent.replace(/\s+/g, ' ') };
}
