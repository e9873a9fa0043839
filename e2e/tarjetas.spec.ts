/*
 * Exercises the card screens: movements and limits, debit limits, enabling new plastics, stopping
 * automatic debits, replacements, loss reports, travel notices, blocked categories, instalment
 * plans and virtual cards. Most tests start with `tarjetas`, open an action from the context menu,
 * then pass through `confirmar` and `firmar`, which stand for the confirmation and the signature.
 * After a change the tests usually reopen the same screen, so that they see what the bank has kept
 * and not what the form still shows.
 */
import { App, expect, test } from './app';

async function tarjetas(app: App, dni: string): Promise<void> {
  await app.home(dni);
  await app.menu('Acceso a tus tarjetas');
}

const accion = (app: App, nombre: string) => app.tap('Menú contextual', nombre);
/**
 * The same text can be on the page more than once, and Playwright refuses to check a locator that
 * matches several elements, so the last match is taken.
 */
const ver = (app: App, texto: string | RegExp) => expect(app.page.getByText(texto).last()).toBeVisible();

/** Taps the confirmation's button. The form's button has the same name, so search only inside `app-confirmacion`. */
async function confirmar(app: App, boton = 'Continuar'): Promise<void> {
  await app.page.locator('app-confirmacion').getByRole('button', { name: boton }).click();
}

/**
 * Without names in `salida` the result screen stays open, so the caller can read it before
 * leaving.
 */
async function firmar(app: App, ...salida: string[]): Promise<void> {
  await app.sign();
  await app.activate();
  await app.tap(...salida);
}

test("a person reads a Visa account's movements, limits and instalments; the other brands lead where they should", async ({
  app,
  page,
}) => {
  await tarjetas(app, '30111222');
  await ver(app, 'No presenta resumen emitido a la fecha.');
  await app.checkAccessibility();
  await app.tap('Cuenta: 002111222', 'Cuenta: 001111222', 'Tarjeta Elena Vidal (1222)');
  // An array demands exactly three movements in this order. `\s` also accepts the no-break space
  // that can stand between currency and amount.
  await expect(page.locator('tarjeta-desplegable tarjeta-movimiento')).toHaveText([/FARMACIA/, /MUSICA.*U\$D\s10,99/, /SUPERMERCADO/]);
  await app.checkAccessibility();
  await page.getByRole('tab', { name: 'Autorizaciones' }).click();
  await ver(app, '$ 32.000,00');
  await accion(app, 'Límites y Disponibles');
  await ver(app, '1.210.000,00');
  await ver(app, 'No se encontraron resumenes para la tarjeta seleccionada.');
  await app.tap('Cerrar pantalla de selección');
  await accion(app, 'Cuotas Pendientes');
  await ver(app, '$ 12.500,00');
  await app.tap('Cerrar pantalla');
  await accion(app, 'Ayuda');
  await ver(app, 'Todos los días las 24 hs');
  await app.tap('Cerrar pantalla de ayuda', 'Volver atrás', 'Cuenta: 006111222');
  await ver(app, 'Usted no tiene permitido consultar esta cuenta.');
  // An account without active plastics shows an alert and leaves the customer on the list of
  // cards.
  await app.tap('Volver atrás', 'Cuenta: 005-111-22/2');
  await app.alert('No existen plasticos Activos.');
  await expect(app.screen('Tarjetas')).toBeVisible();
  // Counts the whole visit: a further request caused by the tabs, the dialogs or the refused
  // accounts would make it three.
  expect(app.asked('/privado/tarjeta/visa/movimientosCuenta')).toHaveLength(2);
  await app.tap('Pagar Tarjetas');
  await expect(app.screen('Pago de Servicios y Tarjetas')).toBeVisible();
});

