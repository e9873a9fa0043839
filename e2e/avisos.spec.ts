/*
 * Logs in two customers and checks what covers the home after login: a single picture for one, an
 * insurance offer followed by two pictures for the other. The first test also leaves the home and
 * returns, to tell the notices, which stay, from the picture, which does not come back.
 */
import { expect, test } from './app';

test("a customer meets the home's notices on every visit, and their picture once", async ({ app, page }) => {
  await app.login('31000004');
  await page.getByRole('button', { name: 'Seguir con Orvalenta Móvil' }).click();
  const imagen = page.getByRole('img', { name: 'Semana de descuentos' });
  await expect(imagen).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Cerrar pantalla' }).click();
  const avisos = page.getByRole('list', { name: 'Avisos' }).getByRole('listitem');
  // An array makes `toHaveText` compare item by item, so an extra notice or a swapped order fails
  // here.
  await expect(avisos).toHaveText([/El domingo/, /Ya podés pagar/]);

  await app.enter('banca.transferencias.menu', {});
  await expect(app.screen('Transferencias')).toBeVisible();
  await app.enter('banca.cuentas', {});
  // Awaited before the picture's absence, because `toBeHidden` would also pass while the home is
  // not drawn yet.
  await expect(avisos).toHaveCount(2);
  await expect(imagen).toBeHidden();
});

test('a customer is offered an insurance, and then shown the pictures', { tag: '@iphone' }, async ({ app, page }) => {
  await app.login('31000005');
  await page.getByRole('button', { name: 'Seguir con Orvalenta Móvil' }).click();
  await expect(page.getByRole('img', { name: 'Oferta de seguro' })).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Más tarde' }).click();
  await expect(page.getByRole('img', { name: 'Aviso 1 de 2' })).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar avisos' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
});
