/*
 * Plays the opening of accounts in the browser against the demonstration bank: savings and salary
 * accounts for individuals, current accounts for businesses, and the ways in which an application
 * stops early. The helpers each carry the applicant over one or more screens and must follow the
 * order of the screens, since each starts where the one before it ended. The CUIT typed in
 * contacto decides how the bank reacts. Besides what is visible, the tests check the bodies sent
 * to the bank. The last two tests put refusals and timeouts in the way of the steps.
 */
import { ajustes } from '../demo/features/apertura';
import { CUITS, RECHAZADOS } from '../demo/features/apertura/historias';
import { conGuiones } from '../demo/ground';
import config from '../playwright.config';
import { App, expect, test } from './app';

const launch = config.use!.launchOptions!;
// test.use replaces launchOptions as a whole, so the options and arguments of the configuration
// are spread in again. The two flags give Chromium a synthetic camera and accept its permission
// prompt by themselves, so that the photographs can be taken unattended.
test.use({
  launchOptions: { ...launch, args: [...launch.args!, '--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] },
  permissions: ['camera', 'geolocation'],
  geolocation: { latitude: -34.6024, longitude: -58.3729 },
});

const visible = (app: App, texto: string) => expect(app.page.getByText(texto)).toBeVisible();
const en = (app: App, titulo: string) => expect(app.screen(titulo)).toBeVisible();

/**
 * The keys are parts of the fields' accessible names. Fields are filled in the order written, and
 * fill replaces what a field held.
 */
async function llenar(app: App, campos: Record<string, string>): Promise<void> {
  for (const [name, valor] of Object.entries(campos)) await app.page.getByRole('textbox', { name }).fill(valor);
}

async function producto(app: App, nombre: string, boton = 'Solicitar'): Promise<void> {
  await app.tap('Abrí tu cuenta digital', 'Abrir una NUEVA cuenta');
  await app.page.getByRole('region', { name: nombre }).getByRole('button', { name: boton }).click();
}

/**
 * Area code 341 and number 5550123 make 3415550123, which codigo takes as its default destination.
 */
async function contacto(app: App, cuit: string): Promise<void> {
  await llenar(app, { 'Número de CUIT': cuit });
  await app.tap('Consultar');
  await llenar(app, { 'Correo electrónico': 'julieta@gmail.com', 'código de área': '341', 'Ingrese su celular': '5550123' });
  await app.tap('Continuar');
}

/**
 * Takes two photographs for the document, front and back, and one for the face.
 */
async function capturar(app: App, que: 'dni' | 'rostro'): Promise<void> {
  await visible(app, que === 'dni' ? 'Para digitalizar el DNI' : 'A continuación vamos a verificar');
  await app.tap('Siguiente');
  await app.photograph(...(que === 'dni' ? ['Frente del DNI', 'Dorso del DNI'] : ['Mirá a la cámara']));
}

async function empezar(app: App, cuit: string): Promise<void> {
  await producto(app, 'Caja de Ahorros');
  await app.tap('Continuar');
  await contacto(app, cuit);
  await capturar(app, 'dni');
}

/**
 * Checks first that the button is disabled, so it can be used only while the terms are still
 * unaccepted.
 */
async function aceptar(app: App, boton: string): Promise<void> {
  await expect(app.button(boton)).toBeDisabled();
  await app.page.getByLabel('Acepto términos').check();
  await app.tap(boton);
}

async function filial(app: App): Promise<void> {
  await app.page.getByRole('radio', { name: 'calle Lavalle' }).check();
  await app.tap('Continuar');
}

/**
 * Reads the text message from the console, where a line holds the phone number and ends in the
 * four digits. Waiting for exactly enviados lines matters after a resend: with 2, the test can't
 * type the first code before the second has arrived. All four digits go into the first box, and
 * the screen has to spread them over the others.
 */
async function codigo(app: App, destino = '3415550123', enviados = 1): Promise<void> {
  const codigos = () => app.console.filter((line) => line.includes(destino));
  await expect.poll(() => codigos().length).toBe(enviados);
  await app.page.getByLabel('primer dígito').fill(codigos().at(-1)!.slice(-4));
}

/**
 * Leads from the terms up to the point where the code is awaited. The first test finds the choices
 * made here again in the body sent, Comerciante as '002' and Comercio as 'G'.
 */
async function hastaElCodigo(app: App): Promise<void> {
  await aceptar(app, 'Comenzar');
  await app.choose('estado civil', 'Casado/a');
  await app.tap('Av. De Los Molinos 1250 4 B');
  await app.choose('Seleccione su ocupación', 'Comerciante');
  await app.choose('Sector CIIU', 'Comercio');
  await llenar(app, { 'Ingresos mensuales': '950000' });
  await app.tap('Continuar');
  await filial(app);
  await app.tap('Entendido');
}

/**
 * The popup event has to be awaited before the tap, or a window that opens quickly would be
 * missed. The same goes for close, and noWaitAfter keeps the click from waiting on a page that is
 * going away.
 */
async function paginaExterna(app: App, boton: string, salida: string): Promise<void> {
  const [ventana] = await Promise.all([app.page.waitForEvent('popup'), app.tap(boton)]);
  await Promise.all([ventana.waitForEvent('close'), ventana.getByRole('link', { name: salida }).click({ noWaitAfter: true })]);
}

/**
 * Tries a step three times: the bank refuses, doesn't answer, then accepts. After each failure the applicant sees the reason
 * and stays on the screen.
 */
async function insistir(app: App, titulo: string, path: string, paso: () => Promise<unknown>): Promise<void> {
  await en(app, titulo);
  const aviso = app.page.locator('ion-alert, ion-modal.show-modal');
  const mensaje = 'Ese dato ya está en uso.';
  // The first answer carries the bank's own message, which must be shown; the 504 has none, so the
  // application's own words are expected.
  for (const [answer, motivo] of [
    [{ status: 400, body: { codigoError: 3001, mensaje } }, mensaje],
    [{ status: 504 }, 'inténtelo más tarde'],
  ] as const) {
    await app.answer(path, answer);
    await paso();
    await expect(aviso).toContainText([motivo]);
    await aviso.getByRole('button', { name: /Cerrar|Aceptar/ }).click();
    // The overlay must be gone before the step is tried again, as it could catch the tap.
    await expect(aviso).toHaveCount(0);
    await en(app, titulo);
    // Takes the prepared answer away, so that the last attempt reaches the demonstration bank. The
    // pattern must be the one the route was registered with.
    await app.page.unroute(`**/vexobmbackend/api${path}`);
  }
  await paso();
}

/**
 * An answer without content leaves open whether the bank did the work, so the applicant is told
 * where to look it up instead of trying again, and returns to the public start.
 */
const sinRespuesta = async (app: App, path: string, boton: string, consulta: string) => {
  await app.answer(path, { status: 200, body: null });
  await app.tap(boton);
  await app.alert(`Verifique ${consulta}`, 'Ir al inicio');
  await expect(app.button('Abrí tu cuenta digital')).toBeVisible();
};

test('somebody new opens a savings account, shares it and logs in', async ({ app, page }) => {
  // Shortens the wait before another code can be asked for, which Reenviar SMS needs below.
  ajustes(app.bank).segundosProximoOTP = 1;
  // Replaces the browser's share dialog, which lies outside the page, and keeps the data in
  // window.compartido. It must be in place before Compartir is tapped, and a page load in between
  // would lose it.
  await page.evaluate(() => Object.assign(navigator, { share: async (datos: object) => Object.assign(window, { compartido: datos }) }));
  await empezar(app, CUITS.simple);
  await capturar(app, 'rostro');
  expect((await app.download('Descargar los términos')).name).toBe('TerminosCondicionesCajaAhorro.pdf');
  await hastaElCodigo(app);
  expect(await app.sent('/onbording/alta/ocupacion')).toEqual({
    idTramite: 0,
    ocupacionId: '002',
    ingresosMensuales: 950000,
    sectorCIIU: 'G',
  });

  await expect.poll(() => app.console.length).toBeGreaterThan(0);
  // A code that is surely wrong: 0000, unless the real one is 0000, and then 1111. The poll before
  // it makes sure there is a line to look at.
  await page.getByLabel('primer dígito').fill(app.console.at(-1)!.endsWith('0000') ? '1111' : '0000');
  await visible(app, 'El código ingresado es incorrecto.');
  await expect(page.getByLabel('cuarto dígito')).toHaveValue('');
  await app.tap('Reenviar SMS');
  await codigo(app, '3415550123', 2);

  await app.tap('Generar clave');
  const elegir = async (clave: string) => {
    for (const campo of [0, 1]) await page.getByLabel('ingresar su clave').nth(campo).fill(clave);
    await app.tap('Continuar');
  };
  await elegir(RECHAZADOS.clave);
  await visible(app, 'menos fácil de adivinar');
  await app.tap('Cerrar');
  await elegir('molino27');
  await app.tap('Compartir');
  // A CUIT is a prefix of two digits, the eight of the document and a check digit, so the slice
  // gives the document: 27310000034 holds 31000003.
  const { dni, cuentas } = app.bank.usuario(CUITS.simple.slice(2, 10))!;
  expect(await page.evaluate(() => Reflect.get(window, 'compartido').text)).toContain(`\nCBU: ${cuentas[0].cbu}\n`);
  await app.checkAccessibility();
  await app.tap('Empezá a usar tu banca');

  // Logging in shows that the opening left a working customer in the bank and not just a message
  // of success.
  await app.login(dni, 'molino27');
  await app.tap('Seguir con Orvalenta Móvil');
  await expect(page.getByText(cuentas[0].cuentaFormateada).first()).toBeVisible();
});

test('a salary account, for somebody with accounts, another address and another number', async ({ app, page }) => {
  await empezar(app, CUITS.sueldo);
  await capturar(app, 'rostro');
  await app.tap('Cuenta Sueldo', 'Continuar');
  await aceptar(app, 'Comenzar');
  // Without a marital status the other address can't be chosen; the attempt must bring the message
  // instead.
  await app.tapInVain(app.button('Vivo en otro domicilio'));
  await visible(app, 'Debés seleccionar un estado civil.');
  await app.choose('estado civil', 'Soltero/a');
  await llenar(app, { 'Número de CUIL': conGuiones(CUITS.sueldo) });
  await app.tap('Vivo en otro domicilio');

  // Four searches follow: the first finds nothing, Villa Elisa ends in a message to close, Camino
  // Real leaves a required field empty, and Cochabamba 1236 gets through.
  await llenar(app, { 'Tu domicilio': 'Ninguna parte' });
  await visible(app, 'No pudimos encontrar la dirección.');
  await llenar(app, { 'Tu domicilio': 'Villa Elisa' });
  await page.getByRole('radio', { name: 'Villa Elisa' }).check();
  await app.tap('Continuar', 'Cerrar');
  await llenar(app, { 'Tu domicilio': 'Camino Real' });
  await page.getByRole('radio', { name: 'Camino Real' }).check();
  await app.tap('Continuar');
  await visible(app, 'Campo obligatorio.');
  await app.tap('Volver atrás');
  await llenar(app, { 'Tu domicilio': 'Cochabamba' });
  await page.getByRole('radio', { name: 'Cochabamba 1236' }).check();
  await app.tap('Continuar');
  await llenar(app, { Piso: '5' });
  await app.checkAccessibility();
  await app.tap('Continuar');
  expect(await app.sent('/onbording/alta/domicilio')).toEqual({
    conservaInfoRenaper: false, domAutocompletado: true, exitoInvocacionGoogleMapa: true, ciudad: 'Rosario', calle: 'Cochabamba', calleNro: '1236',
    callePiso: '5', calleDto: '', codPos: '2000', pciaCod: 'Santa Fe', idProvincia: '', datosAdicionales: '', idEstadoCivil: 1, numeroCuil: conGuiones(CUITS.sueldo),
  }); // prettier-ignore

  await llenar(app, { 'CUIT de tu empleador': CUITS.sueldo });
  // Moves the focus out of the employer's CUIT, after which the complaint about it is expected.
  await llenar(app, { 'Ingresos mensuales': '1200000' });
  await visible(app, 'es el mismo que el del solicitante');
  await llenar(app, { 'CUIT de tu empleador': app.bank.habituales.bruno.cliente.cuit });
  await app.tap('Continuar');
  await expect(page.getByRole('radio')).toHaveCount(4);
  await app.tap('Filtro de sucursales');
  await page.getByRole('slider').fill('4');
  await app.tap('Filtrar');
  await expect(page.getByRole('radio')).toHaveCount(5);
  await filial(app);

  await app.tap('¿Necesitás modificarlo?');
  await llenar(app, { 'código de área': '11', 'Ingrese su celular': '44449876' });
  await app.tap('Entendido');
  // Area code 11 and number 44449876: the code must go to the corrected number and not to the one
  // given at the start.
  await codigo(app, '1144449876');
  await en(app, 'Establecé tu clave');
});

test('a member with cards needs no password', async ({ app }) => {
  await empezar(app, CUITS.socio);
  await capturar(app, 'rostro');
  await hastaElCodigo(app);
  await codigo(app);
  await visible(app, '...4821');
  await app.tap('Solicitar nueva');
  await en(app, 'Cuenta creada con éxito');
  expect(await app.sent('/onbording/alta/registroSeleccionTarjeta')).toEqual({ solicitudTarjeta: 'A' });
  expect(await app.sent('/onbording/alta/usuario')).toEqual({ contrasenaKXT: '' });
});

test('a third unreadable document leads to a branch; one read in part is typed by hand', { tag: '@telefono' }, async ({ app }) => {
  await empezar(app, CUITS.ilegible);
  // The request must be small enough for a slow connection, because it fails after 30 seconds.
  const lectura = await app.sent('/onbording/alta/v2/biometria/validarDni/uitemplate');
  expect(JSON.stringify(lectura).length).toBeLessThan(3_000_000);
  // The first reading failed in empezar; two more make three, after which no further try is
  // offered.
  for (let intento = 0; intento < 2; intento++) {
    await app.tap('Volver a intentar');
    await capturar(app, 'dni');
  }
  await en(app, 'Error de validación');
  await expect(app.button('Volver a intentar')).toBeHidden();
  await app.tap('Quiero ir a la filial');
  await visible(app, 'solicitá turno aquí');
  await app.tap('Salir');

  await empezar(app, CUITS.parcial);
  await expect(app.button('Volver a intentar')).toBeVisible();
  await app.tap('Cargar datos manualmente');
  await en(app, 'Ingresá los datos de tu DNI');
  await app.tap('Volver atrás', 'Cargar datos manualmente');
  await llenar(app, { 'número de documento': '46190008', 'Número de trámite': '00123456789' });
  await app.tap('Ayuda con respecto', 'Cerrar', 'No Binario', 'Validar DNI');
  await capturar(app, 'rostro');
  await visible(app, 'Requisitos: ser mayor de 18 años.');
});

test('a business opens a current account and follows it', async ({ app, page }) => {
  await producto(app, 'Cuenta Corriente Comercial');
  await app.tap('Solicitar mi cuenta');
  await contacto(app, CUITS.simple);
  await aceptar(app, 'Siguiente');
  await visible(app, 'Para digitalizar el DNI');
  // S43 closes the external window without success and leaves the applicant on the same screen, so
  // the step is taken again and then approved.
  await paginaExterna(app, 'Siguiente', 'S43');
  await paginaExterna(app, 'Siguiente', 'Aprobar');
  await filial(app);
  await app.tap('Entendido');
  await codigo(app);

  await app.choose('estado civil', 'Viudo/a');
  await app.tap('Cargar Domicilio legal');
  await llenar(app, { 'Tu domicilio': 'Cochabamba' });
  await page.getByRole('radio', { name: 'Cochabamba 450' }).check();
  await app.tap('Continuar');
  await visible(app, 'Completá tu domicilio');
  await app.tap('Continuar', 'Editar domicilio de residencia', 'Ingreso manual');
  await llenar(app, { Calle: 'Sarmiento', 'Código Postal': RECHAZADOS.codigoPostal, Ciudad: 'Funes' });
  await page.getByLabel('Sin número').check();
  await app.choose('provincia', 'Santa Fe');
  await visible(app, 'Código postal incorrecto.');
  await expect(app.button('Continuar')).toBeDisabled();
  await llenar(app, { 'Código Postal': '2132' });
  await app.tap('Continuar');
  await en(app, 'Verificá tus datos');
  await app.tap('Continuar');
  // tipoId 1 is the residence typed by hand and 2 the legal address found by the search. The first
  // has the province's id 'S' from the list, the second an empty one, and 'Sin número' is sent as
  // 's/n'.
  expect(await app.sent('/onbording/cuentacorriente/datos/domicilios')).toMatchObject({
    idEstadoCivil: 4,
    domicilios: [
      { tipoId: 1, calle: 'Sarmiento', calleNro: 's/n', codigoPostal: '2132', provinciaCodigo: 'Santa Fe', provinciaId: 'S' },
      { tipoId: 2, calle: 'Cochabamba', calleNro: '450', codigoPostal: '1878', provinciaCodigo: 'Buenos Aires', provinciaId: '' },
    ],
  });

  // Typed key by key, so that the field can correct the digits: day 35 becomes 31 and month 13
  // becomes 12, which gives the 31/12/2015 checked below.
  await page.getByLabel('Fecha de inicio').pressSequentially('35132015');
  await app.choose('Sector de tu ocupación', 'Comercio');
  await app.choose('Tu ocupación: Seleccionar', 'Comerciante');
  await app.choose('Código de CIIU', 'Venta de pan');
  await llenar(app, { 'Ventas anuales': '48000000' });
  await app.checkAccessibility();
  await app.tap('Continuar');
  // The box is cleared, the screen left and entered again, and the choice must have survived.
  await page.getByLabel('Quiero suscribirme').uncheck();
  await app.tap('Volver atrás');
  await en(app, 'Actividad Comercial');
  await app.tap('Continuar');
  await expect(page.getByLabel('Quiero suscribirme')).not.toBeChecked();
  expect(await app.sent('/onbording/cuentacorriente/datos/infoLaboral')).toEqual({
    sector: 'G', ocupacion: '002', codigoCIIU: 'G472171', fechaInicioActividad: '31/12/2015', ingresosAnuales: 48000000,
  }); // prettier-ignore
  await app.tap('Continuar', 'Ir al Inicio');

  await producto(app, 'Cuenta Corriente Comercial', 'Ver estado');
  await llenar(app, { 'Número de CUIT': CUITS.simple });
  await app.tap('Continuar');
  await visible(app, 'Tu cuenta está abierta');
  await app.tap('Volver atrás');
  await llenar(app, { 'Número de CUIT': CUITS.reservado });
  await paginaExterna(app, 'Continuar', 'Aprobar');
  await visible(app, 'Estamos analizando tu solicitud');
  await app.tap('Volver atrás');
  // The same CUIT again: the outcome depends on what the external page answers.
  await llenar(app, { 'Número de CUIT': CUITS.reservado });
  await paginaExterna(app, 'Continuar', 'Rechazar');
  await visible(app, 'No pudimos validar tu identidad.');
  await app.tap('Salir');
  await expect(app.button('Abrí tu cuenta digital')).toBeVisible();
});

test('the ways that end early, and a second application that starts empty', async ({ app, page }) => {
  // {accesoChat} is a placeholder that the application has to turn into the link to the Mesa de
  // Ayuda tapped below.
  const mensaje = { tipoMensaje: 'EXITO', titulo: 'Ya tenés tu cuenta', mensaje: 'Ante dudas, {accesoChat}.' };
  await app.answer('/onbording/alta/contacto-validacion-CUIT-CA', { status: 200, body: { jwt: 'credencial', mensaje } });
  await producto(app, 'Caja de Ahorros');
  await app.tap('Continuar');
  await llenar(app, { 'Número de CUIT': CUITS.simple });
  await app.tap('Consultar', 'Mesa de Ayuda');
  await app.sent('/onbording/cuentacorriente/chat/hash');
  // The jwt of the prepared answer must travel with the request for the chat. The call of app.sent
  // before it waits until that request has been made.
  expect(app.asked('/onbording/cuentacorriente/chat/hash')[0].headers()).toMatchObject({ authorization: 'credencial' });
  await app.tap('Volver');

  ajustes(app.bank).onboardingHabilitado = false;
  await producto(app, 'Caja de Ahorros');
  await en(app, 'Descargá la nueva App');
  await app.tap('Volver atrás');
  await page.getByRole('region', { name: 'Agro' }).getByRole('button', { name: 'Solicitar' }).click();
  await app.tap('Solicitar mi cuenta');

  // The check digit is wrong: the weighted sum of the first ten digits is 148, which leaves 5 when
  // divided by 11, and 11 minus 5 asks for a final 6 and not 1.
  await llenar(app, { 'Número de CUIT': '20123456781' });
  await app.tap('Ayuda con respecto a ser', 'Cerrar');
  await page.getByRole('textbox', { name: 'Número de CUIT' }).press('Tab');
  await visible(app, 'El CUIT ingresado es inválido.');
  await llenar(app, { 'Número de CUIT': CUITS.pendiente });
  await app.tap('Consultar');
  // The alert has the colour of the public screens, not that of company banking, which the login had.
  await expect(page.locator('ion-alert button')).toHaveCSS('background-color', 'rgb(59, 63, 146)');
  await app.alert('Tramite Pendiente por definir flujo');
  await llenar(app, { 'Número de CUIT': CUITS.simple });
  await page.getByRole('radio', { name: 'Si' }).check();
  await app.tap('Consultar');
  await llenar(app, { 'Correo electrónico': `${'julieta'.repeat(6)}@gmail.com` });
  await visible(app, 'Ingresá hasta 45 caracteres.');
  await llenar(app, { 'Correo electrónico': 'julieta@gmial.com' });
  await visible(app, '¿Quisiste decir julieta@gmail.com?');
  await expect(app.button('Continuar')).toBeDisabled();
  await app.checkAccessibility();

  await app.back();
  await app.alert('deberás comenzar nuevamente', 'Salir');
  await producto(app, 'Agro');
  await app.tap('Solicitar mi cuenta');
  await expect(page.getByRole('textbox', { name: 'Número de CUIT' })).toHaveValue('');
  await llenar(app, { 'Número de CUIT': CUITS.vencidoCc });
  await app.tap('Consultar', 'Iniciar nuevo tármite');

  await app.answer('/onbording/cuentacorriente/productos', { status: 0 });
  await app.tap('Abrí tu cuenta digital', 'Abrir una NUEVA cuenta');
  await visible(app, 'Error de comunicación.');
});

test('the screens that no road leads to work among themselves', async ({ app, page }) => {
  await producto(app, 'Agro');
  await app.tap('Solicitar mi cuenta');
  await contacto(app, CUITS.simple);
  await aceptar(app, 'Siguiente');
  await visible(app, 'Para digitalizar el DNI');

  // app.enter jumps to a screen by its name, with the parameters given. The steps above come first
  // so that an application is already under way.
  await app.enter('cuentas-comerciales.dni', {});
  await llenar(app, { 'número de documento': '46190001', 'Número de trámite': '00123456789' });
  await app.tap('Femenino', 'Validar DNI');
  await en(app, 'Seleccioná tu filial');
  expect(await app.sent('/onbording/alta/formulario')).toMatchObject({ dni: '46190001', genero: 'F', tipoCuenta: 'CUENTA_CORRIENTE' });

  await app.enter('cuentas-comerciales.captura-dni-verificar', {});
  await visible(app, 'No se capturo correctamente');
  await app.enter('cuentas-comerciales.prueba-vida-tramite', {});
  await app.tap('Cancelar');
  await visible(app, '(OB-62)');
  await app.tap('Volver a intentar', 'Tomar foto');
  await en(app, 'Estado del trámite');
  expect(await app.sent('/onbording/alta/biometria/pruebaVida/estado')).toMatchObject({ tramiteId: '', reintento: true });

  await app.enter('cuentas-comerciales.filial-sugerida', { sucursalDetectada: { description: 'Rosario', businessPK: 6 } });
  await app.tap('Cambiar la filial');
  await filial(app);
  await visible(app, 'enviados con éxito');

  await app.enter('cuentas-comerciales.biometria-contacto', { tramite: { tramiteId: 5 } });
  await llenar(app, {
    Nombre: "Ana D'Elía",
    'Número de documento': '30111222',
    Correo: 'ana@gmail.com',
    'código de área': '11',
    'su celular': '44445555',
  });
  await app.tap('Enviar');
  await visible(app, 'enviados con éxito');
  // Area code and number go out as numbers, though they were typed as text, and tramiteId is the 5
  // given on entering.
  expect(await app.sent('/onbording/alta/biometria/contacto')).toMatchObject({ tramiteId: 5, codigoArea: 11, numeroCelular: 44445555 });

  await app.answer('/onbording/cuentacorriente/datos/pep', { status: 400, body: { codigoError: 9000, mensaje: 'Constancia vencida.' } });
  await app.enter('cuentas-comerciales.pep', {});
  await page.getByRole('radio', { name: 'Si' }).check();
  await app.tap('Por actuación familiar');
  // The file is made in memory; its content 'pdf' is cGRm in base64, the end of constanciaUIF
  // below.
  await page.locator('[type=file]').setInputFiles({ name: 'uif.pdf', mimeType: 'application/pdf', buffer: Buffer.from('pdf') });
  await llenar(app, { Cargo: 'Concejal' });
  await app.tap('Continuar');
  await visible(app, 'Constancia vencida.');
  expect(await app.sent('/onbording/cuentacorriente/datos/pep')).toEqual({
    pep: true, relacionFamiliar: '22', cargo: 'Concejal', funcion: '', jerarquia: '', constanciaUIF: 'data:application/pdf;base64,cGRm',
  }); // prettier-ignore

  await app.enter('cuentas-comerciales.biometria-error', { tramite: { mensaje: 'Sin coincidencia.' }, origen: 'DNI', reintento: 3 });
  await app.tap('Quiero ir a la filial');
  await visible(app, 'solicitá turno aquí');
  await app.tap('Salir');
  expect(await app.sent('/onbording/cuentacorriente/tramite/rechazar')).toEqual({ idEstadoTramite: 1 });
});

test('no answer of the bank ends an individual application before its time', async ({ app, page }) => {
  // Triples the timeout, because each insistir goes through its step three times.
  test.slow();
  await empezar(app, CUITS.simple);
  await capturar(app, 'rostro');
  // Checked here and not by aceptar, which expects a disabled button and so would fail from the
  // second try on.
  await page.getByLabel('Acepto términos').check();
  await insistir(app, 'Abrí tu cuenta', '/onbording/alta/producto', () => app.tap('Comenzar'));
  await app.choose('estado civil', 'Casado/a');
  // Prepared before the step that leads to the occupations, so that their list fails when it is
  // asked for. The message is looked for on opening the list, and once the route is removed the
  // list must load without starting the application again.
  await app.answer('/onbording/ocupacionsector/ocupaciones', { status: 400, body: { codigoError: 3001, mensaje: 'Sin ocupaciones.' } });
  await insistir(app, 'Verificá tus datos', '/onbording/alta/domicilio', () => app.tap('Av. De Los Molinos 1250 4 B'));
  await app.tap('Seleccione su ocupación');
  await visible(app, 'Sin ocupaciones.');
  await app.tap('Cerrar pantalla');
  await page.unroute('**/vexobmbackend/api/onbording/ocupacionsector/ocupaciones');
  await app.choose('Seleccione su ocupación', 'Estudiante');
  await llenar(app, { 'Ingresos mensuales': '950.000,00' });
  await insistir(app, 'Ingresá tus datos laborales', '/onbording/alta/ocupacion', () => app.tap('Continuar'));
  await page.getByRole('radio', { name: 'calle Lavalle' }).check();
  await insistir(app, 'Seleccioná tu filial', '/onbording/alta/sucursal', () => app.tap('Continuar'));
  await app.tap('Entendido');
  // The code is typed only once: the first try validates it, and when the request for the cards
  // fails after that, the later tries need just Continuar.
  let validado = false;
  await insistir(app, 'Validación de celular', '/onbording/alta/ObtenerTarjetasActivas', async () => {
    if (validado) await app.tap('Continuar');
    else await codigo(app);
    validado = true;
  });
  await app.tap('Generar clave');
  for (const campo of [0, 1]) await page.getByLabel('ingresar su clave').nth(campo).fill('molino27');
  await sinRespuesta(app, '/onbording/alta/usuario', 'Continuar', 'ingresando a Orvalenta Móvil');
});

test('nor a commercial one, whose branches, addresses and postal code can be asked for again', async ({ app, page }) => {
  test.slow();
  const CC = '/onbording/cuentacorriente';
  await producto(app, 'Cuenta Corriente Comercial');
  await app.tap('Solicitar mi cuenta');
  await contacto(app, CUITS.completo);
  await aceptar(app, 'Siguiente');
  await visible(app, 'Para digitalizar el DNI');
  await app.back();
  await app.alert('deberás comenzar nuevamente', 'Avanzar');
  await app.answer('/publico/sucursales', { status: 504 });
  await paginaExterna(app, 'Siguiente', 'Aprobar');
  await visible(app, 'Ocurrió un error interno a la hora de buscar filiales');
  await page.unroute('**/vexobmbackend/api/publico/sucursales');
  await app.tap('Reintentar');
  await filial(app);
  // The failed search for branches must not have made the application reject itself.
  expect(app.asked(`${CC}/tramite/rechazar`)).toEqual([]);
  await app.tap('¿Necesitás modificarlo?');
  // The leading 0 and the mobile 15 have to be dropped: 011 and 15 4444-9876 become 1144449876,
  // the number the code goes to.
  await llenar(app, { 'código de área': '011', 'Ingrese su celular': '15 4444-9876' });
  await insistir(app, 'Validación de celular', `${CC}/datos/telefono`, () => app.tap('Entendido'));
  await codigo(app, '1144449876');

  await app.choose('estado civil', 'Viudo/a');
  await app.tap('Editar domicilio legal');
  await llenar(app, { 'Tu domicilio': 'Cochabamba' });
  await page.getByRole('radio', { name: 'Cochabamba 450' }).check();
  await app.answer(`${CC}/domicilio/validacion`, { status: 504 });
  await app.tap('Continuar');
  await app.alert('inténtelo más tarde');
  await page.unroute(`**/vexobmbackend/api${CC}/domicilio/validacion`);
  await llenar(app, { Piso: '5' });
  await app.tap('Volver atrás');
  await llenar(app, { 'Tu domicilio': 'Cochabamba' });
  await page.getByRole('radio', { name: 'Cochabamba 450' }).check();
  await app.tap('Continuar');
  // The floor was typed before going back, so choosing the same address again must bring it back.
  await expect(page.getByRole('textbox', { name: 'Piso' })).toHaveValue('5');
  await app.tap('Continuar');
  await insistir(app, 'Verificá tus datos', `${CC}/datos/domicilios`, () => app.tap('Continuar'));

  await page.getByLabel('Fecha de inicio').pressSequentially('05042015');
  await llenar(app, { 'Ventas anuales': '48000000' });
  // Jubilado isn't accepted for a business. The label of the selector carries the current choice,
  // so it is found next as 'Tu ocupación: Jubilado'.
  await app.choose('Tu ocupación: Seleccionar', 'Jubilado');
  await visible(app, 'con la ocupación elegida no podés continuar');
  await app.choose('Tu ocupación: Jubilado', 'Comerciante');
  await insistir(app, 'Actividad Comercial', `${CC}/datos/infoLaboral`, () => app.tap('Continuar'));
  await en(app, 'Suscribite');
  await sinRespuesta(app, `${CC}/tramite/finalizar`, 'Continuar', 'en “Ver estado”');
});
