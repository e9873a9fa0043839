/*
 * Covers bills, payment slips and top-ups, together with the adhesions behind them, for persons,
 * companies and operators. Rows are found by their visible text and their buttons are pressed
 * within them; firmar then carries a payment from the summary to its receipt. The balance is read
 * in the demo bank, in cents, before a payment and again after it. Two loops repeat the same steps
 * for other users or currencies, so the helpers absorb the differences between them.
 */
import { CONTADOR } from '../demo/features/vep';
import { formatCents, formatDay, hoy } from '../demo/ground';
import { App, expect, test } from './app';

/**
 * Sign-in numbers, in this order: a person, a company's signer and an operator who sends payments
 * for signature.
 */
const [elena, bruno, ana] = ['30111222', '20333444', '20111222'];
const menu = 'Acceso a tus pagos y compras';
const caja = 'Caja de ahorro en pesos';

const fila = (app: App, texto: string) => app.page.locator('main li').filter({ hasText: texto });
const tapEn = (app: App, texto: string, boton: string) => fila(app, texto).getByRole('button', { name: boton }).click();
const ver = (app: App, ...textos: string[]) => Promise.all(textos.map((texto) => expect(app.page.locator('main')).toContainText(texto)));
/**
 * Gives the balance of the signed-in user at the moment of the call. The number does not follow
 * later changes, so a test keeps one from before the payment.
 */
const saldo = (app: App, tipo: string) => app.usuario.cuentas.find(({ descripcionCorta }) => descripcionCorta === tipo)!.saldo;

/**
 * Goes back one screen per title and waits for each before the next tap, so two quick taps cannot
 * hit the same screen.
 */
async function volver(app: App, ...titulos: string[]): Promise<void> {
  for (const titulo of titulos) {
    await app.tap('Volver atrás');
    await expect(app.screen(titulo)).toBeVisible();
  }
}

/**
 * The menu opens in a sheet outside the row, so its button is looked up on the whole page.
 */
async function accion(app: App, adhesion: string, boton: string): Promise<void> {
  await tapEn(app, adhesion, 'Abrir menú contextual');
  await app.tap(boton);
}

/**
 * Expects eleven digits without hyphens: '20000000000' is typed as 20, 00000000 and 0.
 */
async function escribirCuit(app: App, cuit: string): Promise<void> {
  await app.page.getByLabel('primeros dos dígitos').fill(cuit.slice(0, 2));
  await app.page.getByLabel('siguientes ocho dígitos').fill(cuit.slice(2, 10));
  await app.page.getByLabel('último dígito').fill(cuit.slice(10));
}

async function elegirEmpresa(app: App, rubro: string, empresa: string): Promise<void> {
  await app.choose('Rubro:', rubro);
  await app.choose('Empresa:', empresa);
  await app.tap('Continuar');
}

/** Confirms, signs and activates a payment, then checks the details and the receipt on the result screen. */
async function firmar(app: App, boton: string, ...detalle: string[]): Promise<void> {
  await ver(app, 'Verifique sus datos');
  // A person confirms with the button named by the caller, while a company's user finds 'Firmar'
  // there. Signature and activation are then the same for both.
  await app.tap(app.usuario.tipo === 'persona' ? boton : 'Firmar');
  await app.sign();
  await app.activate();
  await ver(app, ...detalle);
  expect((await app.download('Generar comprobante')).text).toContain('Comprobante de operación');
}

