import { event, expect, test } from './app';
import { BANK } from './phone/http';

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
