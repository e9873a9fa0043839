/*
 * Drives the cheque screens from the menu to the requests that leave the application. One test
 * walks through the lists of received and issued cheques; the other follows a deposit made by two
 * users in a row. The operator imports both sides of a cheque and sends a deposit that still lacks
 * authorisation, then an administrator logs in, authorises a selection and searches the digitised
 * cheques. Both users pass through `aceptarTerminos` and must sign before they see any cheque.
 */
import { App, expect, test } from './app';

const png = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64');

async function importar(app: App, boton: string, mimeType = 'image/png', buffer = png): Promise<void> {
  // The wait for the file chooser starts before the tap, because the event could otherwise fire
  // while nobody listens.
  const [selector] = await Promise.all([app.page.waitForEvent('filechooser'), app.tap(boton)]);
  await selector.setFiles({ name: 'cheque', mimeType, buffer });
}

async function aceptarTerminos(app: App, dni: string, entrada: string): Promise<void> {
  await app.home(dni);
  await app.menu('Acceso a cheques electronicos', 'Cheques Físicos', 'Cheque Móvil', entrada);
  await app.page.getByLabel('He leído y acepto').check();
  await app.tap('Continuar');
}

test('each of the four lists opens from its summary, which is there on the way back', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Acceso a cheques electronicos', 'Cheques Físicos');
  // A row holds the group, the list, an amount on the summary and a text in the opened list. Two
  // rows share both texts, so only the screen title checked at the end tells their groups apart.
  for (const [grupo, lista, enResumen, enLista] of [
    ['Propios', 'Ingresados por Cámara', '$ 175.052,25', '51200312'],
    ['Propios', 'Rechazados', '$ 1.810,02', 'Sin fondos suficientes'],
    ['De Terceros', 'Pendientes de Acreditación', '$ 175.052,25', '51200312'],
    ['De Terceros', 'Rechazados', '$ 103.601,25', 'Defecto formal'],
  ]) {
    await app.tap(grupo, lista);
    await app.choose('Cuenta a consultar', 'Cuenta corriente');
    if (grupo === 'Propios') await page.getByRole('button', { name: 'Consultar', exact: true }).click();
    await app.tap('Ver Cheques');
    await expect(page.getByText(enLista)).toBeVisible();
    await app.tap('Volver atrás');
    await expect(page.getByText(enResumen)).toBeVisible();
    await app.tap('Volver atrás');
    await expect(app.screen(`Cheques ${grupo}`)).toBeVisible();
    await app.tap('Volver atrás');
  }
  // Four rounds may leave only four requests, so a summary that asked the bank again on the way
  // back would fail here.
  expect(app.asked('/privado/cheques/find')).toHaveLength(4);
});

test('an operator deposits a cheque from files, an administrator authorises it', { tag: '@android' }, async ({ app, page }) => {
  await aceptarTerminos(app, '20111222', 'Autorizar Operaciones');
  await page.getByLabel('Ingrese su contraseña.').fill('otra1234');
  await app.tap('Continuar');
  await app.alert('El dato ingresado para firmar es incorrecto.');
  await app.sign();
  await expect(page.getByText('Nro. de cheque 73000100')).toBeVisible();
  // The cheque awaited above proves that the list is drawn; without that wait, a count of zero
  // would also pass on an empty screen.
  await expect(app.button('Autorizar')).toHaveCount(0);

  await app.enter('banca.cheques.constituirdeposito', {});
  await app.choose('Tipo de Operación', 'Depósito de Cheque al Día');
  await app.choose('Cuenta de Depósito', 'Cuenta corriente');
  // The form normalises what is typed: 417 is sent as 00000417, and the whole part 0012 as 12.
  await page.getByLabel('Número de Cheque').fill('417');
  await page.getByLabel('parte entera').fill('0012');
  await page.getByLabel('parte decimal').fill('50');
  await app.checkAccessibility();
  await app.tap('Importar Cheque');
  await app.alert('PRESENTADO ELECTRÓNICAMENTE AL COBRO');
  // The bytes are the same picture as in the next import. Only the declared type differs, and that
  // alone must be enough for a refusal.
  await importar(app, 'Importar frente', 'image/gif');
  await expect(page.getByText('Solo se pueden seleccionar archivos de imagen')).toBeVisible();
  await importar(app, 'Importar frente');
  await importar(app, 'Importar dorso');
  await expect(page.getByAltText('Imagen del dorso')).toBeVisible();
  await app.back();
  await app.alert('desea abandonar la operación', 'No');
  await app.tap('Continuar');
  await expect(page.getByText('Verifique sus datos')).toBeVisible();
  await app.tap('Continuar');
  await expect(page.getByText('espera la autorización')).toBeVisible();
  const fotos = { fotoFrente: png.toString('base64'), fotoDorso: png.toString('base64') };
  expect(await app.sent('/privado/cheques/constituirDeposito')).toMatchObject({
    ...fotos, nroCheque: '00000417', tipoOp: 'alDia', montoParteEntera: '12', montoParteDecimal: '50', autorizado: false, fotoEnVivo: false,
  }); // prettier-ignore

  await app.open();
  await aceptarTerminos(app, '20555666', 'Autorizar Operaciones');
  await app.sign();
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  // This second click takes 73000100 out of the full selection. The rest gives two authorised
  // deposits and one refusal, so one failure must not stop the others.
  await page.getByRole('checkbox', { name: '73000100' }).click();
  await app.checkAccessibility();
  await app.tap('Autorizar');
  await expect(page.getByText('El depósito fue autorizado.')).toHaveCount(2);
  await expect(page.getByText('La imagen del cheque no es legible.')).toBeVisible();

  await app.tap('Volver a Cheques', 'Cheques Digitalizados');
  await app.choose('Cuenta de depósito', 'Cuenta corriente');
  const busqueda = '/privado/cheques/findDepositosGUV';
  await app.answer(busqueda, { status: 500 });
  await app.tap('Consultar');
  await app.alert('Momentáneamente');
  // Removes the failing answer set up above, so that the second query reaches the bank and finds
  // the deposit.
  await page.unroute(`**/vexobmbackend/api${busqueda}`);
  await app.tap('Consultar', '00000417');
  const detalle = page.getByRole('dialog');
  await expect(page.locator('ion-modal')).toContainText('Carla Ruiz');
  await expect(detalle).toBeVisible();
  expect((await app.download('Dorso')).name).toMatch(/^cheque_\d+_DORSO\.jpg$/);
});
