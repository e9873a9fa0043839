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

/** The application against a demonstration bank of the test's own. */
export class App {
  /** What the bank told on its console: one-time codes among them. */
  readonly console: string[] = [];
  readonly bank = new Bank((line) => this.console.push(line));
  /** What nobody caught. Any of it fails the test, as do `bank.fallas`; a test that expects one takes it out. */
  readonly errors: string[] = [];
  address = '';
  /** Who last logged in. */
  usuario!: Usuario;
  private readonly requests: Request[] = [];

  constructor(
    readonly page: Page,
    /** Where the application is installed, if it is. */
    readonly phone?: Phone,
  ) {
    page.on('request', (request) => this.requests.push(request));
    page.on('pageerror', (error) => this.errors.push(error.message));
    page.on('console', (message) => message.text().startsWith('Unexpected error') && this.errors.push(message.text()));
  }

  async open(path = ''): Promise<void> {
    await this.page.goto(`${this.address}/${path}`);
  }

  /** Fills in the login and sends it, whatever comes of it. */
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
    // The loading overlay can hide the button again between two looks.
    await expect(async () => {
      await expect(seguir.or(this.screen('Cuentas')).first()).toBeVisible();
      if (await seguir.isVisible()) await seguir.click();
      await expect(this.screen('Cuentas')).toBeVisible({ timeout: 1000 });
    }).toPass({ timeout: 30_000 });
    return this.usuario;
  }

  /** Opens the side menu and taps an entry, by its spoken name; then the buttons of the screens that follow. */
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

  /** Takes pictures, each in a dialog of its own that opens under the last tap: nobody's second one is so quick. A phone has its camera. */
  async photograph(...dialogs: string[]): Promise<void> {
    if (this.phone) return;
    for (const name of dialogs) {
      await this.page.getByRole('dialog', { name }).getByRole('button', { name: 'Tomar foto' }).click();
      await this.page.waitForTimeout(400);
    }
  }

  /** Types the factor of whoever is logged in; the mobile key as from another device, unless this one has it. */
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

  /** Types the factor and confirms it, whatever the button reads. */
  async sign(): Promise<void> {
    await this.typeFactor();
    await this.page.locator('segundo-factor-clave [type=submit]').click();
  }

  /** Takes a signed operation to its success: a company's is activated, a person's has been already. */
  async activate(success = 'La operación se realizó con éxito.'): Promise<void> {
    if (this.usuario.tipo === 'empresa') await this.page.getByRole('button', { name: 'Activar', exact: true }).click();
    await expect(this.page.getByText(success)).toBeVisible();
  }

  /** Expects one alert, with this text, and answers it. */
  async alert(text: string, button?: string): Promise<void> {
    await expect(this.page.locator('ion-alert')).toContainText([text]);
    await this.dismiss(button);
  }

  /** The requests so far to the backend's paths that begin so. */
  asked(path: string): Request[] {
    return this.requests.filter((request) => request.url().includes(`/vexobmbackend/api${path}`));
  }

  /** The body of the last of them; waits for a first one. */
  async sent(path: string): Promise<unknown> {
    await expect.poll(() => this.asked(path).length, { message: `a request to ${path}`, timeout: 30_000 }).toBeGreaterThan(0);
    return this.asked(path).at(-1)!.postDataJSON();
  }

  /** Taps a button, and gives the file that the browser saves, or a phone shows or shares. The bank's PDFs can be read as text. */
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

  /** Enters a screen with its parameters, as one that leads there would; for screens that no other leads to. */
  async enter(state: string, params: object): Promise<void> {
    await this.page.evaluate(
      ([state, params]) => {
        const { screens, zone } = window as unknown as RouterWindow;
        zone.run(() => void screens.change({ state, params }));
      },
      [state, params] as const,
    );
  }

  /** Puts the customer's mobile key on this device, as an older version of the application left it. */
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

  /** Taps what can't act yet, to be told why. The page takes no tap while the bank is waited for. */
  async tapInVain(button: Locator, clickCount = 1): Promise<void> {
    // The overlay comes 100 ms after the first request.
    await this.page.waitForTimeout(200);
    await expect(this.page.locator('.cargando')).toBeHidden();
    await button.click({ force: true, clickCount });
  }

  /** Taps the button of an open alert. */
  async dismiss(button = 'Aceptar'): Promise<void> {
    await this.page.locator('ion-alert').getByRole('button', { name: button }).click();
    await expect(this.page.locator('ion-alert')).toHaveCount(0);
  }

  /** The phone's back button. It does nothing while the bank is waited for, nor before what has just come up has been read. */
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
   * Answers a path of the backend as a broken, refusing or slow bank would: not before `until`. A body that is null is an empty
   * answer; one that is `lost` comes after the bank has acted.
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

  /** No violation of WCAG A or AA, but for the zoom that the page locks. */
  async checkAccessibility(): Promise<void> {
    const { page } = this;
    // Half a megabyte of script, which a page needs only once.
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
  /** The application's: a screen that is entered outside it does not draw the answers that come. */
  zone: { run(action: () => void): void };
}

/** Something that has not happened until `happen` is called, however slow the machine is. */
export function event(): { until: Promise<void>; happen: () => void } {
  let happen!: () => void;
  const until = new Promise<void>((resolve) => (happen = resolve));
  return { until, happen };
}

/** What `hurry` leaves in the page. */
export interface Hurried {
  requests: { sent: number; answered: number };
  /** The page's own `setTimeout`. */
  later: typeof setTimeout;
}

/** Runs in the page: the application's short waits become shorter still, and its requests are counted. */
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
    // It would lie over the login after every logout.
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
