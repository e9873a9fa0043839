/*
 * Follows DEBIN payments from adhesion through request, acceptance, rejection, refund and
 * cancellation, including pre-authorisations and recurrences. The tests enter through the side
 * menu with `entrar`, and operations signed by a person end in `firmar`, which ties the result
 * screen to the receipt. Where two customers take part, the bank's records stay while the
 * browser's storage is cleared, so what one requests is what the other finds. The steps inside a
 * test therefore depend on their order.
 */
import { App, expect, test } from './app';

const [ELENA, FELIX, BRUNO] = ['30111222', '30333444', '20333444'];

/**
 * Logs in, opens the DEBIN section and taps the names in `camino` one after another. The entry is
 * looked up inside the menu only, and the wait for the menu to close keeps the first tap from
 * meeting a screen that is still covered.
 */
async function entrar(app: App, dni: string, ...camino: string[]): Promise<void> {
  await app.home(dni);
  await app.page.getByRole('button', { name: 'Menú lateral', exact: true }).click();
  await app.page.locator('ion-menu').getByText('Pagos DEBIN').click();
  await expect(app.page.locator('ion-menu')).toBeHidden();
  await app.tap(...camino);
}

/**
 * Both storages are emptied before the app is reopened, so that nothing the previous customer left
 * in the browser reaches the next. The bank's data is untouched and carries the DEBINs over.
 */
async function cambiarDeCliente(app: App, dni: string, ...camino: string[]): Promise<void> {
  await app.page.evaluate(() => [localStorage, sessionStorage].forEach((almacen) => almacen.clear()));
  await app.open();
  await entrar(app, dni, ...camino);
}

/**
 * `por` names both the radio button and the placeholder of the field that it brings up. The payer
 * tapped after the query is fixed, so `clave` must belong to that customer. It expects the request
 * form to be open and ends on the success message, from which another request can be started.
 */
async function solicitar(app: App, por: 'CBU' | 'Alias', clave: string, importe: string): Promise<void> {
  await app.page.getByRole('radio', { name: por }).check();
  await app.page.getByPlaceholder(`Ingrese el ${por}`).fill(clave);
  await app.tap('Consultar', 'Félix Luna CUIT');
  await app.choose('Cuenta Donde se Acreditará', 'Cuenta corriente');
  await app.choose('Titularidad', 'No soy titular');
  // The amount is typed key by key into the field for whole units, cents included: "1500,05" ends
  // up as $ 1.500,05.
  await app.page.getByLabel('Parte entera del importe').pressSequentially(importe);
  await app.choose('La Solicitud de Pago Expira en', '72 horas');
  await app.choose('Concepto', 'Alquileres');
  await app.tap('Solicitar');
  await expect(app.page.getByText('El DEBIN se ha creado satisfactoriamente')).toBeVisible();
}

/** Signs the operation, then checks its details on the result screen and the operation code of its receipt. */
async function firmar(app: App, detalle: string, codigo: number): Promise<void> {
  await app.sign();
  await app.activate();
  await expect(app.page.locator('finalizar-operacion .datos')).toContainText(detalle);
  await app.download('Generar comprobante');
  // Earlier receipts stay in the list of requests, so the last one is the receipt just downloaded.
  // The code differs by kind of operation, for example 68 for an accepted DEBIN and 29 for a
  // refund.
  expect(app.asked('/privado/documentos/generarPdf').at(-1)!.url()).toContain(`codOperacion=${codigo}`);
}

