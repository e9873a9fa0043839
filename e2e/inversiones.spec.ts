/*
 * Takes customers through foreign currency, MEP dollars, investment funds and custody accounts,
 * and checks the demo bank's data as well as the screens. The helpers follow the course of an
 * operation: `entrar` logs in and opens a menu path, `verificar` goes from a filled form to its
 * confirmation, and `firmar` signs and activates from there. The customer and the custody accounts
 * are live objects of the demo bank, so a test notes a figure before an operation and compares it
 * afterwards. Balances are whole cents, while the forms take whole pesos or dollars.
 */
import { comitentes } from '../demo/features/inversiones';
import type { Usuario } from '../demo/ground';
import { App, expect, test } from './app';

const [PERSONA, OPERADOR, PREPARADOR] = ['30111222', '20333444', '20111222'];

/**
 * Returns a number, not the account, so a balance noted at the start of a test stays as it was
 * while the bank's own figure changes. It throws if the customer has no account of that type.
 */
const saldo = ({ cuentas }: Usuario, tipo: string) => cuentas.find(({ descripcionCorta }) => descripcionCorta === tipo)!.saldo;
/**
 * The confirmation's button has one of two labels. The anchors keep out longer names that contain
 * either word, since a click fails when several buttons match.
 */
const confirmar = (app: App) => app.page.getByRole('button', { name: /^(Continuar|Firmar)$/ }).click();

async function entrar(app: App, dni: string, ...entradas: string[]): Promise<Usuario> {
  const usuario = await app.home(dni);
  await app.menu('Acceso a tus Inversiones', ...entradas);
  return usuario;
}

/**
 * Expects a form ready to be sent and leaves its confirmation open. `texto` needs to be only a
 * part of what the confirmation shows.
 */
async function verificar(app: App, texto: string): Promise<void> {
  await app.tap('Continuar');
  await expect(app.page.locator('app-confirmacion')).toContainText(texto);
  // After a tap, `.sin-toques` blocks its place for a moment. Wait here, because `tapInVain` doesn't wait for that.
  await expect(app.page.locator('.sin-toques')).toHaveCount(0);
}

/**
 * Starts on the confirmation that `verificar` leaves open. Signing and activating are separate
 * steps, so a test that has to change something between them calls them itself.
 */
async function firmar(app: App): Promise<void> {
  await confirmar(app);
  await app.sign();
  await app.activate();
}

test('a person buys dollars at a special quote, edits, and sells some again', async ({ app, page }) => {
  const usuario = await entrar(app, '17384620', 'Moneda Extranjera');
  const [pesos, dolares] = [saldo(usuario, 'CA$'), saldo(usuario, 'CAU$S')];
  await expect(page.getByText('$ 1.465,5000')).toBeVisible();
  await app.checkAccessibility();
  await app.tap('Comprar Moneda Extranjera');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Caja de ahorro en dólares');
  // 201 is over the limit, which brings up a question rather than a refusal: after "Si" the
  // purchase goes on to its confirmation.
  await page.getByLabel('Ingrese el monto a debitar').fill('201');
  // The tags are typed on purpose. The confirmation is later searched for them as text, and they
  // are found there only if the page shows them literally instead of turning them into bold type.
  await page.getByLabel('Ingrese la actividad').fill('<b>docente</b>');
  await app.tap('Continuar');
  await app.alert('supera el tope máximo', 'Si');
  await expect(page.locator('app-confirmacion')).toContainText('$ 1.465,5000');
  await app.tap('Editar');
  await expect(page.getByLabel('Ingrese el monto a debitar')).toHaveValue('201');
  await expect(page.getByText('Antes de comprar')).toBeVisible();
  await page.getByLabel('Ingrese el monto a debitar').fill('100');
  // For 100 dollars this comes to 1.440,25 each. The amount is worked out again while the form is
  // edited, before it is sent.
  await expect(page.getByText('$ 144.025,00 *')).toBeVisible();
  await app.checkAccessibility();
  await verificar(app, 'mi actividad de <b>docente</b>.');
  await app.checkAccessibility();
  await firmar(app);
  await expect(page.getByText('$ 187.232,50')).toBeVisible();
  await app.checkAccessibility();
  // The debit is more than the 144.025,00 of the form: 30 % of it, 43.207,50, comes on top, which
  // makes 187.232,50 or 18_723_250 cents. The dollar account receives the plain 100, or 10_000
  // cents.
  expect([saldo(usuario, 'CA$'), saldo(usuario, 'CAU$S')]).toEqual([pesos - 18_723_250, dolares + 10_000]);
  expect((await app.download('Generar comprobante')).text).toContain('COMPRA DE DOLARES');

  await app.tap('Volver', 'Vender Moneda Extranjera');
  await app.choose('Cuenta Origen', 'Caja de ahorro en dólares');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  // More than the account holds. The alert leaves the form as it was, so only the amount has to be
  // corrected.
  await page.getByLabel('Ingrese el monto a debitar').fill('99999');
  await app.tap('Continuar');
  await app.alert('El saldo de la cuenta origen es inferior');
  await page.getByLabel('Ingrese el monto a debitar').fill('300');
  await verificar(app, '$ 424.500,00');
  await firmar(app);
  // Compared with the balance before the purchase: 10_000 cents came in and 30_000 went out, so
  // 20_000 fewer remain.
  expect(saldo(usuario, 'CAU$S')).toBe(dolares - 20_000);
});

