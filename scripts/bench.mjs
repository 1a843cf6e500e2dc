import { bundles } from './bundles.mjs';
import { installChromium, installPackages, run, start, stop } from './tools.mjs';

// `npm run bench` measures everything; `npm run bench startup` only what has that in its name.
const wanted = process.argv.slice(2);

installPackages();
const env = { CHROMIUM_PATH: installChromium() };

console.log('Bundling the app…');
const needed = [bundles.web, bundles.ios, bundles.bare, bundles.bareIos];
for (const { ok, output } of await Promise.all(needed.map((bundle) => run(...bundle))))
  if (!ok) stop(output);

const bench = start(['--import', 'tsx', 'e2e/bench/main.ts', ...wanted], { env });
bench.stdout.pipe(process.stdout);
bench.stderr.pipe(process.stderr);
bench.once('close', (code) => (process.exitCode = code ?? 1));
