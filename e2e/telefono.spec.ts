import { event, expect, test } from './app';
import { BANK } from './phone/http';
import { Refusal } from './phone/phone';

// The roads of the installed application that no other test walks.

test('back from the movements the home can be used, though the bank takes its time', { tag: '@android' }, async ({ app, page }) => {
  await app.home('30111222');
  await page
    .getByRole('button', { name: /Cuenta caja de ahorro en pesos/ })
    .first()
    .click();
  await expect(page.getByText('Movimientos').first()).toBeVisible();
  await page.route('**/vexobmbackend/api/**', async (route) => {
    await new Promise((later) => setTimeout(later, 600));
    await route.continue().catch(() => undefined);
  });
  await app.back();
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('.cargando')).toBeHidden();
});

test('an answer means on a phone what it does in a browser', { tag: '@telefono' }, async ({ app, page }) => {
  await expect(app.button('Ingresar')).toBeVisible();
  const json = 'application/json;charset=UTF-8';
  const answers: [status: number, contentType: string, body: string | Buffer][] = [
    [200, json, ''],
    [200, json, 'null'],
    [200, json, '{"cbu":"0720000788000012345678","importe":1500.05,"idOperacion":9007199254740991,"texto":"Año \\"1\\"\\n"}'],
    [200, json, '[{"idOperacion":"0012"}]'],
    [200, json, '{"mensaje":"cort'],
    [200, '', ''],
    [204, '', ''],
    [200, 'text/plain', '{"errorCode":0}'],
    [200, 'text/csv', Buffer.from('Fecha;Liquidación\r\n01/12;1.500,05\r\n', 'latin1')],
    [400, json, '{"codigoError":"-1","mensaje":"Sin saldo"}'],
    [401, json, ''],
    [502, 'text/html', '<h1>Bad Gateway</h1>'],
  ];
  for (const [status, contentType, body] of answers) {
    await page.route('**/prueba', (route) => route.fulfill({ status, contentType, body }));
    const [phone, browser] = await page.evaluate(async (host) => {
      const { CapacitorWebFetch } = window as unknown as { CapacitorWebFetch: typeof fetch };
      const request = { method: 'POST', body: '{}', headers: { 'Content-Type': 'application/json' } };
      const read = async (answer: Response) => {
        const bytes = [...new Uint8Array(await answer.clone().arrayBuffer())];
        const value = await answer.json().catch(() => 'unreadable');
        return { status: answer.status, value, bytes: answer.headers.get('Content-Type')?.includes('json') ? !!bytes.length : bytes };
      };
      return [await read(await fetch(`${host}/prueba`, request)), await read(await CapacitorWebFetch('/prueba', request))];
    }, BANK);
    expect(phone, `${status} ${contentType} ${body}`).toEqual(browser);
    await page.unroute('**/prueba');
  }
});

test(
  'a payment that is answered or lost behind another application is made once, and told on return',
  { tag: '@telefono' },
  async ({ app, page }) => {
    const [corriente] = (await app.home('30111222')).cuentas.filter(({ descripcionCorta }) => descripcionCorta === 'CC$');
    const saldo = corriente.saldo;
    for (const [lost, told] of [
      [false, 'La operación se realizó con éxito.'],
      [true, 'ERROR DE COMUNICACIÓN'],
    ] as const) {
      await app.enter('banca.transferencias.cuentasPropias', { tipoTransferencia: 'cuentaPropia' });
      await app.choose('Cuenta Origen', 'Cuenta corriente en pesos');
      await app.choose('Cuenta Destino', 'Caja de ahorro en pesos');
      await page.getByLabel('Ingrese la parte entera a transferir').fill('1500');
      await app.tap('Continuar', 'Continuar');
      const { until, happen } = event();
      await app.answer('/privado/operaciones/firmarYActivar', { until, lost });
      await app.sign();
      await app.sent('/privado/operaciones/firmarYActivar');
      await app.phone!.leave();
      happen();
      await app.phone!.comeBack();
      await expect(page.getByText(told)).toBeVisible();
      await app.tap('Ir al inicio');
      await expect(app.screen('Cuentas')).toBeVisible();
      await page.unrouteAll();
    }
    expect(corriente.saldo).toBe(saldo - 300_000);
  },
);

test('a cheque is photographed, or chosen from an album, as the bank can read it', { tag: '@telefono' }, async ({ app }) => {
  const enviado = async () => ((await app.sent('/privado/cheques/blancoynegro')) as { cheque: string }).cheque;
  await app.home('20111222');
  await app.enter('banca.cheques.cameraPreview', { lado: 'frente' });
  await app.tap('Tomar foto', 'Aceptar');
  // Without its faint print it has half of that.
  expect((await enviado()).length).toBeGreaterThan(250_000);
  await expect(app.button('Digitalizar dorso')).toBeVisible();

  // Android opens the page's own chooser, as a browser does.
  if (!app.phone!.isIOS) return;
  await app.enter('banca.cheques.importBack', {});
  await app.tap('Importar dorso');
  await expect(app.page.getByAltText('Imagen del dorso')).toBeVisible();
  expect(await enviado()).toMatch(/^\/9j\/.{250000,2000000}$/);
});

test('a camera that was closed is no failure, one that is not permitted is told', { tag: '@telefono' }, async ({ app }) => {
  const { standIns } = app.phone!;
  const camara = standIns['Camera.getPhoto'];
  await expect(app.button('Ingresar')).toBeVisible();
  await app.enter('retiro-dinero-detalle', {});
  standIns['Camera.getPhoto'] = () => {
    standIns['Camera.getPhoto'] = camara;
    throw new Refusal('User cancelled photos app');
  };
  await app.tap('Digitalizar frente');
  app.phone!.permits = false;
  await app.tap('Digitalizar frente');
  await app.alert('No pudimos obtener la foto.');
  app.phone!.permits = true;
  await app.tap('Digitalizar frente');
  await expect(app.button('Digitalizar dorso')).toBeVisible();
});
