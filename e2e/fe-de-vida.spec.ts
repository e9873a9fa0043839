/*
 * Takes one pensioner through signing the declaration twice: a wrong password ends the first
 * attempt, and the second one succeeds and removes the card from the home screen. Both attempts
 * start at that card, so the failed one has to leave it in place.
 */
import { expect, test } from './app';

test('a pensioner signs the proof of life from the home’s card, after a wrong password, and the card is gone', async ({ app, page }) => {
  const declarar = async () => {
    await app.tap('Hacerla ahora');
    // Acceptance isn't remembered between attempts: on the second round the button must be
    // disabled again until the terms are ticked.
    await expect(page.getByRole('button', { name: 'Firmar' })).toBeDisabled();
    await page.getByLabel('Acepto términos').check();
    await app.tap('Firmar');
  };
  await app.home('31100002');
  await declarar();
  await page.getByLabel('Ingrese su contraseña.').fill('otra1234');
  await app.tap('Continuar');
  await expect(page.getByText('El dato ingresado para firmar es incorrecto.')).toHaveCount(1);
  await expect(app.button('Volver atrás')).toBeHidden();
  await app.tap('Ir al inicio');

  await declarar();
  await app.sign();
  await expect(page.getByText('La declaración de Fe de Vida fue relizada con éxito.')).toBeVisible();
  await app.tap('Ir al inicio');
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('cuentas-fe-de-vida')).toHaveCount(0);
  await app.menu('Acceso a jubilados y pensionados');
  await expect(page.getByText('¡Ya hiciste tu declaración')).toBeVisible();
  await expect(page.getByRole('listitem').last()).toContainText('$ 198.040,10');
});
