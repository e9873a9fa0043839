/*
 * Walks through the requests a customer can make for cheque books, people who collect them, dollar
 * accounts and custody accounts, as a person, as a company and as an operator without the right to
 * sign. The small helpers fill a form and stop before it is sent, so that each test chooses how it
 * goes on: by signing, or by sending it to others for signature. The results are checked on the
 * screen, in the body of the request and in the demo bank's own data, which the tests read
 * directly.
 */
import { comitentes } from '../demo/features/inversiones/comitentes';
import { App, expect, test } from './app';

const chequesFisicos = (app: App, entrada: string) => app.menu('Acceso a cheques electronicos', 'Cheques Físicos', entrada);
const abrirComitente = (app: App) => app.menu('Acceso a tus Inversiones', 'Menú contextual', 'Solicitud Cuenta Comitente');
const corriente = 'Cuenta corriente en pesos';

/** Confirms and signs a request and, for a company, activates it. */
async function confirmar(app: App): Promise<void> {
  // Has to come before the tap: the form before it is also left with a button named 'Continuar',
  // so for a person a hasty tap could land on the form again.
  await expect(app.page.getByText('Verifique sus datos')).toBeVisible();
  await app.tap(app.usuario.tipo === 'persona' ? 'Continuar' : 'Firmar');
  await app.sign();
  await app.activate();
}

async function pedirChequera(app: App, tipo: string): Promise<void> {
  await app.choose('Solicitud de Cuenta', corriente);
  await app.choose('Tipo de Chequera', tipo);
  await app.tap('Continuar');
}

/**
 * Leaves the form filled but not sent. The button that follows depends on who is logged in:
 * 'Continuar', 'Firmar' or 'Enviar a la firma'.
 */
async function llenarComitente(app: App): Promise<void> {
  await abrirComitente(app);
  await app.choose('Asociar a Cuenta', corriente);
  await app.choose('Correo electrónico de verificación', '@correo.example');
  await app.page.getByLabel('Acepto expresamente').check();
}

// Makes two tests. The key goes into the title and also decides below which button sends the
// custody form.
for (const [quien, dni] of Object.entries({ person: '30333444', company: '22111222' })) {
  test(`a ${quien} names and removes a collector, and asks for both cheque books and a custody account`, async ({ app, page }) => {
    await app.home(dni);
    await chequesFisicos(app, 'Autorizados a Retirar Chequeras');
    await app.choose('Cuenta: Seleccione', corriente);
    await page.getByLabel('Nombre y Apellido').fill('Marta Gil');
    await page.getByLabel('Nro Documento').fill('20000001');
    await app.choose('Tipo de documento', 'Documento Nacional');
    await app.tap('Agregar');
    await confirmar(app);
    await app.tap('Volver');
    // The account has to be chosen again after the return before the new collector can be seen and
    // removed.
    await app.choose('Cuenta: Seleccione', corriente);
    await expect(page.getByText('DNI 20000001')).toBeVisible();
    await app.tap('Eliminar');
    await confirmar(app);
    expect(await app.sent('/privado/retiroChequera/generarAutorizado')).toMatchObject({ accion: 'BAJA', apellidoNombre: 'Marta Gil' });

    await chequesFisicos(app, 'Solicitud de Chequeras Físicas');
    await pedirChequera(app, 'Cheques comunes');
    await confirmar(app);
    await expect(app.screen('Solicitud Finalizada')).toBeVisible();

    await app.menu('Acceso a cheques electronicos', 'Cheques Electrónicos', 'Consulta y Gestión', 'Solicitud de Chequera Digital');
    await pedirChequera(app, 'x 200');
    await confirmar(app);
    await app.tap('Ir a otra solicitud');
    await expect(app.screen('Solicitud de Chequera Digital')).toBeVisible();
    await app.tap('Cancelar');

    await llenarComitente(app);
    // This form goes straight on to signing, so `confirmar`, which first waits for 'Verifique sus
    // datos', would not fit here.
    await app.tap(quien === 'person' ? 'Continuar' : 'Firmar');
    await app.sign();
    await app.activate('Su cuenta comitente ha sido creada con éxito.');
    await expect(app.button('Vincular cuentas')).toBeVisible();
    // Asks the demo bank's data, not the screen, so a success message without a stored account
    // would fail.
    expect(comitentes(app.usuario.cliente)).toHaveLength(3);
  });
}

