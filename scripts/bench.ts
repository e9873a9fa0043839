import { chromium } from '@playwright/test';
import { Bank } from '../demo/ground';
import { serveApplication } from '../e2e/server';
import { chromiumOnPath } from './setup.mjs';

/** How long a customer with a slow phone waits. It measures and asserts nothing. */
const { address, close } = await serveApplication(new Bank());
const browser = await chromium.launch({ executablePath: process.env['CHROMIUM_PATH'] ?? chromiumOnPath() });

async function run(): Promise<{ login: number; change: number; kilobytes: number }> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await devtools.send('Network.enable');
  let bytes = 0;
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));

  const shows = async (selector: string, action: () => Promise<unknown>) => {
    const start = performance.now();
    await action();
    await page.locator(selector).waitFor();
    return performance.now() - start;
  };
  const login = await shows('text=Ingresar', () => page.goto(address));
  const kilobytes = bytes / 1024;
  const change = await shows('h1:has-text("¿Olvidaste tu clave?")', () => page.getByText('¿Olvidaste tu clave?').click());
  await context.close();
  return { login, change, kilobytes };
}

const runs = [];
for (let i = 0; i < 5; i++) runs.push(await run());
await browser.close();
close();

const print = (name: string, unit: string, values: number[]) => {
  const [least, , median, , most] = values.sort((a, b) => a - b).map(Math.round);
  console.log(`${name}: ${median} ${unit} (${least} to ${most})`);
};
print('Navigation to login screen', 'ms', runs.map(({ login }) => login)); // prettier-ignore
print('Change of screen', 'ms', runs.map(({ change }) => change)); // prettier-ignore
print('Downloaded until the login screen shows', 'KB, compressed', runs.map(({ kilobytes }) => kilobytes)); // prettier-ignore