test('a company buys MEP dollars typed in pesos, and sends a sale for signature', async ({ app, page }) => {
  const usuario = await entrar(app, OPERADOR, 'Moneda Extranjera', 'Comprar Dólar MEP');
  // The tests rely on the order of this list: the account in use comes first and the blocked one
  // second.
  const [enUso, bloqueada] = comitentes(usuario.cliente);
  const dolares = saldo(usuario, 'CAU$S');
  await app.choose('Cuenta Débito', 'Cuenta corriente en pesos');
  await app.choose('Cuenta Comitente', bloqueada.numero);
  await app.alert('se encuentra bloqueada');
  await app.choose('Cuenta Comitente', enUso.numero);
  await page.getByRole('tab', { name: 'Pesos' }).click();
  // Typed in pesos, this must buy exactly 100 dollars, at 1.482,36 each. The confirmation shows
  // U$S 100,00, and the balance later grows by 10_000 cents.
  await page.getByLabel('Ingrese el monto a debitar').fill('148236');
  // Waits until the amount has its white background, so that the accessibility check below sees
  // the settled colours.
  await expect(page.locator('.importe')).toHaveCSS('background-color', 'rgb(255, 255, 255)');
  await app.checkAccessibility();
  expect((await app.download('Declaraciones Juradas')).name).toBe('CompraDolarMEPddjj.pdf');
  await verificar(app, 'Atención: la concertación de esta operación');
  await page.getByRole('checkbox').check();
  // Editing discards the acceptance given a moment ago. Back on the confirmation, the tap on
  // "Firmar" must therefore have no effect but the request to accept the declaration, until the
  // box is ticked once more.
  await app.tap('Editar');
  await verificar(app, 'U$S 100,00');
  await app.tapInVain(page.getByRole('button', { name: 'Firmar', exact: true }));
  await expect(page.getByText('Acepte la declaración')).toBeVisible();
  expect((await app.download('Comisiones Banca Empresa')).name).toBe('comisionesBancaEmpresa.pdf');
  await page.getByRole('checkbox').check();
  await app.checkAccessibility();
  await confirmar(app);
  await app.sign();
  await expect(app.button('Activar')).toBeVisible();
  // Set between signature and activation, so that the first tap on "Activar" is turned down for
  // its date. `app.activate` carries on from that state, and the change of date it causes must be
  // sent with `tipo` 6.
  app.bank.operaciones.todas.at(-1)!.diaPago = '2020-01-02';
  await app.tap('Activar');
  await expect(page.getByText('La fecha de pago de la operación ha expirado.')).toBeVisible();
  await app.activate();
  expect(await app.sent('/privado/operaciones/cambiarFecha')).toMatchObject({ tipo: 6 });
  expect(saldo(usuario, 'CAU$S')).toBe(dolares + 10_000);

  await app.tap('Volver a Comprar', 'Vender Dólar MEP');
  await app.choose('Cuenta Débito', 'Caja de ahorro en dólares');
  await app.choose('Cuenta Comitente', enUso.numero);
  await page.getByLabel('Ingrese el monto a debitar').fill('10');
  await verificar(app, '$ 14.711,00');
  await page.getByRole('checkbox').check();
  // This sale ends by being sent for signature, so nothing is signed or activated here and no
  // balance is compared. Its 10 dollars were confirmed at 14.711,00, or 1.471,10 each.
  await app.tap('Enviar a la Firma');
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  await expect(app.button('Volver a Vender')).toBeVisible();
});