test('one customer adheres an account and asks for three DEBINs; one is deleted, one paid and one rejected', async ({ app, page }) => {
  // Triples the time limit, since the test makes three requests and goes through two sessions.
  test.slow();
  const [pagadora] = app.bank.habituales.felix.cuentas;
  const cobradora = app.bank.habituales.elena.cuentas[1];
  // The accounts are the bank's own records and change as the test runs, so the balances are
  // copied out as numbers before anything moves.
  const antes = [pagadora.saldo, cobradora.saldo];

  await entrar(app, ELENA, 'Adhesión DEBIN');
  await app.choose('Seleccione una cuenta origen', 'Cuenta corriente');
  await app.tap('Adherirme');
  // Two buttons after one adhesion: this customer starts with one account already adhered.
  await expect(app.button('Desadherir')).toHaveCount(2);
  await app.tap('Volver atrás', 'Orden de DEBIN');
  await solicitar(app, 'CBU', pagadora.cbu, '1500,05');
  await app.tap('Solicitar otro DEBIN');
  await solicitar(app, 'Alias', pagadora.alias!, '200');
  await app.tap('Solicitar otro DEBIN');
  await solicitar(app, 'Alias', pagadora.alias!, '300');

  await app.tap('Volver al inicio', 'Consulta por estados', 'Filtro de debins');
  await app.choose('Estado:', 'Pendientes');
  await app.choose('Cuenta:', 'Cuenta corriente');
  await app.tap('Filtrar', '$ 300,00', 'Eliminar debin');
  await app.alert('no podra aceptarlo', 'SI');
  await app.alert('Ha eliminado exitosamente el DEBIN.');
  // An array checks number and order together: the deleted $ 300,00 is gone, and the later request
  // comes before the earlier one.
  await expect(page.locator('.registro-importe')).toHaveText(['$ 200,00', '$ 1.500,05']);

  await cambiarDeCliente(app, FELIX, 'Aceptación de DEBIN', '$ 200,00', 'Rechazar');
  await app.choose('Motivo:', 'Desconoce el DEBIN');
  await app.tap('Rechazar');
  await expect(page.getByText('Ud. rechazó correctamente un DEBIN recibido')).toBeVisible();
  await app.tap('Volver al inicio', 'Aceptación de DEBIN', '$ 1.500,05', 'Aceptar');
  await app.alert('Vas a transferir $ 1.500,05 de tu cuenta a Elena Vidal');
  await app.tap('Continuar');
  await firmar(app, 'Alquileres', 68);
  // Only the accepted DEBIN moves money: $ 1.500,05 is 150_005 cents, taken from one account and
  // added to the other. The rejected $ 200,00 and the deleted $ 300,00 leave no trace in the
  // balances.
  expect([pagadora.saldo, cobradora.saldo]).toEqual([antes[0] - 150_005, antes[1] + 150_005]);

  // Removing the filter lets the paid and the rejected DEBIN appear in the same list.
  await app.tap('Volver', 'Consulta por estados', 'Filtro de debins', 'Quitar');
  await page.getByRole('tab', { name: 'Cobros recibidos' }).click();
  await expect(app.button('$ 1.500,05')).toContainText('Pagado');
  await expect(app.button('$ 200,00')).toContainText('RECHAZO DE CLIENTE');
  await app.checkAccessibility();
});

test('a customer asks for a refund, and accepts, rejects and cancels pre-authorisations', async ({ app, page }) => {
  test.slow();
  await entrar(app, ELENA, 'Consulta por estados');
  await page.getByRole('tab', { name: 'Cobros recibidos' }).click();
  await app.tap('$ 23.000,00', 'Solicitar Devolución');
  await page.getByRole('textbox').fill('Cobro duplicado');
  await app.tap('Solicitar Devolución', 'Aceptar', 'Continuar');
  await firmar(app, 'Póliza del hogar', 29);
  await app.tap('Volver', 'Consulta por estados');
  await page.getByRole('tab', { name: 'Cobros recibidos' }).click();
  await app.tap('$ 23.000,00');
  await expect(page.getByText('Con contracargo solicitado')).toBeVisible();
  // Once a refund has been requested, the same DEBIN must not offer a second one.
  await expect(app.button('Solicitar Devolución')).toHaveCount(0);

  // Changing the hash moves to another screen without reloading the page, so the session goes on.
  await page.evaluate(() => (location.hash = '/banca/aceptarRechazarPreautorizaciones'));
  await app.tap('Aranceles', 'Rechazar', 'Cuota del club', 'ver detalle del CUIT');
  await expect(page.getByText('Club Náutico del Sur')).toBeVisible();
  await app.tap('Aceptar', 'Continuar');
  await firmar(app, '$ 50.000,50', 27);

  await page.evaluate(() => (location.hash = '/banca/consultaPorEstadoPreautorizaciones'));
  await app.tap('Filtro de preautorizaciones', 'Quitar');
  await expect(app.button('Aranceles')).toContainText('RECHAZADA');
  await app.tap('Cuota del club', 'Eliminar preautorizacion debin');
  await app.alert('¿Desea dar de baja la Solicitud de Pre-autorización?', 'SI');
  await expect(app.button('Cuota del club')).toContainText('DADA DE BAJA');
});

