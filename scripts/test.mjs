import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync, rmSync } from 'node:fs';
import { findChromium, installPackages } from './setup.mjs';

installPackages();
const chromium = findChromium();
const env = { ...process.env, WWW: 'www', ...(chromium ? { CHROMIUM_PATH: chromium } : {}) };
const results = 'test-results';
rmSync(results, { recursive: true, force: true });

const failedSteps = [];

/** Its output is held back until it ends, so that steps which run side by side stay readable. */
async function step(name, ...command) {
  const start = Date.now();
  const child = spawn('npx', command, { env });
  const output = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => output.push(chunk));
  const [status] = await once(child, 'close');
  console.log(`\n— ${name} (${Math.round((Date.now() - start) / 1000)} s)\n${Buffer.concat(output)}`);
  if (status !== 0) failedSteps.push(name);
  return status === 0;
}

// The browser tests take longest, so the other steps fill the time beside them, two at once.
async function inTheBrowser() {
  if (!(await step('production build', 'node', 'scripts/build.mjs'))) return;
  await Promise.all([step('browser tests', 'playwright', 'test'), step('phone projects', 'node', 'scripts/phone.mjs', '--built')]);
}

async function unitTests() {
  await step(
    'unit tests',
    'vitest',
    'run',
    '--maxWorkers=50%',
    '--reporter=dot',
    '--reporter=json',
    `--outputFile.json=${results}/unit.json`,
  );
}

// The production build checks the templates of all that the application can reach.
async function checks() {
  await step('types', 'tsc');
  await step('lint', 'eslint', '.');
  await step('format', 'prettier', '--check', '--log-level', 'warn', '.');
}

await Promise.all([inTheBrowser(), unitTests(), checks()]);

const read = (file) => {
  try {
    return JSON.parse(readFileSync(`${results}/${file}`, 'utf8'));
  } catch {
    return {};
  }
};
const unit = read('unit.json');
const browser = read('browser.json').stats ?? {};
const passed = (unit.numPassedTests ?? 0) + (browser.expected ?? 0) + (browser.flaky ?? 0);
const failedTests = (unit.numFailedTests ?? 0) + (browser.unexpected ?? 0);

if (failedSteps.length) console.log(`\nFailed: ${failedSteps.join(', ')}`);
console.log(`\n${passed} passed, ${failedSteps.length ? Math.max(failedTests, 1) : 0} failed`);
process.exitCode = failedSteps.length ? 1 : 0;
