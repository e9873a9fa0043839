/*
 * Checks how the application starts and how it copes when its address, stored data, scripts or
 * connection aren't as expected. The `app` fixture has already opened the login when a test
 * begins, so tests that need another start open the page again. Most of them change what the
 * network delivers with `page.route`, make the application ask for a screen or list, and look at
 * what the customer sees. Routes and request listeners must be in place before the step that
 * triggers the requests. `app.enter` doesn't wait for the screen, so an expectation or a wait
 * follows it.
 */
import type { Page } from '@playwright/test';
import { App, event, expect, test } from './app';
import type { Phone } from './phone/phone';

/** Logs in and returns the body of the login request, which describes the device. */
async function login(app: App, dni: string): Promise<Record<string, unknown>> {
  // Start waiting before the login is sent: `waitForRequest` doesn't see requests that have
  // already gone out.
  const sent = app.page.waitForRequest('**/login/v2');
  await app.login(dni);
  await expect(app.screen('Cuentas')).toBeVisible();
  return (await sent).postDataJSON();
}

test("the page draws the login's frame by itself, and nothing moves when the fields come", async ({ app, page }) => {
  const frame = () =>
    page.locator('marco-ingreso').evaluate((frame) =>
      [frame, ...frame.querySelectorAll('h1 img, h1 strong, .tarjeta')].map((part) => {
        const { backgroundImage, backgroundColor } = getComputedStyle(part);
        // For a card, `matches` gives true, `+true` is 1, and `slice(1)` drops the tag name: the
        // card may be a different element in the two drawings, but must have the same place and
        // background. The other parts get `slice(0)` and keep their tag name.
        return [part.tagName, part.getBoundingClientRect(), backgroundImage, backgroundColor].slice(+part.matches('.tarjeta'));
      }),
    );
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
  const withFields = await frame();
  // Without scripts, what appears after the next opening comes from the page's own HTML and
  // styles.
  await page.route('**/*.js', (route) => route.abort());
  await app.open();
  expect(await frame()).toEqual(withFields);
});

/** Gives the database the folder and name that it had in older versions of the application. */
function moveDatabaseBack({ databases, isIOS }: Phone): void {
  const [file, older] = isIOS ? ['Library/Database/DBSQLite.db', 'Library/LocalDatabase/DB'] : ['databases/DBSQLite.db', 'databases/DB'];
  // The file must exist by now, because `get` would otherwise put undefined under the older name.
  // Copy before deleting, since both use the same map.
  databases.set(older, databases.get(file)!);
  databases.delete(file);
}

test('what the device keeps outlives the page', { tag: '@telefono' }, async ({ app, page }) => {
  const conUsuario = page.getByRole('checkbox', { name: 'nombre de usuario' });
  await app.choose('Seleccione su banca', 'Banca Personal');
  await conUsuario.check();
  await app.guardarSemilla('20777888');
  // The seed leaves localStorage once the application has taken it over. Wait for this before the
  // database is moved and the page is opened again.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('orvalenta-seed'))).toBeNull();

  if (app.phone) moveDatabaseBack(app.phone);
  await app.open();
  await app.choose('Seleccione su banca', 'Banca Personal');
  await expect(conUsuario).toBeChecked();
  // Opens the page once more, so that the login reports what a later start finds. The form is new
  // again, and `login` chooses the bank itself.
  await app.open();
  expect(await login(app, '20777888')).toMatchObject({ semillaPresente: true, semillaMigrada: true, semillaMigracionErr: false });
});

test('without its database the application lets the customer in, and tells the bank', async ({ app, page }) => {
  await page.route('**/sqlite/*.wasm', (route) => route.abort());
  const refused = page.waitForEvent('requestfailed', (request) => request.url().endsWith('.wasm'));
  await app.guardarSemilla('20777888');
  // Log in only after the download has failed, because the login request reports the outcome of
  // the migration.
  await refused;
  expect(await login(app, '20777888')).toMatchObject({ semillaPresente: true, semillaMigrada: false, semillaMigracionErr: true });
});

test('opened at the address of a logged-in screen it begins with the login, and asks the bank nothing', async ({ app, page }) => {
  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('/privado/') && asked.push(request.url()));
  // Leave the page first. Going from the open login to an address that differs only after the `#`
  // wouldn't load the page again, and this test is about a fresh start.
  await page.goto('about:blank');
  await app.open('#/banca/transferencias/inmediatas');
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
  expect(asked).toEqual([]);
});

test('opened at the address of the public withdrawal request it begins there', async ({ app, page }) => {
  await page.goto('about:blank');
  await app.open('#/retiro-dinero-digDoc');
  await expect(app.button('Digitalizar frente del documento')).toBeVisible();
  await app.tap('Volver atrás');
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
});

