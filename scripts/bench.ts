import { Locator, chromium } from '@playwright/test';
import { Bank, mover } from '../demo/ground';
import { serveApplication } from '../e2e/server';
import { chromiumOnPath } from './setup.mjs';

/** Measures how long a customer with a slow phone waits. No result makes it fail. */
const bank = new Bank();
const { address, close } = await serveApplication(bank);
const customer = bank.usuarios.find(({ dni }) => dni === '20333444')!;
for (let cobro = 1; cobro <= 120; cobro++) mover(customer.cuentas[0], 10_000 + cobro, `COBRO ${cobro}`);
const browser = await chromium.launch({ executablePath: process.env['CHROMIUM_PATH'] ?? chromiumOnPath() });

/** 1.6 Mbit/s with 150 ms of delay. */
const slowLine = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 };
/** Milliseconds that the customer needs to type, and to read a screen. */
const [TYPING, READING] = [4000, 2000];

async function run(line?: typeof slowLine): Promise<Record<string, number>> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await devtools.send('Network.enable');
  if (line) await devtools.send('Network.emulateNetworkConditions', line);
  let bytes = 0;
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));

  /**
   * Milliseconds from the tap on `button`, or else from the page's start, until an element is drawn. The page's own clock
   * measures them.
   */
  const until = (selector: string, button?: Locator) =>
    (button ?? page.locator('html')).evaluate(async (element: HTMLElement, selector) => {
      const start = element.matches('html') ? 0 : performance.now();
      if (start) element.click();
      do await new Promise(requestAnimationFrame);
      while (!document.querySelector(selector));
      return performance.now() - start;
    }, selector);
  const button = (name: string) => page.getByRole('button', { name });

  await page.goto(address, { waitUntil: 'commit' });
  const login = await until('login-view form');
  const first = bytes / 1024;
  const picture = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime);
  await page.getByPlaceholder('Núm. Adherente').fill(customer.cliente.numero!);
  await page.getByPlaceholder('Nro. documento').fill(customer.dni);
  await page.getByPlaceholder('Contraseña').fill('clave123');
  await page.waitForTimeout(TYPING);
  const balances = await until('[aria-label="Ocultar saldos"]', button('Ingresar'));
  await button('Menú lateral').click();
  await page.waitForTimeout(READING);
  const next = await until('ui-view ui-view ui-view app-screen', button('Acceso a transferencias'));

  await button('Transferencias Dentro de Banco Orvalenta').click();
  await button('A Cuentas de Terceros').click();
  const amount = page.getByLabel('Ingrese la parte entera a transferir');
  await amount.focus();
  await page.waitForTimeout(READING);
  // Measures the time from a key press to the end of the frame that shows its digit.
  const keys = await amount.evaluateHandle((field) => {
    const times: number[] = [];
    field.addEventListener('keydown', ({ timeStamp }) =>
      requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp))),
    );
    return times;
  });
  await amount.pressSequentially('1234567', { delay: 200 });
  const key = (await keys.jsonValue()).sort((a, b) => a - b)[3];

  await page.evaluate(() => (location.hash = '#/banca/cuentas'));
  await button('Si').click();
  await button('Cuenta corriente en pesos').waitFor();
  await page.waitForTimeout(READING);
  const list = await until('.dia li:nth-child(120)', button('Cuenta corriente en pesos'));
  await context.close();
  return {
    // On the slow line, most of this time is the download of the page's three files.
    'First picture, ms (to reach on the fast line: 400)': picture,
    'Login screen, ms': login,
    'From "Ingresar" to the balances, ms (to reach: 800)': balances,
    'Next screen, ms (to reach: 300)': next,
    'A key in a form, ms (to reach: 50)': key,
    'A list of 120 movements, ms (to reach: 400)': list,
    // On the fast line, this includes some of the code that is downloaded in advance.
    'Downloaded until the login screen, KB (to reach on the slow line: 212)': first,
    'Downloaded by the end, KB': bytes / 1024,
  };
}

for (const line of [undefined, slowLine]) {
  const runs: Record<string, number>[] = [];
  for (let i = 0; i < 5; i++) runs.push(await run(line));
  console.log(`A processor four times slower${line ? ', on a slow line' : ''}`);
  for (const name of Object.keys(runs[0])) {
    const [least, , median, , most] = runs.map((run) => Math.round(run[name])).sort((a, b) => a - b);
    console.log(`  ${name}: ${median} (${least} to ${most})`);
  }
}
await browser.close();
close();
