/*
 * Runs the Vite server and the demo bank side by side. Both get PORT and BANK_PORT, 8100 and 8101
 * by default, and when either exits or a signal arrives, both are stopped.
 */
import { spawn } from 'node:child_process';
import { installPackages } from './setup.mjs';

installPackages();

const port = Number(process.env.PORT ?? 8100);
const env = { ...process.env, PORT: String(port), BANK_PORT: String(port + 1) };
const start = (...command) => spawn(process.execPath, command, { stdio: 'inherit', env });
const parts = [
  start('node_modules/vite/bin/vite.js', '--logLevel', 'warn'),
  start('node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'demo/start.ts'),
];
const stop = () => parts.forEach((part) => part.kill());
for (const part of parts) part.on('exit', stop);
process.on('SIGINT', stop).on('SIGTERM', stop);
