/*
 * Drives the home screen and what hangs from it in a browser, logging in by document number and
 * acting through the names that the controls show. `app` drives the screens and `page` is the
 * Playwright page beneath it, while `app.bank` holds the data that the app is served, so a test
 * can change a record before login and then see it on the screen. Outcomes are checked on the
 * screen, in a downloaded file or in the body that reached the bank. Replies set with `app.answer`
 * must be in place before the step that triggers the request.
 */
import { expect, test } from './app';

test('the accounts home keeps the choice to hide the amounts, and gives the holdings statement as a PDF', async ({ app, page }) => {
  await app.login('20333444');
  const saldo = page.locator('.saldo', { hasText: '2.543.100,75' });
  await expect(saldo).toBeVisible();
  await page.getByRole('button', { name: 'Ocultar saldos' }).click();
  await expect(saldo).toBeHidden();
  // Opening the app afresh and logging in again shows that the choice outlives the session: the
  // button now offers to show the amounts.
  await app.open();
  await app.login('20333444');
  await expect(page.getByRole('button', { name: 'Mostrar saldos' })).toBeVisible();
  await expect(saldo).toBeHidden();

  await page.getByRole('button', { name: 'Menú contextual' }).click();
  await page.getByRole('button', { name: 'Saldos y Tenencias al 31 de Diciembre.' }).click();
  await page.getByRole('button', { name: 'Cuentas', exact: true }).click();
  await expect(page.getByText(app.bank.habituales.bruno.cuentas[0].cbu)).toBeVisible();
  await app.checkAccessibility();
  // The wait starts before the tap and is awaited only after it. Started later, it could miss a
  // download that had already begun.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Descargar documento' }).click();
  expect((await download).suggestedFilename()).toBe('doc-tenencias-saldos.pdf');
});

test('a balance of twelve digits stays whole on a narrow phone', async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  const { cuentas } = app.bank.usuario('20333444')!;
  cuentas[2].saldo = 12_345_678_901_234;
  await app.login('20333444');
  const saldo = page.locator('.saldo', { hasText: 'u$s 123.456.789.012,34' });
  await expect(saldo).toBeVisible();
  // The range measures the text itself and the element measures its box. Text ending at 310 in a
  // box that ends at 300 gives 10, which means that figures spill out on the right.
  const sobra = await saldo.evaluate((cifra) => {
    const texto = document.createRange();
    texto.selectNodeContents(cifra);
    return texto.getBoundingClientRect().right - cifra.getBoundingClientRect().right;
  });
  expect(sobra).toBeLessThanOrEqual(0);
});

test('a menu entry tapped while the menu is still opening leads to its screen, and the menu closes', async ({ app, page }) => {
  await app.login('20333444');
  await page.getByRole('button', { name: 'Menú lateral' }).click();
  // A dispatched click skips Playwright's wait for an element to be visible and still. An ordinary
  // click would hold until the menu had stopped moving, and the case would go untested.
  await page.locator('ion-menu').getByLabel('Acceso a transferencias').dispatchEvent('click');
  await expect(app.screen('Transferencias')).toBeVisible();
  await expect(page.locator('ion-menu')).toBeHidden();
});

test('a notice over the home leads to the screen that it names', async ({ app }) => {
  await app.login('31100012');
  await app.tap('Seguir con Orvalenta Móvil');
  await expect(app.button('Aviso del banco')).toBeVisible();
  await app.tap('Aviso del banco');
  await expect(app.screen('Resumen Electrónico')).toBeVisible();
  await expect(app.button('Aviso del banco')).toBeHidden();
});

test('a person completes the contact data that the bank lacks', async ({ app, page }) => {
  await app.login('31100015');
  await expect(page.getByLabel('Código de área')).toBeDisabled();
  await page.getByLabel('Número de celular').fill('55551234');
  await expect(app.button('Enviar')).toBeDisabled();
  await app.choose('Compañía', 'Movistar');
  await app.checkAccessibility();
  await app.tap('Enviar');
  // The number typed as text goes out as a number, and the company goes as both code and name.
  // `toEqual` also fails on extra fields, so the disabled area code must not be sent.
  const datos = { empresaCelular: 2, empresaCelularDesc: 'Movistar', numeroCelular: 55551234 };
  expect(await app.sent('/privado/datos/actualizarDatos')).toEqual(datos);
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('contact data that is being entered is not dropped without asking, and goes with the session', async ({ app, page }) => {
  await app.login('31100015');
  await app.choose('Compañía', 'Movistar');
  await app.back();
  await expect(page.locator('ion-alert')).toContainText('¿Está seguro que desea abandonar la operación?');
  // The question about leaving is still unanswered when the session ends. From here on private
  // requests get a 403, the next one brings the notice to log in again, and no modal may stay open
  // over it.
  await app.answer('/privado/**', { status: 403, body: { codigoError: 100 } });
  await app.enter('banca.registrooperacion.listado', {});
  await app.alert('Vuelva a iniciar sesión');
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(0);
});
