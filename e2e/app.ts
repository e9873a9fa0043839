import type { NgZone } from '@angular/core';
import { AxeBuilder } from '@axe-core/playwright';
import { Locator, Page, Request, test as base, expect } from '@playwright/test';
import { readFile } from 'node:fs/promises';
import { destacada } from '../demo/features/promociones';
import { Bank, CLAVE, PASSCODE, Usuario, codigosValidos, hoy, semillaCifrada, valorDeCelda } from '../demo/ground';
import { BANK } from './phone/http';
import { Phone, System } from './phone/phone';
import { serveApplication } from './server';

export { expect };

/** The application in a browser or on a simulated phone, with its own demonstration bank. */
export class App {
  /** Lines that the bank wrote to its console, such as one-time codes. */
  readonly console: string[] = [];
  readonly bank = new Bank((line) => this.console.push(line));
  /** Uncaught errors of the page. The test fails if any are left here or in `bank.fallas`, so a test that expects one removes it. */
  readonly errors: string[] = [];
  address = '';
  /** The customer who logged in last. */
  usuario!: Usuario;
  private readonly requests: Request[] = [];

  constructor(
    readonly page: Page,
    /** The simulated phone; undefined if the application runs in a browser. */
    readonly phone?: Phone,
  ) {
    page.on('request', (request) => this.requests.push(request));
    page.on('pageerror', (error) => this.errors.push(error.message));
    page.on('console', (message) => message.text().startsWith('Unexpected error') && this.errors.push(message.text()));
  }

  async open(path = ''): Promise<void> {
    await this.page.goto(`${this.address}/${path}`);
  }

  /** Fills in the login form and sends it. Doesn't wait for the result. */
  async login(dni: string, clave = CLAVE): Promise<void> {
    const { page } = this;
    const usuario = (this.usuario = this.bank.usuario(dni)!);
    if (usuario.tipo === 'persona') await this.choose('Seleccione su banca', 'Banca Personal');
    else await page.getByPlaceholder('Núm. Adherente').fill(usuario.cliente.numero!);
    await page.getByPlaceholder('Nro. documento').fill(dni);
    await page.getByPlaceholder('Contraseña').fill(clave);
    await page.getByRole('button', { name: 'Ingresar' }).click();
  }

  /** Logs in and reaches the accounts home. */
  async home(dni: string): Promise<Usuario> {
    await this.login(dni);
    const seguir = this.button('Seguir con Orvalenta Móvil');
    // Repeat these checks, because the loading overlay can hide the button again between two of them.
    await expect(async () => {
      await expect(seguir.or(this.screen('Cuentas')).first()).toBeVisible();
      if (await seguir.isVisible()) await seguir.click();
      await expect(this.screen('Cuentas')).toBeVisible({ timeout: 1000 });
    }).toPass({ timeout: 30_000 });
    return this.usuario;
  }

  /** Taps an entry of the side menu, found by its accessible name, and then the buttons `then` on the screens that follow. */
  async menu(entry: string, ...then: string[]): Promise<void> {
    await this.page.getByRole('button', { name: 'Menú lateral', exact: true }).click();
    await this.page.locator('ion-menu').getByRole('button', { name: entry }).click();
    await expect(this.page.locator('ion-menu')).toBeHidden();
    await this.tap(...then);
  }

  button(name: string) {
    return this.page.getByRole('button', { name });
  }

  async tap(...buttons: string[]): Promise<void> {
    for (const name of buttons) await this.button(name).click();
  }

  /**
   * In a browser, takes a picture in each of these camera dialogs. On a phone it does nothing, because no dialog opens. Waits
   * in between, because a tap right after another one is ignored.
   */
  async photograph(...dialogs: string[]): Promise<void> {
    if (this.phone) return;
    for (const name of dialogs) {
      await this.page.getByRole('dialog', { name }).getByRole('button', { name: 'Tomar foto' }).click();
      await this.page.waitForTimeout(400);
    }
  }

  /** Types the second factor of the logged-in customer: a code from another device, if the mobile key isn't on this one. */
  async typeFactor(): Promise<void> {
    const { usuario } = this;
    const form = this.page.locator('segundo-factor-clave');
    await expect(form.locator('.tarjeta').first()).toBeVisible();
    const otroDispositivo = form.getByRole('button', { name: 'Tengo la clave móvil en otro dispositivo' });
    const contrasena = form.getByLabel('Ingrese su contraseña.');
    if (await contrasena.isVisible()) {
      await contrasena.fill(usuario.clave);
    } else if (usuario.factor === 'TARJETA_COORDENADAS') {
      for (const celda of await form.locator('label[campo]').all()) {
        await celda.locator('input').fill(valorDeCelda((await celda.innerText()).trim()));
      }
    } else if (await otroDispositivo.isVisible()) {
      await otroDispositivo.click();
      await form.getByLabel('primer dígito').fill(codigosValidos(usuario)[0]);
    } else {
      await form.getByLabel('primer dígito').fill(PASSCODE);
    }
  }

