/*
 * Pays by QR code in a browser and compares what the screens show with what the demonstration bank
 * has booked. A payment goes from `scan` through the choice of an account or a card to `pay`,
 * which takes over at the detail screen and leaves through "Ir al inicio". The scanner has to
 * exist before the application starts, so `asPhone` comes first; `activate` includes it and also
 * links the wallet, which remains on the device after `logout`. The text of the scanned code
 * decides what kind of payment follows.
 */
import { billeteraDe } from '../demo/features/modo/billetera';
import { App, expect, test } from './app';

const LOGIN_TAB = 'Ingreso a Pago con QR';

/**
 * `getByText` also matches parts of longer texts, and an assertion on several matches would fail,
 * hence `first()`.
 */
const shows = (app: App, text: string) => expect(app.page.getByText(text).first()).toBeVisible();
const at = (app: App, title: string) => expect(app.screen(title)).toBeVisible();
const atLogin = (app: App) => expect(app.page.getByPlaceholder('Nro. documento')).toBeVisible();
const homeTab = (app: App) => app.page.getByRole('button', { name: 'MODO', exact: true }).click();
const amount = (app: App, pesos: string) => app.page.getByLabel('parte entera').fill(pesos);
const cannotContinue = (app: App) => expect(app.button('Continuar')).toBeDisabled();

/** Gives the browser a scanner, which reads the codes that the function `scan` passes to it. A simulated phone has its own. */
async function asPhone({ page, phone }: App): Promise<void> {
  if (phone) return;
  // An init script runs before the page's own scripts, but only from the next load on, so the
  // reload below is what brings the scanner into effect.
  await page.addInitScript(() => {
    window.standIns = ({ scanner }) => {
      // The promise stays open until somebody calls `window.read`. Playwright calls it from
      // outside the application's zone; `wrap` makes the call run in the zone where the scan
      // began.
      const scan = () => new Promise((read) => Object.assign(window, { read: Zone.current.wrap(read, 'scan') }));
      // Removing `read` with the scanner lets the next `scan` wait for a new reader instead of
      // answering one that is closed.
      Object.assign(scanner, { available: true, scan, destroy: () => Reflect.deleteProperty(window, 'read') });
    };
  });
  await page.reload();
}

async function scan(app: App, qr: string): Promise<void> {
  await at(app, 'Pagos con QR');
  if (app.phone) return void (app.phone.code = qr);
  // The title can be visible before the application has asked for a code, and until then there is
  // no `read` to call.
  await app.page.waitForFunction(() => 'read' in window);
  await app.page.evaluate((qr) => Reflect.get(window, 'read')(qr), qr);
}

/** Logs in, brings the wallet onto this device and reaches the scanner. */
async function activate(app: App, dni: string) {
  await asPhone(app);
  const usuario = await app.home(dni);
  await homeTab(app);
  await app.alert('¿Querés activarla?', 'Si');
  await at(app, 'Pagos con QR');
  return usuario;
}

async function logout(app: App): Promise<void> {
  await app.tap('Volver atrás', 'Menú lateral', 'Salir');
  await app.dismiss('Si');
  await atLogin(app);
}

async function chooseAccount(app: App): Promise<void> {
  await app.button('CA$ ***').click();
  await app.tap('Continuar');
}

async function choosePlan(app: App, card: string, plan: string): Promise<void> {
  await app.button(card).click();
  await app.tap(plan);
  // While the modal is still closing, it could cover the button that the caller taps next.
  await expect(app.page.locator('ion-modal')).toBeHidden();
}

/** Pays from the detail screen on. The detail and the result must show `shown`, and the bank must receive `monto`. */
async function pay(app: App, shown: string, monto: number, factor: 'own' | 'cvv' = 'own'): Promise<void> {
  await at(app, 'Detalle de Pago con QR');
  await shows(app, shown);
  await app.tap('Confirmar pago');
  await at(app, 'Pagá con QR');
  if (factor === 'own') await app.typeFactor();
  else await app.page.getByLabel('primer dígito').fill('123');
  await app.tap('Pagar');
  await at(app, 'Pago exitoso');
  await shows(app, shown);
  // The newest purchase comes first. The bank counts in cents: 283,200 pesos must arrive as
  // 28,320,000, and rounding removes the error of a fractional product.
  expect(billeteraDe(app.usuario.cliente).compras[0].importe).toBe(Math.round(monto * 100));
  await app.tap('Ir al inicio');
}

