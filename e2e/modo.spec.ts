/*
 * Takes the MODO wallet through its life: registration, linking of accounts and cards, payments,
 * requests for money, refunds and unlinking. A browser has no address book, scanner or incoming
 * links, so `asPhone` supplies them and collects what leaves the app. It reloads the page, and
 * therefore comes before the login, as in `activate`. Codes sent by SMS are read from the console
 * of the app fixture. Most tests check the outcome twice, on the screen and in the data of the
 * demo bank.
 */
import { billeteraDe } from '../demo/features/modo/billetera';
import { QR_DEVOLUCION, agenda } from '../demo/features/modo/dispositivo';
import { SETTINGS } from '../src/settings';
import { App, expect, test } from './app';

/**
 * The fields that `asPhone` adds to `window`. `follow` exists only after the app has registered
 * its link handler, so a link can't be followed earlier.
 */
interface Phone {
  follow(id: string): void;
  outside: string[];
}

/** Gives the browser an address book, a scanner and incoming links, and records in `outside` what is sent to other applications. */
async function asPhone({ page }: App): Promise<void> {
  // The script runs in the page at each load, before the page's own scripts. It can't see the
  // variables of this file, so the values are passed to it as an argument.
  await page.addInitScript(
    ([contacts, qr, host]) => {
      // Each load starts with an empty `outside`, so a reload in the middle of a test would lose
      // what was recorded.
      const phone = Object.assign(window, { outside: [] }) as unknown as Phone;
      window.standIns = (platform) => {
        platform.contacts = async () => contacts;
        platform.scanner.scan = async () => qr;
        platform.pages.open = async (url) => void phone.outside.push(url);
        platform.pages.share = async (text) => void phone.outside.push(text);
        platform.app.onLink = (follow) => {
          // A call from `page.evaluate` starts outside the zone in which the app registered its
          // handler. `wrap` brings it back into that zone, so that the app notices the changes the
          // link causes.
          phone.follow = Zone.current.wrap((id: string) => follow({ host, path: '/pago-orvalenta', params: { id } }), 'link');
        };
      };
    },
    [agenda, QR_DEVOLUCION, SETTINGS.links.vexomodo] as const,
  );
  // The page that is already open was loaded without the script, so it has to be loaded again.
  await page.reload();
}

const outside = ({ page }: App) => page.evaluate(() => (window as unknown as Phone).outside);
const follow = ({ page }: App, id: string) => page.evaluate((id) => (window as unknown as Phone).follow(id), id);
const shows = (app: App, text: string) => expect(app.page.getByText(text).first()).toBeVisible();
/**
 * Without `exact`, a short title such as "MODO" or "Pedir" would also match any longer title that
 * contains it.
 */
const at = (app: App, title: string) => expect(app.page.getByRole('heading', { level: 1, name: title, exact: true })).toBeVisible();
/**
 * Fills in whole pesos only. The bank's balances are in cents: "1500" here is 150_000 there.
 */
const amount = (app: App, pesos: string) => app.page.getByLabel('parte entera').fill(pesos);
/**
 * The newest code is the last six characters of the last matching line. If no code has been sent
 * yet, this throws.
 */
const lastCode = (app: App) =>
  app.console
    .filter((line) => line.startsWith('Código para'))
    .at(-1)!
    .slice(-6);

/**
 * `code` is a function so that it is read only after the notice has appeared. A value worked out
 * by the caller could still be the code of an earlier message.
 */
async function typeCode(app: App, code = () => lastCode(app)): Promise<void> {
  await shows(app, 'Código recibido');
  // Puts all six digits into the first field, and relies on the app to spread them over the
  // others.
  await app.page.getByLabel('primer dígito').fill(code());
}

/** Logs in a customer whose wallet is on another device, and brings it onto this one. */
async function activate(app: App, dni: string) {
  await asPhone(app);
  const usuario = await app.home(dni);
  await app.menu('Acceso a MODO');
  await app.alert('¿Querés activarla?', 'Si');
  await at(app, 'MODO');
  return usuario;
}

