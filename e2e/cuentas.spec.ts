import { expect, test } from './app';

test('the accounts home keeps the choice to hide the amounts, and gives the holdings statement as a PDF', async ({ app, page }) => {
  await app.login('20333444');
  const saldo = page.locator('.cuenta-saldo', { hasText: '2.543.100,75' });
  await expect(saldo).toBeVisible();
  await page.getByRole('button', { name: 'Ocultar saldos' }).click();
  await expect(saldo).toBeHidden();
  await app.open();
  await app.login('20333444');
  await expect(page.getByRole('button', { name: 'Mostrar saldos' })).toBeVisible();
  await expect(saldo).toBeHidden();

  await page.getByRole('button', { name: 'Menú contextual' }).click();
  await page.getByRole('button', { name: 'Saldos y Tenencias al 31 de Diciembre.' }).click();
  await page.getByRole('button', { name: 'Cuentas', exact: true }).click();
  await expect(page.getByText(app.bank.habituales.bruno.cuentas[0].cbu)).toBeVisible();
  await app.checkAccessibility();
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Descargar documento' }).click();
  expect((await download).suggestedFilename()).toBe('doc-tenencias-saldos.pdf');
});

test('a menu entry tapped while the menu is still opening leads to its screen, and the menu closes', async ({ app, page }) => {
  await app.login('20333444');
  await page.getByRole('button', { name: 'Menú lateral' }).click();
  await page.locator('ion-menu').getByLabel('Acceso a transferencias').dispatchEvent('click');
  await expect(app.screen('Transferencias')).toBeVisible();
  await expect(page.locator('ion-menu')).toBeHidden();
});
