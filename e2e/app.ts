import { AxeBuilder } from '@axe-core/playwright';
import { Page, test as base, expect } from '@playwright/test';
import { Bank, semillaCifrada } from '../demo/ground';
import { serveApplication } from './server';

export { expect };

/** The production build against a demonstration bank of the test's own. */
export class App {
  /** What the bank told on its console: one-time codes among them. */
  readonly console: string[] = [];
  readonly bank = new Bank((line) => this.console.push(line));
  readonly errors: string[] = [];
  address = '';

  constructor(readonly page: Page) {}

  async open(path = ''): Promise<void> {
    await this.page.goto(`${this.address}/${path}`);
  }

  async login(dni: string, clave = 'clave123'): Promise<void> {
    const { page } = this;
    const usuario = this.bank.usuarios.find((u) => u.dni === dni)!;
    if (usuario.tipo === 'persona') await this.choose('Seleccione su banca', 'Banca Personal');
    else await page.getByPlaceholder('Núm. Adherente').fill(usuario.cliente.numero!);
    await page.getByPlaceholder('Nro. documento').fill(dni);
    await page.getByPlaceholder('Contraseña').fill(clave);
    await page.getByRole('button', { name: 'Ingresar' }).click();
  }

  /** Enters a screen with its parameters, as one that leads there would; for screens that no other leads to yet. */
  async enter(state: string, params: object): Promise<void> {
    await this.page.evaluate(
      ([state, params]) => {
        (window as unknown as RouterWindow).screens.change({ state, params });
      },
      [state, params] as const,
    );
  }

  /** Puts the customer's mobile key on this device, as an older version of the application left it. */
  async guardarSemilla(dni: string): Promise<void> {
    const semilla = semillaCifrada(this.bank.usuarios.find((u) => u.dni === dni)!);
    await this.page.evaluate((seed) => localStorage.setItem('orvalenta-seed', JSON.stringify(seed)), semilla);
    await this.page.reload();
  }

  /** Opens a field's list and taps a row. */
  async choose(field: string, row: string): Promise<void> {
    await this.page.getByRole('button', { name: field }).click();
    await this.page.locator('ion-modal').getByRole('button', { name: row }).click();
    await expect(this.page.getByRole('dialog')).toBeHidden();
  }

  /** Taps the button of an open alert. */
  async dismiss(button = 'Aceptar'): Promise<void> {
    await this.page.locator('ion-alert').getByRole('button', { name: button }).click();
    await expect(this.page.locator('ion-alert')).toHaveCount(0);
  }

  screen(title: string) {
    return this.page.getByRole('heading', { level: 1, name: title });
  }

  /** Answers a path of the backend as a broken, refusing or slow bank would. */
  async answer(path: string, answer: { status?: number; body?: object; delay?: number; hangs?: boolean }): Promise<void> {
    await this.page.route(`**/vexobmbackend/api${path}`, async (route) => {
      if (answer.hangs) return;
      if (answer.delay) await new Promise((done) => setTimeout(done, answer.delay));
      if (answer.status === 0) await route.abort();
      else if (answer.status) await route.fulfill({ status: answer.status, json: answer.body ?? {} });
      else await route.continue();
    });
  }

  /** No violation of WCAG A or AA, but for the zoom that the page locks. */
  async checkAccessibility(): Promise<void> {
    const { violations } = await new AxeBuilder({ page: this.page })
      .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
      .disableRules('meta-viewport')
      .analyze();
    expect(violations.map(({ id, nodes }) => [id, nodes.map(({ html }) => html)])).toEqual([]);
  }
}

interface RouterWindow {
  screens: { change(to: { state: string; params: object }): void };
}

/** Runs in the page before the application does, and gets hold of its `ScreenLoop` when that is built. */
function catchRouter(): void {
  Object.defineProperty(Object.prototype, 'landed', {
    configurable: true,
    set(value: unknown) {
      Object.assign(window, { screens: this });
      Object.defineProperty(this, 'landed', { value });
    },
  });
}

export const test = base.extend<{ app: App }>({
  app: async ({ page }, use) => {
    const app = new App(page);
    const { address, close } = await serveApplication(app.bank);
    app.address = address;
    page.on('pageerror', (error) => app.errors.push(error.message));
    await page.addInitScript(catchRouter);
    await app.open();
    await use(app);
    close();
    expect(app.errors).toEqual([]);
  },
});
