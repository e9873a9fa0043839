/*
 * Loses, refuses or delays answers of the bank and checks that the customer can still find out
 * what became of an operation. `perder` is the common step: the bank processes the request, the
 * screen reports a communication error, and the place it offers must show the operation. The tests
 * read and create operations directly in the demonstration bank, which shares its objects with
 * them, and so can compare the screens with its real state. The last test mixes the failures and
 * checks the balance at the end.
 */
import type { Locator } from '@playwright/test';
import { NuevaOperacion, Operacion, dia, formatCents } from '../demo/ground';
import { App, expect, test } from './app';

/**
 * For each kind of operation: its signing screen, the parameters of that screen besides `entrega` and `operacion`, the
 * operation's data, and whether the account's movements show it.
 */
const clases: [state: string, params: object, nueva: Omit<NuevaOperacion, 'descripcion'>, enCuenta?: boolean][] = [
  ['banca.pago-haberes.segundo-factor', { data: {} }, { tipo: 10 }, true],
  ['banca.pago-haberes.segundo-factor', { data: { diaPago: dia(13) } }, { tipo: 10, diaPago: dia(13) }],
  ['banca.debin-segundo-factor', { tipo: 'aceptacion', data: {} }, { tipo: 68 }, true],
  ['banca.debin-contracargo-segundo-factor', { tipo: 'contracargo', data: {} }, { tipo: 29 }],
  ['banca.echeq.endosar-sf', {}, { tipo: 183 }],
  ['banca.echeq.anular-sf', {}, { tipo: 184 }],
  ['banca.plazofijo.segundofactorcedip', { data: { nombre: 'transmitirCedip', detalleFinal: {} } }, { tipo: 120 }],
  ['banca.cuentaComitente.segundoFactorFCI', { tipo: 'suscribir' }, { tipo: 53 }],
  ['banca.cuentaComitente.solicitud', { tipo: 'vinculacion' }, { tipo: 118 }],
  ['banca.monex.segundo-factor', { tipo: 'compra' }, { tipo: 6 }, true],
  ['banca.retiroChequera.segundo-factor', {}, { tipo: 66 }],
  ['banca.pago-excedentes.sf', {}, { tipo: 10, diaPago: dia(60) }],
  ['banca.denuncia-debito-segundo-factor', { operacion: 'denuncia' }, { tipo: 148 }],
];

/** Loses an answer after the bank has processed the request, and checks that the screen offered to the customer shows the operation. */
async function perder(app: App, path: string, boton: Locator, { id, importe, origen }: Operacion, lugar?: string): Promise<void> {
  const { page } = app;
  await app.answer(path, { lost: true });
  await boton.click();
  await expect(page.getByText('ERROR DE COMUNICACIÓN')).toBeVisible();
  // Without `lugar`, the operation has to be found by way of the home, among the movements of the
  // account.
  await app.tap(lugar ?? 'Ir al inicio');
  if (lugar) await expect(page.locator('.registro', { hasText: `Op. ${id}` })).toBeVisible();
  else await app.tap(formatCents(origen!.saldo));
  // Movements are recognised by their amount, so the caller gives each operation a different one.
  // The account was opened by its balance, read after the bank had changed it.
  if (!lugar) await expect(page.locator('.registro', { hasText: formatCents(importe!) })).toBeVisible();
  // The next request to the same path, for another kind of operation, must get through until it is
  // lost on purpose.
  await page.unroute(`**/vexobmbackend/api${path}`);
}

