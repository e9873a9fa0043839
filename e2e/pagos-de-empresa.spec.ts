/*
 * Takes companies, a cooperative and a person through salaries, supplier payments and the payment
 * of a surplus. The tests follow one pattern: type amounts, go on to the summary, come back with
 * 'Editar' to see that the form is kept, then sign and activate or send for signature. Results are
 * checked on the page, in the requests sent and in the demo bank. The page takes pesos and cents
 * in separate fields, while the bank keeps whole cents.
 */
import { hoy } from '../demo/ground';
import { formatDay } from '../src/app/shared/calendar/dates';
import { App, expect, test } from './app';

const corriente = 'Cuenta corriente en pesos';
const entera = 'Ingrese la parte entera a transferir';
const decimal = 'Ingrese la parte decimal a transferir';

const linea = (app: App, nombre: string) => app.page.getByRole('region', { name: nombre });
/**
 * Exact names are case-sensitive, which sets this button apart from the 'continuar' of the sheet
 * of beneficiaries.
 */
const continuar = (app: App) => app.page.locator('form').getByRole('button', { name: 'Continuar', exact: true });
const cuentaDe = (app: App, nombre: string) => app.bank.clientes.find((cliente) => cliente.nombre === nombre)!.cuentas[0];

async function agregar(app: App, ...nombres: string[]): Promise<void> {
  await app.tap('Agregar Beneficiario');
  const hoja = app.page.locator('ion-modal .eleccion');
  for (const name of nombres) await hoja.getByRole('checkbox', { name }).click();
  await hoja.getByRole('button', { name: 'continuar' }).click();
  // The form lies behind the sheet, so callers can type amounts once it has gone.
  await expect(hoja).toBeHidden();
}

/**
 * Both parts are filled on each call, so leaving out the cents clears what an earlier call typed.
 */
async function monto(app: App, nombre: string, pesos: string, centavos = ''): Promise<void> {
  await linea(app, nombre).getByLabel(entera).fill(pesos);
  await linea(app, nombre).getByLabel(decimal).fill(centavos);
}

async function firmar(app: App): Promise<void> {
  await app.tap('Firmar');
  await app.sign();
  await app.activate();
}

// Applies to every test here: the browser's clock is nine hours ahead of UTC and may already show
// the next day. The payment dates are still compared with hoy(), so a date taken from the
// browser's own zone can fail.
test.use({ timezoneId: 'Asia/Tokyo' });

test('a company pays salaries in the bank, after a refusal and a change', async ({ app, page }) => {
  const [origen] = (await app.home('20333444')).cuentas;
  const saldo = origen.saldo;
  await app.menu('Acceso a transferencias', 'Pago de Excedente');
  await app.alert('sólo está habilitada para Cooperativas de Trabajo');
  await app.tap('Pago de Haberes', 'A Cuentas del Banco');
  await app.choose('Cuenta Origen', corriente);
  await agregar(app, 'Valeria Quiroga', 'Inés Roldán', 'Andrés Bustos');
  await linea(app, 'Inés Roldán').getByRole('button', { name: 'Eliminar Beneficiario' }).click();
  await app.alert('¿Desea eliminar el beneficiario del listado?', 'Eliminar');
  await app.tap('Volver atrás');
  await app.alert('¿Está seguro que desea abandonar la operación?', 'No');
  await monto(app, 'Valeria Quiroga', '600000', '10');
  // A blank peso part is not read as zero here: the form asks for it until '0' is typed.
  await monto(app, 'Andrés Bustos', '', '20');
  await app.checkAccessibility();
  // dispatchEvent does not wait for the button to be enabled, as click would; the form then
  // answers by naming what is missing.
  await continuar(app).dispatchEvent('click');
  await expect(linea(app, 'Andrés Bustos')).toContainText('Completar “Monto” para continuar.');
  await monto(app, 'Andrés Bustos', '0', '20');
  await app.tap('Continuar', 'Firmar');
  // 600.000,10 plus 0,20 is over the daily limit, which is reported on signing and not on the way
  // to the summary.
  await app.alert('El monto supera el límite diario.');
  await app.tap('Editar');
  await expect(linea(app, 'Andrés Bustos').getByLabel(decimal)).toHaveValue('20');
  // The cents typed before stay: 1.500,10 and 0,20 make 1.500,30. The request carries this in
  // pesos, as 1500.3, while the balances below move by 150_030 and 150_010 cents.
  await linea(app, 'Valeria Quiroga').getByLabel(entera).fill('1500');
  await app.tap('Continuar');
  await expect(page.getByText('$ 0,20')).toBeVisible();
  await firmar(app);

  expect(await app.sent('/privado/haberes/pagoMismoBanco/s')).toMatchObject({ montoTotal: 1500.3, fechaDePago: hoy() });
  expect([origen.saldo, cuentaDe(app, 'Valeria Quiroga').saldo]).toEqual([saldo - 150_030, 150_010]);
  await app.checkAccessibility();
  expect((await app.download('Generar comprobante')).text).toContain('Valeria Quiroga');
});

