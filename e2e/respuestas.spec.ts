/*
 * Gives the application answers that are malformed, contradictory or refused and checks that the
 * customer still gets a usable screen or a clear reason. The routes are set before the login,
 * since most of the answers in question belong to it or follow from it.
 */
import { expect, test } from './app';

const EMPRESA = '20333444';

test('values that are not as expected cost the home no more than their line', async ({ app, page }) => {
  await page.route('**/login/v2', async (route) => {
    // The genuine answer is fetched and then altered, so the rest of the login stays valid.
    const answer = await (await route.fetch()).json();
    const aviso = { codigoComponente: 'saldos', periodicidad: 1 };
    const json = {
      ...answer,
      ultimoIngreso: { string: '26/12/2025 08:53' },
      cuitEmpresa: 30712345671,
      avisos: { nombre: 'verano', activo: true },
      cuentas: [...answer.cuentas, { id: '999', descripcionCorta: null, cuentaFormateada: null }],
      notificaciones: [
        { ...aviso, id: 1, descripcion: 'Sin tipo' },
        { ...aviso, id: 2, descripcion: 'Hay novedades', tipoNotificacion: { businessId: 'novedad' } },
      ],
    };
    await route.fulfill({ json });
  });
  await app.login(EMPRESA);
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.getByText('Último Ingreso: Viernes 26/12 8:53')).toBeVisible();
  // The notification without a type is left out, and the one after it still appears.
  await expect(page.getByRole('list', { name: 'Avisos' }).getByRole('listitem')).toHaveText(['Hay novedades']);
});

test("a login that is refused with status 200 tells the bank's reason", async ({ app, page }) => {
  // The reason arrives with an HTML entity, which has to be shown as the letter "ó".
  await app.answer('/login/v2', { status: 200, body: { errorCode: '12', errorMessage: 'Adhesi&oacute;n suspendida' } });
  await app.login(EMPRESA);
  await expect(page.locator('ion-alert')).toContainText('Adhesión suspendida');
});

test('a time-out whose logout is refused ends in one logout and one alert', async ({ app, page }) => {
  // The clock must be replaced before the application sets its timers, or the jump of 31 minutes
  // would not reach them.
  await page.clock.install();
  let logouts = 0;
  await page.route('**/privado/logout', (route) => {
    logouts++;
    return route.fulfill({ status: 403, json: { codigoError: 101 } });
  });
  await app.login(EMPRESA);
  await expect(app.screen('Cuentas')).toBeVisible();
  await page.clock.fastForward('31:00');
  await expect(page.locator('ion-alert')).toContainText('Su sesión ha caducado');
  // Two more seconds give a second logout or alert the chance to appear before the count.
  await page.clock.runFor(2000);
  await app.dismiss();
  expect(logouts).toBe(1);
});

test('a screen that can not be built has a way out', async ({ app, page }) => {
  await app.home(EMPRESA);
  await app.enter('banca.transferencias.detalleMismoBanco', { confirmacion: {} });
  await expect(page.getByText('Momentáneamente no se puede acceder')).toBeVisible();
  // `splice` takes the expected error out of the list while comparing it.
  expect(app.errors.splice(0)).toEqual(['Unexpected error TypeError']);
  await app.tap('Volver atrás');
  await expect(app.screen('Cuentas')).toBeVisible();
});
