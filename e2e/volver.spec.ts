import { App, expect, test } from './app';

/** Entries that these tests leave out: they leave the application, or open the wallet, which first asks questions. */
const elsewhere = /Acceso a beneficios|Acceso a MODO|^MODO$|^Transferir$/;

/** Expects that a tap has opened another screen with a title and content, and that the back button returns to the home. */
async function thereAndBack(app: App, control: string): Promise<void> {
  const { page } = app;
  const home = page.locator('cuentas-view');
  await expect(home, control).toHaveCount(0);
  await expect(page.getByRole('heading', { level: 1 }), control).not.toBeEmpty();
  await expect(page.locator('main.contenido > *:visible').first(), control).toBeVisible();
  // Press again if necessary, because the application ignores the back button while a request is pending.
  await expect(async () => {
    if (!(await home.count())) await app.pressBack();
    await expect(home).toHaveCount(1, { timeout: 8000 });
  }, control).toPass({ timeout: 30_000 });
}

for (const [who, dni] of [
  ['a person', '30111222'],
  ['a company', '20333444'],
]) {
  test(`the side menu and the home of ${who} lead to working screens, and back`, async ({ app, page }) => {
    test.slow();
    await app.home(dni);
    const entries = await page.locator('ion-menu nav li:not([hidden]) button').evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel!));
    expect(entries.length).toBeGreaterThan(15);
    for (const [place, label] of entries.entries()) {
      if (place === 0 || elsewhere.test(label)) continue;
      await app.tap('Menú lateral');
      await page.locator('ion-menu nav').getByRole('button').nth(place).click();
      await thereAndBack(app, label);
    }

    const shortcuts = page.locator('cuentas-view nav').getByRole('button');
    for (const [place, text] of (await shortcuts.allInnerTexts()).entries()) {
      if (elsewhere.test(text.trim())) continue;
      await shortcuts.nth(place).click();
      await thereAndBack(app, text);
    }
  });
}

test('the links of the login lead to working screens, and back', async ({ app, page }) => {
  for (const taps of [
    ['Ingreso a información de ayuda.'],
    ['Abrí tu cuenta digital', 'Abrir una NUEVA cuenta'],
    ['Abrí tu cuenta digital', '¿Necesitás una clave'],
  ]) {
    await app.tap(...taps);
    await expect(page.locator('login-view')).toHaveCount(0);
    await expect(page.locator('main.contenido')).not.toBeEmpty();
    await app.tap('Volver atrás');
    await expect(app.button('Ingresar')).toBeVisible();
  }
});

test('neither the arrow, the phone’s button, an address nor the side menu drops a begun transfer without asking', async ({ app, page }) => {
  const pregunta = '¿Está seguro que desea abandonar la operación?';
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await page.getByLabel('parte entera').first().fill('1500');
  await app.tap('Volver atrás');
  await app.alert(pregunta, 'No');
  await app.open('#/banca/transferencias/menu');
  await app.alert(pregunta, 'No');
  await app.tap('Continuar');
  await expect(page.getByText('Verifique sus datos')).toBeVisible();
  await app.tap('Continuar');
  await app.typeFactor();
  // The second of two quick presses must not close the question.
  await app.pressBack();
  await app.pressBack();
  await app.alert(pregunta, 'No');
  // On a wide screen, such as a tablet's, the side menu is always visible beside the content.
  await page.setViewportSize({ width: 1100, height: 800 });
  await app.tap('Acceso a tus tarjetas');
  await app.alert(pregunta, 'No');
  await app.tap('Transferir');
  await expect(page.getByText('La operación se realizó con éxito.')).toBeVisible();
  await app.tap('Acceso a tus tarjetas');
  await expect(app.screen('Tarjetas')).toBeVisible();
});

test('the phone’s button closes a question, and then the menu beneath it', async ({ app, page }) => {
  await app.home('20333444');
  await app.tap('Menú lateral', 'Salir');
  await expect(page.locator('ion-alert')).toBeVisible();
  await app.back();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await expect(page.locator('ion-menu')).toBeVisible();
  await app.back();
  await expect(page.locator('ion-menu')).toBeHidden();
});