test('a customer pays from an account, in instalments, and with the code kept of a card', { tag: '@telefono' }, async ({ app, page }) => {
  const { cuentas } = await activate(app, '30111222');
  // `cuentas` holds the bank's own objects, whose balance changes with the payment, so the number
  // is copied beforehand.
  const antes = cuentas[0].saldo;
  await scan(app, 'PROMOS');
  await shows(app, '¡Tenés promos!');
  await cannotContinue(app);
  await app.checkAccessibility();
  await app.tap('Ocultar Saldo');
  await shows(app, 'Saldo: ***');
  await chooseAccount(app);
  await shows(app, 'Te devolveremos $ 2.000,00');
  await pay(app, '$ 20.000,00', 20_000);
  // The account pays the full 20,000 pesos, or 2,000,000 cents; the promised refund of 2,000 is
  // not subtracted.
  expect(cuentas[0].saldo).toBe(antes - 2_000_000);

  await homeTab(app);
  await scan(app, 'FINANCIADO');
  await shows(app, 'Fondos insuficientes');
  await shows(app, 'Tarjeta vencida');
  await app.tap('2001', 'Cerrar pantalla');
  // Closing the list of plans without a choice must leave no means of payment selected.
  await expect(page.locator('.medio[aria-pressed=true]')).toHaveCount(0);
  // The total follows from the plan: 12 x 27,200 = 326,400.
  await choosePlan(app, '2001', '12 x $ 27.200,00');
  await shows(app, '$ 326.400,00');
  await app.tap('7701', 'Continuar');
  // Another card replaces the previous choice together with its plan, so the total falls from
  // 326,400 to 240,000.
  await shows(app, '$ 240.000,00');
  await app.tap('Editar');
  await choosePlan(app, '2004', '6 x $ 47.200,00');
  await app.tap('Continuar');
  await shows(app, 'Monto Total');
  await shows(app, '82,45%');
  await pay(app, '$ 283.200,00', 283_200, 'cvv');

  await homeTab(app);
  await scan(app, 'CUOTAS');
  await shows(app, 'Plan Verano en 3 cuotas de $ 21.500,00');
  await app.tap('2004', 'Continuar');
  // The same card was paid with its security code above; this time the customer's own factor is
  // enough.
  await pay(app, '$ 64.500,00', 64_500);
  // After a login, no request may have gone to the public paths, which serve payments without one.
  expect(app.asked('/publico/modo')).toEqual([]);
  await app.menu('Acceso a MODO', 'actividad');
  await shows(app, '283.200,00');
});

test('without a login the introduction shows once, and open codes are paid', async ({ app }) => {
  await activate(app, '30555666');
  await logout(app);
  await app.tap(LOGIN_TAB);
  // The introduction appears at this first use. The later visits in this test go straight to the
  // scanner, which `scan` checks by its title.
  await shows(app, 'Centrá el código QR');
  await app.tap('Comenzar');
  await scan(app, 'otra cosa');
  await shows(app, 'No pudimos leer el código QR.');
  await app.page.getByRole('button', { name: 'Volver', exact: true }).click();

  await scan(app, 'RANGO');
  // One peso above the limit is refused, and the limit itself, 500, is accepted below.
  await amount(app, '501');
  await shows(app, 'El monto máximo para pagar es de $ 500,00');
  await cannotContinue(app);
  await amount(app, '500');
  await app.tap('Continuar');
  await chooseAccount(app);
  await pay(app, '$ 500,00', 500);

  await app.tap(LOGIN_TAB);
  await scan(app, 'ABIERTO');
  await amount(app, '1200');
  await app.answer('/publico/modo/pagos/qr/promociones', { status: 504 });
  await app.tap('Continuar');
  await at(app, 'Código QR Erroneo');
  // The failure has to be lifted before the second "Continuar", which otherwise would end on the
  // same error screen.
  await app.page.unrouteAll();
  await app.page.getByRole('button', { name: 'Volver', exact: true }).click();
  // Going back from the error keeps the amount that was typed.
  await expect(app.page.getByLabel('parte entera')).toHaveValue('1.200');
  await app.tap('Continuar', '2008', 'Continuar');
  await pay(app, '$ 1.200,00', 1200, 'cvv');

  await app.tap(LOGIN_TAB);
  await scan(app, 'MINIMO');
  await amount(app, '9000');
  await app.tap('Continuar');
  // This plan adds nothing, as 3 x 3,000 = 9,000. With 6,000 pesos below, the six instalments of
  // 1,180 come to 7,080, and that total is what gets paid.
  await choosePlan(app, '2001', '3 x $ 3.000,00');
  await app.tap('Continuar', 'Editar');
  await shows(app, 'Tarjeta no aceptada');
  await app.tap('Volver atrás');
  await expect(app.page.getByLabel('parte entera')).toHaveValue('9.000');
  await amount(app, '6000');
  await app.tap('Continuar');
  await choosePlan(app, '2001', '6 x $ 1.180,00');
  await app.tap('Continuar');
  await pay(app, '$ 7.080,00', 7080, 'cvv');
  // Without a login, the way out of a payment leads back to the login.
  await atLogin(app);
});

