import { spawnSync } from 'node:child_process';

// Merges what the first screen needs into one file: the build alone would cut it into some fifty.
const env = { ...process.env, NG_BUILD_OPTIMIZE_CHUNKS: 'true' };
process.exitCode = spawnSync('npx', ['ng', 'build', '--progress=false'], { stdio: 'inherit', env }).status ?? 1;
