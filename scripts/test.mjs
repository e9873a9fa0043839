import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { findChromium, installPackages } from './setup.mjs';

installPackages();
const chromium = findChromium();
const env = { ...process.env, ...(chromium ? { CHROMIUM_PATH: chromium } : {}) };
const results = 'test-results';
rmSync(results, { recursive: true, force: true });

const step = (name, command) => {
  console.log(`\n— ${name}`);
  return spawnSync('npx', command, { stdio: 'inherit', env }).status === 0;
};

const steps = [
  ['lint', ['eslint', '.']],
  ['format', ['prettier', '--check', '--log-level', 'warn', '.']],
  ['types', ['tsc']],
  ['templates', ['ngc', '-p', 'tsconfig.app.json', '--noEmit']],
  ['unit tests', ['vitest', 'run', '--reporter=default', '--reporter=json', `--outputFile.json=${results}/unit.json`]],
  ['production build', ['node', 'scripts/build.mjs']],
  ['browser tests', ['playwright', 'test']],
];
const failedSteps = steps.filter(([name, command]) => !step(name, command)).map(([name]) => name);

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
