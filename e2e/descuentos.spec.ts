/*
 * Takes cheques through discount and negotiation, from the search to the signature. For eCheqs the
 * steps run in a fixed order: `buscar` finds and ticks them, `elegirCuenta` picks the account to
 * use, the test chooses the rate or a branch operation, and `aceptar` goes through the terms. The
 * test then signs at once or sends the operation for signature. The search form and paper cheques
 * have tests of their own that bypass these helpers.
 */
import { App, expect, test } from './app';

const NORA = '21650001';
/**
 * A string matches any part of a checkbox's name, whatever its case; a pattern is for when the
 * position matters.
 */
const tilde = (app: App, name: string | RegExp) => app.page.getByRole('checkbox', { name });

/**
 * Leaves the results ticked and the search form gone. `entrada` must match exactly because
 * "Descuento" is also part of the menu entry's own name. Without `estado`, the tab that opens
 * first is used.
 */
async function buscar(app: App, entrada: string, estado?: string): Promise<void> {
  await app.home(NORA);
  await app.menu('Acceso a cheques electronicos', 'Cheques Electrónicos', 'Descuento y Negociación');
  await app.page.getByRole('button', { name: entrada, exact: true }).click();
  if (estado) await app.page.getByRole('tab', { name: estado }).click();
  await app.tap('Buscar');
  await tilde(app, 'Seleccionar todos').click();
  await expect(app.page.getByLabel('Nro. de cheque')).toBeHidden();
}

async function elegirCuenta(app: App): Promise<void> {
  await app.tap('Continuar');
  await app.choose('Cuenta a utilizar', '900.000,00');
}

/**
 * The first "Continuar" leads to the terms and the second to the summary. `declaracion` is matched
 * exactly, since "No" or "Si" could be found inside longer labels, and it is left out for a
 * negotiation, which asks for none.
 */
async function aceptar(app: App, declaracion?: string): Promise<void> {
  await app.tap('Continuar');
  await app.page.getByLabel('Acepto en forma expresa').check();
  if (declaracion) await app.page.getByLabel(declaracion, { exact: true }).check();
  await app.tap('Continuar');
}

test('as many eCheqs as are allowed are discounted at the reference rate, and credited', async ({ app, page }) => {
  await buscar(app, 'Descuento');
  await tilde(app, /^Cheque/)
    .last()
    .click();
  await app.alert('Se superó el máximo permitido (5 echeqs).');
  await app.checkAccessibility();
  await elegirCuenta(app);
  await tilde(app, 'Tasa de referencia').click();
  await expect(page.getByText('42,75%')).toBeVisible();
  await aceptar(app, 'No');
  await expect(page.getByText('$ 1.335.004,50')).toBeVisible();
  await app.tap('Firmar');
  await app.sign();
  await app.activate();
  await app.tap('Ir al inicio');
  // The account chosen showed 900.000,00, so 1.287.444,96 has been credited, less than the $
  // 1.335.004,50 of the summary.
  await expect(page.getByText('2.187.444,96').first()).toBeVisible();
});

test('eCheqs in custody are sent for signature under what was agreed at a branch', async ({ app, page }) => {
  await buscar(app, 'Descuento', 'En custodia');
  await elegirCuenta(app);
  await tilde(app, 'Nro. de operación').click();
  await page.getByLabel('Número de operación').fill('10002000');
  await expect(page.getByText('operación de Descuento Pase desde Custodia')).toBeVisible();
  // Replaces the first number, which only brought up a message about the kind of operation, with
  // one whose conditions can be opened.
  await page.getByLabel('Número de operación').fill('10003000');
  await app.tap('Ver condiciones');
  await aceptar(app, 'Si');
  await expect(page.getByText('Costo rescate automático')).toBeVisible();
  await app.tap('Enviar a la firma');
  await expect(app.screen('Operación exitosa')).toBeVisible();
  // The path ends in "false" when the operation is sent for signature, and in "true" when it is
  // signed at once, as with the paper cheques below. The number typed gets the prefix CN.
  const enviado = await app.sent('/privado/echeq/generar-operacion-descuento/false');
  expect(enviado).toMatchObject({ tipoDescuento: 1, cnNroOperacion: 'CN10003000', idSubOperacion: '' });
});

test('a negotiation needs no statement, and one that the bank refuses tells why', async ({ app, page }) => {
  // The refusal comes inside a reply with status 200, so the app has to read the body to notice
  // it. The reply is set before the flow starts.
  await app.answer('/privado/echeq/operacion-negociado/false', { status: 200, body: { crearResponse: { errorMessage: 'Sin cupo' } } });
  await buscar(app, 'Negociación');
  await elegirCuenta(app);
  await tilde(app, 'Tasa de referencia').click();
  await aceptar(app);
  await app.tap('Enviar a la firma');
  await expect(app.screen('Error')).toBeVisible();
  await expect(page.getByText('Sin cupo')).toBeVisible();
});

test('a search with a wrong amount in a closed group opens it, and what is found shows from its start', async ({ app, page }) => {
  await app.home(NORA);
  await app.enter('banca.echeq.descuento', {});
  const importe = page.locator('summary', { hasText: 'Importe' });
  await importe.click();
  await page.getByLabel('Desde', { exact: true }).fill('1.2.3,4,5');
  // The second tap closes the group over the wrong amount. The search must then open it again,
  // since the error would otherwise stay out of sight, and must send nothing to the bank.
  await importe.click();
  await app.tapInVain(app.button('Buscar'));
  await expect(page.getByText('Puedes ingresar hasta 13')).toBeVisible();
  expect(app.asked('/privado/echeq/cargaCheques')).toHaveLength(0);
  // On a screen this small the heading is in view only if the results are shown from their top and
  // not from where the search button was.
  await page.setViewportSize({ width: 360, height: 480 });
  await page.getByLabel(/^Desde/).fill('');
  await app.tap('Buscar');
  await expect(page.getByRole('heading', { name: 'Elegí los cheques' })).toBeInViewport();
});

test('paper cheques in custody are discounted', async ({ app, page }) => {
  await app.home('20333444');
  await app.menu('Acceso a cheques electronicos', 'Cheques Físicos', 'Descuento de CPD');
  await app.choose('Selección de cuenta', 'Cuenta corriente');
  await app.tap('Continuar');
  await tilde(app, '62000117').click();
  await tilde(app, '62000403').click();
  await app.tap('Descontar');
  await app.alert('descuento de 2 CPD por un monto total de $ 200.000,00?', 'Confirmar');
  await page.getByLabel('Acepto todos').check();
  await expect(app.button('Firmar')).toBeDisabled();
  await page.getByLabel('Acepto anexo').check();
  await app.tap('Firmar');
  await app.sign();
  await app.activate();
  // The amounts add up: 76.544,00 and 123.456,00 make 200.000,00. Cheques are compared in order,
  // and the one ticked last comes first. The total is sent with one decimal and the cheques with
  // two.
  expect(await app.sent('/privado/echeq/operacion-cheque-CPD/true')).toMatchObject({
    importeTotal: '200000.0',
    cheques: [
      { nroCheque: '62000403', importe: '123456.00', tasa: '45,50', icCelular: 'NO' },
      { nroCheque: '62000117', importe: '76544.00', icCelular: 'SI' },
    ],
  });
});
