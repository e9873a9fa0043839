/*
 * Logs in one customer, leaves traces of her behind, lets the bank reject her session, then logs
 * in a second customer on the same page and looks for those traces. One regular expression built
 * from her data is matched against the browser's storage, the page's text and the requests sent
 * for the second customer. Two of her balance requests are held open meanwhile: rejecting one ends
 * her session, and the other is rejected when the session is no longer hers.
 */
import type { Route } from '@playwright/test';
import { App, expect, test } from './app';

const [ELENA, FELIX] = ['30111222', '30333444'];
const sesionVencida = { status: 403, json: { codigoError: 100 } };

/** Opens the accounts home, leaves its request for the balances unanswered, and opens a transfer. Returns that request. */
async function saldosEnCamino(app: App): Promise<Route> {
  const held: Route[] = [];
  // Keeps the first matching request pending by neither answering nor continuing it, and lets
  // later ones fall back to handlers registered earlier. A second call of this function therefore
  // holds a request of its own.
  await app.page.route('**/privado/saldos?*', (route) => (held.length ? route.fallback() : void held.push(route)));
  await app.enter('banca.cuentas', {});
  await expect.poll(() => held.length).toBe(1);
  await app.enter('banca.transferencias.cuentasTerceros', {});
  await expect(app.button('Cuenta Origen')).toBeVisible();
  return held[0];
}

async function consultarDebines(app: App): Promise<void> {
  await app.enter('banca.cuentas', {});
  await expect(app.screen('Cuentas')).toBeVisible();
  await app.tap('Menú lateral');
  await app.page.locator('ion-menu').getByText('Pagos DEBIN').click();
  await app.tap('Consulta por estados');
}

test('nothing of a customer shows to the next one, or goes out in his requests', async ({ app, page }) => {
  test.slow();
  const elena = await app.home(ELENA);
  const [token] = app.bank.sesiones.keys();
  const deElena = new RegExp([token, ELENA, elena.apellido, '111-22/2', ...elena.cuentas.map(({ id }) => id)].join('|'));

  // Elena leaves behind an open card account, a list's filter, unanswered requests and a half-filled transfer.
  await app.menu('Acceso a tus tarjetas', 'Cuenta: 003-111-22/2', 'Aviso de Viaje');
  await expect(app.button('Nuevo Aviso de Viaje')).toBeVisible();
  await consultarDebines(app);
  await page.getByRole('tab', { name: 'Cobros recibidos' }).click();
  await app.tap('Filtro de debins');
  await app.choose('Estado:', 'Pendientes');
  await app.tap('Filtrar');
  await page.locator('.registro-importe').first().click();
  await expect(app.screen('Detalle de DEBIN')).toBeVisible();

  const tardia = await saldosEnCamino(app);
  // The order matters: this newer request is rejected while she is still logged in, the older one
  // after the next login.
  const ultima = await saldosEnCamino(app);
  await page.getByLabel('Ingrese la parte entera a transferir').fill('4321');

  // The bank rejects Elena's token while the list of her accounts is open.
  await app.tap('Cuenta Origen');
  await expect(page.locator('ion-modal .lista')).toContainText('Caja de ahorro');
  await ultima.fulfill(sesionVencida);
  await app.alert('Vuelva a iniciar sesión');
  await expect(page.locator('ion-modal.show-modal')).toHaveCount(0);
  expect(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]))).not.toMatch(deElena);

  // Requests up to this count are hers, so `slice(antes)` below leaves just the later ones.
  const antes = app.asked('/').length;
  // `textContent` also returns the text of hidden elements, so a screen left behind the current
  // one counts too.
  const sinElena = async () => expect(await page.locator('body').textContent()).not.toMatch(deElena);
  await app.home(FELIX);
  await tardia.fulfill(sesionVencida);
  await sinElena();

  await app.enter('banca.aviso-de-viaje', {});
  await expect(app.screen('Tarjetas')).toBeVisible();
  await sinElena();
  await consultarDebines(app);
  await app.tap('Filtro de debins');
  await expect(app.button('Estado:')).toContainText('Todos');
  await app.enter('banca.transferencias.cuentasTerceros', {});
  await expect(page.getByLabel('Ingrese la parte entera a transferir')).toHaveValue('');
  await app.tap('Cuenta Origen');
  // Waits for the list, because the check after it would pass on one not yet filled.
  await expect(page.locator('ion-modal .lista')).toContainText('Caja de ahorro');
  await sinElena();

  const suyas = app.asked('/').slice(antes);
  expect(suyas.map((request) => [request.url(), request.headers()['authorization'], request.postData()]).join('\n')).not.toMatch(deElena);
});