test('a lapsed survey leads a signer through the questions and back to the subscription', async ({ app, page }) => {
  const usuario = await entrar(app, '17384610', 'Fondos Comunes de Inversión', 'Suscribir FCI');
  const [enUso] = comitentes(usuario.cliente);
  const [pesos, cuotas] = [saldo(usuario, 'CC$'), enUso.tenencias['FCRM']];
  await app.alert('Le solicitamos que actualice');
  // The survey has two pages, with three questions and then two, and the button to leave each has
  // its own label.
  for (const [preguntas, boton] of [
    [3, 'Continuar'],
    [2, 'Enviar Encuesta'],
  ] as const) {
    // This count also waits for the right page. `all()` below doesn't wait, so without it the loop
    // could run over the questions of the previous page or over none.
    await expect(page.getByRole('radiogroup')).toHaveCount(preguntas);
    await expect(app.button(boton)).toBeDisabled();
    for (const grupo of await page.getByRole('radiogroup').all()) await grupo.getByRole('radio').nth(1).check();
    await app.checkAccessibility();
    // Opening another address in mid-survey asks whether to abandon it. After "No" the answers
    // must still be there, because the button is tapped without choosing them again.
    await app.open('#/banca/transferencias/menu');
    await app.alert('desea abandonar la operación', 'No');
    await app.tap(boton);
  }
  await expect(page.getByText('Su perfil de inversor es Moderado.')).toBeVisible();
  await page.getByRole('button', { name: 'Volver', exact: true }).click();

  await app.choose('Seleccione el Fondo a Suscribir', 'Renta Mixta');
  await app.tap('Cuenta Origen');
  // An account without a link to the custody account is still listed, but it can't be chosen.
  await expect(app.button('No está vinculada a la cuenta comitente')).toBeDisabled();
  await app.tap('Cuenta corriente en pesos');
  await app.choose('Cuenta Destino', enUso.numero);
  await page.getByLabel('Ingrese el monto a suscribir').fill('5');
  await app.tap('Continuar');
  await app.alert('El importe mínimo');
  await page.getByLabel('Ingrese el monto a suscribir').fill('48902');
  await app.checkAccessibility();
  await verificar(app, 'no son depósitos');
  await app.checkAccessibility();
  await firmar(app);
  expect(saldo(usuario, 'CC$')).toBe(pesos - 4_890_200);
  // 48.902 pesos buy about 1000 units at roughly 48,90 each. The units are fractional, so the
  // comparison allows a difference below 0.05.
  expect(enUso.tenencias['FCRM']).toBeCloseTo(cuotas + 1000, 1);
});

test('a person rescues a holding in total, and another fund by amount', async ({ app, page }) => {
  const usuario = await entrar(app, PERSONA, 'Fondos Comunes de Inversión');
  const [enUso] = comitentes(usuario.cliente);
  const pesos = saldo(usuario, 'CA$');
  await expect(app.button('Rescatar FCI')).toBeVisible();
  await app.checkAccessibility();
  await app.tap(enUso.numero);
  // A locator is looked up anew at each use, so the same constant serves at the end to show that
  // this fund has left the list.
  const dolares = page.getByRole('listitem').filter({ hasText: 'Fondo - FCRD' });
  await expect(dolares).toContainText('922,24');
  await app.checkAccessibility();
  await dolares.getByRole('button', { name: 'Rescatar' }).click();
  await expect(page.getByText('922,2436')).toBeVisible();
  await app.choose('Cuenta Destino', 'Caja de ahorro en dólares');
  // 200 units give U$S 216,86, about 1,0843 each. At that price the whole holding of 922,2436
  // units comes to the 1.000,00 expected after the switch to a total rescue.
  await page.getByRole('textbox', { name: 'Por cuotapartes' }).fill('200');
  await verificar(app, 'U$S 216,86');
  await app.tap('Editar');
  await expect(page.getByRole('textbox', { name: 'Por cuotapartes' })).toHaveValue('200');
  // Asking for the total replaces the typed number, so the field must be emptied.
  await page.getByText('Rescate total del disponible').click();
  await expect(page.getByRole('textbox', { name: 'Por cuotapartes' })).toHaveValue('');
  await app.checkAccessibility();
  await verificar(app, 'U$S 1.000,00');
  await firmar(app);
  await app.download('Generar comprobante');
  expect(app.asked('/privado/documentos/generarPdf')[0].url()).not.toContain('codOperacion');

  await app.tap('Volver al menú', 'Fondos Comunes de Inversión', 'Rescatar FCI');
  await app.choose('Cuenta Origen', enUso.numero);
  await app.choose('Seleccione el Fondo a Rescatar', 'Ahorro Pesos');
  await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
  await page.getByRole('textbox', { name: 'Por monto' }).fill('5000');
  await verificar(app, '$ 5.000,00');
  await firmar(app);
  // `pesos` dates from before both rescues, but the first one was paid into the dollar account.
  // Only the 5.000 pesos of the second, 500_000 cents, arrive here.
  expect(saldo(usuario, 'CA$')).toBe(pesos + 500_000);

  await app.tap('Volver al menú', 'Fondos Comunes de Inversión', enUso.numero);
  // Given a list of texts, this check wants them in this order but tolerates further items. That
  // the dollar fund is gone therefore needs the separate check below.
  await expect(page.getByLabel('Lista de tenencias').getByRole('listitem')).toContainText(['FCRM', 'FCAP']);
  await expect(dolares).toHaveCount(0);
  await page.getByRole('tab', { name: 'Últimos Movimientos' }).click();
  await expect(page.getByText('Rescate - Orvalenta Renta Dólares')).toBeVisible();
});

