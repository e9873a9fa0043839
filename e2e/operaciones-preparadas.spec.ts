/*
 * Exercises the list of prepared operations, where a payment waits to be signed and then
 * activated. The tests look up an operation's number in the demo bank and use it to find the row
 * on the page. Those about money read the balance beforehand and compare it after activation.
 * Others change the bank's data directly, before or after the list is shown, to set up large
 * amounts, past dates or hundreds of rows.
 */
import { Page } from '@playwright/test';
import { formatCents } from '../demo/ground';
import { App, expect, test } from './app';

const boton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Finds the number by the beneficiary's text. The exclamation mark assumes that the demo data has
 * such an operation; without one, reading id throws.
 */
const numero = ({ bank }: App, beneficiario: string) =>
  bank.operaciones.todas.find(({ atributos }) => atributos?.['Beneficiario'] === beneficiario)!.id;
const fila = (page: Page, id: number) => page.getByRole('listitem').filter({ hasText: `Op. ${id}` });
const tilde = (page: Page, id: number) => fila(page, id).getByRole('checkbox');

/** Runs in the page: returns the number of lines of an element's text. */
function lineas(element: Element): number {
  // evaluate sends the source of this function to the browser, so it can use nothing declared
  // outside it. The range yields a rectangle for each line that a run of text occupies: a title
  // wrapped once gives 2.
  const range = document.createRange();
  range.selectNodeContents(element);
  return range.getClientRects().length;
}

async function entrar(app: App, dni = '20333444'): Promise<void> {
  await app.home(dni);
  await app.menu('Acceso a operaciones preparadas');
  // The list has to be there before a caller counts rows, since count() does not wait.
  await expect(app.page.getByText('Nro. Op.').first()).toBeVisible();
}

async function tocar(page: Page, id: number, accion: string): Promise<void> {
  // The buttons of a row are folded away until its summary is clicked. The row must be closed when
  // this is called, or the click would fold it again.
  await fila(page, id).locator('summary').click();
  await fila(page, id).getByRole('button', { name: accion }).click();
}

test('what one operator sends for signature another reads, signs and activates, and finds in the log', async ({ app, page }) => {
  const [corriente] = app.bank.habituales.ana.cuentas;
  const antes = corriente.saldo;
  await app.home('20111222');
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await app.choose('Cuenta Origen', 'Cuenta corriente en pesos');
  await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
  await page.getByLabel('Ingrese la parte entera a transferir').fill('1500');
  await boton(page, 'Continuar').click();
  await page.getByRole('button', { name: 'Enviar a la firma' }).click();
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  // The last operation noted is the one just sent, as long as this is read before another is
  // created.
  const { id } = app.bank.operaciones.todas.at(-1)!;

  await app.open();
  await app.home('20333444');
  await page.getByRole('button', { name: 'Firmar' }).click();
  await tocar(page, id, 'Ver Detalle');
  await expect(page.getByRole('definition')).toContainText(['$ 1.500,00', 'Ana Sosa']);
  await app.checkAccessibility();
  await boton(page, 'Volver atrás').click();
  await tocar(page, id, 'Firmar');
  await app.sign();
  await app.activate();
  expect(corriente.saldo).toBe(antes - 150_000);

  await boton(page, 'Volver').click();
  await expect(app.screen('Operaciones Preparadas')).toBeVisible();
  await app.menu('Acceso a tu registro de operaciones');
  const descarga = page.waitForEvent('download');
  await fila(page, id).getByRole('button', { name: 'Descargar comprobante' }).click();
  expect((await descarga).suggestedFilename()).toBe(`comprobante-operacion-${id}.pdf`);
});