async function logout(app: App): Promise<void> {
  await app.tap('Menú lateral', 'Salir');
  await app.dismiss('Si');
  // Waits for the login form, so that the next login or link doesn't meet a session that is still
  // closing.
  await expect(app.page.getByPlaceholder('Nro. documento')).toBeVisible();
}

test('a person registers from the menu, leaves it pending, resumes it and unlinks the wallet', async ({ app, page }) => {
  // Fetched before the registration and read after it, so this must be the bank's own object and
  // not a copy.
  const billetera = billeteraDe((await app.home('37171701')).cliente);
  await app.menu('Acceso a MODO', 'Continuar', 'Registrate');
  await app.choose('Celular', '+54 (11)-55551701');
  await page.getByLabel('correo electrónico').fill('olga@correo.example');
  await expect(app.button('Continuar')).toBeDisabled();
  await page.getByRole('checkbox').check();
  await app.checkAccessibility();
  await app.tap('Continuar');
  // The chosen "+54 (11)-55551701" is sent as "+5491155551701": the punctuation goes, and a 9
  // comes between the country code and the area code.
  expect(await app.sent('/privado/modo/usuarios/registrar')).toEqual({
    dni: '37171701',
    phoneNumber: '+5491155551701',
    email: 'olga@correo.example',
    idDidivi: '37171701',
  });
  // Always a wrong code: "000000", or "111111" if the real one happens to be "000000".
  await typeCode(app, () => (lastCode(app) === '000000' ? '111111' : '000000'));
  await shows(app, 'El código ingresado es incorrecto.');
  await app.tap('Reenviar SMS');
  await expect(page.getByRole('alert')).toBeHidden();
  await typeCode(app);
  // "Ahora no" stops before any card is linked. This leaves the registration pending, which the
  // next visit to the menu offers to resume.
  await app.tap('CC$', 'Continuar', 'Ahora no');
  await at(app, 'Cuentas');

  await app.menu('Acceso a MODO');
  await app.alert('¿Deseas retomarla?', 'Si');
  await app.tap('CC$', 'Continuar', 'Vincular mis tarjetas ahora');
  await page.getByText('Mastercard').click();
  await app.tap('Continuar');
  // Exactly these three cards, in this order. The bank lists four, and the check on `vinculada`
  // below shows that the fourth stays unlinked.
  await expect(page.locator('medios-elegidos strong')).toHaveText([/2008$/, /2004$/, /2001$/]);
  await app.tap('Continuar');
  await app.sign();
  await shows(app, 'Agregaste tus medios de pago.');
  expect(billetera.favorita?.descripcionCorta).toBe('CC$');
  expect(billetera.tarjetas.map(({ vinculada }) => vinculada)).toEqual([true, true, true, false]);

  await app.tap('Volver atrás', 'Desvincular billetera');
  await at(app, 'Desvincular billetera');
  await app.tap('Desvincular');
  await app.sign();
  await app.tap('Aceptar');
  await at(app, 'Cuentas');
  await app.menu('Acceso a MODO');
  await shows(app, 'Sin alias ni CBU');
  // After the unlinking, the device must no longer present a wallet token.
  expect(await app.sent('/privado/modo/billetera/activa')).toEqual({ tieneToken: false, tokenBilletera: null });
});

test('a company registers from the notice, and discards what it left pending', async ({ app, page }) => {
  await app.login('37171706');
  await shows(app, 'Descuentos, premios y sorteos');
  await app.tap('Continuar', 'Editar');
  await page.getByLabel('número del celular').fill('11 4000-1234');
  await page.getByLabel('correo electrónico').fill('vera@correo.example');
  await page.getByRole('checkbox').check();
  // Set before the registration goes on, because the choice "Mantener la actual" further down
  // depends on a favourite at another bank.
  billeteraDe(app.usuario.cliente).favoritaEnOtroBanco = true;
  await app.tap('Continuar');
  await shows(app, '(+549) - 1140001234');
  await typeCode(app);
  await app.tap('Mantener la actual');
  await at(app, 'Agregar medios de pago');
  // Leaving through the menu keeps the registration pending. Only the "No" that follows discards
  // it, and the bank's state is then "ninguna".
  await app.menu('Acceso a MODO');
  await app.alert('¿Deseas retomarla?', 'No');
  await shows(app, 'Sin alias ni CBU');
  expect(billeteraDe(app.usuario.cliente).estado).toBe('ninguna');
});

