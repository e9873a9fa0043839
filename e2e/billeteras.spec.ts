/*
 * Follows customers through money brought in from other banks, the unlinking of accounts and
 * consents, and the pending beneficiaries of a signer. The document number at login selects the
 * state of the bank that a test meets, so the same taps can lead to success, a refusal or a
 * missing factor. Checks go beyond the screen where it matters: one test reads the balance held by
 * the bank, another the requests that were sent.
 */
import { App, expect, test } from './app';

const entera = 'Ingrese la parte entera a transferir';

/**
 * Opens the origin selector, picks the institution and then the first account key that the dialog
 * lists. It needs a screen that shows the “Cuenta Origen” button, and returns once no list is
 * visible in the modal, so that the caller's next tap does not meet it while it closes.
 */
async function elegirOrigen(app: App, institucion: string): Promise<void> {
  await app.tap('Cuenta Origen', institucion);
  await app.page.getByRole('dialog', { name: 'Seleccionar CBU / CVU' }).waitFor();
  // The key is read from the page, so the helper works with a CBU or a CVU alike and no test has
  // to know the number.
  await app.tap((await app.page.locator('ion-modal .clave').first().innerText()).trim());
  await expect(app.page.locator('ion-modal .lista:visible')).toHaveCount(0);
}

test('a person without links is led to link an account, and brings money in from it', async ({ app, page }) => {
  const [destino] = (await app.home('32000201')).cuentas;
  // A copy of the number, taken before the transfer: `destino` is read again at the end and must
  // have changed by then.
  const saldo = destino.saldo;
  await app.tap('Ingresar dinero', 'Cuenta Origen');
  await expect(page.getByText('Desde aquí podés vincular tus cuentas')).toBeVisible();
  // The wait for the new page starts before the tap. Begun after it, the wait could miss a page
  // that had already opened.
  const [afuera] = await Promise.all([page.context().waitForEvent('page'), app.tap('Asociar una Nueva Cuenta')]);
  await afuera.getByRole('link', { name: 'Vincular Banco del Litoral' }).click();
  await expect(afuera.getByText('Ya podés volver')).toBeVisible();
  // A null opener means that the outside page holds no reference to the app's window, and so
  // cannot send it elsewhere.
  expect(await afuera.evaluate(() => window.opener)).toBeNull();
  await afuera.close();
  await app.tap('Volver atrás', 'Mis Cuentas Orvalenta');
  await expect(page.getByText('No tenés tus cuentas Orvalenta asociadas')).toBeVisible();
  await app.tap('Volver atrás', 'Desde Mis Otros Bancos');

  // One peso above the daily limit of 500.000,00, which keeps “Continuar” disabled. The 2500
  // filled in afterwards is within it and lets the form go on.
  await page.getByLabel(entera).fill('500001');
  await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
  await elegirOrigen(app, 'Banco del Litoral');
  await expect(page.getByText('Límite diario $ 500.000,00')).toBeVisible();
  await expect(app.button('Continuar')).toBeDisabled();
  await page.getByLabel(entera).fill('2500');
  await app.checkAccessibility();
  await app.tap('Continuar', 'Editar');
  await expect(app.button('Cuenta Origen')).toContainText('Banco del Litoral');
  await app.tap('Continuar');
  await expect(app.screen('Ingreso de Dinero')).toBeVisible();
  await app.tap('Continuar');
  await app.sign();
  await app.activate();
  await expect(app.screen('Ingreso de Dinero')).toBeVisible();
  await app.checkAccessibility();
  expect((await app.download('Generar comprobante')).text).toContain('Banco del Litoral');
  // Balances count cents: 2.500 pesos are 250_000.
  expect(destino.saldo).toBe(saldo + 250_000);
  await app.tap('Ir al inicio');
  // The 2.500,00 brought in are part of this figure. A home that kept its earlier one would show
  // 845.200,50.
  await expect(app.button('847.700,50')).toBeVisible();
});

test('a refused origin stays on the confirmation, and a person without a factor is told so', async ({ app, page }) => {
  await app.home('30999000');
  await app.menu('Acceso a billeteras', 'Desde Mis Otros Bancos');
  await elegirOrigen(app, 'Banco de la Meseta');
  await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
  await page.getByLabel(entera).fill('10');
  await app.tap('Continuar');
  await expect(app.screen('Ingreso de Dinero')).toBeVisible();
  await app.tap('Continuar');
  await app.alert('rechazó el pedido de fondos');
  // “Editar” can be tapped right after the alert because the refusal leaves the customer on the
  // confirmation, with the form one step back.
  await app.tap('Editar');
  await elegirOrigen(app, 'MODO');
  await app.tap('Continuar');
  await expect(app.screen('Ingreso de Dinero')).toBeVisible();
  await app.tap('Continuar');
  await expect(app.screen('Firmar')).toBeVisible();
  await expect(page.locator('[data-icono="2"]')).toBeVisible();
  await app.tap('Volver a Ingresar Dinero');
  await expect(app.screen('Conexiones Billeteras')).toBeVisible();
});

