/*
 * Requests a loan in three ways: from the loan screen itself, from a notice after the login, and
 * by a company that shortens its loan. Every test ends in `solicitar`, which accepts the terms,
 * signs, activates and returns the request that was sent. The first two compare that request with
 * the choices made on the screen; the third compares the account's balance before and after.
 */
import { App, expect, test } from './app';

/**
 * The whole name must match, because '2 cuotas' is also part of '12 cuotas'.
 */
const cuotas = (app: App, cantidad: number) => app.page.getByRole('checkbox', { name: `${cantidad} cuotas`, exact: true });

/**
 * Expects the page with the terms to be open. The request is read only after the activation, the
 * last step that the user takes.
 */
async function solicitar(app: App): Promise<unknown> {
  await app.page.getByLabel('Acepto los Términos').check();
  await app.tap('Solicitar préstamo');
  await app.sign();
  await app.activate();
  return app.sent('/privado/prestamos/solicitarProducto/s');
}

test('after a smaller amount was calculated, the whole loan is still requested with its own instalment', async ({ app, page }) => {
  await app.home('30111222');
  await app.enter('banca.prestamo.solicitud', {});
  // Probes the limits: 900,001 disables the button, 500 is refused only after the tap, and 50,000
  // is accepted.
  await page.getByLabel('parte entera').fill('900001');
  await expect(app.button('Calcular cuotas')).toBeDisabled();
  await page.getByLabel('parte entera').fill('500');
  await app.tap('Calcular cuotas');
  await app.alert('fuera de los límites');
  await page.getByLabel('parte entera').fill('50000');
  await app.tap('Calcular cuotas');
  await cuotas(app, 6).click();
  await app.tap('Continuar');
  await expect(page.getByText('$ 50.000,00')).toBeVisible();
  await app.checkAccessibility();
  expect((await app.download('Términos y Condiciones PPA')).name).toBe('solicitudPPATerminosyCondiciones.pdf');
  await app.tap('Editar');
  await expect(page.getByLabel('parte entera')).toHaveValue('50.000');
  await app.tap('Solicitar');
  // The calculation for 50,000 in 6 instalments must leave no trace: the request carries 900,000
  // in 24.
  expect(await solicitar(app)).toMatchObject({ monto: '900000.00', cantidadCuotas: 24 });
  await app.download('Generar comprobante');
});

test("the home's notice leads to an amount on one of several lines", async ({ app, page }) => {
  // `app.home` doesn't work here, because a notice may cover the accounts home before the test has seen it.
  await app.login('32300001');
  await app.tap('Seguir con Orvalenta Móvil');
  await page.locator('ion-modal').getByRole('img').click();
  await expect(page.getByText('Monto Mínimo $ 50.000,00')).toBeVisible();
  await app.tap('¿Necesitas un monto menor?');
  // There is one field for each line. The first gets a text with letters and is not submitted; the
  // test goes on with the last.
  await page.getByLabel('Monto a Solicitar').first().fill('15 mil');
  await page.getByLabel('Monto a Solicitar').last().fill('60000');
  await app.button('Calcular Cuotas').last().click();
  await app.tap('Volver atrás', '¿Necesitas un monto menor?');
  await expect(page.getByLabel('Monto a Solicitar').last()).toHaveValue('60.000');
  await app.button('Calcular Cuotas').last().click();
  await cuotas(app, 12).click();
  await app.tap('Continuar');
  // Amount and instalments must be those of the last line; the screen's 60.000 is sent with a
  // decimal point and no separator.
  expect(await solicitar(app)).toMatchObject({ idPropuesta: 12, monto: '60000.00', cantidadCuotas: 12 });
});

test('a company is handed to the newer application by the menu, and can take its loan in fewer instalments', async ({ app, page }) => {
  const { cuentas } = await app.home('20333444');
  // Keeps the number itself, because the loan is credited to the same account object, which is
  // read again at the end.
  const antes = cuentas[0].saldo;
  await app.menu('Acceso a préstamos automáticos');
  await expect(app.button('Abrir BANCA ORVALENTA')).toBeVisible();
  // The menu only offers to open the other application, so the test enters the loan screen there
  // directly.
  await app.enter('banca.prestamo.solicitud', {});
  await app.tap('¿Lo querés en menos cuotas?');
  await cuotas(app, 12).click();
  await app.tap('Continuar');
  await solicitar(app);
  await expect(page.getByText('CFTEA c/IVA')).toBeVisible();
  expect(cuentas[0].saldo).toBe(antes + 90_000_000);
});