test("a debit card's limits are changed for good, and for a day", async ({ app, page }) => {
  await tarjetas(app, '30333444');
  // Limits the clicks and checks below to the section of this one card.
  const primera = page.locator('section', { hasText: '6042-xxxx-xxxx-3444' });
  await accion(app, 'Modificación Límites Débito');
  await primera.getByRole('button', { name: 'Habitual' }).click();
  await app.choose('+ Nuevo Límite', 'Retiro: 250.000');
  await app.tap('Continuar');
  await confirmar(app);
  await firmar(app);
  await expect(app.screen('Modificación Finalizada')).toBeVisible();
  await app.tap('Volver a Tarjetas');

  await accion(app, 'Modificación Límites Débito');
  // Reopening the action shows that the habitual limit was stored and not just displayed after
  // signing.
  await expect(primera).toContainText('$ 1.500.000');
  await primera.getByRole('button', { name: 'Temporal' }).click();
  await page.getByLabel('Límite de Retiro').check();
  await app.tap('Continuar');
  await app.choose('Nuevo Límite de Retiro', '150.000');
  await page.getByLabel('día de hoy').check();
  await app.checkAccessibility();
  await app.tap('Continuar');
  await confirmar(app);
  await firmar(app, 'Volver a Tarjetas');

  await accion(app, 'Modificación Límites Débito');
  await primera.getByRole('button', { name: 'Temporal' }).click();
  await page.getByLabel('Límite de Compra').check();
  await app.tap('Continuar');
  await page.getByRole('tab', { name: 'Dólares' }).click();
  // The amount is typed without separators and is expected back as 'U$S 4.500,00'.
  await page.getByLabel('Ingrese el monto').fill('4500');
  await page.getByLabel('día de mañana').check();
  await app.tap('Continuar');
  await confirmar(app);
  await firmar(app);
  await ver(app, 'U$S 4.500,00');
  await app.tap('Volver a Tarjetas');
  await accion(app, 'Modificación Límites Débito');
  // Both temporary limits must stand side by side: the withdrawal of 150.000 pesos for today and
  // the purchase of 4.500 dollars for tomorrow. The second must not have replaced the first.
  await expect(primera).toContainText(/\$\s150\.000.*U\$S\s4\.500/);
});

test('both new plastics are enabled, each with its own expiry only', async ({ app, page }) => {
  // Expects the list of cards to be open. The digits are month and year in one string, '1230' for
  // 12/30, and are sent as single key presses. It stops after 'Habilitar', because a wrong date
  // never reaches the confirmation.
  const habilitar = async (tipo: string, vencimiento: string) => {
    await accion(app, `Habilitación de Tarjeta de ${tipo}`);
    await page.getByPlaceholder('MM').pressSequentially(vencimiento);
    await app.tap('Habilitar');
  };
  await tarjetas(app, '30555666');
  // One month off: the same card is accepted further down with '1230'.
  await habilitar('Crédito', '1130');
  await ver(app, 'La fecha de vencimiento es inválida.');
  await app.tap('Volver');
  await habilitar('Débito', '1230');
  await confirmar(app);
  await firmar(app);
  // A debit card brings one more screen after the signature, and 'Aceptar' there leads back to
  // where the next action can be opened. The credit card below is left through the home page
  // instead, so the card screen is opened again.
  await ver(app, 'Claves para Cajeros');
  await app.tap('Aceptar');
  await habilitar('Crédito', '1230');
  await confirmar(app);
  await firmar(app, 'Ir al Inicio');
  await app.menu('Acceso a tus tarjetas');
  for (const tipo of ['Crédito', 'Débito']) {
    await accion(app, `Habilitación de Tarjeta de ${tipo}`);
    await ver(app, 'No tenés ninguna tarjeta pendiente de ser habilitada');
    await app.tap('Volver');
  }
});

test('a one-person business stops two automatic debits, and then the last', async ({ app, page }) => {
  await tarjetas(app, '22333444');
  // The customer has three automatic debits: the first round stops two, the second the one that
  // remains, and after that the action finds none.
  for (const cuantos of [2, 1]) {
    await accion(app, 'Solicitar Stop Debit');
    await app.alert('Fuera de ese plazo');
    // `dispatchEvent` sends the click without Playwright's wait for an enabled button, so the form
    // has to answer a click with nothing selected.
    await app.button('Continuar').dispatchEvent('click');
    await ver(app, 'Seleccione al menos un débito automático');
    // The positions count from the top of the current list, so in the second round index 0 is the
    // debit left over from the first.
    for (let i = 0; i < cuantos; i++) await page.getByRole('checkbox').nth(i).click();
    await app.tap('Continuar');
    await confirmar(app);
    await firmar(app, 'Ir al Inicio');
    await app.menu('Acceso a tus tarjetas');
  }
  await accion(app, 'Solicitar Stop Debit');
  await ver(app, 'No existen débitos automáticos disponibles');
});

