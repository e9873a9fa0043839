/*
 * Follows electronic cheques through their life: terms, issue, receipt, endorsement, deposit,
 * custody, return and agreement. `aLista` opens a list in one state, `accion` picks an action on
 * one cheque, and `firmar` or `resultado` closes it. The cheques that `recibido` and `emitido`
 * find are the bank's own records, so a test can act on the screen and then read the new state
 * from the same object. Amounts are in cents and serve to tell the cheques apart.
 */
import { Locator } from '@playwright/test';
import { Echeq, echeqs, emitidosPor, recibidosPor } from '../demo/features/echeq/cartera';
import { conGuiones, dia, formatCents, hoy } from '../demo/ground';
import { App, expect, test } from './app';

/**
 * Matches the whole name. `dentro` narrows the search when the same name is also found elsewhere,
 * as with a "Continuar" both in a modal and on the page behind it.
 */
const boton = (app: App, name: string, dentro: Locator = app.page.locator('body')) => dentro.getByRole('button', { name, exact: true });

/** Taps buttons by their exact names. `app.tap` would also find longer names that contain them. */
async function pulsar(app: App, ...names: string[]): Promise<void> {
  for (const name of names) await boton(app, name).click();
}

async function alMenu(app: App, ...then: string[]): Promise<void> {
  await app.menu('Acceso a cheques electronicos', 'Cheques Electrónicos', ...then);
}

/**
 * The space after the state in the pattern matters: without it "ACTIVO" would also match
 * "ACTIVO-PENDIENTE". The final wait makes sure that the list of states has closed before the next
 * step.
 */
async function elegirEstado(app: App, estado: string, campo = 'Elegí el Estado de los Echeq:'): Promise<void> {
  await app.tap(campo);
  const fila = app.page.locator('ion-modal').getByRole('button', { name: new RegExp(`^${estado} `) });
  await fila.click();
  await expect(fila).toBeHidden();
}

async function aLista(app: App, lista: 'Recibidos' | 'Generados', estado: string): Promise<void> {
  await alMenu(app, 'Consulta y Gestión', `Cheques ${lista}`);
  await elegirEstado(app, estado);
}

const fila = (app: App, { numero }: Echeq) => app.page.locator('li.con-tilde', { hasText: `Nro. del Cheque ${numero}` });

/**
 * Tapping the row first brings out its actions, and the button is then looked up inside that row,
 * so another cheque's action of the same name is not pressed.
 */
async function accion(app: App, echeq: Echeq, nombre: string): Promise<void> {
  await fila(app, echeq).locator('.fila').click();
  await boton(app, nombre, fila(app, echeq)).click();
}

/**
 * Looks among the cheques of whoever is logged in at the time of the call and takes the first with
 * that amount, so the amount must be unique for that customer. Keep the object if a later step
 * logs in as someone else.
 */
const recibido = (app: App, importe: number) => recibidosPor(app.bank, app.usuario.cliente).find((echeq) => echeq.importe === importe)!;
const emitido = (app: App, importe: number) => emitidosPor(app.bank, app.usuario.cliente).find((echeq) => echeq.importe === importe)!;

/**
 * A person confirms with a button whose name varies by operation; other customers press "Firmar".
 * Signing and activation are the same for both.
 */
async function firmar(app: App, deUnaPersona = 'Continuar'): Promise<void> {
  await pulsar(app, app.usuario.tipo === 'persona' ? deUnaPersona : 'Firmar');
  await app.sign();
  await app.activate();
}

/**
 * The icon tells how it ended: '0' where the operation succeeded, '1' where it was refused.
 */
async function resultado(app: App, texto: string, icono = '0'): Promise<void> {
  await expect(app.page.locator('app-result', { hasText: texto }).locator('app-icon')).toHaveAttribute('data-icono', icono);
}

async function nuevoBeneficiario(app: App, cuit: string): Promise<void> {
  await app.tap('Tipo de identificador');
  await pulsar(app, 'CUIT');
  // The list of identifiers must be gone before the fields behind it are filled.
  await expect(boton(app, 'CUIT')).toBeHidden();
  // The hyphens split the CUIT into its three parts, of two, eight and one digits, which match the
  // placeholders in the same order.
  const partes = conGuiones(cuit).split('-');
  for (const [i, placeholder] of ['xx', 'xxxxxxxx', 'x'].entries())
    await app.page.getByPlaceholder(placeholder, { exact: true }).fill(partes[i]);
  await app.tap('Buscar Beneficiario');
}

