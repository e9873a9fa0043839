import { SETTINGS } from '../src/settings';
import { event, expect, test } from './app';
import { BANK } from './phone/http';
import { Refusal } from './phone/phone';

// Behaviour of the installed application that no other test checks.

test('after the back button the screens go on, though the bank takes its time', { tag: '@android' }, async ({ app, page }) => {
  await app.login('31100015');
  await app.choose('Compañía', 'Movistar');
  await app.back();
  await app.alert('¿Está seguro que desea abandonar la operación?', 'Si');
  await app.button('Caja de ahorro en pesos').first().click();
  await expect(page.getByText('Movimientos').first()).toBeVisible();
  // Set after the first screens have loaded, so the delay of 600 ms falls on the requests around
  // the second `back`. A request may be gone when its time is up, and the `catch` keeps that from
  // failing the test.
  await page.route('**/vexobmbackend/api/**', async (route) => {
    await new Promise((later) => setTimeout(later, 600));
    await route.continue().catch(() => undefined);
  });
  await app.back();
  await expect(app.screen('Cuentas')).toBeVisible();
  await expect(page.locator('.cargando')).toBeHidden();
});

test('Android’s buttons are dark over the light page, and the clock stays white', { tag: '@android' }, async ({ app }) => {
  // The values name the background a style is meant for, not the colour of its signs: 'DARK' gives
  // a white clock, 'LIGHT' gives dark buttons. It polls because the bars are set while the
  // application starts.
  await expect.poll(() => app.phone!.bars).toEqual({ StatusBar: 'DARK', NavigationBar: 'LIGHT' });
});

test('what can be tapped lies clear of the phone’s own bars', { tag: '@telefono' }, async ({ app, page }) => {
  const devtools = await page.context().newCDPSession(page);
  /** Turns the phone. Its bars are at the bottom when it is upright, and at both sides when it is turned. */
  const hold = async (width: number, height: number, bars: { bottom?: number; left?: number; right?: number }) => {
    await page.setViewportSize({ width, height });
    await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 24, ...bars } });
  };
  // The box is measured from the edge of the viewport, so the button is scrolled into view first.
  // It is null for a button that is not visible, and the test then fails at the first use.
  const place = async (name: string) => {
    await app.button(name).scrollIntoViewIfNeeded();
    return (await app.button(name).boundingBox())!;
  };
  await hold(320, 568, { bottom: 48 });
  await app.login('30111222');
  const seguir = await place('Seguir con Orvalenta Móvil');
  // The lower edge may reach 520 at most: a height of 568 less the bar of 48.
  expect(seguir.y + seguir.height).toBeLessThanOrEqual(568 - 48);
  await app.tap('Seguir con Orvalenta Móvil', 'Menú lateral');
  // Measures the label, not the whole button around it.
  const salir = app.button('Salir').locator('span');
  await expect(salir).toBeInViewport();
  const { y, height } = (await salir.boundingBox())!;
  expect(y + height).toBeLessThanOrEqual(568 - 48);

  await hold(740, 360, { left: 59, right: 59 });
  expect((await place('Cuentas')).x).toBeGreaterThanOrEqual(59);
  await app.enter('banca.registrooperacion.listado', {});
  await app.tap('Abrir filtro');
  const cruz = await place('Cerrar pantalla');
  // Turned, the phone has a bar of 59 at each side, so the right edge may reach 740 - 59 = 681.
  expect(cruz.x + cruz.width).toBeLessThanOrEqual(740 - 59);
});

