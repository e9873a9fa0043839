import { expect, test } from './app';

test('a company operator logs in, sees the accounts and logs out', async ({ app, page }) => {
  await app.checkAccessibility();
  await app.login('20333444');
  await expect(app.screen('Cuentas')).toBeVisible();
  await app.checkAccessibility();

  await page.getByRole('button', { name: 'Abrir menú' }).click();
  await page.getByRole('button', { name: 'Salir' }).click();
  await app.dismiss('Si');
  await expect(page.getByPlaceholder('Nro. documento')).toHaveValue('');
  expect(app.bank.sesiones.size).toBe(0);
});
