import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { EnvironmentProviders, Provider, Type, provideZoneChangeDetection } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Transition } from '@uirouter/core';
import { vi } from 'vitest';
import { interceptors } from '../app/core/http/interceptors';
import { NavigationService } from '../app/core/navigation/navigation.service';
import { PopupService } from '../app/core/popup/popup.service';
import { UserService } from '../app/core/user/user.service';
import type { UserSource } from '../app/core/user/user.model';
import { FakePlatform } from '../platform/fake.platform';
import { Platform } from '../platform/platform';

/** Records changes of screen without making them: check the calls of `go`. */
export class FakeNavigation {
  current = 'login';
  previous = '';
  readonly go = vi.fn();
  readonly back = vi.fn();
  readonly forgetWay = vi.fn();
  readonly twin = NavigationService.prototype.twin;
  readonly screenNamed = vi.fn<(name: string) => Promise<string | undefined>>();
}

/** Records popups without showing them. `confirm` resolves to `answer`. */
export class FakePopups {
  answer = true;
  readonly getAlert = vi.fn(async () => undefined);
  readonly inform = vi.fn(async () => undefined);
  readonly failure = vi.fn(async () => undefined);
  readonly confirm = vi.fn(async () => this.answer);
  readonly prompt = vi.fn(async (): Promise<string | undefined> => undefined);
  readonly ask = vi.fn(() => ({ close: vi.fn(), closed: Promise.resolve() }));
  readonly addConfirm = vi.fn(<P>(popup: P) => popup);
  readonly closeAll = vi.fn();
  readonly isAnyOpen = vi.fn(async () => false);
  readonly show = vi.fn(() => ({ close: vi.fn(), closed: Promise.resolve() }));
}

export interface TestApp {
  platform: FakePlatform;
  navigation: FakeNavigation;
  popups: FakePopups;
  backend: HttpTestingController;
  /** Answers the oldest open request whose address ends with `path`, and returns the request's body. */
  answer: (path: string, body?: object | null, status?: number) => Promise<unknown>;
}

/**
 * The application without its screens: real services with a fake device and a fake backend. Changes of screen and popups are
 * only recorded.
 */
export function testApp(options: { user?: UserSource; params?: object; providers?: (Provider | EnvironmentProviders)[] } = {}): TestApp {
  const platform = new FakePlatform();
  const navigation = new FakeNavigation();
  const popups = new FakePopups();
  TestBed.configureTestingModule({
    providers: [
      provideZoneChangeDetection(),
      provideHttpClient(withInterceptors(interceptors)),
      provideHttpClientTesting(),
      { provide: Platform, useValue: platform },
      { provide: NavigationService, useValue: navigation },
      { provide: PopupService, useValue: popups },
      { provide: Transition, useValue: { params: () => ({ given: options.params ?? {} }) } },
      ...(options.providers ?? []),
    ],
  });
  if (options.user) TestBed.inject(UserService).saveUserInformation(options.user);
  const backend = TestBed.inject(HttpTestingController);
  const answer: TestApp['answer'] = async (path, body = {}, status = 200) => {
    await settled();
    let found = false;
    const request = backend.expectOne(({ url }) => !found && (found = url.endsWith(path)), path);
    request.flush(body, { status, statusText: 'x' });
    await settled();
    return JSON.parse(JSON.stringify(request.request.body));
  };
  return { platform, navigation, popups, backend, answer };
}

/** The screen of a controller, shown as it would be on entry. */
export async function show<T>(controller: Type<T>): Promise<ComponentFixture<T>> {
  const screen = TestBed.createComponent(controller);
  screen.autoDetectChanges();
  await screen.whenStable();
  return screen;
}

/** Lets the code that waits for an answered request continue. */
export const settled = (): Promise<void> => new Promise((done) => setTimeout(done));

export function typeInto(input: HTMLInputElement, text: string): void {
  input.value = text;
  input.dispatchEvent(new InputEvent('input', { inputType: 'insertText' }));
}

/** Whether a button is not ready: it can still be tapped, to show the reason. */
export const isHeldBack = (button: Element): boolean => button.getAttribute('aria-disabled') === 'true';

/** Taps the main button of a form, and returns the error message that prevents sending, if any. */
export async function enviar(screen: ComponentFixture<unknown>): Promise<string | undefined> {
  await screen.whenStable();
  const element = screen.nativeElement as HTMLElement;
  element.querySelector<HTMLButtonElement>('[type=submit]')!.click();
  return element.querySelector('[role=alert]')?.textContent.replace(/\s/g, ' ');
}