/**
 * Fills everything but the beneficiary, which the caller chooses. It enters no payment date
 * either, so a deferred cheque keeps the one that the form proposes.
 */
async function llenarEmision(app: App, importe: string, tipo: string): Promise<void> {
  await app.choose('Cuenta Origen', 'Cuenta corriente en pesos');
  await app.page.getByLabel('Parte entera del importe').fill(importe);
  await app.choose('Concepto', 'Facturas');
  await app.choose('Tipo de Cheque', tipo);
  await app.page.getByRole('textbox', { name: 'Motivo' }).fill('Factura 12');
}

// The same story runs for two customers. `tipo` decides how the section is entered and, inside
// `firmar`, which button confirms.
for (const dni of ['35151003', '25151002']) {
  test(`${dni} accepts the terms, enables an account and issues two eCheqs, which their beneficiary answers`, async ({ app, page }) => {
    const { tipo } = await app.home(dni);
    if (tipo === 'empresa') await app.tap('Echeq');
    else await alMenu(app);
    await app.tap('Emisión de Cheque');
    // Issuing is refused until the terms have been accepted, which is why this first attempt comes
    // before the adhesion.
    await app.alert('previamente deberá leer y aceptar los Términos y Condiciones');
    await app.tap('Adhesión a Cheque Electrónico');
    expect((await app.download('Términos y Condiciones')).name).toBe('Echeq_Terminos_y_Condiciones.pdf');
    await expect(boton(app, 'Firmar')).toBeDisabled();
    await page.getByLabel('Acepto en forma expresa').check();
    await firmar(app, 'Firmar');

    await alMenu(app, 'Habilitación de Cuentas');
    // A second tap on the same account takes the choice back, which an ordinary radio button does
    // not do.
    for (const name of ['CA$', 'CA$']) await page.getByRole('radio', { name }).click();
    await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
    // Coming back to an account after choosing another selects it again instead of clearing it.
    for (const name of ['CC$', 'CA$', 'CC$']) await page.getByRole('radio', { name }).click();
    await pulsar(app, 'Habilitar', 'Editar');
    await expect(page.getByRole('radio', { name: 'CC$' })).toBeChecked();
    await pulsar(app, 'Habilitar');
    await firmar(app);

    await alMenu(app, 'Emisión de Cheque');
    await llenarEmision(app, '1500', 'Cheque Común');
    await app.choose('Beneficiario:', 'ZAPATA HUGO');
    // This beneficiary has no bank account, so the form turns him down and another has to be
    // entered.
    await app.alert('no se encuentra bancarizado');
    await app.tap('Beneficiario:', 'Nuevo beneficiario');
    const { cuit } = app.bank.habituales.lucia.cliente;
    // Raises the last digit by one, and turns a 9 into 0, while the first ten stay the same. The
    // check digit no longer fits, so the CUIT is rejected as invalid.
    await nuevoBeneficiario(app, cuit.slice(0, 10) + ((Number(cuit[10]) + 1) % 10));
    await app.alert('ingresado es inválido');
    await nuevoBeneficiario(app, cuit);
    await page.getByLabel('Agendar beneficiario').check();
    await boton(app, 'Continuar', page.locator('ion-modal')).click();
    await expect(page.locator('ion-modal:visible')).toHaveCount(0);
    await expect(boton(app, 'Continuar')).toBeEnabled();
    await app.checkAccessibility();
    await pulsar(app, 'Continuar', 'Editar');
    await expect(page.getByLabel('Parte entera del importe')).toHaveValue('1.500');
    // The form has been shown twice by now, before and after "Editar", yet the enabled accounts
    // were requested only once.
    expect(['findBeneficiarios', 'findCuentasHabilitadasEmision'].map((path) => app.asked(`/privado/echeq/${path}`).length)).toEqual([
      2, 1,
    ]);
    await pulsar(app, 'Continuar');
    await expect(page.getByText('Verifique sus datos')).toBeVisible();
    await firmar(app);
    await expect(page.getByText('$ 1.500,00')).toBeVisible();

    await alMenu(app, 'Emisión de Cheque');
    await llenarEmision(app, '2500', 'Cheque Pago Diferido');
    await app.choose('Beneficiario:', 'Vivero Los Aromos');
    await pulsar(app, 'Continuar');
    await expect(page.getByText('Verifique sus datos')).toBeVisible();
    await firmar(app);
    // The last two cheques in the bank are the ones just issued, in that order. They are held here
    // because the next login is another customer's.
    const [comun, diferido] = echeqs(app.bank).slice(-2);
    // The common cheque is payable today; the deferred one, for which no date was entered, gets
    // `dia(1)`.
    expect([comun.pago, diferido.pago]).toEqual([hoy(), dia(1)]);

    // The beneficiary of both cheques logs in against the same bank and answers them.
    await app.open();
    await app.home('22111222');
    await aLista(app, 'Recibidos', 'EMITIDO-PENDIENTE');
    await accion(app, comun, 'Recibir');
    await expect(app.screen('Recibir Cheque Electrónico')).toBeVisible();
    await pulsar(app, 'Recibir');
    await resultado(app, 'El cheque fue recibido.');
    await pulsar(app, 'Volver');
    await accion(app, diferido, 'Repudiar');
    // The reason with "ñ" leaves the button disabled, and the next one, in plain letters, enables
    // it.
    await page.getByRole('textbox', { name: 'Motivo' }).fill('Dueño equivocado');
    await expect(boton(app, 'Repudiar')).toBeDisabled();
    await page.getByRole('textbox', { name: 'Motivo' }).fill('No corresponde');
    await pulsar(app, 'Repudiar');
    await resultado(app, 'El cheque fue repudiado.');
    expect([comun.estado, diferido.estado]).toEqual(['ACTIVO', 'REPUDIADO']);
  });
}

