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

/** Changes of screen are noted, not made: `go` tells where to. */
export class FakeNavigation {
  current = 'login';
  previous = '';
  readonly go = vi.fn();
  readonly back = vi.fn();
  readonly forgetWay = vi.fn();
  readonly twin = NavigationService.prototype.twin;
  readonly screenNamed = vi.fn<(name: string) => Promise<string | undefined>>();
}

/** Popups are noted, not shown; `confirm` answers `answer`. */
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
  /** Answers the oldest open request whose path ends so, and gives its body. */
  answer: (path: string, body?: object | null, status?: number) => Promise<unknown>;
}

/** The application without its screens: real services over a fake device, a fake backend and noted screens and popups. */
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

/** Whatever waited for no more than an answer has gone on. */
export const settled = (): Promise<void> => new Promise((done) => setTimeout(done));

export function typeInto(input: HTMLInputElement, text: string): void {
  input.value = text;
  input.dispatchEvent(new Event('input'));
}

/** Whether a button can't act yet: it stays tappable, and tells why. */
export const espera = (button: Element): boolean => button.getAttribute('aria-disabled') === 'true';

/** Taps the main button of a form, and gives the words that keep it from being sent, if any. */
export async function enviar(screen: ComponentFixture<unknown>): Promise<string | undefined> {
  await screen.whenStable();
  const element = screen.nativeElement as HTMLElement;
  element.querySelector<HTMLButtonElement>('[type=submit]')!.click();
  return element.querySelector('[role=alert]')?.textContent.replace(/\s/g, ' ');
}
