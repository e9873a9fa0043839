/*
 * Checks what a user can look up about an account: its movements, its data and its statements. The
 * first test writes an operation straight into the demo bank and follows it through the screens,
 * while the second also compares the requests sent with the steps taken. Amounts are whole cents
 * in the bank and formatted pesos on the page.
 */
import { conGuiones, hoy } from '../demo/ground';
import { expect, test } from './app';

test('a transfer shows among the day’s movements, and the account tells its past, its data and its state', async ({ app, page }) => {
  const [origen, destino] = (await app.home('20333444')).cuentas;
  const operacion = { tipo: 1, descripcion: 'TRANSF. ENTRE CUENTAS PROPIAS', importe: 123_456, origen, destino };
  // Noted and activated before the account is opened, so the screen finds the movement on its
  // first load. The 123_456 cents leave the first account, hence '-1.234,56' below.
  app.bank.operaciones.activar(app.bank.operaciones.anotar(app.usuario, { ...operacion, estado: 'Firmada' }));
  await app.tap('Cuenta corriente en pesos');
  await expect(page.getByRole('listitem').filter({ hasText: operacion.descripcion })).toContainText('-1.234,56');
  await expect(page.getByText('hoy', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Anteriores' }).click();
  await expect(page.getByText('TRANSFERENCIA RECIBIDA')).toBeVisible();
  await expect(page.getByText(operacion.descripcion)).toBeHidden();
  await app.checkAccessibility();

  await app.tap('Menú contextual', 'Datos de la Cuenta');
  await expect(page.getByText(origen.alias!)).toBeVisible();
  await expect(page.getByRole('link', { name: 'Mail' })).toHaveAttribute('href', new RegExp(`^mailto:.*${conGuiones(origen.cbu)}`));
  await app.tap('Cerrar pantalla datos cuenta', 'Menú contextual', 'Detalle de Cuenta');
  await expect(page.getByRole('listitem').filter({ hasText: 'Límite de Crédito' })).toContainText('300.000,00');
  await expect(page.getByText('Depósitos 72hs')).toBeHidden();
  await app.tap('Cerrar Pantalla de detalle');

  // From here on the bank refuses this query, so the tab has to ask again for the message to
  // appear. The match on 'Servicio demorado' fails if the tags are shown as text.
  await app.answer('/privado/movimientos/ultimos/*', { status: 400, body: { codigoError: -1, mensaje: 'Servicio <b>demorado</b>' } });
  await page.getByRole('tab', { name: 'Del día' }).click();
  await expect(page.getByText('Servicio demorado')).toBeVisible();
});

test('statements of an account and of a card are listed and saved, and going back keeps the filter', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Acceso a consulta de resumenes');
  await app.choose('tipo de resumen', 'Cuentas');
  await app.choose('Seleccione una cuenta', 'Caja de ahorro en pesos');
  await app.tap('Consultar');
  const resumen = await app.download('Descargar resumen electrónico');
  expect([resumen.name, resumen.text]).toEqual(['resumen-electronico.pdf', expect.stringContaining('Cuenta')]);

  await app.tap('Volver atrás');
  await expect(app.button('Consultar')).toBeEnabled();
  // This is the query made before going back: the return enabled the button without asking the
  // bank again.
  expect(app.asked('/privado/cuentas/buzonElectronico')).toHaveLength(1);
  await app.choose('tipo de resumen', 'Tarjetas');
  await app.choose('Seleccione una tarjeta', 'VISA');
  // Two years back, both months are past whatever today's date; March to May gives the three
  // statements counted below.
  const pasado = `Año ${Number(hoy().slice(0, 4)) - 2}`;
  await app.tap('Seleccione una fecha desde', 'marzo', pasado);
  // The second date is chosen from the same kind of list, so the first has to close before 'mayo'
  // is tapped.
  await expect(page.locator('ion-modal .lista')).toBeHidden();
  await app.tap('Seleccione una fecha hasta', 'mayo', pasado, 'Consultar');
  await expect(page.getByText('Pago Mínimo $')).toHaveCount(3);
  await app.checkAccessibility();

  await app.tap('Volver atrás');
  await app.choose('Tarjeta seleccionada', 'MASTERCARD');
  await app.tap('Consultar');
  await expect(page.getByText('No existen resúmenes para el período consultado.')).toBeVisible();
});