test('a person invites a contact, sends money and asks for some; the device is then no other customer’s', async ({ app, page }) => {
  const { cuentas } = await activate(app, '30111222');
  const destino = app.bank.habituales.felix.cuentas[0];
  // Copies the numbers, because the transfer changes the balances in the accounts themselves.
  const antes = [cuentas[1].saldo, destino.saldo];
  await app.menu('Acceso a tus cuentas', 'Transferir');
  await app.alert('No guardaremos esta información.');
  await shows(app, 'Frecuentes');
  await app.checkAccessibility();
  await app.tap('Abuela Nélida', 'Invitá por Whatsapp');
  // The invitation is encoded as a whole: `%C2%A1` is "¡", and `%26de%3Dapp` is "&de=app". If its
  // "&" were left bare, WhatsApp would read the rest as a parameter of its own link.
  expect(await outside(app)).toEqual([expect.stringMatching(/^https:\/\/wa\.me\/5493414550199\?text=%C2%A1Sumate.*%26de%3Dapp$/)]);
  await page.getByRole('button', { name: 'Volver', exact: true }).click();
  await app.tap('Enviar a otro número');
  await page.getByLabel('número del celular').fill('1130333444');
  await app.tap('Continuar');

  await shows(app, 'CA$ 947');
  await amount(app, '900000');
  await expect(app.button('Continuar')).toBeDisabled();
  await amount(app, '1500');
  await app.choose('Cuenta Origen', 'corriente');
  await app.choose('Categoría', 'Alquileres');
  await app.tap('Continuar', 'Editar');
  // "Editar" returns to the form, which must still hold the category chosen before.
  await expect(app.button('Categoría')).toContainText('Alquileres');
  await app.tap('Continuar');
  await at(app, 'Detalle de envío');
  await app.tap('Continuar');
  await app.sign();
  await at(app, 'Envío exitoso');
  // 1,500 pesos are 150,000 cents, which must leave one account and arrive in the other.
  expect([cuentas[1].saldo, destino.saldo]).toEqual([antes[0] - 150_000, antes[1] + 150_000]);
  expect((await app.download('Generar comprobante')).text).toContain('1.500,00');
  expect(app.asked('/privado/documentos/generarPdf')[0].url()).toContain('codOperacion=98');

  // Changing the hash opens the screen without a reload, so `outside` keeps the invitation and the
  // shared link becomes its second entry.
  await page.evaluate(() => (location.hash = '/banca/modo/pedi/crear-pedido'));
  await at(app, 'Pedir');
  await amount(app, '2500');
  await app.tap('Continuar', 'Creá el pedido', 'Compartir Link');
  // `\s` also matches a non-breaking space, which currency formats often put after the sign.
  expect((await outside(app))[1]).toMatch(/\$\s2\.500,00 .*pago-orvalenta\?id=\d+$/);

  await logout(app);
  // The page isn't reloaded between the two logins, so the second customer finds the wallet that
  // the first one activated.
  await app.home('22333444');
  await app.menu('Acceso a MODO');
  await app.alert('no pertenece a tu adherente');
});

test('a company pays requests whose links came after and before the login, and sends money for signature', async ({ app }) => {
  const { cuentas } = await activate(app, '22333444');
  const antes = cuentas[0].saldo;
  await follow(app, 'asado');
  await at(app, 'Aceptación de pedido de dinero');
  await app.tap('Volver atrás');
  await at(app, 'MODO');
  await logout(app);
  await follow(app, 'asado');
  // The link arrives while nobody is logged in, and waits in the local storage. Logging in before
  // it is stored could lose it.
  await app.page.waitForFunction(() => localStorage.getItem('orvalenta-cupon'));
  await app.login('22333444');
  await shows(app, '$ 12.500,50');
  await app.tap('Continuarr', 'FIrmar');
  await app.sign();
  await shows(app, 'Recuerde que para hacerla efectiva');
  await app.activate();
  await at(app, 'Aceptación de pedido exitoso');
  await expect(app.button('Generar comprobante')).toBeVisible();
  // "$ 12.500,50" is 1,250,050 cents.
  expect(cuentas[0].saldo).toBe(antes - 1_250_050);

  await app.tap('Ir al inicio', 'Enviar dinero con MODO');
  await app.dismiss();
  await app.tap('Gloria (oficina)');
  await amount(app, '9000000');
  await app.tap('Continuarr');
  // Here a company can go on past the warning with "Avanzar", while the person's form above keeps
  // "Continuar" disabled for an amount it doesn't accept.
  await app.alert('inferior al monto', 'Avanzar');
  await app.tap('Enviar a la firma');
  await shows(app, 'La operación fue enviada a la firma.');
  await expect(app.button('Otro envío')).toBeVisible();
});

