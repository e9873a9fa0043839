import { spawn } from 'node:child_process';
import { installPackages } from './setup.mjs';

installPackages();

const port = Number(process.env.PORT ?? 8100);
const env = { ...process.env, PORT: String(port), BANK_PORT: String(port + 1) };
const children = [
  spawn('npx', ['tsx', 'watch', '--clear-screen=false', 'demo/start.ts'], { stdio: 'inherit', env }),
  spawn('npx', ['vite', '--clearScreen', 'false', '--logLevel', 'warn'], { stdio: 'inherit', env }),
];
const stop = () => children.forEach((child) => child.kill());
for (const child of children) child.on('exit', stop);
process.on('SIGINT', stop).on('SIGTERM', stop);