test('a bill, a DEBIN and a sale of dollars sent for signature show in the balance, the movements and their own lists', async ({
  app,
  page,
}) => {
  const [corriente] = app.bank.habituales.ana.cuentas;
  // In cents: the bill takes 18.450,75 and the DEBIN 18.500,00, while 100 dollars bring in
  // 141.500,00, that is 1.415 pesos each. The account must end 104.549,25 higher.
  const despues = corriente.saldo - 1_845_075 - 1_850_000 + 14_150_000;
  const enviar = async () => {
    await app.tap('Enviar a la firma');
    // Awaited first, so that the bank has already noted the operation when its number is read.
    await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
    return app.bank.operaciones.todas.at(-1)!.id;
  };
  const facturas = () => app.menu('Acceso a tus pagos y compras', 'Acceso a sus pagos de servicios');
  const factura = page.locator('main li').filter({ hasText: 'Energía del Litoral' });

  await app.home('20333444');
  await facturas();
  await factura.getByRole('button', { name: 'Pagar' }).click();
  await app.choose('Cuenta a Debitar', 'Cuenta corriente en pesos');
  await app.tap('Continuar');
  const ids = [await enviar()];
  await app.tap('Menú lateral');
  await page.locator('ion-menu').getByText('Pagos DEBIN').click();
  await app.tap('Aceptación de DEBIN', 'Club Náutico del Sur', 'Aceptar');
  await app.alert('Vas a transferir');
  ids.push(await enviar());
  await app.menu('Acceso a tus Inversiones', 'Moneda Extranjera', 'Vender Moneda Extranjera');
  await app.choose('Cuenta Origen', 'Caja de ahorro en dólares');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await page.getByLabel('Ingrese el monto a debitar').fill('100');
  await app.tap('Continuar');
  ids.push(await enviar());

  await app.menu('Acceso a operaciones preparadas');
  // Newest first: the sale was sent last and comes before the other two.
  await expect(page.locator('.registro-importe')).toContainText(['U$S 100,00', '$ 18.500,00', '$ 18.450,75']);
  for (const id of ids) await tilde(page, id).click();
  await app.tap('Firmar 3 operaciones');
  await app.sign();
  await app.tap('Activar operaciones');
  for (const id of ids) await tilde(page, id).click();
  // The button counts the ticked operations against the limit of five for one activation.
  await app.tap('Activar 3/5');
  await app.alert('U$S 100,00');
  await expect(page.locator('app-result [data-icono="0"]')).toHaveCount(3);

  // The account is tapped by its expected balance, so a wrong sum stops the test here.
  await app.tap('Ir al inicio', formatCents(despues));
  await expect(page.locator('.registro')).toContainText([/SERVICIOS.*18\.450,75/, /DEBIN.*18\.500,00/, /VENTA DE DOLARES.*141\.500,00/]);
  await app.tap('Volver atrás');
  await facturas();
  // Waiting for another bill proves that the list has loaded; without it, the zero count below
  // could pass on a screen still empty.
  await expect(page.getByText('Rentas Municipales').first()).toBeVisible();
  await expect(factura).toHaveCount(0);
});

test('a very large amount breaks no word of its title on a narrow phone', async ({ app, page }) => {
  const { ana } = app.bank.habituales;
  const { id } = app.bank.operaciones.anotar(ana, { tipo: 29, descripcion: 'CONTRACARGO', importe: 999_999_999_999 });
  await page.setViewportSize({ width: 360, height: 740 });
  await entrar(app);
  expect(await fila(page, id).locator('b').evaluate(lineas)).toBe(1);
});

test('several are signed with one factor, and five activated with one request, each with its own mark', async ({ app, page }) => {
  const [envases, haberes] = [numero(app, 'Envases Norte'), numero(app, 'Tres empleados')];
  await entrar(app);
  await tilde(page, envases).click();
  await tilde(page, haberes).click();
  await app.checkAccessibility();
  await boton(page, 'Firmar 2 operaciones').click();
  await app.sign();
  await expect(page.getByText('La operación fue firmada con éxito.')).toHaveCount(2);
  await expect(page.getByText(`Nro. Op. ${envases}, ${haberes}`)).toBeVisible();

  await boton(page, 'Activar operaciones').click();
  // Ticked first so that it is sure to be among the five, since its amount is looked for in the
  // alert below. 'Todas' then fills the remaining places and stops, which leaves the next one as
  // the sixth.
  await tilde(page, numero(app, 'Silos Rosario')).click();
  await page.getByRole('checkbox', { name: 'Todas' }).click();
  await tilde(page, numero(app, 'Fletes Paraná')).click();
  await app.alert('Ya seleccionaste las cinco operaciones');
  await expect(tilde(page, numero(app, 'Fletes Paraná'))).not.toBeChecked();

  await boton(page, 'Activar 5/5').click();
  await app.alert('Nro: ' + numero(app, 'Silos Rosario') + ' - $ 450.000,00');
  // A refusal for lack of balance concerns its own operation: the other four are still activated.
  // Their mark is 0, and that of the refused one is 1.
  await expect(page.locator('app-result [data-icono="0"]')).toHaveCount(4);
  await expect(page.locator('app-result:has([data-icono="1"])')).toContainText('no tiene saldo suficiente');
  await expect(page.getByRole('main').getByRole('button')).toHaveText(['Volver', 'Ir al inicio']);
});

test('an operation whose date has passed gets a new one; another is deleted', async ({ app, page }) => {
  const [fletes, seguros] = [numero(app, 'Fletes Paraná'), numero(app, 'Seguros del Plata')];
  // Not yesterday's date, because the bank still accepts that in the first hour after midnight.
  const vencer = (id: number) => (app.bank.operaciones.todas.find((operacion) => operacion.id === id)!.diaPago = '2020-01-02');
  await entrar(app);
  // Changed in the bank after the list was drawn, so the test meets the old date when it tries to
  // activate.
  vencer(fletes);
  await tocar(page, fletes, 'Activar');
  await page.getByRole('button', { name: 'Fecha de Pago' }).click();
  // Next month has days ahead to choose from, even when today is the last of this one.
  await boton(page, 'Mes siguiente').click();
  await page.locator('app-calendar [aria-disabled=false]').first().click();
  await app.activate();
  await boton(page, 'Volver').click();

  await expect(fila(page, seguros)).toBeVisible();
  vencer(seguros);
  await tocar(page, seguros, 'Activar');
  await boton(page, 'Eliminar Operación').click();
  await expect(page.getByText('La operación fue eliminada.')).toBeVisible();
  await boton(page, 'Volver').click();
  // Some other operation must be visible before a count of zero can mean that these two are gone.
  await expect(page.getByText('Nro. Op.').first()).toBeVisible();
  await expect(fila(page, fletes).or(fila(page, seguros))).toHaveCount(0);
});

