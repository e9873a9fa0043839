/*
 * Searches the log of operations through its filter and checks the rows, their order and their
 * details. `entrar` logs in and waits for the first rows; `elegirDias` then sets both ends of the
 * period, and each test adds its own conditions before it presses "Filtrar". Expected days are
 * counted from the demonstration bank's today with `dia`, so they move along with the calendar.
 */
import { Page } from '@playwright/test';
import { dia, formatDay } from '../demo/ground';
import { App, event, expect, test } from './app';

/**
 * The exact name matters for "Abrir filtro", which grows longer while a filter is active.
 * `elegirDias` asks for it without `exact` and so works in both cases.
 */
const boton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const importes = (page: Page) => page.locator('.registro-importe');

async function entrar(app: App, dni = '22111222'): Promise<void> {
  await app.home(dni);
  await app.menu('Acceso a tu registro de operaciones');
  await expect(app.page.getByText('Nro Op.').first()).toBeVisible();
}

/** Opens the filter and selects the longest period that it allows: PageUp and PageDown stop at the calendar's first and last day. */
async function elegirDias(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Abrir filtro' }).click();
  for (const [campo, tecla, flecha, elegido] of [
    ['Desde:', 'PageUp', 'Mes anterior', dia(-90)],
    ['Hasta:', 'PageDown', 'Mes siguiente', dia(0)],
  ]) {
    await page.getByRole('button', { name: campo }).click();
    // The locator is evaluated anew at each use, so it follows the one day that can take the
    // focus, from month to month.
    const cursor = page.locator('app-calendar [tabindex="0"]');
    while (await boton(page, flecha).isEnabled()) {
      // `isEnabled` answers at once. Waiting until the grid's label differs from this one ensures
      // that the loop judges the arrow of the new month, not of the old one.
      const mes = (await page.getByRole('grid').getAttribute('aria-label'))!;
      await boton(page, flecha).click();
      await expect(page.getByRole('grid')).not.toHaveAttribute('aria-label', mes);
    }
    await cursor.press(tecla);
    await cursor.click();
    await expect(page.getByRole('button', { name: campo })).toContainText(formatDay(elegido));
  }
}

test('the log is searched by days with a state, a type or amounts, and sorted both ways', async ({ app, page }) => {
  await entrar(app);
  await app.checkAccessibility();
  await elegirDias(page);
  // A period alone is not enough to search.
  await expect(boton(page, 'Filtrar')).toBeDisabled();
  await page.getByRole('button', { name: 'Estado de Operación' }).click();
  await page.getByPlaceholder('Buscar estado de operación').fill('anul');
  await expect(boton(page, 'Aceptada')).toBeHidden();
  await boton(page, 'Anulada').click();
  await boton(page, 'Filtrar').click();
  // A list of texts must match the rows in number and order, so this also proves that nothing else
  // was found.
  await expect(importes(page)).toHaveText(['$ 23.100,00']);

  await app.tap('Abrir filtro');
  await app.choose('Tipo de Operación', 'PAGO DE HABERES');
  // The answer is held back until `answer()` is called, which keeps the loading overlay on the
  // screen for the steps between.
  const { until, happen: answer } = event();
  await app.answer('/privado/operaciones/registro*', { until });
  await boton(page, 'Filtrar').click();
  await expect(page.locator('.cargando')).toBeVisible();
  // The loading overlay must also stop a button that is pressed with the keyboard.
  await page.getByRole('button', { name: 'Cerrar pantalla' }).press('Enter');
  // Nothing visible tells that a key press was ignored, so the test allows time for the filter to
  // close and then checks that it didn't.
  await page.waitForTimeout(500);
  await expect(boton(page, 'Filtrar')).toBeVisible();
  answer();
  await expect(page.getByText('No se encontraron operaciones para el filtro seleccionado.')).toBeVisible();

  await app.tap('Abrir filtro');
  await boton(page, 'Quitar').click();
  await elegirDias(page);
  // The amounts must be compared as numbers. As texts, "1001" would come before "250" and pass,
  // while the valid pair below, "999" and "18000", would be refused.
  await page.getByLabel('Monto desde').fill('1001');
  await page.getByLabel('Monto hasta').fill('250');
  await boton(page, 'Filtrar').click();
  await app.alert('El monto desde no debe superar al monto hasta');
  await page.getByLabel('Monto desde').fill('999');
  await page.getByLabel('Monto hasta').fill('18000');
  await boton(page, 'Filtrar').click();
  await expect(importes(page)).toHaveText(['$ 1.000,50', '$ 999,99', '$ 17.950,40']);
  await page.getByRole('button', { name: 'Ordenar por monto' }).click();
  // The first press sorts upwards, the second downwards. Sorted as text, 1.000,50 would come
  // before 999,99.
  await expect(importes(page)).toHaveText(['$ 999,99', '$ 1.000,50', '$ 17.950,40']);
  await page.getByRole('button', { name: 'Ordenar por monto' }).click();
  await expect(importes(page)).toHaveText(['$ 17.950,40', '$ 1.000,50', '$ 999,99']);
});