  /** Types the second factor and submits it. The submit button has a different text on each screen. */
  async sign(): Promise<void> {
    await this.typeFactor();
    await this.page.locator('segundo-factor-clave [type=submit]').click();
  }

  /**
   * Taps "Activar" if the customer is a company: a person's signature already activates the operation. Then waits for the
   * success message.
   */
  async activate(success = 'La operación se realizó con éxito.'): Promise<void> {
    if (this.usuario.tipo === 'empresa') await this.page.getByRole('button', { name: 'Activar', exact: true }).click();
    await expect(this.page.getByText(success)).toBeVisible();
  }

  /** Expects exactly one open alert, with this text, and taps its button. */
  async alert(text: string, button?: string): Promise<void> {
    await expect(this.page.locator('ion-alert')).toContainText([text]);
    await this.dismiss(button);
  }

  /** All requests so far whose backend path begins with `path`. */
  asked(path: string): Request[] {
    return this.requests.filter((request) => request.url().includes(`/vexobmbackend/api${path}`));
  }

  /** The body of the last request to `path`. Waits until there is one. */
  async sent(path: string): Promise<unknown> {
    await expect.poll(() => this.asked(path).length, { message: `a request to ${path}`, timeout: 30_000 }).toBeGreaterThan(0);
    return this.asked(path).at(-1)!.postDataJSON();
  }

  /**
   * Taps a button and returns the file that the browser saves, or that the phone opens or shares. `text` also works for the
   * demonstration bank's PDFs.
   */
  async download(button: string): Promise<{ name: string; text: string }> {
    if (this.phone) {
      const { files, seen } = this.phone;
      const before = seen.length;
      await this.tap(button);
      await expect.poll(() => seen.slice(before)).toEqual([expect.stringMatching(/^(view|share) file:/)]);
      const path = seen.at(-1)!.split(' ')[1];
      return { name: decodeURIComponent(path.split('/').at(-1)!), text: files.get(path)!.toString('latin1') };
    }
    const [file] = await Promise.all([this.page.waitForEvent('download'), this.tap(button)]);
    return { name: file.suggestedFilename(), text: await readFile(await file.path(), 'latin1') };
  }

  /** Opens a screen directly, with the parameters that it normally gets from another screen. */
  async enter(state: string, params: object): Promise<void> {
    await this.page.evaluate(
      ([state, params]) => {
        const { screens, zone } = window as unknown as RouterWindow;
        zone.run(() => void screens.change({ state, params }));
      },
      [state, params] as const,
    );
  }

  /** Stores the customer's mobile key on this device in the way that older versions of the application did. */
  async guardarSemilla(dni: string): Promise<void> {
    const semilla = semillaCifrada(this.bank.usuario(dni)!);
    await this.page.evaluate((seed) => localStorage.setItem('orvalenta-seed', JSON.stringify(seed)), semilla);
    await this.page.reload();
  }

  /** Opens a field's list and taps a row. */
  async choose(field: string, row: string): Promise<void> {
    await this.page.getByRole('button', { name: field }).click();
    const list = this.page.locator('ion-modal .lista');
    await list.getByRole('button', { name: row }).click();
    await expect(list).toBeHidden();
  }

  /** Opens a field's calendar and taps a day of this month or the next. */
  async chooseDay(field: string, day: string): Promise<void> {
    await this.tap(field);
    if (day.slice(0, 7) !== hoy().slice(0, 7)) await this.tap('Mes siguiente');
    const month = new Date(day).toLocaleDateString('es', { month: 'long', timeZone: 'UTC' });
    const button = this.page.getByRole('button', { name: new RegExp(`\\b${Number(day.slice(8))} de ${month} de`) });
    await button.click();
    await expect(button).toBeHidden();
  }

  /**
   * Taps a button that can't act yet, so that the page shows the reason. Waits first, because the page ignores taps while a
   * request is pending.
   */
  async tapInVain(button: Locator, clickCount = 1): Promise<void> {
    // The loading overlay opens 100 ms after the first request.
    await this.page.waitForTimeout(200);
    await expect(this.page.locator('.cargando')).toBeHidden();
    await button.click({ force: true, clickCount });
  }

