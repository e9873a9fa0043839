/*
 * Covers what a customer can do about access without a working password, and the extra identity
 * check inside a session. Resetting a password and enrolling are walked through to a login with
 * the new password, and also with data that the bank refuses. The challenge tests log in first and
 * then enter the choice of methods directly with prepared parameters, failing once before they
 * pass. Codes are read from the end of the newest console line, so a test has to reach the code
 * screen before it types one.
 */
import { App, expect, test } from './app';

/**
 * Takes the last six characters, so the code has to stand at the very end of the message.
 */
const ultimoCodigo = (app: App) => app.console.at(-1)!.slice(-6);

/** Types the code that the bank has sent, with a wrong first digit unless `correcto`. */
async function escribirCodigo(app: App, correcto: boolean): Promise<void> {
  const codigo = ultimoCodigo(app);
  // Adding one and keeping the last digit guarantees a different digit of the same length: 3
  // becomes 4, and 9 becomes 0. The code stays complete, so it is refused by the bank and not by
  // the form.
  const primero = correcto ? codigo[0] : String((Number(codigo[0]) + 1) % 10);
  await app.page.getByLabel('primer dígito').fill(primero + codigo.slice(1));
}

// Wait until the application has started: before that, it ignores a typed address.
test.beforeEach(({ app }) => expect(app.button('Ingresar')).toBeVisible());

test('a forgotten password is reset with a code, and the new one logs in', async ({ app, page }) => {
  const continuar = page.getByRole('button', { name: 'Continuar' });
  await app.choose('Seleccione su banca', 'Banca Personal');
  await page.getByRole('button', { name: '¿Olvidaste tu clave?' }).click();
  await page.getByRole('button', { name: 'Por Orvalenta Móvil' }).click();
  await expect(app.screen('Recuperar clave')).toBeVisible();
  await app.checkAccessibility();

  await page.getByLabel('Ingrese numero de documento').fill('30111222');
  // `fill` works like pasting: the second date must replace the first one.
  for (const fecha of ['1/2/1990', '15/6/1980']) await page.getByLabel('Ingrese su fecha de nacimiento').fill(fecha);
  await page.getByLabel('Ingrese numero de tarjeta').fill('1222');
  await page.getByLabel('Ingrese su clave cvv').fill('123');
  await page.getByLabel('vencimiento del plastico').fill('1230');
  await continuar.click();

  await page.getByLabel('Mensaje de texto').check();
  await app.choose('Te enviaremos un código', '+54 341');
  await app.checkAccessibility();
  await continuar.click();

  // This text names the chosen phone and shows that the code screen is open, so the console now
  // ends with the code.
  await expect(page.getByText('recibiste por SMS al +54 341')).toBeVisible();
  await escribirCodigo(app, false);
  await continuar.click();
  await expect(page.getByText('El código ingresado es incorrecto.')).toBeVisible();
  await app.checkAccessibility();
  await escribirCodigo(app, true);
  await continuar.click();

  // Labels match by part and without regard to case, so without `exact` this one would also find
  // the field `Reingrese su contraseña.` below.
  await page.getByLabel('Ingrese su contraseña.', { exact: true }).fill('nueva123');
  // One password is not enough: the button stays disabled until the repetition is filled in.
  await expect(continuar).toBeDisabled();
  await page.getByLabel('Reingrese su contraseña.').fill('nueva123');
  await app.checkAccessibility();
  await continuar.click();
  await expect(page.getByText('Creación de nueva clave exitosa')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Ir al inicio' }).click();

  // Only a login with the new password proves that the bank has stored it and not merely shown a
  // success screen.
  await app.login('30111222', 'nueva123');
  await expect(page.getByText('Elena', { exact: false })).toBeVisible();
});

test('data that the bank does not know end the reset', async ({ app, page }) => {
  await app.open('#/blanqueo-de-clave/dni');
  await page.getByLabel('Ingrese numero de documento').fill('30111222');
  await page.getByLabel('Ingrese su fecha de nacimiento').fill('15061980');
  // The other values are those of the successful reset above; the card digits alone make the bank
  // refuse.
  await page.getByLabel('Ingrese numero de tarjeta').fill('9999');
  await page.getByLabel('Ingrese su clave cvv').fill('123');
  await page.getByLabel('vencimiento del plastico').fill('1230');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Los datos ingresados no coinciden')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Salir' }).click();
  await expect(page.getByRole('button', { name: 'Ingresar' })).toBeVisible();
});

