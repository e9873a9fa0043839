/*
 * Tests fixed-term deposits and their certificates (CEDIP) for a person and for two companies.
 * Each test starts at the list of deposits through `alListado`; the certificates are reached from
 * there. The small helpers find a record by its number, open it and choose an action, and `firmar`
 * completes the operations that need both a signature and an activation. Dates are computed from
 * the current day with the demo's own calendar, so the tests do not depend on the day they run.
 * Some results are read from the bank's data instead of the screen.
 */
import { CBU_AJENO, NO_BANCARIZADO } from '../demo/features/plazo-fijo/cedips';
import { certificados } from '../demo/features/plazo-fijo/certificados';
import { dia, esFeriado, esHabil, formatDay, hoy } from '../demo/ground';
import { App, expect, test } from './app';

/**
 * Presses buttons one after the other by their whole name. Thus 'Plazo Fijo' cannot match a longer
 * name such as 'Constituir Plazo Fijo'.
 */
async function pulsar(app: App, ...names: string[]): Promise<void> {
  for (const name of names) await app.page.getByRole('button', { name, exact: true }).click();
}

/**
 * Waits for the list's title, so that the next step does not act on the screen before it.
 */
async function alListado(app: App, dni: string): Promise<void> {
  await app.home(dni);
  await app.menu('Acceso a tus Inversiones', 'Plazo Fijo');
  await expect(app.screen('Mis Tenencias de Plazos Fijos')).toBeVisible();
}

/**
 * The first term of at least `desde` days whose last day satisfies `vale`, by default a working
 * day. If days 30 and 31 fail and day 32 passes, `plazo(30)` is 32. The recursion ends only when a
 * day fits, so `vale` must hold for some later day.
 */
const plazo = (desde: number, vale = esHabil): number => (vale(dia(desde)) ? desde : plazo(desde + 1, vale));
/**
 * Matches by contained text, so the number has to appear in one record only.
 */
const registro = (app: App, numero: number) => app.page.locator('details', { hasText: String(numero) });
/**
 * Reads the certificate from the bank's data at the moment of the call; call it again after an
 * operation to see the new state. The number must exist, because the result is not checked.
 */
const certificado = (app: App, n: number) => certificados(app.bank).find(({ numero }) => numero === n)!;

/**
 * A click on the summary toggles the record, so it must be closed beforehand: on an open one the
 * click would hide the action.
 */
async function accion(app: App, numero: number, nombre: string): Promise<void> {
  await registro(app, numero).locator('summary').click();
  await app.tap(nombre);
}

/**
 * Fills only what all kinds of deposit share. The term stays with the caller, since the tests set
 * it in different ways.
 */
async function llenar(app: App, cuenta: string, tipo: string, monto: string): Promise<void> {
  await app.choose('Cuenta Origen', cuenta);
  await app.choose('Tipo de Plazo Fijo', tipo);
  await app.page.getByLabel('parte entera').fill(monto);
}

async function misCedip(app: App, estado: string): Promise<void> {
  await app.tap('Mis CEDIP');
  await app.choose('Seleccione un Estado', estado);
}

/**
 * Signs and activates an operation, checks its result and leaves by 'Volver'. The title is awaited
 * first, so that the signature belongs to the expected screen. Early cancellations don't come
 * through here: they are signed without an activation and have another way back.
 */
async function firmar(app: App, titulo: string, resumen: string): Promise<void> {
  await expect(app.screen(titulo)).toBeVisible();
  await app.sign();
  await app.activate();
  await expect(app.page.locator('finalizar-operacion')).toContainText(resumen);
  await pulsar(app, 'Volver');
}