test('the only custody account opens at once; its vouchers are saved and its links changed', async ({ app, page }) => {
  const usuario = await entrar(app, '17384601', 'Títulos y Acciones');
  const [unica] = comitentes(usuario.cliente);
  await expect(page.getByLabel('Lista de tenencias')).toContainText('Bono del Litoral 2030');
  await app.checkAccessibility();
  await page.getByRole('tab', { name: 'Últimos Movimientos' }).click();
  await expect(page.getByLabel('Lista de últimos movimientos').getByRole('listitem')).toHaveCount(2);
  await app.tap('Volver atrás');
  await expect(app.screen('Inversiones')).toBeVisible();
  await app.checkAccessibility();

  await app.tap('Consulta de Liquidaciones');
  await app.choose('Cuenta Origen', unica.numero);
  await app.choose('Seleccione un tipo de comprobante', 'Boleto');
  await app.choose('Seleccione un tipo de operacion', 'Rescate');
  await app.checkAccessibility();
  await app.tap('Consultar');
  expect((await app.download('Generar comprobante')).text).toContain('Rescate: 310.25 de FCAP');
  await app.checkAccessibility();

  // The last tap sends the form without any change, which the first alert refuses. Unlinking both
  // accounts is refused as well, since one link has to remain; linking CC$ makes the same form
  // acceptable.
  await app.tap('Volver atrás', 'Cancelar', 'Cuentas Comitentes', unica.numero, 'Continuar');
  await app.alert('Debe seleccionar una opción');
  await app.tap('Desvincular CA$', 'Desvincular CAU$S', 'Continuar');
  await app.alert('Debe vincular al menos una cuenta');
  await app.choose('Vincular otras cuentas', 'CC$');
  await app.checkAccessibility();
  await app.tap('Continuar', 'Editar');
  // The confirmation is opened a second time after "Editar", which shows that the chosen changes
  // outlast the way back to the form.
  await verificar(app, 'Cuentas desvinculadas');
  await app.checkAccessibility();
  await firmar(app);
  expect([...unica.vinculadas].map(({ descripcionCorta }) => descripcionCorta)).toEqual(['CC$']);
});

test('an operator sends a change of links for signature', async ({ app, page }) => {
  const usuario = await entrar(app, PREPARADOR, 'Cuentas Comitentes');
  const [enUso, bloqueada] = comitentes(usuario.cliente);
  // The blocked account can be opened but shows only its notice here, so the change is made on the
  // other one.
  await app.tap(bloqueada.numero);
  await expect(page.getByText('se encuentra bloqueada')).toBeVisible();
  await app.tap('Volver', 'Cuentas Comitentes', enUso.numero);
  await app.choose('Vincular otras cuentas', 'CA$');
  await app.tap('Continuar', 'Enviar a la firma');
  await expect(app.screen('Operación exitosa')).toBeVisible();
});

test('who has no custody account is offered one on the way to MEP dollars', async ({ app, page }) => {
  await entrar(app, '17384602', 'Moneda Extranjera', 'Comprar Dólar MEP');
  await expect(page.getByText('es necesario contar con una Cuenta Comitente')).toBeVisible();
  await app.checkAccessibility();
  // Searched inside the notice, so that a button of the same name elsewhere on the page can't be
  // taken for it.
  await page.locator('app-sin-comitente').getByRole('button', { name: 'Salir' }).click();
  await app.tap('Volver atrás', 'Títulos y Acciones');
  await expect(page.getByText('No tiene Cuentas Comitentes habilitadas')).toBeVisible();
  await app.tap('Volver atrás', 'Moneda Extranjera', 'Vender Dólar MEP', 'Solicitud Cuenta Comitente');
  await expect(app.screen('Cuentas Comitentes')).toBeVisible();
  await expect(page.locator('app-sin-comitente')).toHaveCount(0);
});