for (const [quien, dni] of [
  ['a person', elena],
  ['a company', bruno],
]) {
  test(`${quien} pays a bill in pesos and the bank's own card in dollars`, async ({ app }) => {
    await app.home(dni);
    const [pesos, dolares] = [saldo(app, 'CA$'), saldo(app, 'CAU$S')];
    await app.menu(menu, 'Acceso a sus pagos de servicios');
    await ver(app, 'XXXX-XXXX-XXXX-4821');
    await app.checkAccessibility();
    await tapEn(app, 'Energía del Litoral', 'Pagar');
    await app.choose('Cuenta a Debitar', caja);
    await app.tap('Continuar');
    await firmar(app, 'Continuar', 'Energía del Litoral', '$ 18.450,75');
    await app.tap('Volver');

    await tapEn(app, 'Cabal Banco Orvalenta', 'Pagar');
    await app.choose('Cuenta a Debitar', 'Caja de ahorro en dólares');
    await app.page.getByLabel('parte entera').fill('120');
    await app.page.getByLabel('parte decimal').fill('50');
    await app.tap('Continuar', 'Editar');
    // Going back to edit must keep the amount; it is not typed again before the payment goes on.
    await expect(app.page.getByLabel('parte entera')).toHaveValue('120');
    await app.tap('Continuar');
    await firmar(app, 'Continuar', 'XXXX-XXXX-XXXX-4821', 'U$S 120,50');
    await app.tap('Volver');
    await ver(app, 'Rentas Municipales');
    await expect(fila(app, 'Energía del Litoral')).toHaveCount(0);
    expect([saldo(app, 'CA$'), saldo(app, 'CAU$S')]).toEqual([pesos - 1_845_075, dolares - 12_050]);
    // Two payments and two returns to the list, yet this was asked once.
    expect(app.asked('/privado/cargaVirtual/tarjeta')).toHaveLength(1);
  });

  test(`${quien} pays a slip in each currency, and tops up a phone`, async ({ app }) => {
    await app.home(dni);
    await app.menu(menu);
    // In cents: 48.250,00 pesos and 320,00 dollars. With 'as const' each column keeps its own
    // type, so importe is a number in the sums below and not a string or number.
    for (const [volante, cuenta, tipo, importe] of [
      ['IVA', caja, 'CA$', 4_825_000],
      ['Derechos de importación', 'Caja de ahorro en dólares', 'CAU$S', 32_000],
    ] as const) {
      const antes = saldo(app, tipo);
      await app.tap('Acceso a los pagos de VEP');
      await app.tap('Consulta y Pago de VEP', 'Generados para su Usuario', 'Pagos Pendientes');
      await fila(app, volante).first().getByRole('button', { name: 'Pagar' }).click();
      await app.choose('Cuenta a Debitar', cuenta);
      await app.tap('Continuar', 'Editar', 'Continuar');
      // The first two characters of the type are cut to leave the currency: 'CAU$S' gives 'U$S'.
      // The result screen must also show the balance left, worked out from the one read before the
      // payment.
      await firmar(app, 'Continuar', `${tipo.slice(2)} ${formatCents(importe)}`, formatCents(antes - importe));
      await app.tap('Volver');
    }

    const antes = saldo(app, 'CA$');
    await app.tap('Acceso a carga virtual');
    await elegirEmpresa(app, 'Telefonía prepaga', 'Onda Móvil');
    await tapEn(app, 'Mi celular', 'Cargar');
    await app.choose('Monto', '$ 1.500,00');
    await app.choose('Cuenta a Debitar', caja);
    await app.tap('Continuar', 'Editar', 'Continuar');
    await ver(app, '$ 1.500,00');
    await firmar(app, 'Cargar', 'Onda Móvil', '1154846937');
    expect(saldo(app, 'CA$')).toBe(antes - 150_000);
  });
}

test('an operator sends each kind for signature, and only consults the adhesions', async ({ app }) => {
  // Starts on a payment form and ends by leaving the result with 'Volver', so the three kinds
  // differ mainly in how their form is reached.
  const enviar = async () => {
    await app.choose('Cuenta a Debitar', caja);
    await app.tap('Continuar', 'Enviar a la firma');
    await ver(app, 'La operación fue enviada a la firma.');
    await app.tap('Volver');
  };
  await app.home(ana);
  await app.tap('Servicios');
  await tapEn(app, 'Energía del Litoral', 'Pagar');
  await enviar();
  await app.page.getByRole('tab', { name: 'Consulta', exact: true }).click();
  await tapEn(app, 'Quinta', 'Abrir menú contextual');
  // The exact list shows that an operator has no entries for editing the note or for removal; the
  // person's test further down uses both.
  await expect(app.page.locator('ion-modal .fila')).toHaveText(['Ver Pagos Efectuados']);
  await app.tap('Ver Pagos Efectuados');
  await expect(app.page.getByText('No posee pagos efectuados para este servicio')).toBeAttached();
  await app.tap('Cerrar pantalla de pagos');
  await volver(app, 'Pagos y Recargas');

  await app.tap('Acceso a los pagos de VEP', 'Consulta y Pago de VEP', 'Generados para Terceros');
  await app.choose('Seleccione un contribuyente', 'Taller Norte');
  await app.tap('Pagos Pendientes');
  await tapEn(app, 'Monotributo', 'Pagar');
  await enviar();

  await app.tap('Acceso a carga virtual');
  await elegirEmpresa(app, 'Transporte', 'Tarjeta Sube');
  await tapEn(app, 'Colectivo', 'Cargar');
  await app.page.getByLabel('parte entera').fill('2000');
  await enviar();
  // The user's last three operations, in the order sent: bill, slip, top-up. Type and state are
  // joined in one text so that a single comparison covers both.
  const enviadas = app.bank.operaciones.de(app.usuario).slice(-3);
  expect(enviadas.map(({ tipo, estado }) => `${tipo} ${estado}`)).toEqual([28, 41, 54].map((tipo) => `${tipo} Enviada a la Firma`));
});

