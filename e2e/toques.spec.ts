import { Locator } from '@playwright/test';
import { App, expect, test } from './app';

/** Two quick taps at one place. An iPhone counts each as the first. */
async function tocarDosVeces(boton: Locator): Promise<void> {
  // The tap before has been served.
  await expect(boton.page().locator('.sin-toques')).toHaveCount(0);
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
  expect(app.asked('/privado/transferencias')).toEqual([]);
  await tocarDosVeces(app.button('Continuar'));
  await app.sign();
  await app.activate();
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
  await expect(page.getByLabel('Si lo desea, ingrese una dirección de email')).toHaveCount(2);
});