test("a person changes a card's principal account, has two cards replaced and reports one", async ({ app, page }) => {
  await tarjetas(app, '30111222');
  await accion(app, 'Modificación Cuenta Principal Débito');
  await app.choose('Seleccione una tarjeta débito', '1222');
  await page.getByRole('radio', { name: 'Cuenta corriente en pesos' }).check();
  // A click toggles the box, unlike `check`. When the form is reopened below, no box may be
  // ticked.
  await page.getByRole('checkbox', { name: 'Caja de ahorro en dólares' }).click();
  await app.checkAccessibility();
  await app.tap('Continuar');
  await confirmar(app);
  await firmar(app);
  // Without `exact` the name would also match longer ones that contain it, such as 'Volver a
  // Tarjetas'.
  await page.getByRole('button', { name: 'Volver', exact: true }).click();
  await accion(app, 'Modificación Cuenta Principal Débito');
  await app.choose('Seleccione una tarjeta débito', '1222');
  await expect(page.getByRole('radio', { name: 'Cuenta corriente en pesos' })).toBeChecked();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
  await app.tap('Cancelar');

  await accion(app, 'CABAL Débito');
  await page.locator('reposicion-lista').getByRole('button', { name: 'Solicitar' }).first().click();
  await ver(app, 'Av. de los Molinos 1250 Buenos Aires (CP1043) DTO: B Piso: 4');
  await app.choose('Motivo', 'Otro motivo');
  await page.getByLabel('Acepto en forma expresa').check();
  // The first text, with its hyphen, leaves 'Continuar' disabled. The second, with accents and
  // spaces, is accepted and must reach the bank unchanged, in place of the option 'Otro motivo'.
  await page.getByLabel('Motivo de Reposición').fill('roto-gastado');
  await expect(app.button('Continuar')).toBeDisabled();
  await page.getByLabel('Motivo de Reposición').fill('Se dañó el chip');
  await app.checkAccessibility();
  await app.tap('Continuar');
  // A replacement goes from the form to the signature directly, without the `confirmar` step of
  // the other actions.
  await firmar(app, 'Volver a Tarjetas');
  expect(await app.sent('/privado/solicitud/reposicion')).toEqual({
    ultimosNrosTarjeta: '1222',
    nombre: 'ELENA VIDAL',
    motivo: 'Se dañó el chip',
  });

  await accion(app, 'CABAL Crédito');
  await page.locator('section', { hasText: '2001' }).getByRole('button').click();
  await page.getByLabel('Acepto en forma expresa').check();
  await app.tap('Continuar');
  await firmar(app, 'Volver a Tarjetas');
  // The name in the request is that of the holder printed for card 2001, not of the customer who
  // is logged in.
  expect(await app.sent('/privado/solicitud/reposicion')).toEqual({ ultimosNrosTarjeta: '2001', nombre: 'JULIÁN MEDINA', motivo: '' });

  await accion(app, 'Denuncia de Robo o Extravío');
  // Each card has a form of its own, so the type of report and its button are looked up inside the
  // one for 2008.
  const perdida = page.locator('form', { hasText: '2008' });
  await perdida.getByRole('button', { name: 'Tipo de Denuncia' }).click();
  await app.tap('Extravío');
  await perdida.getByRole('button', { name: 'Denunciar' }).click();
  await page.getByLabel('Acepto expresamente').check();
  await confirmar(app, 'Denunciar');
  await firmar(app, 'Ir al inicio');
  await app.menu('Acceso a tus tarjetas');
  await accion(app, 'Denuncia de Robo o Extravío');
  // The reported card 2008 has left the list, and the other two are still there in their order.
  await expect(page.getByText(/^XXXX XXXX XXXX/)).toHaveText([/1222/, /2009/]);
});

test('a Cabal holder gives and deletes a travel notice, blocks a category and limits another', async ({ app, page }) => {
  await tarjetas(app, '30111222');
  await app.tap('Cuenta: 003-111-22/2', 'Aviso de Viaje', 'Nuevo Aviso de Viaje');
  for (const final of ['1222', '2002']) await page.getByRole('checkbox', { name: final }).click();
  await app.checkAccessibility();
  await app.tap('Continuar');
  await app.choose('Destino', 'Uruguay');
  for (const campo of ['Fecha desde', 'Fecha hasta']) {
    await app.tap(campo);
    // Takes the last day that can be chosen, so the test needs no fixed date and works on any day
    // it is run.
    await page.locator('ion-modal app-calendar [aria-disabled=false]').last().click();
    // The next tap must wait until the calendar has gone, or it could hit the closing sheet.
    await expect(page.getByRole('dialog')).toBeHidden();
  }
  await app.tap('Continuar', 'Confirmar', 'Ir a mis avisos de viaje');
  // One notice was given for two cards, which makes two entries. Deleting that of 2002 must leave
  // the one of 1222.
  const avisos = page.getByRole('listitem').filter({ hasText: 'Uruguay' });
  await avisos.filter({ hasText: '2002' }).getByRole('button').click();
  await app.alert('¿Desea eliminar el Aviso de Viaje de Uruguay', 'Continuar');
  await expect(avisos).toHaveText([/1222/]);

  await app.tap('Volver atrás', 'Bloqueo de Tarjeta');
  const rubro = (nombre: string) => page.getByRole('checkbox', { name: nombre });
  await rubro('Turismo').check();
  await rubro('Juegos de azar').uncheck();
  // The changes are not saved yet, so moving to the other card asks first, and 'No' has to stay on
  // card 1.
  await app.tap('Tarjeta 2 de 2');
  await app.alert('¿Está seguro que desea abandonar', 'No');
  await expect(app.button('Tarjeta 1 de 2')).toHaveAttribute('aria-current', 'true');
  await app.checkAccessibility();
  await app.tap('Continuar');
  await expect(page.getByText('Se actualizaron los rubros correctamente.')).toBeVisible();
  // The second tap must not change a category behind the alert.
  await app.button('Aceptar').dblclick();
  // This passes with exactly one ticked box: a second one would make the locator ambiguous and
  // fail the check.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveAccessibleName(/Turismo/);
  await app.tap('Tarjeta 2 de 2');
  // It was unticked for card 1 and is still ticked here, so the categories belong to a card and
  // not to the account.
  await expect(rubro('Juegos de azar')).toBeChecked();

  // Changing the hash moves to the screen without reloading the page, so what the application
  // holds in memory stays. The count of account requests at the end depends on this.
  await page.evaluate(() => (location.hash = '/banca/tarjeta-cabal-limite-tarjeta'));
  await app.tap('Rubro Farmacias');
  await page.getByRole('slider').fill('33000');
  await app.tap('Aplicar');
  await app.alert('Los límites fueron modificados exitosamente.');
  await expect(app.button('Rubro Farmacias')).toContainText('$ 33.000,00');
  expect(app.asked('/privado/tarjeta/cabal/findCuentas')).toHaveLength(1);
});