test('no typed address leads past the unsigned terms of a first login', async ({ app }) => {
  // Uses `app.login` and not the helper above, which would wait in vain for the accounts.
  await app.login('21000006');
  const firmar = app.button('Firmar');
  await expect(firmar).toBeVisible();
  for (const address of [
    'banca/cuentas',
    'banca/transferencias/menu',
    'banca/primer-ingreso/firma',
    'banca/primer-ingreso/tyc-final',
    'qr-scan',
    'retiro-dinero-digDoc',
  ]) {
    // Only the part after the `#` changes, so the page isn't loaded again and the session goes on.
    await app.open(`#/${address}`);
    // The button is visible already, so the expectation would pass at once. Give a wrong screen
    // the time to appear.
    await app.page.waitForTimeout(500);
    await expect(firmar).toBeVisible();
  }
});

test("the browser's back button does what a phone's does", async ({ app, page }) => {
  await app.login('20333444');
  await page.getByRole('button', { name: 'Menú lateral' }).click();
  const menu = page.locator('ion-menu');
  // Asks the menu for its own state, so that the back button is pressed only when the menu counts
  // as open. The press must then close the menu and leave the accounts in place, where the next
  // step opens it again.
  await expect.poll(() => menu.evaluate((menu: HTMLIonMenuElement) => menu.isOpen())).toBe(true);
  await page.goBack();
  await expect(menu).toBeHidden();

  await page.getByRole('button', { name: 'Menú lateral' }).click();
  await page.getByRole('button', { name: 'Acceso a transferencias' }).click();
  await expect(app.screen('Transferencias')).toBeVisible();
  await page.goBack();
  await expect(app.screen('Cuentas')).toBeVisible();
  // Wait, because the application ignores a second quick press of the back button.
  await page.waitForTimeout(400);

  // On the accounts the back button asks a question first, and "Si" confirms it. The reloads that
  // follow must not keep the customer from getting out to `about:blank`, where the tab began.
  await page.goBack();
  await app.dismiss('Si');
  await page.reload();
  await page.reload();
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
  // Press again if necessary, because the application ignores the back button while a request is pending.
  await expect(async () => {
    // A repetition may find that the earlier press has worked after all, and then must not press
    // again.
    if (page.url() !== 'about:blank') await page.goBack();
    await expect(page).toHaveURL('about:blank', { timeout: 2000 });
  }).toPass();
});

test('a browser that never stored anything shows the balances without SQLite', async ({ app, page }) => {
  const sqlite: string[] = [];
  page.on('request', (request) => request.url().endsWith('.wasm') && sqlite.push(request.url()));
  expect(await login(app, '20333444')).toMatchObject({ semillaPresente: false, semillaMigracionErr: false });
  await expect(page.getByRole('button', { name: 'Ocultar saldos' })).toBeVisible();
  expect(sqlite).toEqual([]);
});

test("a screen's address typed in a session leads there, an unknown one to the login", async ({ app, page }) => {
  await login(app, '20333444');
  await app.open('#/banca/transferencias/menu');
  await expect(app.screen('Transferencias')).toBeVisible();
  await app.open('#/no-existe');
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
});

test('a screen whose code did not come says so, leaves the one before as it is, and comes when asked for again', async ({ app, page }) => {
  await login(app, '20333444');
  await app.enter('banca.transferencias.menu', {});
  await expect(app.screen('Transferencias')).toBeVisible();
  await page.route('**/*.js*', (route) => route.abort());
  // After a failed download the application requests the page, to see whether there is a new build. This request fails slowly: the old
  // screen must stay meanwhile.
  await page.route(/:\d+\/$/, (route) => page.waitForTimeout(500).then(() => route.abort()));
  await app.enter('banca.transferencias.inmediatas', {});
  await app.dismiss();
  await expect(app.screen('Transferencias')).toBeVisible();
  await page.unrouteAll();
  await app.enter('banca.transferencias.inmediatas', {});
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeVisible();
});

test('lists whose code got lost at the start open all the same', async ({ app, page }) => {
  const toLogin = () => page.locator('login-view').count();
  // Scripts pass until the login's element is in the page. Those requested later are refused.
  await page.route('**/*.js', async (route) => ((await toLogin()) ? route.abort() : route.continue()));
  await app.open();
  await expect(app.button('Ingresar')).toBeVisible();
  // Leaves time for the late requests to fail before the routes are removed.
  await page.waitForTimeout(1000);
  await page.unrouteAll();
  await app.choose('Seleccione su banca', 'Banca Personal');
});

/** Simulates a new build on the server: the open page can't download scripts any more until it is reloaded. */
async function swapBuild(page: Page): Promise<void> {
  // Removes the routes of the test so far, including those of an earlier call, so that this one
  // alone decides.
  await page.unrouteAll();
  let old = true;
  await page.route('**/*', async (route) => {
    const request = route.request();
    // This check comes first, so that a reload itself already gets the real page, and so does
    // everything after it. Until then scripts are answered with 404, and the page, when the
    // application requests it, names another script than the one that is running.
    if (request.isNavigationRequest()) old = false;
    if (!old || request.url().includes('/vexobm')) await route.continue();
    else if (/\.js$/.test(request.url())) await route.fulfill({ status: 404, body: 'Not found' });
    else if (request.url().endsWith('/'))
      await route.fulfill({ contentType: 'text/html', body: '<app-root></app-root><script src="otro.js">' });
    else await route.continue();
  });
}