test('a code without a reset leads to its start, and the back button asks before it leaves', async ({ app, page }) => {
  // Opens a later step directly. With no reset under way, the application must show the first
  // step, whose document field is filled next.
  await app.open('#/blanqueo-de-clave/ingresarclave');
  await page.getByLabel('Ingrese numero de documento').fill('30111222');
  // Sends the event with which Cordova reports the back button of an Android device, so the
  // question can be tested in a browser too.
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await app.dismiss('Si');
  await expect(page.getByRole('button', { name: 'Ingresar' })).toBeVisible();
});

test('a customer enrols and can log in', async ({ app, page }) => {
  const continuar = page.getByRole('button', { name: 'Continuar' });
  await app.open('#/alta-de-adherente/documento');
  await page.getByLabel('Ingrese numero de documento').fill('40111222');
  await app.checkAccessibility();
  await continuar.click();

  await page.getByLabel('Ingrese numero de tarjeta').fill('1222');
  // Month 13 does not exist, so the form must object by itself before anything is sent. The next
  // `fill` replaces the whole value.
  await page.getByLabel('Ingrese la fecha de vencimiento').fill('1330');
  await expect(page.getByText('Verifique la fecha de vencimiento ingresada.')).toBeVisible();
  await page.getByLabel('Ingrese la fecha de vencimiento').fill('1230');
  await page.getByLabel('Ingrese su clave cvv').fill('123');
  await page.getByLabel('Ingrese su fecha de nacimiento').fill('15061980');
  await app.checkAccessibility();
  await continuar.click();

  await page.getByLabel('Cuadro de edición para ingresar su clave.').fill('clave789');
  await page.getByLabel('Cuadro de edición para volver a ingresar su clave.').fill('clave789');
  await app.checkAccessibility();
  await continuar.click();
  await expect(page.getByText('¡Alta realizada con éxito!')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Ir al inicio' }).click();
  await app.login('40111222', 'clave789');
  await expect(page.getByText('Teresa', { exact: false })).toBeVisible();
});

test('an enrolment that the bank refuses can be started again', async ({ app, page }) => {
  // Enters the enrolment in the middle and sends a one-digit security code. After the refusal, the
  // retry has to lead back to the first step, where the document is asked for.
  await app.open('#/alta-de-adherente/reingreso');
  await page.getByLabel('Ingrese la fecha de vencimiento').fill('1230');
  await page.getByLabel('Ingrese su clave cvv').fill('1');
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Los datos ingresados no coinciden')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  await expect(page.getByLabel('Ingrese numero de documento')).toBeVisible();
});

/**
 * Parameters that the application would normally hand from one screen to the next. This set
 * contains one phone, a mail address and an active card, so it can offer the three methods tested
 * below.
 */
const transferencia = {
  titulo: 'Nuevo Beneficiario',
  data: {
    // The transfer form opens after the challenge. These are the only values that it needs to be drawn.
    diasDeshabilitados: [],
    mails: [''],
    idCuentasTercerosAlta: 1,
    tipoTransferencia: 'inmediata',
    parametria: {
      celularesSeguros: [{ id: 1, areaNumeroOfuscado: '11****3444' }],
      correoSeguro: 'bruno@correo.example',
      tarjetasDebitoActivas: [{}],
      cuentaRegresivaBM: 2,
    },
  },
};
/**
 * The challenge before a mobile key: mail and card are switched on and no phone is given, which is
 * why the table below has no SMS row for it.
 */
const claveMovil = {
  titulo: 'Desafío Clave Móvil',
  tipo: 'claveMovil',
  otpCorreoHabilitado: true,
  tarjetaCabalHabilitado: true,
  correoOfuscado: 'b***@correo.example',
};

// The rows refer to the two objects above and do not copy them, so the test can later compare
// `params` with `transferencia` by identity. `as const` keeps the methods as exact texts for the
// type checker.
for (const [params, metodo] of [
  [transferencia, 'Por SMS'],
  [transferencia, 'Por Correo Electrónico'],
  [transferencia, 'Datos de tu Tarjeta'],
  [claveMovil, 'Por Correo Electrónico'],
  [claveMovil, 'Datos de tu Tarjeta'],
] as const) {
  test(`${params.titulo}, ${metodo}: failed, tried again and passed`, async ({ app, page }) => {
    // Answers the challenge once, rightly or wrongly. Code methods change the first digit for a
    // wrong try, while the card method changes only the security code, 999 instead of 123.
    const probar = async (correcto: boolean) => {
      if (metodo !== 'Datos de tu Tarjeta') return escribirCodigo(app, correcto);
      await page.getByLabel('Ingrese numero de tarjeta').fill('3444');
      await page.getByLabel('Ingrese la fecha de vencimiento').fill('1230');
      await page.getByLabel('Ingrese su clave cvv').fill(correcto ? '123' : '999');
      await page.getByRole('button', { name: 'Continuar' }).click();
    };
    await app.login('20333444');
    // The prepared screen may be entered only once the login has finished, or the opening of the
    // accounts could replace it.
    await expect(app.screen('Cuentas')).toBeVisible();
    await app.enter('banca.autenticacion.tipos', params);
    await app.checkAccessibility();
    await page.getByRole('button', { name: metodo }).click();
    // The pattern fits both kinds of form, the boxes for a code and the fields for a card.
    await expect(page.getByLabel(/primer dígito|numero de tarjeta/)).toBeVisible();
    await app.checkAccessibility();
    await probar(false);
    await expect(page.getByText('Error de validación')).toBeVisible();
    await app.checkAccessibility();
    await page.getByRole('button', { name: 'Volver a intentar' }).click();
    await probar(true);
    // The same challenge serves two operations, and passing it must lead on to the one named by
    // the parameters.
    await expect(app.screen(params === transferencia ? 'Inmediata' : 'Solicitud Clave Móvil')).toBeVisible();
  });
}

test('a customer chooses among several phones, and learns what to do without a card', async ({ app, page }) => {
  const celularesSeguros = [
    { id: 1, areaNumeroOfuscado: '11****3444' },
    { id: 2, areaNumeroOfuscado: '341****3444' },
  ];
  await app.login('20333444');
  await expect(app.screen('Cuentas')).toBeVisible();
  // Two phones make the application ask which one to use, whereas the single phone above led
  // straight to the code. No active card is listed either, so the card method shows advice in
  // place of its form.
  await app.enter('banca.autenticacion.tipos', { titulo: 'Nuevo Beneficiario', data: { parametria: { celularesSeguros } } });
  await page.getByRole('button', { name: 'Datos de tu Tarjeta' }).click();
  await expect(page.getByText('Si no tenes tu tarjeta')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Intentar otro método' }).click();
  await page.getByRole('button', { name: 'Por SMS' }).click();
  await app.checkAccessibility();
  await page.getByRole('button', { name: '341****3444' }).click();
  await expect(page.getByText('recibiste por SMS al 341****3444')).toBeVisible();
  // Both masked numbers end in 3444, so the check looks at more digits of the number in the
  // message than the mask reveals.
  expect(app.console.at(-1)).toContain('4443444');
});
