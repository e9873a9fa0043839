/*
 * Adds, changes and removes contacts, and compares the requests sent to the bank with what the
 * customer entered. The helpers follow the order of the screens: `entrar` opens the list,
 * `darDatos` fills in what the bank lacks about a person, and `darCelular` gives the number and
 * ends with `firmar`. As `firmar` returns to the list, one test can chain several operations.
 */
import { App, expect, test } from './app';

async function entrar(app: App, dni: string): Promise<void> {
  await app.home(dni);
  await app.menu('Celulares Whatsapp', 'Contacto Oficial');
}

/**
 * Signs, waits for the given success text and goes back. The text is checked before leaving, as it
 * belongs to the result screen.
 */
async function firmar(app: App, exito: string): Promise<void> {
  await app.sign();
  await expect(app.page.getByText(exito)).toBeVisible();
  await app.tap('Volver a celular whatsapp');
}

/**
 * Needs the phone form open, and resolves to the body of the request for the new contact. Eight
 * digits are typed but `4445566` is sent: with the area code 341 there is room for seven, and the
 * last one is ignored.
 */
async function darCelular(app: App): Promise<unknown> {
  await app.page.getByPlaceholder('Área').fill('341');
  await app.page.getByLabel('Número de celular').pressSequentially('44455667');
  await app.choose('Relación', 'Empleado');
  await app.choose('Operatoria', 'Cheques');
  await app.tap('Siguiente', 'Aceptar');
  await firmar(app, 'Se actualizo el celular whatsapp exitosamente');
  return app.sent('/privado/celularesWhatsApp/firmar/solicitarAlta');
}

/**
 * Presses no button at the end, because an operator continues with “Agregar” and a new contact
 * with “Siguiente”.
 */
async function darDatos(app: App, cuit: string): Promise<void> {
  await app.page.getByLabel('CUIT/CUIL').fill(cuit);
  await app.page.getByLabel('Correo electrónico').fill('ema@correo.com');
  await app.choose('Género', 'Femenino');
}

test('an operator whom the bank knows, one whom it does not, and a new contact are added', async ({ app, page }) => {
  await entrar(app, '20333444');
  await app.checkAccessibility();
  await app.choose('Operadores', 'Carla Ruiz');
  expect(await darCelular(app)).toMatchObject({
    operadorId: '20555666',
    ddi: '54',
    nroTelefono: '4445566',
    aceptaNotificaciones: true,
    correo: null,
  });

  await app.choose('Operadores', 'Ana Sosa');
  await darDatos(app, '20111111112');
  await app.tap('Agregar');
  await app.alert('El CUIT no corresponde al documento.', 'Ok');
  // After the refusal the form keeps the email and the gender, so correcting the CUIT is enough.
  await page.getByLabel('CUIT/CUIL').fill('27201112224');
  await app.tap('Agregar');
  // `toMatchObject` tells text from numbers: for an operator the CUIT travels as text and the
  // document as a number, while for the new contact below both are numbers.
  expect(await darCelular(app)).toMatchObject({ cuitcuil: '27201112224', dni: 20111222, genero: 'F', aceptaNotificaciones: false });

  await app.tap('+ Agregar Contacto');
  await page.getByLabel('Núm. Documento').fill('28765432');
  await expect(page.getByText('ya tiene un celular cargado')).toBeVisible();
  for (const [campo, valor] of Object.entries({ Nombre: 'Ema', Apellido: 'Gil', 'Núm. Documento': '30123456' }))
    await page.getByLabel(campo).fill(valor);
  await app.choose('Tipo de documento', 'Pasaporte Visado');
  await darDatos(app, '27301234560');
  await app.tap('Siguiente');
  expect(await darCelular(app)).toMatchObject({
    cuitcuil: 27301234560,
    dni: 30123456,
    tipoDoc: '09',
    nacionalidad: 'AR',
    operadorId: null,
  });
  // The three contacts share one number: 54, 341 and the last digits, 566, with the middle hidden.
  await expect(page.getByText('54341****566')).toHaveCount(3);
});

test('a contact abroad keeps its country when it is changed, and another is removed', async ({ app, page }) => {
  await entrar(app, '20555666');
  await app.tap('Modificar a Inés');
  await expect(page.getByText('Uruguay (+598)').first()).toBeVisible();
  await app.choose('Relación', 'Titular');
  await app.tap('Modificar', 'Aceptar');
  await firmar(app, 'Se actualizo');
  // Only the relation was changed. The country code and the operation must return as they were.
  expect(await app.sent('/privado/celularesWhatsApp/firmar/solicitarModificacion')).toMatchObject({
    ddi: '598',
    relacion: 'TI',
    operatoria: '1',
  });

  await app.tap('Eliminar a Omar');
  await app.alert('el número celular de Omar 541145550101?');
  await firmar(app, 'Se elimino el celular whatsapp de Omar 5411****0101');
  // Seeing another contact first proves that the list is drawn, without which the absence below
  // would mean nothing.
  await expect(page.getByText('Julián Duarte')).toBeVisible();
  await expect(page.getByText('Omar Prieto')).toBeHidden();
});

test('a contact whose number was stored as it is dialled can be changed in all else', async ({ app }) => {
  await app.home('20333444');
  // The area code has its 0 and the number its 15. Both must be sent back untouched, as the
  // customer did not edit them.
  const telefono = { ddi: '54', codigoArea: '011', nroTelefono: '1512345678' };
  await app.enter('banca.celular.modificar', { cambio: { contacto: { id: 1 }, telefono: { ...telefono, aceptaNotificaciones: true } } });
  await app.choose('Relación', 'Empleado');
  await app.choose('Operatoria', 'Cheques');
  await app.tap('Modificar', 'Aceptar');
  expect(await app.sent('/privado/celularesWhatsApp/firmar/solicitarModificacion')).toMatchObject(telefono);
});
