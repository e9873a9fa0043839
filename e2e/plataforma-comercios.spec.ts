/*
 * Follows three customers through the merchants' area: one reads and filters settlements, one
 * signs an advance on coupons, and one without merchants asks to join. Each test logs in with its
 * own number, enters by the same menu item and works through the screens in order, so a step
 * relies on the screen that the step before left open. Besides the screen, the tests check
 * downloaded files and the requests that the application sent.
 */
import { App, expect, test } from './app';

const COMERCIOS = 'Acceso a Plataforma de Comercios';

test('settlements are followed from the list to one of them, filtered and saved', { tag: '@telefono' }, async ({ app, page }) => {
  await app.home('30111222');
  await app.menu(COMERCIOS);
  await expect(page.locator('app-menu button')).toHaveCount(1);
  await app.tap('Acreditaciones', 'Continuar', 'Ver más');
  await expect(app.button('Ver más')).toBeHidden();
  await app.checkAccessibility();

  await app.tap('Filtrar acreditaciones');
  // Chooses a period but leaves both dates empty, which the filter must answer with the alert.
  await page.getByLabel('Elegir las fechas').check();
  await page.getByRole('button', { name: 'Filtrar', exact: true }).click();
  await app.alert('Debes completar ambas fechas');
  // Drops the period without dates before the filter by processor is tried.
  await app.tap('Limpiar filtros');
  await page.locator('summary', { hasText: 'Procesadoras' }).click();
  // The label can match more than one box, and Playwright refuses to check an ambiguous locator,
  // hence `first`.
  await page.getByLabel('Cabal', { exact: true }).first().check();
  await page.getByRole('button', { name: 'Filtrar', exact: true }).click();
  await app.tap('Descargar acreditaciones');
  // Wait until the sheet hides this button: `download('Descargar')` would find it too.
  await expect(app.button('Descargar acreditaciones')).toBeHidden();
  const archivo = await app.download('Descargar');
  expect(archivo).toMatchObject({ name: 'Detalle-acreditaciones.csv', text: expect.stringContaining('Fecha;Liquidacion;') });
  // The file must be asked for with the filter that is set on the screen, here Cabal alone.
  expect(await app.sent('/privado/plataformaComercio/generarCsv')).toMatchObject({
    flag: 6,
    procesadoras: [{ nombre: 'Cabal', marca: 1 }],
  });
  await app.tap('Cerrar pantalla');

  // With the filter the first entry counts 1 settlement; once the filter is cleared at the end of
  // the test, it counts 2.
  const linea = app.button('1 liquidacion').first();
  await expect(linea).toContainText('41.040,00');
  await linea.click();
  await expect(page.locator('app-importes-liquidados')).toContainText('41.040,00');
  await app.tap('# Liquidación 90500');
  expect((await app.download('Compartir resumen')).text).toContain('41.040,00');
  await app.tap('Volver atrás', 'Modificar');
  await page.locator('summary', { hasText: 'Procesadoras' }).click();
  // The filter must survive the way into a settlement and back.
  await expect(page.getByLabel('Cabal', { exact: true }).first()).toBeChecked();
  await app.tap('Limpiar filtros');
  await page.getByRole('button', { name: 'Filtrar', exact: true }).click();
  await app.tap('Cerrar modal de bienvenida');
  await expect(app.button('2 liquidaciones').first()).toBeVisible();
  // localStorage keeps strings only, so the count is compared as text.
  expect(await page.evaluate(() => localStorage.getItem('modalCount'))).toBe('2');
});

/**
 * Fills in one line of the advance. Without `comercio` the merchant's field is left as it is. The
 * last wait makes sure that the line was accepted, so the caller can add or remove another at
 * once.
 */
async function agregarLinea(app: App, adquirente: string, monto: string, comercio?: string): Promise<void> {
  await app.choose('Adquirente', adquirente);
  if (comercio) await app.choose('Comercio:', comercio);
  await app.page.getByRole('textbox', { name: 'Monto' }).fill(monto);
  await app.tap('Continuar');
  await expect(app.button('Vincular otro comercio')).toBeVisible();
}

test('an advance on the coupons of two merchants is signed, and then reads as active', async ({ app, page }) => {
  await app.home('20333444');
  await app.menu(COMERCIOS, 'Pago Anticipado de Cupones', 'Continuar');
  await expect(page.getByRole('heading', { name: 'Ejemplo de cálculo' })).toBeVisible();
  await app.tap('Continuar', 'Solicitá el adelanto');
  await app.choose('Cuenta:', 'Cuenta corriente');
  await agregarLinea(app, 'Fiserv', '2000000');
  await app.tap('Vincular otro comercio');
  await agregarLinea(app, 'Cabal', '1500000', '48200100');
  // The lines of 2,000,000 and 1,500,000 together block the button. After the second is removed
  // and added again with 500,000, the sum is 2,500,000 and the test can go on.
  await expect(app.button('Continuar')).toBeDisabled();
  await app.tap('Eliminar comercio 48200100');
  await app.alert('¿Desea eliminar el comercio 48200100?', 'Eliminar');
  await app.tap('Vincular otro comercio');
  await agregarLinea(app, 'Cabal', '500000', '48200100');
  await app.checkAccessibility();
  await app.tap('Continuar');
  await page.getByLabel('Acepto en forma expresa').check();
  await app.tap('Firmar');
  await app.sign();
  await app.activate();
  expect((await app.download('PDF Condiciones')).name).toBe('TerminosYCondicionesVRQ.pdf');
  // Takes the same way in as at the start, which must now end at the active service instead of a
  // new request.
  await app.tap('Volver al Menú', 'Pago Anticipado de Cupones', 'Omitir');
  await expect(page.getByText('Ya tenés el servicio activo')).toBeVisible();
});

test('a company without merchants asks to join, and opens the portal', async ({ app, page }) => {
  await app.home('22550001');
  await app.menu(COMERCIOS, 'Pago Anticipado de Cupones', 'Omitir', 'Solicitar Adhesión', 'Volver al menú', 'Paxumo');
  // Waiting for the new page has to begin before the tap, or a page that opens quickly would be
  // missed.
  const [portal] = await Promise.all([page.context().waitForEvent('page'), app.tap('Acceder a Mi Portal')]);
  await expect(portal.getByRole('heading')).toHaveText('Portal Paxumo');
  // `toEqual` also fails on additional fields, unlike `toMatchObject`.
  expect(await app.sent('/privado/plataformaComercio/sendMail')).toEqual({ tieneComercio: 'NO' });
});
