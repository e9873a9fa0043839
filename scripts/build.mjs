// Merges the code of the first screen into one file. Otherwise the build splits it into more than fifty.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = 'true';
const { default: cli } = await import('@angular/cli');
const { stop } = await import('esbuild');

process.exitCode = await cli.default({ cliArgs: ['build', '--progress=false'] });
// If two components share a stylesheet, the builder leaves esbuild running, and this process would never end.
await stop();