test('the favourite, the accounts and the cards are changed', async ({ app, page }) => {
  const billetera = billeteraDe((await activate(app, '30333444')).cliente);
  // Needed after each return to the payment methods, because the screen is opened anew from the
  // start.
  const tab = () => page.getByRole('tab', { name: 'Cuentas' }).click();
  await app.tap('Gestionar tus medios de pago');
  await expect(page.locator('select-tarjeta-list')).toHaveCount(3);
  await app.tap('Agregar o quitar tarjetas');
  await page.getByText('2005').click();
  await app.checkAccessibility();
  await app.tap('Guardar', 'Continuar');
  await app.sign();
  await app.tap('Ir al inicio', 'Gestionar tus medios de pago');
  await expect(page.locator('select-tarjeta-list')).toHaveCount(4);

  await tab();
  await app.tap('CC$');
  await app.alert('modificar la cuenta favorita', 'Si');
  await app.sign();
  await app.tap('Ir al inicio', 'Gestionar tus medios de pago');
  await tab();
  await expect(app.button('CC$')).toContainText('★');
  await app.tap('Agregar o quitar cuentas');
  // Turns CA$ off only after CC$ has become the favourite, so the favourite is not the account
  // being removed.
  await page.getByRole('switch', { name: 'CA$' }).click();
  await app.tap('Guardar', 'Continuar');
  await app.sign();
  await shows(app, 'Modificaste tus medios de pago en MODO');
  expect(billetera.vinculadas.map(({ descripcionCorta }) => descripcionCorta)).toEqual(['CC$']);
});

test('phone and e-mail are changed, and a purchase is refunded after a wrong password', async ({ app, page }) => {
  await activate(app, '30111222');
  await app.tap('Configuración', '(+549) 11****1222');
  await page.getByLabel('número del celular').fill('3415550123');
  await app.tap('Continuar');
  await typeCode(app);
  await shows(app, 'Cambiaste tu número');
  await app.tap('Volver atrás', 'Correo electrónico');
  await page.getByLabel('ingresar correo').fill('elena@gmial.com');
  // The misspelt domain brings up a corrected address, and tapping it replaces what was typed.
  await app.tap('elena@gmail.com', 'Continuar');
  await typeCode(app);
  await shows(app, 'Cambiaste tu correo');
  await app.tap('Volver atrás');
  // The mask keeps the first two and the last four digits: 3415550123 becomes 34****0123.
  await shows(app, '(+549) 34****0123');
  await shows(app, 'elena@gmail.com');

  await app.tap('Volver atrás', 'Tu Actividad', 'Electro Sur', 'Pedir Devolución');
  await shows(app, 'Recordá que necesitarás tu tarjeta:');
  await app.tap('Volver atrás');
  await shows(app, '6 - (sin interés)');
  // "Devolución con QR" gets `QR_DEVOLUCION` from the scanner that `asPhone` supplies.
  await app.tap('Volver atrás', 'Panadería La Espiga', 'Pedir Devolución', 'Devolución con QR', 'Firmar');
  await page.getByLabel('Ingrese su contraseña.').fill('otra');
  await app.tap('Firmar');
  await shows(app, 'El dato ingresado para firmar es incorrecto.');
  await app.tap('Volver atrás');
  // The wrong password must not use up the refund: after going back, the same operation can still
  // be signed.
  await app.sign();
  await shows(app, '¡Reembolso listo!');
  await app.tap('Otra cancelación');
  await expect(app.button('Panadería La Espiga')).toContainText('Reembolsado');
});