test('a holder endorses, deposits, puts in custody and rescues', async ({ app, page }) => {
  const { cuentas } = await app.home('20333444');
  // Copies the balance as a number before the deposits change the account.
  const [{ saldo }] = cuentas;
  await alMenu(app, 'Notificaciones');
  await expect(page.getByText('Tiene cheques por recibir')).toBeVisible();
  await app.tap('Cerrar pantalla', 'Consulta y Gestión', 'Cheques Recibidos');
  await elegirEstado(app, 'ACTIVO');
  // This cheque has already been endorsed as often as is allowed, so the action ends in a notice.
  await accion(app, recibido(app, 2_200_000), 'Endosar');
  await app.alert('cantidad máxima de endosos');
  await app.checkAccessibility();
  await accion(app, recibido(app, 9_875_025), 'Endosar');
  await app.choose('Beneficiario:', 'Elena Vidal');
  await pulsar(app, 'Endosar');
  await firmar(app);
  // Only one cheque was endorsed here, so the other one pending was there before.
  expect(recibidosPor(app.bank, app.bank.habituales.elena.cliente).filter(({ estado }) => estado === 'ACTIVO-PENDIENTE')).toHaveLength(2);

  await aLista(app, 'Recibidos', 'ACTIVO');
  await accion(app, recibido(app, 12_345_650), 'Depositar');
  // The savings account in pesos is listed but refused, the one in dollars is not even offered,
  // and the current account is accepted.
  await app.tap('Cuenta de Depósito', 'Caja de ahorro en pesos');
  await app.alert('no está habilitada para depósito de cheques');
  await expect(app.button('Caja de ahorro en dólares')).toHaveCount(0);
  await app.tap('Cuenta corriente en pesos');
  await pulsar(app, 'Depositar', 'Editar');
  await expect(app.screen('Depositar Cheque Electrónico')).toBeVisible();
  await pulsar(app, 'Depositar', 'Confirmar');
  await resultado(app, 'El depósito se realizó con éxito.');
  expect((await app.download('Generar comprobante')).text).toContain('123.456,50');

  await aLista(app, 'Recibidos', 'ACTIVO');
  // Ticking the rows, in place of opening one, lets a single deposit take both cheques.
  for (const importe of [5_000_000, 2_000_025]) await fila(app, recibido(app, importe)).getByRole('checkbox').click();
  await expect(app.screen('2 cheques seleccionados')).toBeVisible();
  await pulsar(app, 'Depositar');
  await app.choose('Cuenta a Depositar', 'Cuenta corriente en pesos');
  await pulsar(app, 'Depositar');
  await expect(page.getByText('Verifique sus datos')).toBeVisible();
  await pulsar(app, 'Depositar');
  await resultado(app, 'El depósito se realizó con éxito.');
  await app.tap('Ir al inicio');
  // The single deposit and the joint one add up: 12_345_650 + 5_000_000 + 2_000_025 = 19_345_675
  // cents. The figure need only be in the page, not in view.
  await expect(page.getByText(formatCents(saldo + 19_345_675)).first()).toBeAttached();

  const enCustodia = recibido(app, 3_300_000);
  await aLista(app, 'Recibidos', 'ACTIVO');
  await accion(app, enCustodia, 'Poner en Custodia');
  await app.choose('Cuenta Custodia', 'Cuenta corriente en pesos');
  await pulsar(app, 'Custodiar');
  // Going back to edit and then trying to leave asks first; after "No" the form is still there and
  // can be sent.
  await pulsar(app, 'Editar', 'Volver atrás');
  await app.alert('¿Está seguro que desea abandonar', 'No');
  await pulsar(app, 'Custodiar');
  await expect(page.getByText('Verifique sus datos')).toBeVisible();
  await pulsar(app, 'Custodiar', 'Volver');
  await elegirEstado(app, 'CUSTODIA');
  await accion(app, enCustodia, 'Rescatar');
  await expect(app.screen('Rescatar Cheque Electrónico')).toBeVisible();
  await pulsar(app, 'Rescatar', 'Volver');
  // Another cheque in custody shows that the list has loaded, so the absence of the rescued one
  // means something.
  await expect(fila(app, recibido(app, 15_600_000))).toBeVisible();
  await expect(fila(app, enCustodia)).toHaveCount(0);
});

