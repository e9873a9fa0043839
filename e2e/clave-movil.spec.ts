/*
 * Follows a mobile key through its whole life: certifying a phone, proving identity, requesting
 * and activating the key, signing with it and generating codes offline. The small helpers are
 * steps that the tests chain in a fixed order, since a request needs a proven identity and
 * `activar` needs the coupon that `pedirClave` returns. Codes and coupons come from the newest
 * console line, so a helper first waits for a sign that the message was sent. The key is 0482
 * wherever a test creates or uses one through these helpers, and the steps that type it must
 * change together.
 */
import type { Page } from '@playwright/test';
import { codigosValidos } from '../demo/ground';
import config from '../playwright.config';
import { App, expect, test } from './app';

const launch = config.use!.launchOptions!;
// These launch options replace the configured ones as a whole, so the existing options and
// arguments are spread in first. The two flags give the browser an artificial camera and accept
// its permission prompt without a click. The clipboard permissions serve the test that copies a
// code.
test.use({
  launchOptions: { ...launch, args: [...launch.args!, '--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] },
  permissions: ['camera', 'clipboard-read', 'clipboard-write'],
});

/**
 * `first` is needed because Playwright rejects an assertion on a locator that matches several
 * elements.
 */
const visible = ({ page }: App, text: string) => expect(page.getByText(text).first()).toBeVisible();
/**
 * Takes what follows the first colon and space of the newest line. It reads at once and does not
 * wait, so call it only after the message is known to have arrived.
 */
const ultimoCodigo = (app: App) => app.console.at(-1)!.split(': ')[1];
/**
 * The whole code goes into the first box, and the application spreads it over the others.
 * `casillas` picks one group where a screen has two, since the bare label would match both; `trim`
 * drops the space left when it is empty.
 */
const digitos = ({ page }: App, codigo: string, casillas = '') => page.getByLabel(`primer dígito ${casillas}`.trim()).fill(codigo);

/** Waits for a screen that shows this text, and checks its accessibility. */
async function pantalla(app: App, text: string): Promise<void> {
  await visible(app, text);
  // The text can already be there while the loading layer still covers the screen, and the
  // accessibility check would then judge the wrong state.
  await expect(app.page.locator('.cargando')).toHaveCount(0);
  await app.checkAccessibility();
}

async function fotografiar(app: App, ...tomas: string[]): Promise<void> {
  // Two shots mean the document and one means the face, and each has its own instructions before
  // the camera opens.
  await visible(app, tomas.length > 1 ? '(Nuevo DNI)' : 'Te pedimos que:');
  await app.tap('Siguiente');
  await app.photograph(...tomas);
}
const documento = (app: App) => fotografiar(app, 'Frente del DNI', 'Dorso del DNI');
const rostro = (app: App) => fotografiar(app, 'Mirá a la cámara');

/** Opens the external identity check with the button `boton`, and ends it there with the link `salida`. */
async function paginaExterna(app: App, boton: string, salida: string): Promise<void> {
  // The new window is awaited from before the tap, so that a quick opening is not missed.
  const [ventana]: [Page, void] = await Promise.all([app.page.context().waitForEvent('page'), app.tap(boton)]);
  await expect(ventana.getByRole('link', { name: salida })).toBeVisible();
  // The external page must get no handle on the application's window.
  expect(await ventana.evaluate(() => window.opener)).toBeNull();
  // The link closes its own window, so the click must not wait for what follows it; the close
  // event is the sign that the visit is over.
  await Promise.all([ventana.waitForEvent('close'), ventana.getByRole('link', { name: salida }).click({ noWaitAfter: true })]);
  // The application ignores taps while it reads the page's result. No customer taps so quickly.
  await app.page.waitForTimeout(400);
}

async function abrirCertificacion(app: App, dni: string): Promise<void> {
  await app.home(dni);
  await app.menu('Seguridad Móvil', 'Certificación de Celular');
  await pantalla(app, 'Para ello vas a necesitar:');
}

/**
 * Stops after sending the number, because the outcome depends on it: one that is already certified
 * brings a message, a new one brings the code screen.
 */
async function ingresarCelular(app: App, numero: string): Promise<void> {
  await visible(app, 'Argentina (+54)');
  await app.page.getByLabel('código de área').fill('11');
  await app.page.getByLabel('Ingrese su número celular').fill(numero);
  await app.tap('Continuar');
}

async function certificar(app: App): Promise<void> {
  await ingresarCelular(app, '47009876');
  // The number on the code screen shows that the request went through, so the next line does not
  // read an older code.
  await visible(app, '+54 11 47009876');
  await digitos(app, ultimoCodigo(app));
  await pantalla(app, 'Certificación con éxito');
}

/** Opens the request for a mobile key directly, because only the installed application has a menu entry for it. */
async function abrirSolicitud(app: App, dni: string): Promise<void> {
  await app.home(dni);
  await app.enter('banca.clave-movil.info', {});
  await visible(app, 'A continuación podrá realizar');
}

/**
 * Expects the phone list to be open, and returns the coupon that activation needs. The key is
 * typed twice, into two groups of boxes on the same screen. Waiting for the closing message before
 * the console is read keeps an earlier SMS code from being taken for the coupon.
 */
async function pedirClave(app: App, celular = '+54 11 5555'): Promise<string> {
  await app.choose('Celular donde se enviará el SMS', celular);
  await app.page.getByLabel('Acepto bases').check();
  await app.tap('Continuar');
  await digitos(app, '0482', 'de la clave');
  await digitos(app, '0482', 'otra vez');
  await pantalla(app, 'Repetir Clave');
  await app.tap('Continuar');
  await visible(app, 'A la brevedad');
  return ultimoCodigo(app);
}

async function ingresarCupon(app: App, cupon: string): Promise<void> {
  await app.page.getByLabel('Ingrese el código recibido').fill(cupon);
  await app.tap('Continuar');
}

/**
 * Does not check the result, because one caller expects an error after this step and others expect
 * success or further terms.
 */
async function activar(app: App, cupon: string): Promise<void> {
  await ingresarCupon(app, cupon);
  await digitos(app, '0482');
  await app.tap('Continuar');
}

/** Makes a transfer and signs it with the mobile key of this device. */
async function transferir(app: App): Promise<void> {
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await app.page.getByLabel('Ingrese la parte entera a transferir').fill('1500');
  await app.tap('Continuar');
  await visible(app, 'Verifique sus datos');
  await app.tap('Continuar');
  await digitos(app, '0482');
  await app.page.locator('segundo-factor-clave [type=submit]').click();
  await app.activate();
}

test('a phone is certified with the document, the face and the code of an SMS', async ({ app, page }) => {
  // The page is reloaded after the clock is installed, so that the application starts with the
  // controlled clock and creates its timers on it.
  await page.clock.install();
  await page.reload();
  await abrirCertificacion(app, '35110003');
  await visible(app, 'Tener a mano tu DNI');
  await app.tap('Siguiente');
  await pantalla(app, '(Nuevo DNI)');
  await documento(app);
  await pantalla(app, 'Te pedimos que:');
  await rostro(app);
  await ingresarCelular(app, '47000003');
  await pantalla(app, 'ya se encuentra certificado');
  await ingresarCelular(app, '47009876');
  await pantalla(app, '+54 11 47009876');
  // The wrong code is 0000, unless that happens to be the right one; then it is 1111.
  await digitos(app, ultimoCodigo(app) === '0000' ? '1111' : '0000');
  await app.alert('El código ingresado es incorrecto.');
  // Moves the page's clock on by 61 seconds, so the SMS can be requested again without a real wait
  // of a minute.
  await page.clock.fastForward(61_000);
  // Waiting for the response, and then for the busy mark to go, makes sure that the code read
  // below is the one just sent and that the boxes accept it.
  await Promise.all([page.waitForResponse('**/generar-otp'), app.tap('Reenviar SMS')]);
  await expect(page.locator('[data-ocupado]')).toHaveCount(0);
  await digitos(app, ultimoCodigo(app));
  await pantalla(app, 'Ya podés activar tu Clave Móvil.');
  expect(app.usuario.ficha.celulares.at(-1)).toMatchObject({ codigoPais: '54', codigoArea: '11', numero: '47009876' });
});

test('the outside page is given up, refused and passed; it certifies a phone and grants a key', { tag: '@telefono' }, async ({ app }) => {
  await abrirCertificacion(app, '35110002');
  const [ventana]: [Page, void] = await Promise.all([app.page.context().waitForEvent('page'), app.tap('Siguiente')]);
  await expect(ventana.getByRole('link', { name: 'Aprobar' })).toBeVisible();
  // Going back in the application must also close the external window that it opened.
  await Promise.all([ventana.waitForEvent('close'), app.tap('Volver atrás')]);
  await app.tap('Certificación de Celular');
  await paginaExterna(app, 'Siguiente', 'Abandonar');
  await paginaExterna(app, 'Siguiente', 'Rechazar');
  await pantalla(app, 'No pudimos validar tu identidad.');
  // Three windows have been opened by now, but only the refused one may have led to a validation;
  // the closed and the abandoned one must send nothing.
  expect(app.asked('/privado/certificarCelular/validarTokenVeritran')).toHaveLength(1);
  await paginaExterna(app, 'Volver a intentar', 'Aprobar');
  await certificar(app);

  await app.enter('banca.clave-movil.info', {});
  await paginaExterna(app, 'Continuar', 'Aprobar');
  // The argument runs first: the key is requested for the phone certified above, and only then is
  // the coupon typed.
  await activar(app, await pedirClave(app, '47009876'));
  await visible(app, 'Activación exitosa.');
});

test('a key is granted after a cancelled and a refused face, activated, and signs a transfer', async ({ app, page }) => {
  await abrirSolicitud(app, '35110007');
  await page.getByText('¿Cuándo debo utilizar').click();
  await pantalla(app, 'plazos fijos');
  await app.tap('Continuar', 'Siguiente', 'Cancelar');
  await visible(app, 'No se pudo completar la prueba de vida.');
  await app.tap('Volver a intentar');
  await visible(app, 'Te pedimos que:');
  // The retry has skipped the first screen automatically. After going back, that screen must show and not skip itself again.
  await app.tap('Volver atrás', 'Continuar');
  await rostro(app);
  await visible(app, 'No pudimos validar tu identidad.');
  await app.tap('Volver a intentar');
  await rostro(app);
  await pantalla(app, 'Celular donde se enviará el SMS');
  await app.tap('Volver atrás');
  await visible(app, 'A continuación podrá realizar');
  // No face is photographed between these two taps, so an identity that has been proven stays
  // proven after going back.
  await app.tap('Continuar', 'Ver Condiciones de Uso');
  await pantalla(app, 'personal e intransferible');
  await app.tap('Cerrar pantalla');

  const cupon = await pedirClave(app);
  // A wrong coupon and, further down, a wrong key must both leave the request alive: the coupon
  // issued before them still activates the key.
  await ingresarCupon(app, 'ZZZZZZZZ');
  await pantalla(app, 'Código de asociación incorrecto (cód. 99)');
  await ingresarCupon(app, cupon);
  await digitos(app, '9999');
  await pantalla(app, 'La clave ingresada no coincide con la creada.');
  await digitos(app, '0482');
  await app.tap('Continuar');
  await pantalla(app, 'Activación exitosa.');
  await app.tap('Ir al inicio');

  await transferir(app);
});

test("an operator's new key signs a prepared operation and, after the next login, what has a signing call of its own", async ({
  app,
  page,
}) => {
  // Types the key and submits the signing form, then waits for the message of the operation at
  // hand. It is shared because the operations below differ only in how they reach this form.
  const firmar = async (exito: string) => {
    await digitos(app, '0482');
    await page.locator('segundo-factor-clave [type=submit]').click();
    await visible(app, exito);
  };
  await abrirSolicitud(app, '20555666');
  await app.tap('Continuar');
  await rostro(app);
  await activar(app, await pedirClave(app));
  await app.tap('Ir al inicio', 'Firmar');
  await page.locator('summary', { hasText: 'PAGO DE HABERES' }).click();
  await page.getByRole('button', { name: 'Firmar', exact: true }).click();
  await firmar('La operación fue firmada con éxito.');

  // A fresh start and login on the same device: the key activated above has to be found again, and
  // the next three operations are signed with it.
  await app.open();
  await app.home('20555666');
  await app.tap('Menú contextual', 'Administración Alias');
  await expect(app.screen('Administración de Alias')).toBeVisible();
  await app.button('Abrir menú contextua').first().click();
  await app.tap('Eliminar Alias');
  await app.dismiss('Continuar');
  await firmar('El alias fue eliminado con éxito.');
  await app.tap('Ir al inicio');

  await app.menu('Celulares Whatsapp', 'Contacto Oficial', 'Eliminar a Omar');
  await app.dismiss();
  await firmar('Se elimino el celular whatsapp de Omar');

  await app.menu('Acceso a tus Inversiones', 'Plazo Fijo');
  await page.locator('summary', { hasText: '700101' }).click();
  await app.tap('Precancelar', 'Confirmar');
  await firmar('La solicitud de precancelación fue enviada con éxito');
});

/**
 * Each path pairs a customer with the identity steps that the bank asks of that customer.
 * `documento` must finish before `rostro` starts, hence the chained promise.
 */
const caminos: [camino: string, dni: string, validar: (app: App) => Promise<void>][] = [
  ['the document and the face', '35110003', (app) => documento(app).then(() => rostro(app))],
  ['a face without a record', '35110004', rostro],
];
for (const [camino, dni, validar] of caminos) {
  test(`a key is granted after ${camino}`, async ({ app }) => {
    await abrirSolicitud(app, dni);
    await app.tap('Continuar');
    await validar(app);
    await activar(app, await pedirClave(app));
    await visible(app, 'Activación exitosa.');
  });
}

test('a key is granted after a challenge and a skip, and signs after a new start', { tag: '@telefono' }, async ({ app }) => {
  await abrirSolicitud(app, '35110006');
  await app.tap('Continuar');
  await visible(app, 'nuevo dispositivo');
  await app.tap('Por Correo Electrónico');
  // The tap returns before the message has gone out. Polling for the mail address keeps
  // `ultimoCodigo` from reading an older line.
  await expect.poll(() => app.console.at(-1)).toContain('correo.example');
  await digitos(app, ultimoCodigo(app));
  // The list of phones comes straight after the challenge here, with no photograph in between.
  await activar(app, await pedirClave(app));
  await visible(app, 'Activación exitosa.');

  // On a phone the application itself is restarted, elsewhere the page is opened again. Either way
  // the key must come from what the device has kept.
  await (app.phone ? app.phone.restart() : app.open());
  await app.home('35110006');
  await transferir(app);
});

test('a key whose activation was answered into the void works, though its next try is refused and given up', async ({ app, page }) => {
  await abrirSolicitud(app, '35110006');
  await app.tap('Continuar', 'Por Correo Electrónico');
  await expect.poll(() => app.console.at(-1)).toContain('correo.example');
  await digitos(app, ultimoCodigo(app));
  const cupon = await pedirClave(app);
  // The answer to the activation gets lost, so the customer sees an error although the bank may
  // have accepted the key. The application must therefore keep the key: the transfer at the end is
  // signed with it.
  await app.answer('/privado/claveMovil/activar', { lost: true });
  await activar(app, cupon);
  await app.alert('Momentáneamente');
  // Lets the second attempt through to the bank, which now refuses a coupon that has been used.
  await page.unrouteAll();
  await app.tap('Continuar');
  await visible(app, 'Verifique con su próxima firma');
  // The refusal must not be shown as a wrong key, since the first attempt may well have worked.
  await expect(page.getByText('incorrecta')).toHaveCount(0);
  await app.tap('Cancelar');
  await transferir(app);
});

test('a customer whose key has moved is invited to the newer application', async ({ app }) => {
  await abrirSolicitud(app, '35110005');
  await app.tap('Continuar');
  await pantalla(app, 'Descargá la nueva app');
  await app.tap('Volver atrás');
  await expect(app.screen('Seguridad Móvil')).toBeVisible();

  // The logout removes the side menu, so check that it is back after the next login.
  await app.tap('Menú lateral', 'Salir');
  await app.dismiss('Si');
  await expect(app.button('Ingresar')).toBeVisible();
  await app.home('35110001');
  // There is no assertion after this, because `menu` itself fails if the side menu has not come
  // back.
  await app.menu('Seguridad Móvil', 'Certificación de Celular');
});

test('a first login without a phone gets from "Comenzar" to the signed terms', async ({ app, page }) => {
  // Uses `login` and not `home`, since this customer first meets the welcome steps.
  await app.login('35110008');
  await app.tap('Comenzar');
  await pantalla(app, 'reconocimiento facial');
  await app.tap('Siguiente');
  await rostro(app);
  await certificar(app);
  await app.tap('Cancelar', 'Comenzar', 'Utilizar mi celular existente', 'Continuar');
  await rostro(app);
  await ingresarCupon(app, await pedirClave(app, '47009876'));
  // Gives up after the coupon but before the key. The next line requests another coupon and
  // activates with that one.
  await app.tap('Cancelar');
  await activar(app, await pedirClave(app, '47009876'));
  await page.getByLabel('Acepto términos').check();
  await app.tap('Firmar');
  await digitos(app, '0482');
  await app.tap('Firmar', 'Comenzar a operar');

  await app.menu('Seguridad Móvil', 'Certificación de Celular');
  await pantalla(app, 'reconocimiento facial');
  await app.back();
  await expect(app.screen('Seguridad Móvil')).toBeVisible();
});

test('the generator gives codes before login, also offline once it has been synchronised', async ({ app, page, context }) => {
  await expect(app.button('Ingresar')).toBeVisible();
  await app.open('#/clave-movil/generar-token');
  await pantalla(app, 'Para habilitar esta aplicación');
  await app.guardarSemilla('30555666');
  // The application takes the stored entry out of the local storage. Opening the generator before
  // that could find the key not yet ready.
  await page.waitForFunction(() => !localStorage.getItem('orvalenta-seed'));
  await app.open('#/clave-movil/generar-token');
  await app.tap('Menú contextual', 'Acerca de Clave Móvil');
  await pantalla(app, 'viene integrada');
  await app.tap('Cerrar pantalla de Ayuda');
  await digitos(app, '4321');
  await app.tap('Ingresar');
  await pantalla(app, 'Clave incorrecta.');

  const generar = async () => {
    await digitos(app, '1234');
    await app.tap('Ingresar');
    // The valid codes are worked out anew at each poll, so a code that changes while the test
    // waits does not fail it.
    const aceptado = async () => codigosValidos(app.bank.habituales.gloria).includes(await page.locator('output').innerText());
    await expect.poll(aceptado).toBe(true);
  };
  await generar();
  await app.tap('Copiar código');
  await pantalla(app, 'Token copiado en el portapapeles');
  expect(codigosValidos(app.bank.habituales.gloria)).toContain(await page.evaluate(() => navigator.clipboard.readText()));
  await app.tap('Volver atrás');
  // From here on the code can only come from what the device holds; the test compares it with
  // codes computed on its own side.
  await context.setOffline(true);
  await app.alert('No posee conexión');
  await generar();
});

test('without a session the identity error shows, and no other screen of the frame', async ({ app, page }) => {
  const error = 'banca.clave-movil.certificacion-clavemovil-veritran-error';
  const mostrar = async () => {
    await expect(app.button('Ingresar')).toBeVisible();
    await expect(page.locator('.cargando')).toHaveCount(0);
    await app.enter(error, { tramite: { mensaje: 'Sin cámara', reintentar: 'cuentas-comerciales' } });
    await pantalla(app, 'Sin cámara');
  };
  // A window this wide has room for the side menu, so its absence below is due to the missing
  // session and not to a narrow screen.
  await page.setViewportSize({ width: 1100, height: 800 });
  await mostrar();
  await expect(page.getByRole('navigation', { name: 'Menú' })).toHaveCount(0);
  // The application handles the browser's back button only after the first tap.
  await page.locator('h1').click();
  await app.back();
  await mostrar();
  await app.enter('banca.clave-movil.info', {});
  // `mostrar` starts by waiting for the login button, so this also proves that the information
  // screen did not stay open without a session.
  await mostrar();
  // Without a message there is no error to show, and the application falls back to the login.
  await app.enter(error, { tramite: { reintentar: 'clavemovil' } });
  await expect(app.button('Ingresar')).toBeVisible();
  expect(app.asked('/privado')).toEqual([]);
});
