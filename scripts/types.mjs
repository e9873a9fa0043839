import { spawn } from 'node:child_process';

// Runs both checks in parallel, and lets each finish: `ngc` for the application's templates, `tsc` for all other code.
for (const check of ['ngc -p tsconfig.app.json --noEmit', 'tsc']) {
  spawn('npx', check.split(' '), { stdio: 'inherit' }).on('close', (status) => (process.exitCode ||= status));
}