test('a customer cancels, authorises and rejects recurrences', async ({ app, page }) => {
  test.slow();
  // Several recurrences carry buttons with the same names, so the card is first found by its
  // service and the button is then looked up inside it.
  const tarjeta = (prestacion: string) => page.getByRole('listitem').filter({ hasText: prestacion });
  const pedir = (prestacion: string, name: string) => tarjeta(prestacion).getByRole('button', { name }).click();
  // Goes from the result of one operation back to the list and filters it by state. It can be
  // called only after `firmar`, because its first tap is on the result screen.
  const otra = async (estado: string) => {
    await app.tap('Otra Autorización o Rechazo', 'Rechazo de Recurrencias');
    await app.choose('Estado:', estado);
  };

  await entrar(app, ELENA, 'Rechazo de Recurrencias');
  await pedir('Cuota social', 'Solicitar Baja');
  await page.getByRole('checkbox', { name: 'Baja Definitiva' }).click();
  await app.tap('Continuar');
  await firmar(app, 'Cuota social', 137);
  await otra('Todos');
  await pedir('Matrícula', 'Autorizar');
  await page.getByRole('checkbox', { name: '$ 45.000,00 DE SU CUENTA en 3 cuotas' }).click();
  await app.tap('Continuar');
  await firmar(app, 'Programado', 135);
  await otra('Todos');
  await pedir('Asistencia al viajero', 'Rechazar');
  await app.tap('Continuar');
  await firmar(app, 'Asistencia al viajero', 136);
  // The definitive cancellation made at the start files that recurrence under this state, and the
  // one that was authorised must not appear beside it.
  await otra('INACTIVA DEFINITIVA');
  await expect(tarjeta('Cuota social')).toBeVisible();
  await expect(tarjeta('Matrícula')).toHaveCount(0);
  await app.tap('Abrir filtro', 'Quitar');
});

test('a company signs and activates an acceptance, and sends a cancellation for signature', { tag: '@telefono' }, async ({ app, page }) => {
  // The company goes both ways: it signs and activates this acceptance itself, whereas the
  // cancellation below is only sent for others to sign.
  await entrar(app, BRUNO, 'Aceptación de DEBIN', 'Club Náutico del Sur', 'Aceptar');
  await app.alert('Vas a transferir');
  await app.tap('Firmar');
  await app.sign();
  await app.activate();
  await expect(page.getByText('Cuota social')).toBeVisible();

  await app.tap('Volver', 'Rechazo de Recurrencias');
  // Playwright refuses to click when a name matches several buttons, so one has to be picked.
  await app.button('Solicitar Baja').first().click();
  await page.getByRole('checkbox', { name: 'Baja Normal' }).click();
  await app.tap('Enviar Firma');
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  await expect(page.getByText('CUIT Vendedor')).toBeVisible();
  // The normal kind of cancellation travels as the text '0' in the body.
  expect(await app.sent('/privado/debin/solicitarBajaDebinRecurrente/n')).toMatchObject({ tipoBaja: '0' });
  await app.tap('Ir al inicio');
  await expect(app.screen('Pagos DEBIN')).toBeVisible();
});

test('a customer without adhered accounts or e-mail adheres one, and removes it', async ({ app, page }) => {
  await entrar(app, '38130001', 'Orden de DEBIN');
  await app.alert('Usted no posee cuentas adheridas a DEBIN');
  await app.tap('Adhesión DEBIN');
  await app.choose('Seleccione una cuenta origen', 'Cuenta corriente');
  const correo = page.getByLabel('Correo Electrónico');
  // An address whose domain has no ending keeps the button disabled; adding ".com" is enough to
  // enable it.
  await correo.fill('nora@correo');
  await expect(app.button('Adherirme')).toBeDisabled();
  await correo.fill('nora@correo.com');
  await app.tap('Adherirme');
  // This customer had no address on record, so the one typed here goes along with the adhesion,
  // marked to be kept.
  expect(await app.sent('/privado/debin/modificar')).toMatchObject({
    email: 'nora@correo.com',
    guardaEmail: true,
    codigoModificacion: 'AV',
  });
  await app.tap('Volver atrás', 'Menú contextual', 'Dar de baja adhesiones', 'Desadherir');
  await app.alert('perderás el historial', 'SI');
  await expect(app.button('Desadherir')).toHaveCount(0);
});