test('a filter survives the way to a detail and back, until "Quitar"', async ({ app, page }) => {
  await entrar(app);
  const filas = page.locator('.con-tilde');
  const todas = await filas.count();
  await app.tap('Abrir filtro');
  await app.choose('Estado de Operación', 'En proceso de firma');
  await app.checkAccessibility();
  await boton(page, 'Filtrar').click();
  await expect(filas).toHaveCount(1);

  await tocar(page, numero(app, 'Aceros del Sur'), 'Ver Detalle');
  await boton(page, 'Volver atrás').click();
  await expect(filas).toHaveCount(1);
  await app.tap('Abrir filtro');
  await expect(page.getByRole('button', { name: 'Estado de Operación' })).toContainText('En proceso de firma');
  await boton(page, 'Quitar').click();
  await expect(filas).toHaveCount(todas);
  // The same trip once more, because a filter kept for the way back could return after being
  // removed.
  await tocar(page, numero(app, 'Aceros del Sur'), 'Ver Detalle');
  await boton(page, 'Volver atrás').click();
  await expect(filas).toHaveCount(todas);
});

test('a wrong factor signs none of several, and offers no activation', async ({ app, page }) => {
  await entrar(app);
  await app.choose('Operaciones a la vista', 'Pendientes de firma');
  await page.getByRole('checkbox', { name: 'Todas' }).click();
  await boton(page, 'Firmar 3 operaciones').click();
  await page.getByLabel('Ingrese su contraseña.').fill('otra1234');
  await app.tap('Continuar');
  await expect(page.locator('app-result [data-icono="1"]')).toBeVisible();
  // After a success 'Activar operaciones' is offered as well; comparing the whole list of buttons
  // shows that it is missing here.
  await expect(page.getByRole('main').getByRole('button')).toHaveText(['Volver']);
});

// Columns: the user, the button pressed in the row, the text expected, and the title of the screen
// where the user ends up.
for (const [dni, accion, dicho, pantalla] of [
  ['24111001', 'Firmar', 'Su poder para firmar está vencido.', 'Operaciones Preparadas'],
  ['24111002', 'Firmar', 'Usted posee una Tarjeta de Coordenadas pendiente de activación.', 'Datos de la Operación'],
  ['20333444', 'Ver Detalle', 'Acceso denegado', 'Operaciones Preparadas'],
]) {
  test(`a refusal has its own text: ${dicho}`, async ({ app, page }) => {
    // For the last row, the app replaces the 'Sin permiso.' of this answer with its own words.
    await app.answer('/privado/operaciones/detalle/*/*', { status: 400, body: { codigoError: -1, mensaje: 'Sin permiso.' } });
    await entrar(app, dni);
    await tocar(page, numero(app, 'Envases Norte'), accion);
    await expect(page.getByText(dicho)).toBeVisible();
    await expect(page.locator('h1')).toHaveText(pantalla);
  });
}

test('the detail screen, entered with nothing, gives way to the list', async ({ app }) => {
  await app.home('20333444');
  await app.enter('banca.operacionespreparadas.detalle', {});
  await expect(app.screen('Operaciones Preparadas')).toBeVisible();
});

test('of many operations only those in sight are drawn, and all are ticked', async ({ app, page }) => {
  const { ana } = app.bank.habituales;
  const pago = { tipo: 50, descripcion: 'TRANSF. INMEDIATA', origen: ana.cuentas[0], importe: 100 };
  // With the three that already await signature, these make the 303 on the button. The limit of
  // five does not hold for signing.
  const ids = Array.from({ length: 300 }, () => app.bank.operaciones.anotar(ana, pago).id);
  await entrar(app);
  // One is ticked by hand first, so 'Todas' has to complete the selection and not invert it.
  await tilde(page, ids.at(-1)!).click();
  await page.getByRole('checkbox', { name: 'Todas' }).click();
  await expect(app.button('Firmar 303 operaciones')).toBeVisible();
  const filas = page.locator('details');
  expect(await filas.count()).toBeLessThan(150);
  // Scrolling to the last row drawn brings further ones, so the oldest operation is reached by
  // repeating this. The short timeout ends a failed round quickly and lets the next scroll begin.
  await expect(async () => {
    await filas.last().scrollIntoViewIfNeeded();
    await expect(tilde(page, ids[0])).toBeChecked({ timeout: 500 });
  }).toPass();
});
