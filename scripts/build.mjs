// Merges what the first screen needs into one file: the build alone would cut it into some fifty.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = 'true';
const { default: cli } = await import('@angular/cli');
const { stop } = await import('esbuild');

process.exitCode = await cli.default({ cliArgs: ['build', '--progress=false'] });
// The builder leaves a bundler running for a stylesheet that two components share, and the process would never end.
await stop();