test('a new build under an open page is loaded, at the login by itself and in a session once the customer agrees', async ({
  app,
  page,
}) => {
  const far = ['cuenta-gratuita-universal.error', 'banca.aviso-de-viaje'];
  // A function, because each reload needs a wait of its own, begun before the step that causes it.
  const loaded = () => page.waitForEvent('load');
  await expect(app.button('Ingresar')).toBeVisible();
  await swapBuild(page);
  // Nobody taps the alert here: without a session the page must load by itself. The expectations
  // run together, because the alert disappears with the old page.
  await Promise.all([loaded(), app.enter(far[0], {}), expect(page.locator('ion-alert')).toContainText('cargar la página')]);

  await login(app, '20333444');
  await swapBuild(page);
  await app.enter(far[1], {});
  await app.alert('cargar la página', 'Cancelar');
  await expect(app.screen('Cuentas')).toBeVisible();
  await app.enter(far[1], {});
  await Promise.all([loaded(), app.alert('cargar la página')]);
  // `app` collects requests across reloads, so exactly one logout means that "Cancelar" didn't end
  // the session and that agreeing did.
  expect(app.asked('/privado/logout')).toHaveLength(1);
  await login(app, '20333444');
  await app.enter(far[1], {});
  await expect(app.screen('Tarjetas')).toBeVisible();
});

test('a list without code under a new build has the page loaded anew, told by the browser if need be', async ({ app, page }) => {
  const toLogin = () => page.locator('login-view').count();
  await page.route('**/*.js', async (route) => ((await toLogin()) ? route.abort() : route.continue()));
  await app.open();
  await expect(app.button('Ingresar')).toBeVisible();
  await page.waitForTimeout(1000);
  await swapBuild(page);
  // An open browser dialog halts the page until it is answered, so the listener must be ready
  // before the tap and must accept.
  const told = page.waitForEvent('dialog').then((dialog) => (expect(dialog.message()).toContain('cargar la página'), dialog.accept()));
  await Promise.all([page.waitForEvent('load'), told, app.tap('Seleccione su banca')]);
  await app.choose('Seleccione su banca', 'Banca Personal');
});

test('code that the browser never asks for again has the page loaded anew', async ({ app, page }) => {
  await login(app, '20333444');
  // Firefox never requests a script again after a failed download. Chromium behaves like that only if the script throws an error.
  const body = 'throw new TypeError(`error loading dynamically imported module: ${import.meta.url}`)';
  // The body is an ordinary string, so its `${import.meta.url}` is evaluated in the page, and
  // every script reports its own address.
  await page.route('**/*.js', (route) => route.fulfill({ contentType: 'text/javascript', body }));
  await app.enter('banca.aviso-de-viaje', {});
  await expect(page.locator('ion-alert')).toContainText('cargar la página');
  // Let the real scripts through before agreeing, or the reloaded page would get the failing ones
  // too.
  await page.unrouteAll();
  await Promise.all([page.waitForEvent('load'), app.dismiss()]);
});

test('a notice of works in the place of every file is no new build', async ({ app, page }) => {
  await login(app, '20333444');
  const notice = { contentType: 'text/html', body: 'Estamos trabajando para mejorar' };
  // Matches the scripts and also the page itself. Unlike the page in `swapBuild`, the notice names
  // no script, so the application must report a passing fault and not offer to load the page.
  await page.route(/\.js$|\/$/, (route) => route.fulfill(notice));
  await app.enter('banca.aviso-de-viaje', {});
  await app.alert('Momentáneamente');
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('without a connection a screen keeps its pictures', async ({ app, page, context }) => {
  await login(app, '20333444');
  await context.setOffline(true);
  // Losing the connection opens an alert, which has to be closed first.
  await app.dismiss();
  await app.enter('banca.cuentas', {});
  const picture = page.getByRole('button', { name: 'Menú lateral' }).locator('use');
  await page.waitForTimeout(500);
  // A `use` element whose drawing can't be found has a box of width 0.
  expect(await picture.evaluate((use: SVGUseElement) => use.getBBox().width)).toBeGreaterThan(0);
});

test('while the bank is waited for, no key acts on the screen', async ({ app, page }) => {
  const { until, happen: answer } = event();
  await app.answer('/login/v2', { until });
  await app.login('20333444');
  // The loading overlay hides the button from screen readers, and so from `getByRole`.
  await page.getByRole('button', { name: '¿Olvidaste tu clave?', includeHidden: true }).press('Enter');
  // The other screen is hidden at first anyway, so wait long enough for the key to have had an
  // effect.
  await page.waitForTimeout(500);
  await expect(app.screen('¿Olvidaste tu clave?')).toBeHidden();
  answer();
  await expect(app.screen('Cuentas')).toBeVisible();
});
