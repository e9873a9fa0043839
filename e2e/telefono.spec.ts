import { expect, test } from './app';

// The roads of the installed application that no other test walks.

test('the scanner has its light, which goes out when the application is left', { tag: '@telefono' }, async ({ app, page }) => {
  const phone = app.phone!;
  phone.permissions.add('CAMERA');
  const light = page.getByRole('button', { name: 'Luz' });
  await app.home('30111222');
  await page.getByRole('button', { name: 'MODO', exact: true }).click();
  await app.alert('¿Querés activarla?', 'Si');
  await light.click();
  await expect(light).toHaveAttribute('aria-pressed', 'true');
  await phone.leave();
  await phone.comeBack();
  await expect(light).toHaveAttribute('aria-pressed', 'false');
});

test('a phone that has lost its key keeps the next wallet', { tag: '@android' }, async ({ app, page }) => {
  const phone = app.phone!;
  const pay = async () => {
    await app.home('30111222');
    await page.getByRole('button', { name: 'MODO', exact: true }).click();
  };
  await pay();
  await app.alert('¿Querés activarla?', 'Si');
  await expect(app.screen('Pagos con QR')).toBeVisible();
  for (const name of phone.secrets.keys()) phone.secrets.set(name, undefined);
  await phone.restart();
  await pay();
  await app.alert('¿Querés activarla?', 'Si');
  await expect(app.screen('Pagos con QR')).toBeVisible();
  await phone.restart();
  await pay();
  await expect(app.screen('Pagos con QR')).toBeVisible();
});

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
