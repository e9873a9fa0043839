/*
 * Runs transfers between a customer's own accounts through the signature and checks what happens
 * to the balances in the demo bank. `transferir` brings a test to the screen for the second
 * factor; from there the test types the factor and confirms, or leaves both to `app.sign`, and
 * then activates where needed. The `Usuario` it returns is the object the demo bank itself works
 * on, so a test can read balances from it at any moment, or change it to stage a failure. Staged
 * answers have to be in place before the confirming tap.
 */
import type { Usuario } from '../demo/ground';
import { App, expect, test } from './app';

/**
 * Gives the savings balance first and the current account second, whatever the order of the
 * customer's accounts. Amounts are whole cents. The result holds plain numbers, so one read
 * earlier keeps the old balances for comparison. A customer without either account makes this
 * throw.
 */
const saldos = ({ cuentas }: Usuario) => ['CA$', 'CC$'].map((tipo) => cuentas.find((c) => c.descripcionCorta === tipo)!.saldo);

/** Prepares a transfer of 1.500,25 between two accounts of the customer, up to the screen that asks for the second factor. */
async function transferir(app: App, dni: string): Promise<Usuario> {
  const { page } = app;
  const usuario = await app.home(dni);
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await page.getByLabel('Ingrese la parte entera a transferir').fill('1500');
  await page.getByLabel('Ingrese la parte decimal a transferir').fill('25');
  await app.tap('Continuar');
  await expect(page.getByText('Verifique sus datos')).toBeVisible();
  // The last button before the factor is labelled by the type of customer: a person goes on with
  // "Continuar", a company with "Firmar".
  await app.tap(usuario.tipo === 'persona' ? 'Continuar' : 'Firmar');
  return usuario;
}

/**
 * Finds the button by its type inside the factor's form, so it works for every factor whatever the
 * label says.
 */
const confirmar = ({ page }: App) => page.locator('segundo-factor-clave [type=submit]').click();

for (const [dni, factor] of [
  ['30111222', 'contraseña'],
  ['20555666', 'tarjeta de coordenadas'],
  ['30555666', 'código de otro dispositivo'],
  ['20777888', 'clave móvil de este dispositivo'],
] as const) {
  test(`${dni} signs with ${factor}, and the money moves`, async ({ app, page }) => {
    // Only this case signs with a key kept on the device itself, so the seed is stored before the
    // transfer starts.
    if (factor === 'clave móvil de este dispositivo') await app.guardarSemilla(dni);
    const usuario = await transferir(app, dni);
    const [ahorro, corriente] = saldos(usuario);
    await app.typeFactor();
    await app.checkAccessibility();
    await confirmar(app);
    // For a company the signature alone moves nothing: the balances must be unchanged here, and
    // only the activation below moves the money.
    if (usuario.tipo === 'empresa') {
      await expect(page.getByText('La operación fue firmada con éxito.')).toBeVisible();
      expect(saldos(usuario)).toEqual([ahorro, corriente]);
    }
    await app.activate();
    // The 1.500,25 typed in two parts is 150_025 cents, taken from the first account and added to
    // the second.
    expect(saldos(usuario)).toEqual([ahorro - 150_025, corriente + 150_025]);
    await app.checkAccessibility();
  });
}

test('the receipt is saved as a PDF', { tag: '@telefono' }, async ({ app }) => {
  await transferir(app, '30111222');
  await app.sign();
  const { idOperacion } = (await app.sent('/privado/operaciones/firmarYActivar')) as { idOperacion: number };
  const { name, text } = await app.download('Generar comprobante');
  expect(name).toBe(`comprobante-operacion-${idOperacion}.pdf`);
  expect(text).toContain('Importe: $ 1.500,25');
  // The rest needs the phone, which is absent in other runs. There, saving opens the PDF and
  // sharing passes it on, so exactly these two entries are expected, in this order.
  if (!app.phone) return;
  await app.download('Compartir comprobante');
  expect(app.phone.seen).toEqual([expect.stringMatching(/^view .*\.pdf$/), expect.stringMatching(/^share .*\.pdf$/)]);
});

