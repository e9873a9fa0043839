import { expect, test } from './app';
import { Refusal } from './phone/phone';

// The roads of the installed application that no other test walks.

test('back from the movements the home can be used, though the bank takes its time', { tag: '@android' }, async ({ app, page }) => {
  await app.home('30111222');
  await page
    .getByRole('button', { name: /Cuenta caja de ahorro en pesos/ })
    .first()
    .click();
  await expect(page.getByText('Movimientos').first()).toBeVisible();
  await page.route('**/vexobmbackend/api/**', async (route) => {
    await new Promise((later) => setTimeout(later, 600));
    await route.continue().catch(() => undefined);
  });
  await app.back();
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('.cargando')).toBeHidden();
});

test('a cheque is photographed, or chosen from an album, as the bank can read it', { tag: '@telefono' }, async ({ app }) => {
  const enviado = async () => ((await app.sent('/privado/cheques/blancoynegro')) as { cheque: string }).cheque;
  await app.home('20111222');
  await app.enter('banca.cheques.cameraPreview', { lado: 'frente' });
  await app.tap('Tomar foto', 'Aceptar');
  // Without its faint print it has half of that.
  expect((await enviado()).length).toBeGreaterThan(250_000);
  await expect(app.button('Digitalizar dorso')).toBeVisible();

  // Android opens the page's own chooser, as a browser does.
  if (!app.phone!.isIOS) return;
  await app.enter('banca.cheques.importBack', {});
  await app.tap('Importar dorso');
  await expect(app.page.getByAltText('Imagen del dorso')).toBeVisible();
  expect(await enviado()).toMatch(/^\/9j\/.{250000,2000000}$/);
});

test('a camera that was closed is no failure, one that is not permitted is told', { tag: '@telefono' }, async ({ app }) => {
  const { standIns } = app.phone!;
  const camara = standIns['Camera.getPhoto'];
  await expect(app.button('Ingresar')).toBeVisible();
  await app.enter('retiro-dinero-detalle', {});
  standIns['Camera.getPhoto'] = () => {
    standIns['Camera.getPhoto'] = camara;
    throw new Refusal('User cancelled photos app');
  };
  await app.tap('Digitalizar frente');
  app.phone!.permits = false;
  await app.tap('Digitalizar frente');
  await app.alert('No pudimos obtener la foto.');
  app.phone!.permits = true;
  await app.tap('Digitalizar frente');
  await expect(app.button('Digitalizar dorso')).toBeVisible();
});