test('a person adheres a service, renames it and removes it', async ({ app }) => {
  const { page } = app;
  await app.home(elena);
  await app.tap('Servicios');
  await page.getByRole('tab', { name: 'Consulta y Adhesión' }).click();
  await app.tap('Adherirse a nuevo servicio');
  await app.choose('Seleccione el rubro', 'Luz, gas y agua');
  await app.choose('Seleccione la empresa', 'Gas Pampeano');
  await page.getByLabel('Ingrese el código').fill('556677');
  await app.tap('Adherir');
  await ver(app, 'Servicio adherido exitosamente', '556677');
  await app.tap('Volver');
  await page.getByRole('tab', { name: 'Consulta y Adhesión' }).click();
  await accion(app, 'Energía del Litoral', 'Ver Pagos Efectuados');
  await expect(page.getByText('$ 17.210,40', { exact: true })).toBeVisible();
  await app.tap('Cerrar pantalla de pagos');

  await accion(app, 'Gas Pampeano', 'Editar Anotación Personal');
  await app.tap('Modificar');
  await expect(page.getByText('Completar este dato')).toBeVisible();
  // This note has 26 characters and the limit is 20; the empty one was refused before it. Neither
  // reached the bank, as the single request counted below shows.
  await page.getByLabel('Ingrese nueva Anotación', { exact: true }).fill('Departamento de mis padres');
  await app.tap('Modificar');
  await expect(page.getByText('Ingresar hasta 20 caracteres')).toBeVisible();
  // Thirteen characters, so it fits. The tags must appear as typed, which shows that the note is
  // written as text and not as markup.
  await page.getByLabel('Ingrese nueva Anotación', { exact: true }).fill('<b>Cocina</b>');
  await app.dismiss('Modificar');
  await ver(app, '<b>Cocina</b>');
  expect(app.asked('/privado/pagoservicios/modificarAnotacion')).toHaveLength(1);
  await page.getByLabel('Buscar serivicio adherido').fill('COCINA');
  await expect(page.locator('main li')).toHaveCount(1);
  await accion(app, 'Gas Pampeano', 'Dar de Baja');
  await app.alert('Se dará de baja el servicio adherido seleccionado.', 'Continuar');
  // The search is still in force, so once the renamed service is gone no row matches, although
  // other services remain.
  await expect(page.locator('main li')).toHaveText('No se encontraron servicios.');
});

test('a person adheres a phone with a first top-up, renames it and removes it', async ({ app }) => {
  const { page } = app;
  await app.home(elena);
  await app.menu(menu, 'Acceso a carga virtual');
  await elegirEmpresa(app, 'Telefonía prepaga', 'Telesur Prepago');
  await ver(app, 'No posee adhesiones para la empresa seleccionada.');
  await app.tap('Nueva Adhesión');
  await page.getByLabel('Código de área').fill('11');
  await page.getByLabel('Número de teléfono').fill('456789');
  await app.choose('Cuenta a Debitar', 'Cuenta corriente en pesos');
  // 500.001 is too much and disables the button; 130.000 is allowed but exceeds the balance, which
  // brings a warning that can be passed.
  await page.getByLabel('parte entera').fill('500001');
  await expect(app.button('Continuar')).toBeDisabled();
  await app.checkAccessibility();
  await page.getByLabel('parte entera').fill('130000');
  await app.tap('Continuar');
  await app.alert('El saldo de la cuenta origen es inferior al monto de la operación.', 'Avanzar');
  await app.tap('Editar');
  await page.getByLabel('parte entera').fill('0');
  await page.getByLabel('parte decimal').fill('50');
  await app.tap('Continuar');
  // The summary puts 15 between the area code and the number, while the result and the adhesion
  // show the digits without it.
  await ver(app, '11 15 - 456789', '$ 0,50');
  await firmar(app, 'Adherir', '11456789', '$ 0,50');

  await app.tap('Volver');
  await elegirEmpresa(app, 'Telefonía prepaga', 'Telesur Prepago');
  await accion(app, '11456789', 'Ver Cargas Efectuadas');
  // The text of neighbouring cells is joined without a space, so the date runs straight into the
  // amount.
  await expect(page.locator('ion-modal .celdas').last()).toContainText(`${formatDay(hoy())}$ 0,50`);
  await app.tap('Cerrar pantalla de cargas efectuadas');
  await accion(app, '11456789', 'Editar Anotación Personal');
  await page.getByLabel('Ingrese nueva Anotación', { exact: true }).fill('Mamá');
  await app.dismiss('Modificar');
  await accion(app, 'Mamá', 'Dar de Baja');
  await app.alert('Se eliminará la adhesión.', 'Continuar');
  await ver(app, 'No posee adhesiones para la empresa seleccionada.');
});