test('an operator prepares salaries for other banks, and leaves them to the signers', async ({ app, page }) => {
  await app.home('20111222');
  await app.menu('Acceso a transferencias', 'Pago de Haberes', 'A Cuentas de otros Bancos');
  await app.choose('Cuenta Origen', corriente);
  await agregar(app, 'Andrés Bustos');
  await app.tap('Agregar Beneficiario');
  await page.getByRole('checkbox', { name: 'Joaquín Ledesma' }).click();
  await app.alert('El número de CBU ingresado es incorrecto.');
  await app.checkAccessibility();
  await page.locator('ion-modal').getByRole('button', { name: 'continuar' }).click();
  await expect(page.locator('ion-modal .eleccion')).toBeHidden();
  await monto(app, 'Andrés Bustos', '900');
  await monto(app, 'Joaquín Ledesma', '100', '50');
  await page.getByLabel('Número Identificador').fill('20300000004');
  await app.choose('Concepto', 'Varios');
  await continuar(app).dispatchEvent('click');
  await expect(page.getByText('Completar “Tipo de identificador” para continuar.')).toBeVisible();
  await app.choose('Tipo de identificador', 'CUIL');
  await app.tap('Continuar');
  // The last digit is a check digit: 2×5 + 3×3 = 19, which leaves 8 on division by 11, and 11 − 8
  // = 3. So 4 is refused and 3 is accepted.
  await app.alert('20-30000000-4 ingresado es incorrecto');
  await page.getByLabel('Número Identificador').fill('20300000003');
  await app.tap('Continuar', 'Editar');
  await expect(page.getByLabel('Número Identificador')).toHaveValue('20300000003');
  await app.tap('Continuar', 'Enviar a la firma');
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  // 900,00 and 100,50 make 100_050 cents. The operation is left for others to sign, so the test
  // looks at its state and not at a balance.
  expect(app.bank.operaciones.todas.at(-1)).toMatchObject({ estado: 'Enviada a la Firma', importe: 100_050, diaPago: hoy() });
});

test('a company pays a supplier in the bank, and one in another', async ({ app, page }) => {
  const [origen] = (await app.home('20555666')).cuentas;
  const [destino] = app.bank.habituales.lucia.cuentas;
  // Read now, because both payments of this test come out of the same account and are added up at
  // the end.
  const [saldo, tenia] = [origen.saldo, destino.saldo];
  await app.menu('Acceso a transferencias', 'Proveedores', 'A Cuentas del Banco');
  await app.choose('Cuenta Origen', corriente);
  await app.tap('Volver atrás');
  await app.alert('¿Está seguro que desea abandonar la operación?', 'No');
  await app.choose('Cuenta Destino', `vivero los aromos s.a.. ${corriente}`);
  await page.getByLabel(entera).fill('15000');
  await page.getByLabel(decimal).fill('50');
  await page.getByLabel('Observación').fill('Factura 12');
  await app.checkAccessibility();
  await app.tap('Continuar', 'Editar');
  await expect(page.getByLabel(decimal)).toHaveValue('50');
  await app.tap('Continuar');
  await expect(page.getByText('Legajo')).toBeVisible();
  await firmar(app);
  expect(await app.sent('/privado/transferencias/orvalenta/terceros/proveedores/s')).toMatchObject({
    diaPago: hoy(),
    conceptoIngresado: 'Factura 12',
  });
  expect(destino.saldo).toBe(tenia + 1_500_050);

  await app.tap('Otra transferencia', 'Proveedores', 'A Cuentas de otros Bancos');
  await app.choose('Cuenta Origen', corriente);
  await app.choose('Cuenta Destino', 'Pedro Lamas');
  await app.choose('Tipo de identificador', 'CUIL');
  await app.choose('Concepto', 'Facturas');
  // Without a peso part, this form takes the amount as 0,50, unlike the one for salaries.
  await page.getByLabel(decimal).fill('50');
  await page.getByLabel('Número Identificador').fill('20300000004');
  await app.tap('Continuar');
  await app.alert('El número de cuit ingresado es incorrecto.');
  await page.getByLabel('Número Identificador').fill('20300000003');
  await app.tap('Continuar', 'Editar', 'Continuar');
  await expect(page.getByRole('definition').filter({ hasText: formatDay(hoy()) })).toBeVisible();
  await firmar(app);
  await expect(page.getByText('Facturas')).toBeHidden();
  // 15.000,50 and 0,50 make 1_500_100 cents.
  expect(origen.saldo).toBe(saldo - 1_500_100);
  expect((await app.download('Generar comprobante')).text).toContain('Pedro Lamas');
});

