// Merges what the first screen needs into one file: the build alone would cut it into some fifty.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = 'true';
const { default: cli } = await import('@angular/cli');

// Left to itself the process never ends: the finished build leaves its bundler running.
process.exit(await cli.default({ cliArgs: ['build', '--progress=false'] }));