test('an answer means on a phone what it does in a browser', { tag: '@telefono' }, async ({ app, page }) => {
  await expect(app.button('Ingresar')).toBeVisible();
  const json = 'application/json;charset=UTF-8';
  // Covers bodies where the two ways could differ: empty ones, bare JSON values, escaped quotes,
  // text cut off halfway, errors, and a CSV in Latin-1, whose 'ó' is a single byte and would be
  // damaged if read as UTF-8. 9007199254740991 is the largest integer below which a JavaScript
  // number is exact, and "0012" must stay a string.
  const answers: [status: number, contentType: string, body: string | Buffer][] = [
    [200, json, ''],
    [200, json, 'null'],
    [200, json, 'true'],
    [200, json, '"OK"'],
    [200, json, '"Año \\"1\\"\\n"'],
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
    // The pattern fits the phone's full address and the browser's relative one, so both get the
    // same answer.
    await page.route('**/prueba', (route) => route.fulfill({ status, contentType, body }));
    const [phone, browser] = await page.evaluate(async (host) => {
      const { CapacitorWebFetch } = window as unknown as { CapacitorWebFetch: typeof fetch };
      const request = { method: 'POST', body: '{}', headers: { 'Content-Type': 'application/json' } };
      const read = async (answer: Response) => {
        // A body can be read once, so the bytes come from a clone and the JSON from the answer
        // itself.
        const bytes = [...new Uint8Array(await answer.clone().arrayBuffer())];
        const value = await answer.json().catch(() => 'unreadable');
        // For JSON it is enough that both bodies are empty or both are not, since `value` already
        // compares the content and the spelling may differ. Other types are compared byte by byte.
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
    // This is the bank's own account object, so its balance changes as payments are made.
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
      // `until` holds the bank's answer back, and `happen` releases it at the moment the test
      // chooses.
      const { until, happen } = event();
      await app.answer('/privado/operaciones/firmarYActivar', { until, lost });
      await app.sign();
      // Waits until the request has gone out. Leaving earlier would test a payment that was never
      // sent.
      await app.sent('/privado/operaciones/firmarYActivar');
      await app.phone!.leave();
      happen();
      await app.phone!.comeBack();
      await expect(page.getByText(told)).toBeVisible();
      await app.tap('Ir al inicio');
      await expect(app.screen('Cuentas')).toBeVisible();
      // Removes the handlers of this round, so that they don't answer in the next.
      await page.unrouteAll();
    }
    // Balances are in cents: two payments of 1500,00 make 2 × 150.000 = 300.000. The payment whose
    // answer was lost counts as well, and a repeated one would make it 450.000.
    expect(corriente.saldo).toBe(saldo - 300_000);
  },
);

test('a cheque is photographed, or chosen from an album, as the bank can read it', { tag: '@telefono' }, async ({ app }) => {
  const enviado = async () => ((await app.sent('/privado/cheques/blancoynegro')) as { cheque: string }).cheque;
  await app.home('20111222');
  await app.enter('banca.cheques.cameraPreview', { lado: 'frente' });
  await app.tap('Tomar foto', 'Aceptar');
  // If the picture is compressed so much that faint print disappears, its Base64 text has only half this length.
  expect((await enviado()).length).toBeGreaterThan(250_000);
  await expect(app.button('Digitalizar dorso')).toBeVisible();

  // On Android the file chooser of the browser opens, which other tests check.
  if (!app.phone!.isIOS) return;
  await app.enter('banca.cheques.importBack', {});
  await app.tap('Importar dorso');
  await expect(app.page.getByAltText('Imagen del dorso')).toBeVisible();
  // The same lower limit as for the photograph, and an upper one of two million characters. The
  // dot matches no line break, so the text must be in one piece.
  expect(await enviado()).toMatch(/^\/9j\/.{250000,2000000}$/);
});

test('a session that ends behind another application takes the camera away on the return', { tag: '@android' }, async ({ app }) => {
  const phone = app.phone!;
  // Asks the camera for a picture to learn whether it runs: a refusal means that it doesn't.
  const running = () => Promise.resolve(phone.standIns['CameraPreview.capture']({})).then(Boolean, () => false);
  await app.home('20111222');
  await app.enter('banca.cheques.cameraPreview', { lado: 'frente' });
  await expect.poll(running).toBe(true);
  await phone.leave();
  await app.enter('login', {});
  await expect(app.button('Ingresar')).toBeVisible();
  // While the application is in the background the camera is still on, although the login screen
  // has replaced its own. It has to stop after the return.
  expect(await running()).toBe(true);
  await phone.comeBack();
  await expect.poll(running).toBe(false);
});

test('a camera that was closed is no failure, one that is not permitted is told', { tag: '@telefono' }, async ({ app }) => {
  const { standIns } = app.phone!;
  const camara = standIns['Camera.getPhoto'];
  await expect(app.button('Ingresar')).toBeVisible();
  await app.enter('retiro-dinero-detalle', {});
  // Puts the original back before it throws, so that one call is refused as cancelled and the next
  // is a normal one.
  standIns['Camera.getPhoto'] = () => {
    standIns['Camera.getPhoto'] = camara;
    throw new Refusal('User cancelled photos app');
  };
  await app.tap('Digitalizar frente');
  // The same button now meets a missing permission, which must be told. Once it is granted, the
  // third tap takes the picture.
  app.phone!.permits = false;
  await app.tap('Digitalizar frente');
  await app.alert('No pudimos obtener la foto.');
  app.phone!.permits = true;
  await app.tap('Digitalizar frente');
  await expect(app.button('Digitalizar dorso')).toBeVisible();
});

test(
  'a link that starts the application is followed after the login, which tells the phone’s identifier; a notice is at once',
  {
    tag: '@telefono',
  },
  async ({ app }) => {
    const phone = app.phone!;
    // The link comes with the first start and nobody is logged in. It has to outlast the second
    // start as well, since its question is expected after the login below.
    await phone.restart(() => phone.openLink(`https://${SETTINGS.links.vexomodo}/pago-orvalenta?id=asado`));
    await phone.restart(() => phone.tapNotice({ url: 'https://banco.example/avisos?para=todos y más' }));
    // Only the notice's address has been opened so far, with the spaces as %20 and 'á' as its two
    // UTF-8 bytes.
    await expect.poll(() => phone.seen).toEqual(['open https://banco.example/avisos?para=todos%20y%20m%C3%A1s']);
    await app.home('30111222');
    expect(await app.sent('/login/v2')).toMatchObject({ idDispositivo: 'push-token' });
    await app.alert('¿Querés activarla?', 'No');
  },
);

test('a receipt that the phone can’t keep is told', { tag: '@telefono' }, async ({ app }) => {
  app.phone!.standIns['Filesystem.writeFile'] = () => {
    throw new Refusal('Unable to write file.', 'OS-PLUG-FILE-0013');
  };
  await app.home('30111222');
  await app.enter('banca.registrooperacion.listado', {});
  await app.button('Descargar comprobante').first().click();
  await app.alert('habilite los permisos');
});

test('a number is dialled, and where the device can’t, the customer is told', { tag: '@telefono' }, async ({ app }) => {
  const phone = app.phone!;
  await app.tap('Ingreso a información de ayuda.');
  await app.tap(SETTINGS.phones.companyHelpDesk);
  // The number is shown with spaces but dialled without them.
  await expect.poll(() => phone.seen).toEqual([`open tel:${SETTINGS.phones.companyHelpDesk.replaceAll(' ', '')}`]);
  phone.standIns['AppLauncher.openUrl'] = () => ({ completed: false });
  await app.tap(SETTINGS.phones.companyHelpDesk);
  await app.alert('no puede');
});

test(
  'the places near by are asked for again when the connection is back, not at each change of its strength',
  { tag: '@android' },
  async ({ app }) => {
    const phone = app.phone!;
    phone.standIns['Geolocation.getCurrentPosition'] = () => ({ coords: { latitude: -34.6, longitude: -58.4 } });
    const requests = () => app.asked('/publico/cajero').length;
    await expect(app.button('Ingresar')).toBeVisible();
    await app.enter('cajerosysucursales.cajeros.listado', {});
    await expect.poll(requests).toBe(1);
    await phone.leave();
    await phone.comeBack();
    await phone.setOnline(false);
    await app.alert('No posee conexión');
    // Still one request after leaving, returning and losing the connection. The alert before this
    // line shows that the application has noticed the loss.
    expect(requests()).toBe(1);
    await phone.setOnline(true);
    await expect.poll(requests).toBe(2);
  },
);

test('the scanner has its light, which goes out when the application is left', { tag: '@telefono' }, async ({ app, page }) => {
  const phone = app.phone!;
  // Granted beforehand, so that the scanner opens without asking for it.
  phone.permissions.add('CAMERA');
  const light = page.getByRole('button', { name: 'Luz' });
  await app.home('30111222');
  await page.getByRole('button', { name: 'MODO', exact: true }).click();
  await app.alert('¿Querés activarla?', 'Si');
  await light.click();
  await expect(light).toHaveAttribute('aria-pressed', 'true');
  await phone.leave();
  await phone.comeBack();
  // The light must go out on the button too, or the next tap would ask for the opposite of what is
  // meant.
  await expect(light).toHaveAttribute('aria-pressed', 'false');
});

test('a phone that has lost its key keeps the next wallet', { tag: '@android' }, async ({ app, page }) => {
  const phone = app.phone!;
  const pay = async () => {
    await app.home('30111222');
    await page.getByRole('button', { name: 'MODO', exact: true }).click();
  };
  await pay();
  await app.alert('¿Querés activarla?', 'Si');
  await expect(app.screen('Pagos con QR')).toBeVisible();
  // Keeps the names and drops the values, as on a phone where the entries exist but can no longer
  // be read.
  for (const name of phone.secrets.keys()) phone.secrets.set(name, undefined);
  await phone.restart();
  await pay();
  // The old wallet can't be used, so the customer is asked to activate it again.
  await app.alert('¿Querés activarla?', 'Si');
  await expect(app.screen('Pagos con QR')).toBeVisible();
  // After this restart the payment screen must open without the question, which shows that the
  // second wallet was kept.
  await phone.restart();
  await pay();
  await expect(app.screen('Pagos con QR')).toBeVisible();
});
