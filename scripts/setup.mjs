import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

/** Installs the packages that the lock file asks for, unless they are there. */
export function installPackages(folder = '.') {
  const installed = `${folder}/node_modules/.package-lock.json`;
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(`${folder}/package-lock.json`).mtimeMs) return;
  run('npm', ['ci', '--no-audit', '--no-fund'], folder);
}

/** A Chromium for the browser tests: the one named by CHROMIUM_PATH, one on PATH, or a newly installed one. */
export function findChromium() {
  const found = process.env.CHROMIUM_PATH ?? chromiumOnPath();
  if (found) return found;
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (isDebianRoot) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell']);
    return chromiumOnPath();
  }
  run('npx', ['playwright', 'install', 'chromium']);
  return undefined;
}

/** @returns {string | undefined} */
export function chromiumOnPath() {
  for (const name of ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']) {
    const { status, stdout } = spawnSync('sh', ['-c', `command -v ${name}`], { encoding: 'utf8' });
    if (status === 0) return stdout.trim();
  }
  return undefined;
}

function run(command, args, cwd) {
  execFileSync(command, args, { stdio: 'inherit', cwd });
}