test("the cashier's amount is paid, at the second attempt with the coordinates", async ({ app, page }) => {
  await activate(app, '30333444');
  await scan(app, 'AUSENTE');
  await app.tap('2004', 'Continuar');
  await shows(app, 'Avisale al cajero');
  await app.tap('Volver atrás');
  await shows(app, 'Medios de Pago');
  // The refusal comes with status 200, so the application must find it in the body.
  await app.answer('/privado/modo/pagar/qr/intencion/crear', { status: 200, body: { errorCode: -1 } });
  await chooseAccount(app);
  await shows(app, 'No pudimos registrar tu pago');
  await page.unrouteAll();
  await app.tap('Volver a Intentar');
  await shows(app, 'Medios de Pago');
  await app.tap('Volver atrás');

  await scan(app, 'CAJERO');
  await chooseAccount(app);
  // The amount isn't in the code: it arrives once the cashier has entered it, which may take
  // longer than the usual time-out.
  await expect(page.getByText('$ 27.000,00')).toBeVisible({ timeout: 30_000 });
  await app.tap('Confirmar pago');
  await shows(app, 'Ingrese los siguientes valores');
  // `all()` doesn't wait for elements, so the text above must be visible first. The zeros are
  // meant to be refused, and the payment must survive that for a second signature.
  for (const celda of await page.locator('input[type=password]').all()) await celda.fill('00');
  await app.tap('Pagar');
  await app.alert('El dato ingresado para firmar es incorrecto.');
  await app.sign();
  await at(app, 'Pago exitoso');
  await shows(app, '$ 27.000,00');
  // The request carries pesos, not cents, and a payment from an account counts as one instalment.
  expect(await app.sent('/privado/modo/pagar/pagar')).toMatchObject({ monto: 27_000, modoInstallment: { realQuantity: 1 } });
});

test('the daily limit and a factor that is not active stop a payment', async ({ app }) => {
  await activate(app, '30777888');
  await scan(app, 'LIMITE');
  await shows(app, 'Superaste los $500.000,00 diarios informados por MODO, pero podés seleccionar otro.');
  await amount(app, '10');
  // With the limit reached, neither a small amount nor the choice of a card opens the way on.
  await app.tap('Continuar', '2004');
  await cannotContinue(app);
  await app.tap('Volver atrás');
  await app.dismiss('Si');
  await shows(app, 'Ingresá el monto');
  await app.tap('Volver atrás');
  await app.dismiss('Si');
  await scan(app, 'PROPINA');
  await shows(app, '($ 1.200,00 corresponden a propina)');
  await chooseAccount(app);
  // The tip is part of the total: 12,000 + 1,200 = 13,200.
  await shows(app, '$ 13.200,00');
  await app.tap('Confirmar pago');
  await shows(app, 'Tarjeta de Coordenadas pendiente de activación');
  await app.tap('Ir al inicio');
  await at(app, 'Cuentas');
});

test('a device without a wallet is told how to get one', async ({ app }) => {
  await asPhone(app);
  await app.tap(LOGIN_TAB);
  await shows(app, 'Tu cuenta no está vinculada a MODO.');
  await app.tap('Volver atrás');
  await atLogin(app);
});

test('a browser has no QR tab at the login, and a scan screen that can be left', async ({ app }) => {
  await atLogin(app);
  // A count of zero is also true of a page that is still empty, so the login must be visible
  // before this line.
  await expect(app.button(LOGIN_TAB)).toHaveCount(0);
  await app.home('30111222');
  await homeTab(app);
  await app.alert('¿Querés activarla?', 'Si');
  await shows(app, 'Este dispositivo no puede escanear códigos QR.');
  await app.back();
  await at(app, 'Cuentas');
});