test('a Cabal holder signs and cancels a plan, creates and deletes a virtual card, and reads the year', async ({ app, page }) => {
  await tarjetas(app, '30333444');
  await app.tap('Cuenta: 003-333-44/4');
  // The wrong security code comes first. It is noticed after the signature, not in the form, so
  // both rounds take the same steps and show the same plan: 9000 in six instalments gives $
  // 10.306,80. The failed round must not leave a plan behind that disturbs the next.
  for (const [cvv, resultado] of [
    ['999', 'El código de seguridad o el vencimiento'],
    ['123', 'Su Cuotificación ha sido realizada exitosamente'],
  ]) {
    await app.tap('Cuotificación', 'Nueva Cuotificación', '3444');
    await page.getByLabel('Ingrese un importe entre').fill('9000');
    await app.choose('cuotas entre 2 y 12', '06');
    await app.tap('Calcular Cuota', 'Cuotificar');
    await page.getByLabel('Código de Seguridad').fill(cvv);
    await page.getByLabel('Fecha de Vencimiento').fill('12/30');
    await expect(page.locator('cabal-plan')).toContainText('$ 10.306,80');
    await app.tap('Confirmar');
    await app.sign();
    await ver(app, resultado);
    await expect(page.locator('cabal-plan')).toContainText(cvv === '123' ? ['$ 10.306,80'] : []);
    await app.tap('Volver al Menú');
  }
  await app.tap('Cuotificación');
  // '00/6' is the plan just signed, with none of its six instalments charged. Once it is
  // cancelled, the older one at 02/12 remains.
  await page.locator('section', { hasText: '00/6' }).getByRole('button').click();
  await app.alert('Luego de confirmar la operación', 'Continuar');
  await expect(page.locator('cabal-vigentes section')).toHaveText([/02\/12/]);

  await app.tap('Volver atrás', 'Tarjeta Virtual', 'Crear una nueva tarjeta virtual', '2001');
  await expect(page.getByRole('slider')).toHaveAttribute('max', '250000');
  await page.getByRole('slider').fill('7500');
  await app.checkAccessibility();
  await app.tap('Botón para crear', 'Botón para confirmar');
  await app.sign();
  await ver(app, 'La Tarjeta Virtual ha sido creada exitosamente');
  await ver(app, /^5896 5790/);
  await app.tap('Volver al Menú', 'Tarjeta Virtual');
  // Finds the new card by its amount, the 7500 set on the slider. The one of 15.000,00 was there
  // before and must survive.
  await page.locator('section', { hasText: '$ 7.500,00' }).getByRole('button').click();
  await app.alert('¿Desea eliminar la Tarjeta Virtual de $ 7.500,00?', 'Continuar');
  await expect(page.locator('cabal-vigentes section')).toHaveText([/15\.000,00/]);

  await app.tap('Volver atrás', 'Informe Anual de Consumos');
  await expect(page.getByText('Consumos/Retiros')).toHaveCount(12);
  await app.tap('Volver atrás', 'Consultas');
  await page.getByRole('tab', { name: 'Débitos Automáticos' }).click();
  await expect(page.locator('debitos-automaticos .registro')).toHaveCount(5);
  await app.checkAccessibility();
});