test('a contributor is adhered and removed; slips are filtered, deleted, and found by their number', async ({ app }) => {
  const { page } = app;
  await app.home(elena);
  await app.menu(menu, 'Acceso a los pagos de VEP', 'ARCA Contribuyentes', 'Nueva Adhesión');
  // Refused by its check digit: 2×5 = 10, and 11 − 10 = 1, not 0.
  await escribirCuit(app, '20000000000');
  await page.getByLabel('Referencia').fill('Contador');
  await app.tap('Adherir');
  await app.alert('El CUIT 20-00000000-0 ingresado es incorrecto.');
  // The field drops the dots and keeps the eight digits. The full number is typed again
  // afterwards, so this value is not sent.
  await app.page.getByLabel('siguientes ocho dígitos').fill('18.222.333');
  await expect(app.page.getByLabel('siguientes ocho dígitos')).toHaveValue('18222333');
  await escribirCuit(app, CONTADOR);
  await app.tap('Adherir', 'Otra Adhesión');
  await tapEn(app, 'Contador', 'Eliminar');
  await app.alert('¿Desea eliminar el contribuyente?', 'Continuar');
  await expect(fila(app, 'Contador')).toHaveCount(0);

  await app.tap('Pagar VEP', 'Generados para su Usuario');
  await app.tap('Pagos Pendientes');
  await tapEn(app, 'Derechos de importación', 'Eliminar');
  await page.locator('ion-alert').getByRole('button', { name: 'Continuar' }).click();
  await app.alert('Se ha eliminado el Pago correctamente.');
  await expect(page.locator('main summary b')).toHaveText(['IVA', 'Regularización de activos']);
  await app.tap('Mostrar filtros');
  // Both ends are set to today, a range without slips. The two fields open the same kind of
  // calendar, so the first must close before the second is opened.
  for (const campo of ['Desde', 'Hasta']) {
    await app.tap(campo);
    await page.locator('app-calendar .hoy').click();
    await expect(page.locator('app-calendar')).toBeHidden();
  }
  await app.tap('Filtrar');
  await ver(app, 'No se encontraron operaciones para el filtro seleccionado.');
  await app.tap('Mostrar filtros', 'Quitar filtros');
  await ver(app, 'IVA');
  await volver(app, 'Consulta y Pago VEP');

  await app.tap('Generados por un Tercero');
  await app.choose('Seleccione un contribuyente', 'Taller Norte');
  await escribirCuit(app, CONTADOR);
  await page.getByLabel('Número de VEP').fill('940002');
  // The same number is searched among the pending slips, without success, and then among the paid
  // ones, where its receipt can be saved.
  await app.tap('Pagos Pendientes');
  await app.alert('No se encontraron operaciones con los datos ingresados.');
  await app.tap('Pagos Efectuados');
  expect(await app.download('Descargar Comprobante')).toEqual({ name: 'doc-vep-pagos.pdf', text: expect.stringContaining('940002') });
});

test('without a debit card, bills and top-ups tell why', async ({ app }) => {
  await app.home('34120001');
  await app.menu(menu, 'Acceso a sus pagos de servicios');
  await ver(app, 'Usted no posee una tarjeta de débito habilitada.');
  await volver(app, 'Pagos y Recargas');
  await app.tap('Acceso a carga virtual');
  await ver(app, 'Usted no posee una tarjeta de débito habilitada.');
  await expect(app.button('Continuar')).toHaveCount(0);
});

test('an operator without the permissions is refused the slips and the top-up', async ({ app }) => {
  await app.home('34120004');
  await app.menu(menu, 'Acceso a los pagos de VEP');
  // A click would wait for the button to be enabled; dispatchEvent presses it whatever its state,
  // and the app must answer with the refusal.
  await app.button('Consulta y Pago de VEP').dispatchEvent('click');
  await app.alert('Acceso denegado');
  await volver(app, 'Pagos y Recargas');
  await app.tap('Acceso a carga virtual');
  await elegirEmpresa(app, 'Transporte', 'Tarjeta Sube');
  // The adhesions are still listed for this operator; what is withheld is the button.
  await expect(app.button('Cargar')).toBeDisabled();
});
