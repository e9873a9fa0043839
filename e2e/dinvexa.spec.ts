/*
 * Orders cash withdrawals in two ways: as a logged-in customer, whose order ends on a PIN, and as
 * anyone from the public side, with pictures of a document. `emitir` is the stretch that a new
 * order and a repeated one share, from the account to the PIN, so the recipient must be settled
 * before it is called. The public request needs no login and ends with its data sent to the bank.
 */
import { App, expect, test } from './app';

async function emitir(app: App): Promise<void> {
  await app.choose('Cuenta Origen', 'Caja de ahorro en pesos');
  await app.choose('Monto', '5.000,00');
  // An address with "ñ" is refused, and the button stays disabled until a plain one replaces it.
  await app.page.getByLabel('dirección de email').fill('muñoz@correo.com');
  await expect(app.button('Continuar')).toBeDisabled();
  await app.page.getByLabel('dirección de email').fill('rosa@correo.com');
  await app.tap('Continuar');
  await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
  await app.tap('Continuar');
  await app.sign();
  await app.activate();
  // The expected PIN is the last eight characters of the latest console message, so nothing else
  // may be logged between its arrival and this line.
  const pin = app.page.getByText(app.console.at(-1)!.slice(-8));
  await expect(pin).toBeVisible();
  // The letters are doubled in size and the rectangles counted. Inline text has one rectangle for
  // each line that it fills, so 2 would mean that the PIN had been broken in two.
  const renglones = await pin.evaluate((pin) => {
    pin.style.fontSize = `${2 * parseFloat(getComputedStyle(pin).fontSize)}px`;
    return pin.getClientRects().length;
  });
  expect(renglones, 'in the largest letters of a phone').toBe(1);
}

test('a new order and a repeated one end on their PIN, with or without the receipt’s record', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'De dinvexa', 'Nueva Orden de Extracción');
  await page.getByLabel('Número de documento').fill('30123456');
  await page.getByLabel('Anotación Personal').pressSequentially('Para Juan');
  await app.checkAccessibility();
  await emitir(app);
  await expect(page.getByText('DNI 30123456')).toBeVisible();

  // From now on the receipt's record cannot be fetched, and the second order must still reach its
  // PIN.
  await app.answer('/privado/operaciones/findComprobante/*', { status: 500 });
  await app.tap('Otra orden');
  // The note was typed with a space and is kept without it.
  await expect(page.getByRole('heading', { name: 'ParaJuan' })).toBeVisible();
  await app.button('Crear orden').last().click();
  await emitir(app);
  // The document and the note are those of the earlier order that was repeated, not those typed
  // for the first one.
  expect(await app.sent('/privado/dinvexa/generarDinvexa')).toMatchObject({
    tipoDocumento: 'LC',
    numeroDoc: '4567890',
    anotacionPersonal: 'Tía Rosa',
  });
  await app.tap('Otra orden');
  await expect(app.screen('Dinvexa')).toBeVisible();
});

test('anybody asks for a withdrawal with two pictures of a document', async ({ app, page }) => {
  const fotografiar = async (boton: string) => {
    // Both promises start together, so the listener is in place before the tap opens the file
    // chooser.
    const [selector] = await Promise.all([page.waitForEvent('filechooser'), app.tap(boton)]);
    await selector.setFiles('demo/features/aviso.png');
  };
  await expect(app.button('Ingresar')).toBeVisible();
  await app.open('#/retiro-dinero-detalle');
  await fotografiar('Digitalizar frente');
  await fotografiar('Digitalizar dorso');
  // The front is taken a second time, which shows that a picture can be replaced before going on.
  await fotografiar('de nuevo el frente');
  await app.tap('Continuar');

  await app.choose('Tipo Documento', 'LIBRETA DE ENROLAMIENTO');
  await app.choose('Provincia', 'Santa Fe');
  await app.choose('Compañía', 'Claro');
  await app.choose('Importe a Retirar', '10.000,00');
  // The keys are the labels on the form, and the loop below fills the fields by them.
  const campos = {
    'Número de Documento': '7654321', 'Apellido y Nombre': 'Gil Marta', Domicilio: 'Moreno', Localidad: 'Rosario', 'Código Postal': '2000',
    'Correo electrónico': 'marta@correo.com', 'Código del celular': '341', 'Número del celular': '4445566',
  }; // prettier-ignore
  for (const [campo, valor] of Object.entries(campos)) await page.getByLabel(campo).fill(valor);
  await app.checkAccessibility();
  await app.tap('Continuar', 'Editar', 'Volver atrás');
  // Declining to leave must keep the form as it was, which the amount chosen earlier proves.
  await app.alert('abandonar la operación', 'No');
  await expect(app.button('Importe a Retirar')).toContainText('10.000,00');
  await app.tap('Continuar', 'Enviar');
  await expect(page.getByText('Solicitud de orden de extracción realizada.')).toBeVisible();
  // The document number and the area code go out as numbers, while the amount goes as text with
  // two decimals.
  expect(await app.sent('/publico/retirodinero/altaSolicitudOde')).toMatchObject({
    tipoDoc: 'PE', numeroDocumento: 7654321, calleAltura: '', celArea: 341, importe: '10000.00', idImporte: 2, dniFrente: expect.stringMatching(/^\/9j\//),
  }); // prettier-ignore
});