test('a person opens a renewing deposit and cancels another early', async ({ app, page }) => {
  await alListado(app, '30333444');
  await app.tap('Constituir Plazo Fijo');
  // 999 is one below the smallest amount, 1,000, and must bring up the hint.
  await llenar(app, 'Caja de ahorro en pesos', 'Tradicional', '999');
  await expect(page.getByText('Ingresar un monto de $ 1.000,00 o más')).toBeVisible();
  await page.getByLabel('parte entera').fill('25000');
  await app.tap('Ver tasas de interés', 'Cerrar pantalla');
  const dias = page.getByLabel('Plazo en días');
  // There are two kinds of unsuitable day. A holiday is rejected beside the field at once; a day
  // that is neither a working day nor a holiday gets past the field and is refused by an alert
  // after 'Continuar'.
  await dias.fill(String(plazo(30, esFeriado)));
  await expect(page.getByText('Ingrese una cantidad válida de días')).toBeVisible();
  await dias.fill(String(plazo(30, (fecha) => !esHabil(fecha) && !esFeriado(fecha))));
  await app.tap('Continuar');
  await app.alert('debe ser un día hábil');
  // Now a term that ends on a working day, which the later check of the date computes in the same
  // way.
  await dias.fill(String(plazo(30)));
  await page.getByLabel('Renovar plazo fijo').check();
  await page.getByRole('radio', { name: 'Sí' }).check();
  await page.getByLabel('Plazo de Renovación').fill('60');
  await page.getByLabel('Cantidad de Renovaciones').fill('2');
  await app.tap('Continuar', 'Editar');
  // Coming back to edit must keep the amount, which the field shows with a point for the
  // thousands.
  await expect(page.getByLabel('parte entera')).toHaveValue('25.000');
  await expect(app.button(formatDay(dia(plazo(30))))).toBeVisible();
  await app.tap('Continuar', 'Constituir');
  await app.sign();
  // `\s` also matches a no-break space, which often stands between a currency sign and its amount.
  await expect(page.locator('finalizar-operacion')).toContainText(/Certificado\s*70\d{4}.*\$\s25\.000,00.*Cant\. de Renovaciones\s*2/);
  await app.tap('Volver');
  await expect(page.locator('details', { hasText: '$ 25.000,00' })).toBeVisible();

  // This deposit only shows the notice about the minimum term, and it must still be listed at the
  // end.
  await registro(app, 700102).locator('summary').click();
  await expect(registro(app, 700102).getByText('El plazo mínimo de precancelación')).toBeVisible();
  await accion(app, 700101, 'Precancelar');
  await expect(page.locator('ion-modal.show-modal')).toContainText('Confirmar');
  // Going back must close the question without cancelling anything; the action is then chosen
  // again from the record, which is still open.
  await app.back();
  await expect(app.button('Confirmar')).toHaveCount(0);
  await app.tap('Precancelar', 'Confirmar');
  await app.sign();
  await expect(page.getByText('La solicitud de precancelación fue enviada con éxito')).toBeVisible();
  await app.tap('Volver a Plazo Fijos');
  // The deposit that stays is awaited first. A count of 0 would also be true of a list that has
  // not loaded yet.
  await expect(registro(app, 700102)).toBeVisible();
  await expect(registro(app, 700101)).toHaveCount(0);
});

test('a company opens one by the calendar, with a sub-period', async ({ app, page }) => {
  await alListado(app, '20333444');
  await pulsar(app, 'Plazo Fijo');
  await llenar(app, 'Cuenta corriente en pesos', 'Pago Periódico', '1000000');
  await app.tap('Fecha de Vencimiento');
  const vence = dia(plazo(90));
  // The calendar is expected to open at the month of day 90. If that is a Saturday the 31st and
  // the Monday after it is a working day, the term ends on the 2nd of the next month, and the
  // calendar has to be turned one page.
  if (vence.slice(0, 7) !== dia(90).slice(0, 7)) await app.tap('Mes siguiente');
  // `Number` drops the leading zero, so '02' is looked up as 2, and `exact` keeps 2 from matching
  // 12 or 20.
  await page
    .locator('app-calendar td')
    .getByText(String(Number(vence.slice(8))), { exact: true })
    .click();
  // The day picked in the calendar must come back as the same number of days.
  await expect(page.getByLabel('Plazo en días')).toHaveValue(String(plazo(90)));
  await app.choose('Período', '30');
  await app.tap('Continuar', 'Firmar');
  await app.sign();
  // The result must show although the request for the receipt is never answered.
  await app.answer('/privado/operaciones/findComprobante/*', { hangs: true });
  await app.activate();
  await expect(page.locator('finalizar-operacion')).toContainText(/Período\s*30/);
  await expect(app.button('Ir al Inicio')).toBeVisible();
});

test('a company sends a UVA deposit for signature, and cancels early all but a pledged one', async ({ app, page }) => {
  await alListado(app, '20333444');
  await pulsar(app, 'Plazo Fijo');
  await llenar(app, 'Cuenta corriente en pesos', 'UVA', '20000');
  await expect(page.getByText('Declaro bajo juramento')).toBeVisible();
  await page.getByLabel('Plazo en días').fill(String(plazo(90)));
  await app.tap('Continuar');
  await expect(page.locator('app-confirmacion')).toContainText(/12,09 UVA\(s\).*Equivalente al valor/);
  await app.tap('Enviar a la firma');
  await expect(page.getByText('La operación fue enviada a la firma.')).toBeVisible();
  await pulsar(app, 'Volver');

  // Each number is paired with the icon its result must show: 700106 is refused and stays in the
  // list, 700101 is cancelled and leaves it. `as const` keeps number and text apart in the types;
  // otherwise both would be `string | number`.
  for (const [numero, icono] of [
    [700106, '1'],
    [700101, '0'],
  ] as const) {
    await accion(app, numero, 'Precancelar');
    await app.tap('Confirmar');
    await app.sign();
    await expect(page.locator('finalizar-operacion [data-icono]')).toHaveAttribute('data-icono', icono);
    await app.tap('Volver a Plazo Fijos');
  }
  await expect(registro(app, 700106)).toBeVisible();
  await expect(registro(app, 700101)).toHaveCount(0);
});

