import { App, expect, test } from './app';

/** Logs in, and gives what the bank was told of the device. */
async function login(app: App, dni: string): Promise<Record<string, unknown>> {
  const sent = app.page.waitForRequest('**/login/v2');
  await app.login(dni);
  await expect(app.screen('Cuentas')).toBeVisible();
  return (await sent).postDataJSON();
}

test('what the device keeps outlives the page', async ({ app, page }) => {
  const conUsuario = page.getByRole('checkbox', { name: 'nombre de usuario' });
  await app.choose('Seleccione su banca', 'Banca Personal');
  await conUsuario.check();
  await app.guardarSemilla('20777888');
  await expect.poll(() => page.evaluate(() => localStorage.getItem('orvalenta-seed'))).toBeNull();

  await app.open();
  await app.choose('Seleccione su banca', 'Banca Personal');
  await expect(conUsuario).toBeChecked();
  await app.open();
  expect(await login(app, '20777888')).toMatchObject({ semillaPresente: true, semillaMigrada: true, semillaMigracionErr: false });
});

test('without its database the application lets the customer in, and tells the bank', async ({ app, page }) => {
  await page.route('**/sqlite/*.wasm', (route) => route.abort());
  await app.guardarSemilla('20777888');
  expect(await login(app, '20777888')).toMatchObject({ semillaPresente: false, semillaMigracionErr: true });
});

test('opened at the address of a logged-in screen it begins with the login, and asks the bank nothing', async ({ app, page }) => {
  const asked: string[] = [];
  page.on('request', (request) => request.url().includes('/privado/') && asked.push(request.url()));
  await page.goto('about:blank');
  await app.open('#/banca/transferencias/inmediatas');
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
  expect(asked).toEqual([]);
});

test("the browser's back button does what a phone's does", async ({ app, page }) => {
  await app.login('20333444');
  await page.getByRole('button', { name: 'Menú lateral' }).click();
  const menu = page.locator('ion-menu');
  await expect.poll(() => menu.evaluate((menu: HTMLIonMenuElement) => menu.isOpen())).toBe(true);
  await page.goBack();
  await expect(menu).toBeHidden();

  await page.getByRole('button', { name: 'Menú lateral' }).click();
  await page.getByRole('button', { name: 'Acceso a transferencias' }).click();
  await expect(app.screen('Transferencias')).toBeVisible();
  await page.goBack();
  await expect(app.screen('Cuentas')).toBeVisible();

  await page.goBack();
  await app.dismiss('Si');
  await expect(page.getByPlaceholder('Nro. documento')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});
