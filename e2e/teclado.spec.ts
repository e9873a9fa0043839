/*
 * Makes a whole transfer with the Tab, Enter and Escape keys and typed text, and checks after each
 * step where the focus is. A closed dialog must give it back, a new screen must put it on its
 * title, and an incomplete form must move it to the field that is missing.
 */
import { expect, test } from './app';

// With animations, because a sheet that slides away keeps the focus for a while.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('a transfer by keyboard alone: the focus is given back, and a changed screen says which it is', async ({ app, page }) => {
  const { keyboard } = page;
  const focused = page.locator(':focus');
  // Presses Tab at least once and repeats until the focused element's name matches, allowing 50 ms
  // for each stop. It moves forward only, and `name` is a pattern, hence the `^` and `$` where a
  // longer name would match too.
  const tabTo = (name: string) =>
    expect(async () => {
      await keyboard.press('Tab');
      await expect(focused).toHaveAccessibleName(new RegExp(name), { timeout: 50 });
    }).toPass({ intervals: [0] });
  const press = async (...names: string[]) => {
    for (const name of names) {
      await tabTo(name);
      await keyboard.press('Enter');
    }
  };

  await press('^Ingresar$');
  await expect(focused).toHaveText('Aceptar');
  await keyboard.press('Escape');
  await expect(focused).toHaveText('Ingresar');

  await app.home('30111222');
  await app.menu('Acceso a transferencias');
  await expect(focused).toHaveText('Transferencias');
  await press('Dentro de Banco Orvalenta', 'A Cuentas Propias');
  await expect(focused).toHaveText('Cuentas Propias');
  for (const [field, account] of [
    ['Cuenta Origen', 'Caja de ahorro en pesos'],
    ['Cuenta Destino', 'corriente en pesos'],
  ]) {
    await press(field);
    await expect(page.locator('ion-modal:focus')).toBeVisible();
    await press(account);
    await expect(focused).toHaveAccessibleName(new RegExp(`${field}.*${account}`));
  }
  await tabTo('parte entera');
  await keyboard.press('Enter');
  await expect(focused).toHaveAccessibleDescription('Completar “Monto” para continuar.');
  await keyboard.type('1500');
  await keyboard.press('Enter');
  await expect(focused).toHaveText('Detalle de Tranferencia');
  await press('Continuar');
  await expect(focused).toHaveText('Firmar');
  await press('^Transferir$');
  // The focus is already in the password field, so the typing below needs no Tab.
  await expect(focused).toHaveAccessibleDescription('Completar “Contraseña” para continuar.');
  await keyboard.type(app.usuario.clave);
  await keyboard.press('Enter');
  await expect(focused).toHaveText('La operación se realizó con éxito.');
});
