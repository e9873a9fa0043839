/*
 * Follows one product offer from the acceptance of its terms to signature, activation and receipt,
 * and another to its cancellation. The steps share one session: contracting the first product
 * leaves one on offer, and cancelling that leaves none. The last test covers terms that fail to
 * load.
 */
import { expect, test } from './app';

test('a person contracts one product, cancels the other, and is taken to the insurer', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Contratar Producto');
  await expect(page.getByText('de los siguientes productos')).toBeVisible();
  await page.getByRole('button', { name: 'Contratar', exact: true }).first().click();
  await page.getByLabel('Declaro que mis datos').check();
  // Ticking one declaration is not enough; the button waits for the second as well.
  await expect(app.button('Continuar')).toBeDisabled();
  await page.getByLabel('comisiones de Cabal "Internacional"').check();
  await app.checkAccessibility();
  await app.tap('Continuar');
  await expect(page.getByText('Verifique sus datos')).toBeVisible();
  await app.tap('Continuar');
  await app.sign();
  await app.activate();
  await app.download('Generar comprobante');
  expect(app.asked('/privado/documentos/generarPdf')[0].url()).toContain('codOperacion=96');

  await app.tap('Contratar Otro Producto');
  await expect(page.getByText('del siguiente producto')).toBeVisible();
  await app.tap('Cancelar');
  await app.alert('dar de baja la pre-contratación', 'Si');
  await expect(page.getByText('Usted no posee productos disponibles para contratar')).toBeVisible();

  // Set on the context and not on the page, because the insurer opens in a new page, which
  // page.route would not cover.
  await page.context().route('https://seguros.*/', (route) => route.fulfill({ body: 'Aseguradora' }));
  await app.menu('Seguros');
  // Left without await: the listener has to exist before the tap that opens the page.
  const aseguradora = page.context().waitForEvent('page');
  // Simulates a slow answer: long after a tap, a browser no longer lets the page open a window.
  await page.evaluate(() => Object.defineProperty(navigator, 'userActivation', { value: { isActive: false } }));
  await app.tap('Cotizar');
  await expect(page.getByRole('heading', { name: '¡Ya casi estamos!' })).toBeVisible();
  await app.dismiss('Abrir página');
  await expect(await aseguradora).toHaveURL(/seguros\./);
});

test('terms that can’t be read can’t be accepted', async ({ app, page }) => {
  await app.home('31100003');
  await app.menu('Contratar Producto');
  await page.getByRole('button', { name: 'Contratar', exact: true }).click();
  await expect(page.getByText('No se pudieron obtener los términos')).toBeVisible();
  await expect(app.button('Continuar')).toBeDisabled();
});
