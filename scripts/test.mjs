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

/** Runs a command, and prints its output only at the end, so that the outputs of parallel steps don't mix. */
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

// The browser tests take longest, so the unit tests and the other checks run beside them.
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

// The templates need no check of their own: the production build checks all that the application uses.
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