test('a company transmits a certificate to a new beneficiary, and cancels a transmission', async ({ app, page }) => {
  await alListado(app, '20333444');
  await app.tap('Gestión de CEDIP');
  await misCedip(app, 'ACTIVO Depositar');
  // A blocked certificate still offers the action, but it ends in an alert, and the list stays
  // usable for the next one.
  await accion(app, 810006, 'Transmitir');
  await app.alert('CEDIP bloqueado por orden judicial');
  await accion(app, 810001, 'Transmitir');
  await app.tap('CUIT Beneficiario', 'Nuevo beneficiario');
  await page.getByLabel('Nombre - Razón Social').fill('Marcos');
  // Splits the 11 digits over three fields, 2, 8 and 1: 20123456789 becomes 20, 12345678 and 9.
  // The number must come without hyphens.
  const buscar = async (cuit: string) => {
    await page.getByLabel('Primeros dos dígitos').fill(cuit.slice(0, 2));
    await page.getByLabel('Ocho dígitos').fill(cuit.slice(2, 10));
    await page.getByLabel('Dígito verificador').fill(cuit.slice(10));
    await app.tap('Buscar Beneficiario');
  };
  // The refused beneficiary comes first, to show that the same form accepts another number
  // afterwards.
  await buscar(NO_BANCARIZADO);
  await app.alert('Beneficiario no bancarizado');
  await buscar(app.bank.habituales.marcos.cliente.cuit);
  await app.tap('Aceptar', 'Continuar', 'Firmar');
  await firmar(app, 'Activar Transmisión', 'Marcos Ferreyra');

  // Until the other side reacts, the transmitted certificate is listed under this state, and there
  // it can be cancelled.
  await misCedip(app, 'ACTIVO-PENDIENTE');
  await accion(app, 810001, 'Anular');
  await app.tap('Firmar');
  await firmar(app, 'Detalle', 'Marcos Ferreyra');
  // Cancelling must give the certificate its former state back in the bank's data, not only on the
  // screen.
  expect(certificado(app, 810001).estado).toBe('ACTIVO');
});

test('the other company admits one by CBU and repudiates another', async ({ app, page }) => {
  await alListado(app, '22111222');
  await app.tap('Gestión de CEDIP', 'ver alertas echeq', 'Cerrar pantalla', 'CEDIP Recibidos');
  await accion(app, 810009, 'Admitir');
  await app.tap('Mis Cuentas:', 'Mis Cuentas en Otras Entidades:');
  await page.getByLabel('Número de 22 dígitos.').fill(CBU_AJENO);
  await app.tap('Buscar', 'Aceptar');
  await app.choose('Tipo de Acreditación:', 'Presentación al Cobro');
  // Limited to the confirmation, so that a button of the same name elsewhere on the page cannot be
  // matched.
  await page.locator('app-confirmacion').getByRole('button', { name: 'Admitir' }).click();
  await firmar(app, 'Admitir CEDIP', 'Molinos del Litoral');
  // The choices made on the screen must arrive in the bank: the account entered by hand, the way
  // of crediting as its code 'PC', and the logged-in company as holder.
  expect(certificado(app, 810009)).toMatchObject({ cbu: CBU_AJENO, tipoAcreditacion: 'PC', tenedor: app.usuario.cliente });

  await app.tap('CEDIP Recibidos');
  await accion(app, 810010, 'Repudiar');
  await page.locator('app-confirmacion').getByRole('button', { name: 'Repudiar' }).click();
  await firmar(app, 'Repudiar CEDIP', 'Nominal');
});

test('a certificate is deposited, and the crediting of another is changed', async ({ app, page }) => {
  await alListado(app, '20333444');
  await app.tap('Gestión de CEDIP');
  await misCedip(app, 'ACTIVO Depositar');
  await accion(app, 810002, 'Depositar');
  await page.locator('app-confirmacion').getByRole('button', { name: 'Depositar' }).click();
  await firmar(app, 'Resultado del Depósito', 'U$S 3.000,00');

  await app.tap('Mis CEDIP', 'Abrir filtro');
  await page.getByLabel('CUIT del Tenedor').fill(app.usuario.cliente.cuit);
  await app.choose('Seleccione un Estado', 'ACTIVO Depositar');
  await app.tap('Filtrar');
  await accion(app, 810007, 'Modificar Acreditación');
  // Takes the last request, because the list may have been loaded before the filter was set. The
  // state is sent as 'ACTIVO' without the rest of its label, the issue dates cover the last 30
  // days unasked, and the due dates stay empty.
  expect(app.asked('/privado/cedip/CedipsTransmitidos').at(-1)!.url()).toContain(
    `=ACTIVO&fechaEmisionDesde=${dia(-30)}&fechaEmisionHasta=${hoy()}&fechaVencimientoDesde=&fechaVencimientoHasta=&cuitTenedor=${app.usuario.cliente.cuit}`,
  );
  await app.tap('Mis Cuentas:');
  await app.choose('Mis Cuentas Orvalenta:', 'Caja de ahorro en pesos');
  await pulsar(app, 'Modificar');
  await expect(page.locator('finalizar-operacion')).toContainText(/fue modificada.*CA\$-947/);
  await app.tap('Ir al inicio');
});