test('a passed payment date is changed, and the operation activated', async ({ app, page }) => {
  await transferir(app, '20333444');
  await app.sign();
  // The date is moved to the past only after the signature, so that the activation is the step
  // that meets it. The last operation in the bank's list is the one just signed.
  app.bank.operaciones.todas.at(-1)!.diaPago = '2020-01-02';
  await page.getByRole('button', { name: 'Activar' }).click();
  await expect(page.getByText('La fecha de pago de la operación ha expirado.')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Fecha de Pago' }).click();
  // Late in a month the current page of the calendar may have no day left to choose. The next
  // month has, whatever day the test runs on.
  await page.getByRole('button', { name: 'Mes siguiente' }).click();
  await page.locator('app-calendar [aria-disabled=false]').first().click();
  await page.getByRole('button', { name: 'Activar' }).click();
  await expect(page.getByText('La operación se realizó con éxito.')).toBeVisible();
});

for (const [dni, text] of [
  ['30777888', 'Usted posee una Tarjeta de Coordenadas pendiente de activación.'],
  ['30999000', 'Para operar usted necesita una Tarjeta de Coordenadas o una Clave Móvil activa.'],
]) {
  test(`without a usable factor no signature is asked for: ${text}`, async ({ app, page }) => {
    await transferir(app, dni);
    await expect(page.getByText(text)).toBeVisible();
    await expect(page.locator('segundo-factor-clave')).toHaveCount(0);
  });
}

const firmarYActivar = '/privado/operaciones/firmarYActivar';

// `satisfies` gives the callbacks their parameter types and keeps each row a tuple. The callbacks
// cause the failure either in the customer's data or in the server's answer.
for (const [why, text, prepare] of [
  ['wrong password', 'El dato ingresado para firmar es incorrecto.', (_, usuario) => (usuario.clave = 'cambiada')],
  ['no balance', 'La cuenta no tiene saldo suficiente', (_, { cuentas }) => cuentas.forEach((cuenta) => (cuenta.saldo = 0))],
  ['no answer', 'Verifique su/s Últimos Movimientos', (app) => app.answer(firmarYActivar, { status: 0 })],
  ['a server that broke off', 'Verifique su/s Últimos Movimientos', (app) => app.answer(firmarYActivar, { status: 500 })],
] satisfies [string, string, (app: App, usuario: Usuario) => unknown][]) {
  test(`${why}: no money moves, and the customer is told`, async ({ app, page }) => {
    const usuario = await transferir(app, '30111222');
    await app.typeFactor();
    await prepare(app, usuario);
    // Read after `prepare`, because the case without balance sets the accounts to 0 itself: there
    // `before` is [0, 0]. Read any earlier, it would differ from the end state although no
    // transfer took place.
    const before = saldos(usuario);
    await confirmar(app);
    await expect(page.locator('app-result', { hasText: text })).toBeVisible();
    expect(saldos(usuario)).toEqual(before);
  });
}

test('what is being processed is left at once, by the phone too, while the balances are on their way', async ({ app, page }) => {
  await transferir(app, '30111222');
  await app.typeFactor();
  await app.answer(firmarYActivar, { status: 200, body: { icono: '2', mensaje: 'La operación está en proceso.' } });
  // This request gets no answer during the test, so going back works only if the result screen
  // doesn't wait for the balances.
  await app.answer('/privado/saldos*', { hangs: true });
  await confirmar(app);
  await expect(page.getByText('La operación está en proceso.')).toBeVisible();
  await app.back();
  await expect(app.screen('Transferencias')).toBeVisible();
});

for (const [why, path, status, text] of [
  ['a signature without an answer', firmarYActivar, 0, 'Verifique su/s Últimos Movimientos'],
  ['a success whose balances fail', '/privado/saldos*', 500, 'La operación se realizó con éxito.'],
] as const) {
  test(`no advice to try again covers ${why}`, async ({ app, page }) => {
    await transferir(app, '30111222');
    await app.typeFactor();
    await app.answer(path, { status });
    await confirmar(app);
    await expect(page.getByText(text)).toBeVisible();
    // Give an unwanted alert enough time to open: it needs 400 ms.
    await page.waitForTimeout(1500);
    await expect(page.locator('ion-alert')).toHaveCount(0);
  });
}