// The first customer signs and activates with one request; the second, a company, needs two, and
// each of them loses its answer.
for (const dni of ['30111222', '20333444']) {
  test(`${dni} finds each kind of operation where a lost answer leads`, async ({ app }) => {
    // Thirteen kinds of operation in one test need more than the usual time; `slow` triples it.
    test.slow();
    const usuario = await app.home(dni);
    const origen = usuario.cuentas.find(({ descripcionCorta }) => descripcionCorta === 'CC$')!;
    for (const [n, [state, params, nueva, enCuenta]] of clases.entries()) {
      await test.step(`${state} ${nueva.diaPago ?? ''}`, async () => {
        // The amounts are in cents and differ by kind: 1.01 for the first, 1.02 for the second.
        const creada = app.bank.operaciones.crear(usuario, { ...nueva, descripcion: `CLASE ${n}`, origen, importe: 101 + n });
        // The operation just created is the last one in the bank, provided that nothing else
        // creates one in between.
        const operacion = app.bank.operaciones.todas.at(-1)!;
        const entrega = {
          operacion: { idOperacion: operacion.id, tipoSegundoFactor: creada.solicitarFirmaResponse!.firma!.tipoSegundoFactor },
        };
        // `params` comes last so that it can replace a value: the debit complaint passes the text
        // "denuncia" as `operacion` instead of the created operation.
        await app.enter(state, { entrega, operacion: creada, ...params });
        await app.typeFactor();
        const firmar = app.page.locator('segundo-factor-clave [type=submit]');
        // An operation that moves no money yet, such as salaries due in 13 days, can't be among
        // the movements, so the log has to show it.
        const lugar = enCuenta ? undefined : 'Registro de Operaciones';
        if (usuario.tipo === 'persona') return perder(app, '/privado/operaciones/firmarYActivar', firmar, operacion, lugar);
        // After a lost signature the company is sent to the prepared operations, where the same
        // row then offers the activation.
        await perder(app, '/privado/operaciones/firmar', firmar, operacion, 'Operaciones Preparadas');
        const fila = app.page.locator('li.con-tilde', { hasText: `Op. ${operacion.id}` });
        await fila.locator('summary').click();
        await perder(app, '/privado/operaciones/activar', fila.getByRole('button', { name: 'Activar' }), operacion, lugar);
      });
    }
  });
}

test('an expired operation whose deletion got lost is on the list, unless it was deleted', async ({ app, page }) => {
  const ana = await app.home('20333444');
  const vencida = { tipo: 8, descripcion: 'TRANSF. DIFERIDA', estado: 'Firmada', diaPago: dia(-20) } as const;
  // The two operations differ only in their number. The second is never touched and serves to show
  // that the list has loaded.
  const [una, otra] = [vencida, vencida].map((nueva) => app.bank.operaciones.anotar(ana, nueva).id);
  const fila = (id: number) => page.locator('li.con-tilde', { hasText: `Op. ${id}` });
  await app.enter('banca.operacionespreparadas.listado', { filtroEstado: 'todas' });
  // With status 0 the deletion doesn't take place, so the row remains and can be tried again; with
  // `lost` the bank deletes it and only the answer is missing.
  for (const [answer, quedan] of [
    [{ status: 0 }, 1],
    [{ lost: true }, 0],
  ] as const) {
    await fila(una).locator('summary').click();
    await fila(una).getByRole('button', { name: 'Activar' }).click();
    await app.answer('/privado/operaciones/eliminarOperacion', answer);
    await app.tap('Eliminar Operación');
    await app.dismiss('Operaciones Preparadas');
    // This must come before the count, because a list that is still loading has no rows either and
    // would satisfy the zero.
    await expect(fila(otra)).toBeVisible();
    await expect(fila(una)).toHaveCount(quedan);
  }
});

test('a connection lost with the answer is told once, though the list cannot come', { tag: '@telefono' }, async ({ app, page }) => {
  // Makes the list's screen impossible to load. Its script is recognised by a text inside it,
  // since the names of the bundled files aren't known here; other scripts pass unchanged. The
  // route has to exist before the login, ahead of any script that might be loaded early.
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    const esLaLista = (await response.text()).includes('Usted no posee operaciones preparadas');
    return esLaLista ? route.abort() : route.fulfill({ response });
  });
  await page.route('**/transferencias/orvalenta/propias/n', async (route) => {
    // The bank receives the transfer first, and only then does the connection go, so the operation
    // exists although the customer gets no answer.
    await route.fetch();
    await page.context().setOffline(true);
    // The device reports the lost connection before the request fails.
    await page.waitForTimeout(200);
    await route.abort();
  });
  await app.home('20333444');
  await app.enter('banca.transferencias.cuentasPropias', { tipoTransferencia: 'cuentaPropia' });
  await app.choose('Cuenta Origen', 'Cuenta corriente en pesos');
  await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
  await page.getByLabel('Ingrese la parte entera a transferir').fill('1500');
  await app.tap('Continuar', 'Enviar a la firma');
  await app.alert('ERROR DE COMUNICACIÓN', 'Operaciones Preparadas');
  // After the choice of the list, the one message left is that of the missing connection, and the
  // customer lands on the accounts.
  await app.alert('No posee conexión a internet');
  await expect(app.screen('Cuentas')).toBeVisible();
});

