import { execFileSync } from 'node:child_process';
import { installPackages } from './setup.mjs';

installPackages();
installPackages('phone');
const run = (node, script) => execFileSync(node, [script], { stdio: 'inherit' });
if (!process.argv.includes('--built')) run(process.execPath, 'scripts/build.mjs');
// The generator needs a newer version of Node than the rest of the project.
run('phone/node_modules/node/bin/node', 'phone/write.mjs');