test('a person unlinks an account, and withdraws three consents at the second try', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Acceso a billeteras', 'Adm. Cuentas / Consentimiento', 'Mis Cuentas de Otros Bancos', 'Opciones de MODO');
  // Rows repeat the same button names, so a button is looked up inside the list item that contains
  // the given text. The text has to match a single row, or the click fails as ambiguous.
  const fila = (hasText: string, name: string) => page.getByRole('listitem').filter({ hasText }).getByRole('button', { name });
  await expect(page.getByText('CVU: 000')).toHaveCount(2);
  // The bank's name remains as alternative text although its logo is replaced by the error
  // picture.
  await expect(page.getByAltText('Banco de la Meseta')).toHaveAttribute('src', /iconBankImgError/);
  await app.checkAccessibility();
  await fila('Meseta', 'Modificar Cuentas').click();
  await app.alert('La entidad no está disponible.');
  await fila('Meseta', 'Desasociar Cuentas').click();
  await app.tap('Aceptar');
  await app.alert('La entidad no pudo procesar la baja.');
  await app.tap('Opciones de MODO');
  await fila('MODO', 'Desasociar Cuentas').click();
  await app.tap('Aceptar');
  await expect(page.getByText('¡Listo!')).toBeVisible();
  // Both attempts count, in order, the one that the bank could not process included. The body is
  // the bare identifier, not JSON.
  expect(app.asked('/privado/consentimientos/solicitados/revocar').map((pedido) => pedido.postData())).toEqual(['meseta', 'playsistemico']);
  await app.tap('Ir al Inicio');
  // Waits for the old screen to go, so that the menu is opened from the home.
  await expect(app.screen('Mis Cuentas')).toBeHidden();

  await app.menu('Acceso a billeteras', 'Adm. Cuentas / Consentimiento', 'Mis Cuentas Orvalenta', 'Desasociar cuentas');
  await app.alert('Debe seleccionar una cuenta para poder continuar.');
  await page.getByRole('checkbox', { name: 'MODO' }).click();
  await app.tap('Desasociar cuentas', 'Cancelar');
  // Cancelling also clears the box that was ticked. The loop below relies on it: one click on each
  // of three empty boxes ticks them all, while a box left ticked would be cleared and drop out of
  // the question.
  await expect(page.getByRole('checkbox', { checked: false })).toHaveCount(3);
  for (const casilla of await page.getByRole('checkbox').all()) await casilla.click();
  await app.checkAccessibility();
  await app.tap('Desasociar cuentas');
  await expect(page.getByText('¿Querés desvincular tus cuentas de Banco del Litoral, Billetera Andina y MODO?')).toBeVisible();
  await app.tap('Aceptar');
  // Two institutions answer and one does not. The retry must raise the count to three, so the two
  // earlier successes have to stay on the screen.
  await expect(page.getByText('con éxito.')).toHaveCount(2);
  await expect(page.getByText('La entidad no respondió.')).toBeVisible();
  await app.tap('Volver a Intentar');
  await expect(page.getByText('con éxito.')).toHaveCount(3);
});

// The three signers take the same path and `app.sign()` is called alike for them; what differs is
// the customer, and with it the factor asked for.
for (const [dni, factor] of [
  ['20555666', 'the coordinates card'],
  ['20777888', 'the mobile key'],
  ['22000201', 'the password in place of the card'],
]) {
  test(`a signer discards pending beneficiaries, and adds one with ${factor}`, async ({ app, page }) => {
    await app.home(dni);
    await app.menu('Acceso a transferencias', 'Agendar beneficiarios pendientes');
    for (const name of ['Imprenta Colón', 'Ñandú Envases']) await page.getByRole('checkbox', { name }).click();
    await app.checkAccessibility();
    await app.tap('Eliminar');
    await app.alert('Se van a eliminar de la lista 2 Beneficiarios seleccionados', 'Eliminar');
    await expect(page.getByRole('checkbox', { name: 'CBU' })).toHaveCount(4);
    // Written without its accent and in lower case, the search still has to find “Paraná”. It must
    // also leave one row, as the click below fails if several boxes match.
    await page.getByRole('searchbox').fill('parana');
    await page.getByRole('checkbox', { name: 'CBU' }).click();
    await app.tap('Agendar');
    await app.alert('Se va a agregar 1 Beneficiario a la agenda', 'Confirmar');
    await app.sign();
    await expect(page.getByText('Los beneficiarios fueron agregados a tu agenda.')).toBeVisible();
    await app.tap('Ir a transferencias', 'Transferencias a otros bancos', 'Inmediatas');
    await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
    // The beneficiary just signed can be chosen as a destination at once, without a new login.
    await app.choose('Cuenta Destino', 'Transportes Paraná');
    await expect(page.getByText('Banco Austral')).toBeVisible();
  });
}

test('a signer whose card is not active can add no beneficiary, and discards them all', async ({ app, page }) => {
  await app.home('22000202');
  await app.menu('Acceso a transferencias', 'Agendar beneficiarios pendientes');
  const todo = page.getByRole('checkbox', { name: 'Seleccionar todo' });
  await todo.click();
  await app.tap('Agendar');
  await app.dismiss('Confirmar');
  await expect(page.locator('[data-icono="1"]')).toBeVisible();
  await app.tap('Volver atrás');
  // One click must select everything again after the return. Had the earlier selection survived,
  // this click would clear it and leave nothing to delete.
  await todo.click();
  await app.tap('Eliminar');
  await app.dismiss('Eliminar');
  await expect(page.getByText('No tenés beneficiarios pendientes por agendar.')).toBeVisible();
  await app.tap('Volver atrás');
  await expect(app.screen('Transferencias')).toBeVisible();
});