  /** Taps the button of an open alert. */
  async dismiss(button = 'Aceptar'): Promise<void> {
    await this.page.locator('ion-alert').getByRole('button', { name: button }).click();
    await expect(this.page.locator('ion-alert')).toHaveCount(0);
  }

  /**
   * Presses the back button when the application accepts it: not while a request is pending, and not in the 1.2 seconds after a
   * popup or a result has opened.
   */
  async back(): Promise<void> {
    await expect(this.page.locator('.cargando')).toBeHidden();
    await this.page.waitForTimeout(1300);
    await this.pressBack();
  }

  async pressBack(): Promise<void> {
    await (this.phone ? this.phone.pressBack() : this.page.goBack());
  }

  screen(title: string) {
    return this.page.getByRole('heading', { level: 1, name: title });
  }

  /**
   * Changes the bank's answer to a path. `until` delays it, `status` and `body` replace it, and `body: null` empties it.
   * Status 0 breaks the connection; `lost` does so after the bank has processed the request.
   */
  async answer(
    path: string,
    answer: { status?: number; body?: object | null; until?: Promise<unknown>; hangs?: boolean; lost?: boolean },
  ): Promise<void> {
    await this.page.route(`**/vexobmbackend/api${path}`, async (route) => {
      if (answer.hangs) return;
      await answer.until;
      if (answer.lost) await route.fetch();
      if (answer.status === 0 || answer.lost) await route.abort();
      else if (answer.body === null) await route.fulfill({ status: answer.status });
      else if (answer.status) await route.fulfill({ status: answer.status, json: answer.body ?? {} });
      else await route.continue();
    });
  }

  /** Expects no violation of WCAG level A or AA. The only exception is that the page can't be zoomed. */
  async checkAccessibility(): Promise<void> {
    const { page } = this;
    // The script of axe has half a megabyte: load it only once into each page.
    const axeSource = (await page.evaluate(() => 'axe' in window)) ? ' ' : undefined;
    const { violations } = await new AxeBuilder({ page, axeSource })
      .setLegacyMode()
      .options({ resultTypes: ['violations'] })
      .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
      .disableRules('meta-viewport')
      .analyze();
    expect(violations.map(({ id, nodes }) => [id, nodes.map(({ html }) => html)])).toEqual([]);
  }
}

interface RouterWindow {
  screens: { change(to: { state: string; params: object }): void };
  /** Angular's zone. A screen that is opened outside it isn't updated when its answers arrive. */
  zone: { run(action: () => void): void };
}

/** A promise, `until`, that resolves when the test calls `happen`. So the order of events doesn't depend on the machine's speed. */
export function event(): { until: Promise<void>; happen: () => void } {
  let happen!: () => void;
  const until = new Promise<void>((resolve) => (happen = resolve));
  return { until, happen };
}

/** The fields that `hurry` adds to the page's `window`. */
export interface Hurried {
  requests: { sent: number; answered: number };
  /** The original `setTimeout`, which waits for the full time. */
  later: typeof setTimeout;
}

/** Runs in the page: makes the application's timeouts of up to one second 20 times shorter, and counts its requests. */
export function hurry(): void {
  const later = window.setTimeout.bind(window);
  const hurried = (action: () => void, delay = 0, ...given: unknown[]) => later(action, delay > 1000 ? delay : delay / 20, ...given);
  const requests = { sent: 0, answered: 0 };
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    requests.sent++;
    this.addEventListener('loadend', () => requests.answered++);
    send.call(this, body);
  };
  Object.assign(window, { setTimeout: hurried, later, requests });
}

export const test = base.extend<{ app: App; system?: System }>({
  system: [undefined, { option: true }],
  app: async ({ page, system }, use) => {
    const phone = system && new Phone(page, system);
    const app = new App(page, phone);
    const { address, close } = await serveApplication(app.bank, phone && BANK);
    app.address = address;
    // Otherwise the featured promotion would cover the login after every logout.
    destacada(app.bank).ofrecida = false;
    await page.addInitScript(() => {
      window.takeScreens = (screens, zone) => {
        Object.assign(window, { screens, zone });
        screens.landed.subscribe((state) => {
          if (!(zone.constructor as typeof NgZone).isInAngularZone()) throw new Error(`${state} was entered outside the zone`);
        });
      };
    });
    await phone?.install();
    await app.open();
    await use(app);
    close();
    expect(phone?.errors ?? [], 'faults of the phone').toEqual([]);
    expect(app.errors, 'errors that nobody caught').toEqual([]);
    expect(app.bank.fallas, 'requests that the demonstration bank could not answer').toEqual([]);
  },
});