test('an issuer filters, cancels, asks for a return and an agreement, and takes both back', async ({ app, page }) => {
  await app.home('30111222');
  await aLista(app, 'Generados', 'PAGADO');
  await expect(page.getByText('Para ver más cheques')).toBeVisible();
  await app.tap('Abrir filtro');
  await elegirEstado(app, 'EMITIDO-PENDIENTE', 'Estado:');
  await app.tap('Cuenta Emisora');
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).click();
  await pulsar(app, 'Continuar');
  await app.choose('Tipo de identificador', 'CUIT');
  // A type of identifier without its number is not a valid filter, and the notice asks for the
  // rest.
  await pulsar(app, 'Filtrar');
  await app.alert('Completar el "Beneficiario"');
  await page.getByLabel('Número Identificador').fill(emitido(app, 8_450_000).beneficiario.cuit);
  await pulsar(app, 'Filtrar');
  await expect(page.locator('li.con-tilde')).toHaveCount(2);
  // The chosen account must reach the bank in the latest query, and not just narrow the rows on
  // the screen.
  expect(app.asked('/privado/echeq/chequesEmitidosV2').at(-1)!.url()).toContain(`idCuenta=${emitido(app, 8_450_000).cuenta!.id}`);

  await accion(app, emitido(app, 8_450_000), 'Anular');
  await page.getByRole('textbox', { name: 'Motivo' }).fill('Error de carga');
  await pulsar(app, 'Anular');
  await firmar(app);
  expect(emitido(app, 8_450_000).estado).toBe('ANULADO');

  // The last column is the state while the request is pending. Asking for a return changes it,
  // whereas asking for an agreement leaves the cheque as RECHAZADO. Taking either back must
  // restore the state in the second column.
  for (const [importe, estado, que, despues] of [
    [9_875_025, 'ACTIVO', 'Devolución', 'DEVOLUCION-PENDIENTE'],
    [510_000, 'RECHAZADO', 'Acuerdo', 'RECHAZADO'],
  ] as const) {
    await aLista(app, 'Generados', estado);
    await accion(app, emitido(app, importe), `Solicitar ${que}`);
    await page.getByRole('textbox', { name: 'Motivo' }).fill('Pago en efectivo');
    await pulsar(app, `Solicitar ${que}`, 'Continuar');
    await resultado(app, 'La solicitud fue enviada');
    await pulsar(app, 'Volver');
    await elegirEstado(app, despues);
    await accion(app, emitido(app, importe), `Anular ${que}`);
    await expect(app.screen(`Anular ${que} Cheque Electrónico`)).toBeVisible();
    await pulsar(app, `Anular ${que}`);
    await resultado(app, 'La solicitud fue anulada.');
    expect(emitido(app, importe).estado).toBe(estado);
  }
});