test('a cooperative pays its surplus, within its balance', async ({ app, page }) => {
  const origen = (await app.home('21900001')).cuentas.at(-1)!;
  await app.menu('Acceso a transferencias', 'Pago de Excedente');
  await app.choose('Cuenta a Debitar', origen.cuentaFormateada);
  await app.tap('Agregar Beneficiario');
  await page.getByRole('checkbox', { name: 'Seleccionar todo' }).click();
  await expect(page.getByRole('heading', { name: '20 Cuentas Destino Seleccionadas' })).toBeVisible();
  await page.getByRole('checkbox', { name: 'Ulises Maidana' }).click();
  await expect(page.locator('ion-modal').getByRole('button', { name: 'continuar' })).toBeDisabled();
  await app.tap('salir');
  await expect(page.locator('ion-modal .eleccion')).toBeHidden();
  // Leaving the sheet dropped the earlier choice, so these clicks tick the two and do not untick
  // them.
  await agregar(app, 'Camila Arce', 'Valeria Quiroga');
  await monto(app, 'Camila Arce', '90000');
  await monto(app, 'Valeria Quiroga', '5001', '50');
  // The account holds 95.000,00. Neither amount exceeds it, but together they make 95.001,50, so
  // both lines show the warning.
  await expect(page.getByText('es mayor al que posee en su cuenta de origen')).toHaveCount(2);
  await expect(continuar(app)).toBeDisabled();
  await monto(app, 'Valeria Quiroga', '1000', '50');
  await app.tap('Continuar', 'Editar', 'Continuar');
  await expect(page.getByText('$ 91.000,50')).toBeVisible();
  await app.checkAccessibility();
  await firmar(app);
  await expect(app.button('Generar comprobante')).toBeHidden();
  // 91.000,50 paid out of 95.000,00 leaves 3.999,50.
  expect([origen.saldo, cuentaDe(app, 'Camila Arce').saldo]).toEqual([399_950, 9_000_000]);
  await app.tap('Volver atrás');
  await expect(app.screen('Transferencias')).toBeVisible();
});

test('a person pays a salary in dollars', async ({ app, page }) => {
  await app.home('30111222');
  await app.menu('Acceso a transferencias', 'Acceso a pago de haberes', 'Pagar a Micaela Farías');
  await app.choose('Seleccione una cuenta a debitar', 'Caja de ahorro en dólares');
  // An amount of 10.001 disables the button, whereas 4.000, more than the account holds, brings a
  // warning that can be passed with 'Avanzar'.
  await page.getByLabel(entera).fill('10001');
  await expect(continuar(app)).toBeDisabled();
  await page.getByLabel(entera).fill('4000');
  await app.checkAccessibility();
  await app.tap('Continuar');
  await app.alert('El saldo de la cuenta origen es inferior', 'Avanzar');
  await app.tap('Editar');
  await page.getByLabel(entera).fill('400');
  await app.tap('Continuar');
  await expect(app.screen('Detalle de Pago')).toBeVisible();
  await app.tap('Continuar');
  await app.sign();
  await app.activate();
  await expect(app.screen('Pago Finalizado')).toBeVisible();
  // The account was empty before, so its balance equals the 400,00 dollars paid.
  expect(cuentaDe(app, 'Micaela Farías').saldo).toBe(40_000);
  expect((await app.download('Generar comprobante')).text).toContain('U$S 400,00');
  await app.tap('Otro Pago');
  await expect(app.button('Pagar a Valeria Quiroga')).toBeVisible();
});
