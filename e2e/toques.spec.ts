/*
 * Plays through taps and keys that come faster than the screens change, and checks what they do to
 * a screen that is arriving or leaving. The tests use the `app` fixture for the normal way, then
 * raw mouse clicks at points measured beforehand, since a locator's own click would wait until its
 * target is ready and so hide the race. The screen reached and the requests recorded by
 * `app.asked` tell whether a stray tap had an effect.
 */
import { Locator } from '@playwright/test';
import { App, event, expect, test } from './app';

/** Taps twice quickly at the same place. Both are single clicks, because an iPhone reports no double click. */
async function tocarDosVeces(boton: Locator): Promise<void> {
  // Wait until the previous tap no longer blocks its place.
  await expect(boton.page().locator('.sin-toques')).toHaveCount(0);
  // Measured once, so the second tap hits the same point even if another screen has put a
  // different button there by then.
  const { x, y, width, height } = (await boton.boundingBox())!;
  const { mouse } = boton.page();
  const tocar = () => mouse.click(x + width / 2, y + height / 2, { clickCount: 1 });
  await tocar();
  await boton.page().waitForTimeout(120);
  await tocar();
}

const transferencia = async (app: App) => {
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Cuenta Destino', 'Cuenta corriente en pesos');
  await app.page.getByLabel('parte entera').fill('1500');
};

test('the second of two quick taps confirms nothing that nobody has seen', async ({ app }) => {
  await transferencia(app);
  await tocarDosVeces(app.button('Continuar'));
  await expect(app.screen('Detalle de Tranferencia')).toBeVisible();
  // The detail screen has a button called "Continuar" too, so an empty list proves that the second
  // tap did not press it.
  expect(app.asked('/privado/transferencias')).toEqual([]);
  await tocarDosVeces(app.button('Continuar'));
  await app.sign();
  await app.activate();
});

test('a transfer that is being created can no longer be edited', async ({ app, page }) => {
  // The clock is paused below: otherwise the loading overlay, which opens after 100 ms, could stop the tap on "Editar" too.
  await page.clock.install();
  await page.reload();
  await transferencia(app);
  await app.tap('Continuar');
  // Taken while the button can still be used; the click below goes to bare coordinates and does
  // not wait for the button to be enabled.
  const { x, y } = (await app.button('Editar').boundingBox())!;
  // The request stays open until `answer()` is called, which keeps the transfer in the state of
  // being created while "Editar" is tapped.
  const { until, happen: answer } = event();
  await app.answer('/privado/transferencias/**', { until });
  await page.clock.pauseAt(Date.now() + 60_000);
  await app.tap('Continuar');
  await page.mouse.click(x + 5, y + 5);
  await page.clock.resume();
  answer();
  await app.sign();
});

test('a key pressed right after a tap leaves the next screen free', async ({ app, page }) => {
  await transferencia(app);
  await page.getByLabel('parte entera').click();
  await page.keyboard.press('Enter');
  await app.tap('Editar');
  await expect(app.button('Cuenta Origen')).toBeVisible();
});

test('the second of two quick taps removes no second address', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'Transferencias Dentro de Banco Orvalenta', 'A Cuentas de Terceros');
  await app.tap('Agregar otra dirección de email', 'Agregar otra dirección de email');
  await tocarDosVeces(app.button('Quitar dirección de email').first());
  // Three fields were open: one tap removes one and leaves 2, while a second effective tap would
  // leave 1.
  await expect(page.getByLabel('Si lo desea, ingrese una dirección de email')).toHaveCount(2);
});

test('a sheet that slides away takes no tap, and the field below gets it with its digits', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.reload();
  await transferencia(app);
  const monto = page.getByLabel('parte entera');
  const { x, y } = (await monto.boundingBox())!;
  await app.tap('Cuenta Origen');
  await page.locator('ion-modal .lista button').first().click();
  await page.mouse.click(x + 20, y + 20);
  // The keys go to whatever holds the focus, so a 9 in the amount proves that the click reached
  // the field.
  await page.keyboard.type('9');
  await expect(monto).toHaveValue(/9/);
  await expect(app.button('Cuenta Origen')).toContainText('Caja de ahorro en pesos');
});

test('a field tapped while its list slides away opens it again', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await page.reload();
  const campo = app.button('Seleccione su tipo de documento');
  const { x, y } = (await campo.boundingBox())!;
  await campo.click();
  await app.tap('Cerrar pantalla de selección');
  await page.mouse.click(x + 20, y + 20);
  // The sheet that is closing may still be in the page, so an inert one does not count as open.
  await expect(page.locator('ion-modal:not([inert]) .lista')).toBeVisible();
});

for (const [overlay, state, opener, way, next] of [
  ['ion-modal', 'banca.consultaPorEstados', 'Filtro de debins', 'Volver atrás', 'Pagos DEBIN'],
  ['ion-menu', 'banca.cuentas', 'Menú lateral', 'Transferencias', 'Transferencias'],
])
  test(`an ${overlay} whose screen is left before it has opened does not come up over the next`, async ({ app, page }) => {
    await page.emulateMedia({ reducedMotion: 'no-preference' });
    await page.reload();
    await app.home('20333444');
    await app.enter(state, {});
    // A busy phone may handle both taps directly after each other.
    await page.getByRole('button', { name: way, exact: true }).evaluate((leave: HTMLElement, opener) => {
      // Both clicks run in one script call, so the overlay gets no time to open between them.
      document.querySelector<HTMLElement>(`[aria-label="${opener}"]`)!.click();
      leave.click();
    }, opener);
    await expect(app.screen(next)).toBeVisible();
    // The wait is meant to fail: a full second without a visible overlay is the success.
    await expect(page.locator(overlay).waitFor({ timeout: 1000 })).rejects.toThrow('Timeout');
  });

test('a button judges what its form holds, however quick the tap', async ({ app, page }) => {
  await app.login('21000002');
  await expect(app.screen('Cambio de Clave')).toBeVisible();
  await page.evaluate(() => {
    const [vieja, nueva, repetida] = document.querySelectorAll<HTMLInputElement>('form input');
    for (const [campo, clave] of [
      [vieja, 'vencida1'],
      [nueva, 'clave456'],
      [repetida, 'clave457'],
    ] as const) {
      campo.focus();
      // Unlike an assignment to `value`, this fires the input events that a form listens to. The
      // two new keys differ in their last digit, 6 and 7.
      document.execCommand('insertText', false, clave);
    }
    document.querySelector<HTMLButtonElement>('form [type=submit]')!.click();
  });
  await expect(page.getByText('Las claves deben coincidir.')).toBeVisible();
  expect(app.asked('/login/cambioclave')).toEqual([]);
});