test('a number alone finds an old operation, which a look into the filter keeps; "Quitar" keeps the number', async ({ app, page }) => {
  const [antigua] = app.bank.operaciones.de(app.bank.habituales.lucia);
  const campo = page.getByLabel('Número de Operación');
  await entrar(app);
  await app.tap('Abrir filtro');
  await campo.fill(String(antigua.id));
  await boton(page, 'Filtrar').click();
  await expect(importes(page)).toHaveText(['$ 150.000,00']);

  await app.tap('Abrir filtro');
  // This number is typed but never applied: closing the filter must drop it and leave the rows as
  // they were.
  await campo.fill('7');
  await boton(page, 'Cerrar pantalla').click();
  await expect(campo).toBeHidden();
  await expect(importes(page)).toHaveText(['$ 150.000,00']);

  await app.tap('Abrir filtro');
  await boton(page, 'Quitar').click();
  await expect(page.getByText('ADELANTO DE CUPONES')).toBeVisible();
  // The exact name also shows that no filter is active: an active one would make the name longer.
  await boton(page, 'Abrir filtro').click();
  // The field shows the number of the last search, not the 7 that was given up.
  await expect(campo).toHaveValue(String(antigua.id));
});

// The browser's time zone must not shift the log. 15:30 in Buenos Aires is 18:30 in UTC and 3:30
// of the next day in Tokyo, where a conversion to local time would change even the date.
for (const timezoneId of ['America/Argentina/Buenos_Aires', 'UTC', 'Asia/Tokyo']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });
    test('a row and its detail read as in Buenos Aires', async ({ app, page }) => {
      await entrar(app);
      await page.getByText(`${formatDay(dia(-1))} 15:30:00`).click();
      // Here the list needs to match only some of the definitions, in this order.
      await expect(page.getByRole('definition')).toContainText([formatDay(dia(-1)), 'En procesamiento', 'Marta Gil']);
    });
  });
}

test('a full page of the log refers to the web banking', async ({ app, page }) => {
  await entrar(app, '34113001');
  await expect(page.getByText('Para mayor información diríjase a la Banca Internet.')).toBeVisible();
});

for (const [documento, path, status, dicho] of [
  ['Descargar comprobante', '/privado/documentos/generarPdf/?*', 400, 'Ocurrió un error en la descarga del comprobante'],
  ['Términos y condiciones', '/privado/plataformaComercio/consultaDocPdfVrq?*', 500, 'No fue posible obtener los Términos y Condiciones.'],
] as const) {
  test(`a failed download has its own text: ${documento}`, async ({ app, page }) => {
    // The failure is prepared before the log opens, so it is in place whenever the document is
    // requested.
    await app.answer(path, { status });
    await entrar(app);
    await boton(page, documento).first().click();
    await app.alert(dicho);
  });
}
