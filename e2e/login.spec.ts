/*
 * Covers the ways into the application and out of it: plain logins, refused ones, and those where
 * a new password, terms, mandates, a company's signatures or accounts to link come before normal
 * use. Several tests change something, leave through `logout` and log in again, because only the
 * next login shows that the bank kept the change. `logout` ends on the login form, where the next
 * `app.login` begins.
 */
import { App, expect, test } from './app';

/**
 * Needs a screen that offers the side menu. The empty document field at the end proves two things:
 * the login form is back, and it doesn't show the last customer's number.
 */
async function logout(app: App): Promise<void> {
  const { page } = app;
  await page.getByRole('button', { name: 'Menú lateral' }).click();
  await page.getByRole('button', { name: 'Salir' }).click();
  await app.dismiss('Si');
  await expect(page.getByPlaceholder('Nro. documento')).toHaveValue('');
}

test('an operator logs in and out, and another one after a mistyped password', { tag: '@telefono' }, async ({ app, page }) => {
  await app.checkAccessibility();
  await app.login('20333444');
  await expect(app.screen('Cuentas')).toBeVisible();
  await logout(app);
  // The session has to end at the bank too, not just on the screen.
  expect(app.bank.sesiones.size).toBe(0);

  await app.login('20555666', 'otra1234');
  await app.dismiss();
  // A refused login must bring back an emptied form, so the second attempt enters everything
  // again.
  await expect(page.getByPlaceholder('Núm. Adherente')).toHaveValue('');
  await app.login('20555666');
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('a person goes on to the accounts in spite of the newer application', async ({ app, page }) => {
  await app.login('30111222');
  await expect(page.getByRole('heading', { name: '¡Hola Elena!' })).toBeVisible();
  await expect(page.getByText('Tu banca personal se muda')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Seguir con Orvalenta Móvil' }).click();
  await expect(app.screen('Cuentas')).toBeVisible();
});

// Each row pairs a demo customer whose state holds up the login with words that must then be
// visible, be it in a message or on the screen that comes instead of the accounts.
for (const [dni, shown] of [
  ['21000001', 'Clave Bloqueada'],
  ['21000002', 'Su clave ha expirado'],
  ['31000001', 'Ingrese la clave de 8 caracteres'],
  ['31000002', '¡Hola Kevin Ojeda!'],
  ['21000003', '¿Desea actualizarla ahora?'],
  ['21000004', 'no se encuentra disponible en este momento'],
] as const) {
  test(`the login of ${dni} is refused with "${shown}"`, async ({ app, page }) => {
    await app.login(dni);
    await expect(page.getByText(shown)).toBeVisible();
    await app.checkAccessibility();
  });
}

test('an expired password is changed, and the new one logs in', async ({ app, page }) => {
  await app.login('21000002');
  await expect(app.screen('Cambio de Clave')).toBeVisible();
  // The three fields share one label, so only their position tells them apart: current password,
  // new one, and the new one repeated.
  const [vieja, nueva, repetida] = [0, 1, 2].map((place) => page.getByLabel('Ingrese su contraseña.').nth(place));
  await vieja.fill('equivoca');
  await nueva.fill('nueva123');
  await repetida.fill('nueva123');
  await page.getByRole('button', { name: 'Guardar' }).click();
  await app.dismiss();
  // Only the current password is corrected. The refusal must have left the two new ones filled in,
  // or this second attempt couldn't succeed.
  await vieja.fill('clave123');
  await page.getByRole('button', { name: 'Guardar' }).click();
  await app.dismiss();
  await expect(app.screen('Cuentas')).toBeVisible();
  await logout(app);
  // The new password has to work in a fresh login, which shows that it was changed at the bank.
  await app.login('21000002', 'nueva123');
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('mandates are told before the accounts', async ({ app, page }) => {
  await app.login('21000005');
  await page.getByRole('button', { name: 'Nora Rey' }).click();
  await page.getByRole('button', { name: 'Ana Sosa' }).click();
  await expect(page.getByText('Meses de prórroga')).toHaveCount(1);
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('the terms of an account opened online are signed once', async ({ app, page }) => {
  // One locator serves two buttons: it is looked up at each click, first on the terms and then
  // beside the password.
  const firmar = page.getByRole('button', { name: 'Firmar' });
  await app.login('21000006');
  await app.checkAccessibility();
  await page.getByLabel('Acepto términos').check();
  await firmar.click();
  await page.getByLabel('Ingrese su contraseña.').fill('clave123');
  await app.checkAccessibility();
  await firmar.click();
  await expect(app.screen('Cuentas')).toBeVisible();
  await logout(app);
  // The second login must lead straight to the accounts, without asking for the terms again.
  await app.login('21000006');
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('no menu leads past unsigned terms, on a wide screen or a phone', async ({ app, page }) => {
  const menu = page.getByRole('navigation', { name: 'Menú' });
  // Wide enough for the menu to stand open beside the page once it is allowed. The narrower size
  // further down is the one where a button would open it.
  await page.setViewportSize({ width: 1100, height: 800 });
  await app.login('21000006');
  await page.getByLabel('Acepto términos').check();
  await expect(menu).toHaveCount(0);
  await app.tap('Firmar');
  await expect(page.getByLabel('Ingrese su contraseña.')).toBeVisible();
  await page.setViewportSize({ width: 390, height: 844 });
  // Waits for the narrow layout to be in place. Without this, the missing button could be reported
  // before the page had adapted to its new size.
  await expect(page.locator('ion-menu')).toBeAttached();
  await expect(app.button('Menú lateral')).toHaveCount(0);
  await page.setViewportSize({ width: 1100, height: 800 });
  await app.sign();
  // The menu does appear at this width after signing, so its absence before was due to the
  // unsigned terms and not to a locator that finds nothing.
  await expect(menu).toBeVisible();
});

test('the first signature of a company waits for all who must sign', async ({ app, page }) => {
  // Takes one signer from the login to the details of the signatures. It stops there because what
  // follows differs: the first signer can only finish, while the last one can start to operate.
  const firmar = async (dni: string) => {
    await app.login(dni);
    await expect(app.screen('Te damos la bienvenida')).toBeVisible();
    await app.checkAccessibility();
    await page.getByRole('button', { name: 'Comenzar' }).click();
    await page.getByLabel('Acepto términos').check();
    await app.checkAccessibility();
    await page.getByRole('button', { name: 'Firmar' }).click();
    await page.getByRole('button', { name: 'Tengo la clave móvil en otro dispositivo' }).click();
    // The code is the last six characters of the newest console line, so nothing else may be
    // logged before it is read. All of it goes into the field of the first digit.
    await page.getByLabel('primer dígito').fill(app.console.at(-1)!.slice(-6));
    await page.getByRole('button', { name: 'Firmar' }).click();
    await expect(app.screen('Detalles')).toBeVisible();
    await app.checkAccessibility();
  };
  await firmar('21000007');
  await expect(page.getByText('Tomás Vera')).toBeVisible();
  await page.getByRole('button', { name: 'Finalizar' }).click();

  // This user logs in between the two signatures without signing, and gets the state of the
  // signatures instead of the accounts.
  await app.login('21000008');
  await expect(page.getByText('Tomás Vera')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Finalizar' }).click();

  await firmar('21000009');
  // Offered only now that the second signature has been given, and it leads to the accounts at
  // last.
  await page.getByRole('button', { name: 'Comenzar a operar' }).click();
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('a new account is linked', async ({ app, page }) => {
  await app.login('31000003');
  await expect(app.screen('Vincular cuentas')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Volver atrás' }).click();
  // Going back doesn't simply leave the screen: a question comes up, and "Vincular" returns to the
  // choice of accounts.
  await app.dismiss('Vincular');
  await page.getByLabel('Caja de Ahorro').check();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Guardar Cambios' }).click();
  await app.dismiss();
  await expect(page.getByText('¡Los cambios han sido guardados con éxito!')).toBeVisible();
  await app.checkAccessibility();
  await page.getByRole('button', { name: 'Ir al inicio' }).click();
  await logout(app);
  await app.login('31000003');
  // The greeting in place of the linking screen shows that the link was kept.
  await expect(page.getByRole('heading', { name: '¡Hola Sara!' })).toBeVisible();
});

test('a user name is created, changed, asked for at the next login, and disabled', async ({ app, page }) => {
  // Starts at the greeting that follows a person's login and ends on the form for the user name.
  // That form differs with the state: a first name to create, or the current one to change.
  const administrar = async () => {
    await page.getByRole('button', { name: 'Seguir con Orvalenta Móvil' }).click();
    await page.getByRole('button', { name: 'Menú lateral' }).click();
    await page.getByRole('button', { name: 'Seguridad Móvil' }).click();
    await page.getByRole('button', { name: 'Administrar Usuario' }).click();
    await expect(page.getByLabel('Repetir Usuario')).toBeVisible();
    await app.checkAccessibility();
  };
  await app.login('30111222');
  await administrar();
  // Typed key by key, so that the field handles each character as it comes. The space must be
  // dropped: "ele na1" has to become "elena1" to match the repeated name.
  await page.getByLabel('Usuario', { exact: true }).pressSequentially('ele na1');
  await page.getByLabel('Repetir Usuario').fill('elena1');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByLabel('Ingrese su contraseña.').fill('clave123');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('Su usuario fue creado con éxito.')).toBeVisible();
  await app.checkAccessibility();
  await logout(app);

  // From now on this customer's login also asks for the user name, so the form is filled in here
  // by hand.
  await app.choose('Seleccione su banca', 'Banca Personal');
  await page.getByPlaceholder('Nro. documento').fill('30111222');
  await page.getByPlaceholder('Contraseña').fill('clave123');
  await page.getByRole('textbox', { name: 'Usuario' }).fill('elena1');
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await administrar();
  await page.getByLabel('Usuario Actual').fill('elena1');
  await page.getByLabel('Nuevo Usuario').fill('elena2');
  await page.getByLabel('Repetir Usuario').fill('elena2');
  // If the bank sends no message, the application shows its own success message.
  await app.answer('/privado/administracionusuario/modificar', { status: 200 });
  await page.getByRole('button', { name: 'Modificar' }).click();
  await expect(page.getByText('Su usuario fue modificado con éxito.')).toBeVisible();

  await page.getByRole('button', { name: 'Menú lateral' }).click();
  await page.getByRole('button', { name: 'Seguridad Móvil' }).click();
  await page.getByRole('button', { name: 'Administrar Usuario' }).click();
  await page.getByRole('button', { name: 'Menú contextual' }).click();
  await page.getByRole('button', { name: 'Dar de baja usuario' }).click();
  // The first dialog asks for confirmation and the second tells the outcome. Afterwards the form
  // to create a name is back; the exact label sets its field apart from "Repetir Usuario" and
  // those for a change.
  await app.dismiss('Continuar');
  await app.dismiss();
  await expect(page.getByLabel('Usuario', { exact: true })).toBeVisible();
});

test('help on passwords and enrolment is there before the login, and the promotion after it', async ({ app, page }) => {
  for (const [link, text] of [
    ['¿Olvidaste tu clave?', 'Por Cajero Automático'],
    ['¿Cómo adherirse?', 'Descargá la app ahora'],
  ]) {
    await page.getByRole('button', { name: link }).click();
    await page.getByText(text).click();
    await app.checkAccessibility();
    await page.getByRole('button', { name: 'Volver atrás' }).click();
  }
  const promocion = { id: '1', descripcion: '3 cuotas sin interés', imagenPromocion: '', tarjetas: [] };
  // Staged before the login, but the promotion is expected only once the customer has logged out
  // again.
  await app.answer('/publico/promociones/destacada', { status: 200, body: promocion });
  await app.login('20333444');
  await logout(app);
  await expect(page.getByText('3 cuotas sin interés')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar pantalla de promociones' }).click();
  await expect(page.getByText('3 cuotas sin interés')).toBeHidden();
});
