import { SETTINGS } from '../src/settings';
import { expect, test } from './app';

// The roads of the installed application that no other test walks.

test('after the back button the screens go on, though the bank takes its time', { tag: '@android' }, async ({ app, page }) => {
  await app.login('31100015');
  await app.choose('Compañía', 'Movistar');
  await app.back();
  await app.alert('¿Está seguro que desea abandonar la operación?', 'Si');
  await app.button('Caja de ahorro en pesos').first().click();
  await expect(page.getByText('Movimientos').first()).toBeVisible();
  await page.route('**/vexobmbackend/api/**', async (route) => {
    await new Promise((later) => setTimeout(later, 600));
    await route.continue().catch(() => undefined);
  });
  await app.back();
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('.cargando')).toBeHidden();
});

test(
  'a link that starts the application is followed after the login, which tells the phone’s identifier; a notice is at once',
  {
    tag: '@telefono',
  },
  async ({ app }) => {
    const phone = app.phone!;
    await phone.restart(() => phone.openLink(`https://${SETTINGS.links.vexomodo}/pago-orvalenta?id=asado`));
    await phone.restart(() => phone.tapNotice({ url: 'https://banco.example/avisos?para=todos y más' }));
    await expect.poll(() => phone.seen).toEqual(['open https://banco.example/avisos?para=todos%20y%20m%C3%A1s']);
    await app.home('30111222');
    expect(await app.sent('/login/v2')).toMatchObject({ idDispositivo: 'push-token' });
    await app.alert('¿Querés activarla?', 'No');
  },
);

test('a number is dialled, and where the device can’t, the customer is told', { tag: '@telefono' }, async ({ app }) => {
  const phone = app.phone!;
  await app.tap('Ingreso a información de ayuda.');
  await app.tap(SETTINGS.phones.companyHelpDesk);
  await expect.poll(() => phone.seen).toEqual(['open tel:08005550106']);
  phone.standIns['AppLauncher.openUrl'] = () => ({ completed: false });
  await app.tap(SETTINGS.phones.companyHelpDesk);
  await app.alert('no puede');
});

test(
  'the places near by are asked for again when the connection is back, not at each change of its strength',
  { tag: '@android' },
  async ({ app }) => {
    const phone = app.phone!;
    phone.standIns['Geolocation.getCurrentPosition'] = () => ({ coords: { latitude: -34.6, longitude: -58.4 } });
    const requests = () => app.asked('/publico/cajero').length;
    await expect(app.button('Ingresar')).toBeVisible();
    await app.enter('cajerosysucursales.cajeros.listado', {});
    await expect.poll(requests).toBe(1);
    await phone.leave();
    await phone.comeBack();
    await phone.setOnline(false);
    await app.alert('No posee conexión');
    expect(requests()).toBe(1);
    await phone.setOnline(true);
    await expect.poll(requests).toBe(2);
  },
);