test('a holder accepts and rejects a return and an agreement', async ({ app }) => {
  await app.home('30333444');
  // The rows give the action, the cheque, the button with which a person confirms, and the fields
  // that must change. An agreement is recorded in `marcas` and not in the state.
  for (const [nombre, importe, confirma, despues] of [
    ['Aceptar Devolución', 2_980_000, 'Aceptar Devolución', { estado: 'DEVUELTO' }],
    ['Rechazar Devolución', 2_980_000, 'Rechazar Devolución', { estado: 'ACTIVO' }],
    ['Aceptar Acuerdo', 520_000, 'Continuar', { marcas: { chequeAcordado: true } }],
    ['Rechazar Acuerdo', 520_000, 'Continuar', { marcas: { acuerdoRechazado: true } }],
  ] as const) {
    const echeq = recibido(app, importe);
    // Accepting and rejecting act on the same cheque, so its fields are copied first and put back
    // at the end of the round. Otherwise the rejection would start from a cheque already in
    // DEVUELTO.
    const antes = { ...echeq };
    await aLista(app, 'Recibidos', echeq.estado);
    await accion(app, echeq, nombre);
    await expect(app.screen(`${nombre} Cheque Electrónico`)).toBeVisible();
    await firmar(app, confirma);
    expect(echeq).toMatchObject(despues);
    Object.assign(echeq, antes);
  }
});

test('an operator is refused what is not hers, and sends an endorsement for signature', async ({ app, page }) => {
  await app.home('25151001');
  await aLista(app, 'Recibidos', 'EMITIDO-PENDIENTE');
  await accion(app, recibido(app, 1_313_000), 'Recibir');
  await expect(app.screen('Recibir Cheque Electrónico')).toBeVisible();
  await pulsar(app, 'Recibir');
  // The refusal comes as a result screen with the other icon, not as an alert.
  await resultado(app, 'operación en curso', '1');
  await pulsar(app, 'Volver');
  await expect(boton(app, 'Recibir')).toBeVisible();
  // Going back shows the list, with the cheque's actions still out, without asking the bank for it
  // again.
  expect(app.asked('/privado/echeq/chequesRecibidosV2')).toHaveLength(1);

  const echeq = recibido(app, 9_875_025);
  await elegirEstado(app, 'ACTIVO');
  await fila(app, echeq).getByRole('checkbox').click();
  // Pressing Enter checks that the action also works from the keyboard. It is refused for lack of
  // permission, and the cheque stays ticked for the endorsement that follows.
  await boton(app, 'Poner en Custodia').press('Enter');
  await app.alert('los permisos necesarios');
  await pulsar(app, 'Endosar');
  await app.tap('Beneficiario:');
  await expect(app.button('Nuevo beneficiario')).toBeDisabled();
  await app.tap('GIL MARTA ELENA');
  await pulsar(app, 'Endosar');
  // This operator may prepare the endorsement and send it on, but not sign it.
  await expect(boton(app, 'Enviar a la Firma')).toBeEnabled();
  await expect(boton(app, 'Firmar')).toBeDisabled();
  await pulsar(app, 'Enviar a la Firma');
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  // Sending for signature only records an operation; the cheque stays ACTIVO.
  expect([echeq.estado, app.bank.operaciones.todas.at(-1)!.estado]).toEqual(['ACTIVO', 'Enviada a la Firma']);
});