test('a day of two signers, with answers that are lost, refused and late, pays each payment once', async ({ app, page }) => {
  test.slow();
  const { ana, bruno } = app.bank.habituales;
  const [corriente] = ana.cuentas;
  const [antes, importes] = [corriente.saldo, [1001, 1002, 1003, 1004, 1005]];
  let pedidos = 0;
  await page.route(/transferencias\/orvalenta\/propias|operaciones\/(firmar|activar)$/, async (route) => {
    // The turns repeat over all matching requests: 0 and 2 pass, 1 is refused without reaching the
    // bank, 3 reaches it a second late, and 4 is processed but loses its answer.
    const turno = pedidos++ % 5;
    if (turno === 1) return route.fulfill({ status: 400, json: { codigoError: -1, mensaje: 'Ahora no' } });
    if (turno === 3) await new Promise((done) => setTimeout(done, 1000));
    const response = await route.fetch();
    return turno === 4 ? route.abort() : route.fulfill({ response });
  });
  const perdida = page.getByText('ERROR DE COMUNICACIÓN');
  const rechazo = page.getByText('Ahora no');
  const fila = (importe: number) => page.locator('li.con-tilde', { hasText: `$ ${formatCents(importe * 100)}` });

  /** Opens the list that is offered after a lost answer, and returns whether it contains the operation. */
  const seVe = async (importe: number) => {
    await app.tap('Operaciones Preparadas');
    // `count` doesn't wait, so a list that is still loading would look as if the operation were
    // missing, and the payment would be sent twice.
    await expect(page.getByText('Nro. Op.').first()).toBeVisible();
    return (await fila(importe).count()) > 0;
  };

  await app.home(ana.dni);
  for (const importe of importes) {
    // Repeats the transfer until it is known to be with the bank.
    for (let hecha = false; !hecha;) {
      await app.enter('banca.transferencias.cuentasPropias', { tipoTransferencia: 'cuentaPropia' });
      await app.choose('Cuenta Origen', 'Cuenta corriente en pesos');
      await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
      await page.getByLabel('Ingrese la parte entera a transferir').fill(String(importe));
      await app.tap('Continuar', 'Enviar a la firma');
      const enviada = page.getByText('fue enviada a la firma');
      await expect(enviada.or(perdida).or(rechazo).first()).toBeVisible();
      // A refusal means another attempt. After a lost answer the list decides, because the bank
      // may have the transfer already and a blind repetition would pay it again.
      hecha = (await perdida.count()) ? await seVe(importe) : !(await rechazo.count());
      await app.enter('banca.cuentas', {});
      await expect(app.screen('Cuentas')).toBeVisible();
    }
  }

  await app.open();
  await app.home(bruno.dni);
  const lista = async () => {
    await app.enter('banca.cuentas', {});
    await expect(app.screen('Cuentas')).toBeVisible();
    await app.menu('Acceso a operaciones preparadas');
    await expect(page.getByText('Nro. Op.').first()).toBeVisible();
  };
  for (const importe of importes) {
    // The list is read anew before each decision, and the loop ends when the row has gone. A
    // refused or lost step therefore needs no special treatment: the next reading shows how far
    // the operation came.
    for (await lista(); await fila(importe).count(); await lista()) {
      await fila(importe).locator('summary').click();
      const firmada = await fila(importe).getByText('Firmada').count();
      await fila(importe)
        .getByRole('button', { name: firmada ? 'Activar' : 'Firmar' })
        .click();
      // Only the signature asks for a factor; the activation follows without one.
      if (!firmada) await app.sign();
      await expect(page.locator('app-result')).toBeVisible();
    }
  }
  // 1,001 to 1,005 pesos add up to 5,015, so exactly 501,500 cents must have left the account. A
  // payment missing or made twice would change the difference.
  expect(antes - corriente.saldo).toBe(importes.reduce((total, importe) => total + importe * 100, 0));
});
