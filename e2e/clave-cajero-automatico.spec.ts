/*
 * Checks how a customer obtains or resets the keys for cash machines, and what stops those who
 * lack a mobile key or a card. The main test runs twice, once signing with the key stored on the
 * device and once with a typed six-digit code.
 */
import { PASSCODE, codigosValidos } from '../demo/ground';
import { App, expect, test } from './app';

const CAJEROS = 'Acceso a Claves para Cajeros';
const entradas = ({ page }: App) => page.locator('app-menu button');

for (const conSemilla of [true, false]) {
  test(`both PINs and the PIL are granted with ${conSemilla ? 'the 4-digit key' : 'a typed code'}`, async ({ app, page }) => {
    if (conSemilla) await app.guardarSemilla('30555666');
    const gloria = await app.home('30555666');
    // The index is the position of the menu entry and the value is the button that ends its form.
    // Entries 0 and 2 share the button `Generar`, so the name alone could not pick the entry. Only
    // these two show a new key, which must equal the last four characters of the latest console
    // line.
    for (const [entrada, boton] of ['Generar', 'Blanquear', 'Generar'].entries()) {
      await app.menu(CAJEROS);
      await entradas(app).nth(entrada).click();
      await page.getByRole('radio').first().check();
      await app.checkAccessibility();
      await app.tap('Continuar');
      if (conSemilla) await page.getByLabel('primer dígito').fill(PASSCODE);
      else await page.getByLabel('Ingrese los 6 dígitos').fill(codigosValidos(gloria)[0]);
      await app.checkAccessibility();
      await app.tap(boton);
      await expect(page.locator('app-result')).toContainText(boton === 'Generar' ? 'Su clave temporal' : 'Se ha blanqueado');
      if (boton === 'Generar') await expect(page.locator('.pin')).toHaveText(app.console.at(-1)!.slice(-4));
      await app.checkAccessibility();
      await app.tap('Ir al Inicio');
    }
  });
}

test('who has no active key is led to the mobile security', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu(CAJEROS, 'Blanquear');
  await expect(page.getByText('necesitás tener tu Clave Móvil activa')).toBeVisible();
  await app.checkAccessibility();
  await app.tap('Acceso a Solicitud de Activación');
  await expect(app.screen('Seguridad Móvil')).toBeVisible();
  // The customer must be turned away before the application asks for any debit card data.
  expect(app.asked('/privado/debito')).toEqual([]);
});

test('who has no card cannot go on', async ({ app, page }) => {
  await app.home('35110009');
  await app.menu(CAJEROS, 'Blanquear');
  await expect(page.getByText('Usted no tiene tarjetas para esta cuenta.', { exact: true })).toBeVisible();
  await expect(app.button('Continuar')).toBeDisabled();
  await app.checkAccessibility();
});
