import { spawn } from 'node:child_process';

// Side by side, and each to its end: the templates of the application, and all other code.
for (const check of ['ngc -p tsconfig.app.json --noEmit', 'tsc']) {
  spawn('npx', check.split(' '), { stdio: 'inherit' }).on('close', (status) => (process.exitCode ||= status));
}
