import { installPackages, run, tools } from './tools.mjs';

installPackages();

const cache = 'node_modules/.cache';
const checks = {
  types: [tools.tsc, '--noEmit', '--incremental', '--tsBuildInfoFile', `${cache}/types`],
  lint: [tools.eslint, '--max-warnings=0', '--cache', '--cache-location', `${cache}/lint`, '.'],
  format: [tools.prettier, '--list-different', '--cache', '.'],
};

const results = await Promise.all(
  Object.entries(checks).map(async ([name, parts]) => {
    const start = Date.now();
    const { ok, output } = await run(parts);
    console.log(
      `${ok ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)\n${ok ? '' : output}`.trimEnd(),
    );
    return ok;
  }),
);
if (!results.at(-1)) console.log('`npm run format` mends the format.');
process.exitCode = results.every(Boolean) ? 0 : 1;