test('an operator who can’t sign sends a cheque book, a collector and a custody account for signature', async ({ app, page }) => {
  const enviar = async () => {
    await app.tap('Enviar a la firma');
    await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  };
  await app.home('20111222');
  await chequesFisicos(app, 'Solicitud de Chequeras Físicas');
  await pedirChequera(app, 'Formulario continuo');
  await app.tap('Editar');
  await expect(page.getByText('Raul Ledesma')).toBeVisible();
  await app.checkAccessibility();
  // The form has been shown twice by now, before and after 'Editar', yet its types were requested
  // once.
  expect(app.asked('/privado/solicitud/gettipos')).toHaveLength(1);
  await app.tap('Continuar');
  await enviar();

  await chequesFisicos(app, 'Autorizados a Retirar Chequeras');
  await app.choose('Cuenta: Seleccione', corriente);
  await app.tap('Eliminar');
  await enviar();
  // Here the missing signature is the boolean false, while the custody request below says it with
  // the string 'n'.
  expect(await app.sent('/privado/retiroChequera/generarAutorizado')).toMatchObject({ conFirma: false, apellidoNombre: 'Ana Sosa' });

  await llenarComitente(app);
  await enviar();
  expect(await app.sent('/privado/solicitud/solicitarCuenta')).toEqual({
    idCuenta: app.usuario.cuentas[0].id, conFirma: 'n', tipo: '2', mail: 'cliente20111222@correo.example',
  }); // prettier-ignore
});

test('a person asks for a dollar account with the one account that will do, and types an address for custody', async ({ app, page }) => {
  const { cuentas } = await app.home('31100004');
  // Relies on the order of this customer's accounts: the first will do, the second is under an
  // embargo, the third is inactive. The inactive one can't be tapped, whereas the second can and
  // is refused with an alert.
  const [apta, embargada, inactiva] = cuentas.map(({ cuentaFormateada }) => cuentaFormateada);
  await app.tap('Menú contextual', 'Solicitud Caja Ahorro Dólar', 'Cuenta Origen a Asociar');
  await expect(app.button(inactiva)).toBeDisabled();
  await app.tap(embargada);
  await app.alert('La cuenta registra un embargo');
  await app.choose('Cuenta Origen a Asociar', apta);
  expect((await app.download('Ver términos y condiciones')).name).toBe('CondicionesAplicables.pdf');
  await page.getByLabel('Declaro conocer').check();
  await app.tap('Continuar');
  await app.sign();
  await app.activate();
  // The array received at login is the bank's own, so the account just opened appears at its end
  // without another login.
  expect(cuentas.at(-1)).toMatchObject({ descripcionCorta: 'CAU$S', sinVincular: true });

  await abrirComitente(app);
  await app.choose('Asociar a Cuenta', apta);
  await page.getByLabel('Acepto expresamente').check();
  // An address that ends in a dot keeps the button disabled; with 'com' added, the form can be
  // sent.
  await page.getByLabel('Correo electrónico de verificación').fill('hernan@correo.');
  await expect(app.button('Continuar')).toBeDisabled();
  await page.getByLabel('Correo electrónico de verificación').fill('hernan@correo.com');
  await app.checkAccessibility();
  // Must be set before the tap that sends the request. The text of the bank's refusal is expected
  // on the screen word for word.
  await app.answer('/privado/solicitud/solicitarCuenta', {
    status: 400,
    body: { errorCode: -1, errorMessage: 'Ya tiene una en trámite.' },
  });
  await app.tap('Continuar');
  await expect(page.getByText('Ya tiene una en trámite.')).toBeVisible();
});

test('who owes the economic census is told so, and led back to the investments', async ({ app, page }) => {
  await app.home('17384603');
  await abrirComitente(app);
  await expect(page.getByText('Debe presentar el certificado del Censo')).toBeVisible();
  await app.tap('Volver');
  await expect(app.screen('Inversiones')).toBeVisible();
});
