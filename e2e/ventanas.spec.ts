/*
 * These Playwright tests cover what happens to the application when its surroundings change: a
 * second window, leaving and returning, a browser that refuses storage, or a tablet turned on its
 * side. Each test drives the page through the `App` helper. The two-window tests build a second
 * `App` in the same browser context, so both windows share localStorage and can affect each other.
 */
import type { Page } from '@playwright/test';
import { App, expect, test } from './app';

const [BRUNO, GLORIA] = ['20333444', '30555666'];

/** A second window of the same browser. */
async function ventana(app: App, page: Page): Promise<App> {
  const otra = new App(await page.context().newPage());
  // An init script runs before the page's own scripts on each navigation, so it has to be
  // registered before `open()`.
  await otra.page.addInitScript(() => {
    window.takeScreens = (screens, zone) => Object.assign(window, { screens, zone });
  });
  otra.address = app.address;
  await otra.open();
  return otra;
}

test('what one window stores, another does not overwrite', async ({ app, page }) => {
  test.slow();
  const otra = await ventana(app, page);
  const esconder = (una: App) => una.page.getByRole('button', { name: /(Ocultar|Mostrar) saldos/ }).click();
  await otra.home(BRUNO);
  await esconder(otra);
  await app.guardarSemilla(GLORIA);
  // Polls, because the first window may remove the entry from localStorage some time after the
  // call above returns.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('orvalenta-seed'))).toBeNull();
  await esconder(otra);
  // Leaves time for a write by the second window, which has no visible sign to wait for. The
  // reload then makes the first window start from what is stored.
  await page.waitForTimeout(500);
  await page.reload();
  await app.login(BRUNO);
  expect(await app.sent('/login/v2')).toMatchObject({ semillaMigrada: true });
});

test('a form that is open in one window opens in another', async ({ app, page }) => {
  const otra = await ventana(app, page);
  await otra.home(BRUNO);
  await app.home(BRUNO);
  for (const una of [app, otra]) {
    await una.enter('banca.transferencias.inmediatas', {});
    await expect(una.button('Continuar')).toBeVisible();
  }
});

test('who leaves for another site and comes back finds the login', async ({ app, page }) => {
  await app.home(BRUNO);
  // Starts listening before the events are sent; a reload that came sooner would otherwise be
  // missed.
  const reloaded = page.waitForEvent('load');
  // A headless browser doesn't keep a page that was left, so send the events of leaving it and of coming back.
  await page.evaluate(() => {
    // `persisted: true` is what a browser reports for a page kept in memory and shown again.
    for (const type of ['pagehide', 'pageshow']) dispatchEvent(new PageTransitionEvent(type, { persisted: true }));
  });
  await reloaded;
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
});

for (const refusal of ['each write', 'the whole store'])
  test(`a browser that refuses ${refusal} lets the customer in`, async ({ app, page }) => {
    await page.addInitScript((whole) => {
      const refuse = () => {
        throw new DOMException('No', 'SecurityError');
      };
      // With the whole store refused, merely reading `window.localStorage` throws. Otherwise
      // reading works and only `setItem` throws, for local and session storage alike, since both
      // inherit it from `Storage.prototype`.
      if (whole) for (const name of ['localStorage', 'sessionStorage', 'indexedDB']) Object.defineProperty(window, name, { get: refuse });
      else Storage.prototype.setItem = refuse;
    }, refusal !== 'each write');
    await app.open();
    await page.reload();
    await app.home(BRUNO);
    await app.enter('banca.transferencias.inmediatas', {});
    await expect(app.button('Continuar')).toBeVisible();
  });

test('a tablet that is turned with the menu open reads the next screens', async ({ app, page }) => {
  await page.setViewportSize({ width: 800, height: 1100 });
  await app.home(BRUNO);
  await app.tap('Menú lateral');
  await expect(page.locator('ion-menu')).toBeVisible();
  await page.setViewportSize({ width: 1100, height: 800 });
  await app.tap('Acceso a transferencias');
  await expect(app.screen('Transferencias')).toBeVisible();
  await page.setViewportSize({ width: 800, height: 1100 });
  await app.menu('Acceso a tus tarjetas');
  await expect(app.screen('Tarjetas')).toBeVisible();
});

test('a tablet that is turned while its menu slides in takes taps', async ({ app, page }) => {
  // Allows animations, so that the menu slides and the turn below can fall within the movement.
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.setViewportSize({ width: 800, height: 1100 });
  await page.reload();
  await app.home('20333444');
  await app.tap('Menú lateral');
  await page.locator('.menu-content-open').waitFor();
  await page.setViewportSize({ width: 1100, height: 800 });
  await app.tap('Acceso a transferencias');
  await app.tap('Transferencias Dentro de Banco Orvalenta');
});
