import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { bundles, entrySize } from './bundles.mjs';
import { installChromium, installPackages, root, run, tools } from './tools.mjs';

// `npm test` runs everything; `npm test boarding` only the browser flows with that in their names,
// `npm test phones/layout` that test of the phones' bundles.
const wanted = process.argv.slice(2);

installPackages();
const browser = { env: { CHROMIUM_PATH: installChromium() } };

const counts = { passed: 0, failed: 0 };
const begin = Date.now();

function end(code) {
  console.log(`\n${((Date.now() - begin) / 1000).toFixed(0)} s in all`);
  console.log(`${counts.passed} passed, ${counts.failed} failed`);
  process.exit(code);
}

const count = (output, pattern) => Number(pattern.exec(output)?.[1] ?? 0);

/** Runs one step; the first that fails tells why and ends everything. */
async function step(name, parts, options) {
  const start = Date.now();
  const { ok, output } = await run(parts, options);
  // Jest says "Tests: 1 failed, 7 passed", Node's runner "# pass 7" and "# fail 1".
  const passed = count(output, /^Tests:.*?(\d+) passed/m) + count(output, /^# pass (\d+)/m);
  const failed = count(output, /^Tests:.*?(\d+) failed/m) + count(output, /^# fail (\d+)/m);
  counts.passed += passed;
  counts.failed += ok ? 0 : Math.max(failed, 1);
  const seconds = `${((Date.now() - start) / 1000).toFixed(0)} s`;
  console.log(`${ok ? '✓' : '✗'} ${name} (${passed ? `${passed} passed, ` : ''}${seconds})`);
  if (ok) return;
  console.log(`\n${output.trimEnd()}`);
  end(1);
}

const bundle = (name) => step(`${name} bundle`, ...bundles[name]);

/** Kilobytes. Whoever opens the app waits for this: what isn't on the first page comes later. */
const entryLimit = 230;

function guardEntry() {
  const size = Math.round(entrySize());
  const fits = size <= entryLimit;
  counts[fits ? 'passed' : 'failed']++;
  console.log(`${fits ? '✓' : '✗'} entry bundle (${size} of at most ${entryLimit} kB)`);
  if (!fits) end(1);
}

const testsIn = (folder) =>
  readdirSync(join(root, folder))
    .filter((file) => file.endsWith('.test.ts'))
    .map((file) => `${folder}/${file}`);
const flows = testsIn('e2e');
const phoneTests = testsIn('phones');

/** These take minutes: nobody is to think that they hang. */
function runLong(name, parts, options) {
  const eachMinute = (output) => {
    const passed = output.match(/^ *ok (?!.*\n.*\n.*\n *type: 'suite')/gm) ?? [];
    console.log(`  ${name}: ${passed.length} so far`);
  };
  const runner = ['--import', 'tsx', '--test', '--test-reporter=tap'];
  return step(name, [...runner, ...parts], { ...options, eachMinute });
}

const atOnce = Math.min(4, availableParallelism());
const follow = (files) =>
  runLong('browser flows', [`--test-concurrency=${atOnce}`, ...files], browser);
const runPhones = (files) => runLong('phone bundles', files);

if (wanted.length) {
  const chosen = flows.filter((file) => wanted.some((name) => file.includes(name, 'e2e/'.length)));
  const onPhones = phoneTests.filter((file) =>
    wanted.some((name) => name.startsWith('phones') && file.startsWith(name)),
  );
  if (chosen.length + onPhones.length === 0) {
    console.log(`No browser flow is called ${wanted.join(' or ')}.`);
    end(1);
  }
  if (chosen.length) {
    await bundle('web');
    await follow(chosen);
  }
  if (onPhones.length) {
    await Promise.all([bundle('android'), bundle('ios')]);
    await runPhones(onPhones);
  }
  end(0);
}

// What only computes comes first: tests that wait for something get a quieter machine.
await Promise.all([
  step('types, lint, format', ['scripts/check.mjs']),
  bundle('web').then(guardEntry),
  bundle('android'),
  bundle('ios'),
]);
await step('unit and screen tests', [tools.jest]);
// On two cores, phones beside browsers wait too long for each other.
await runPhones(phoneTests);
await follow(flows);
end(0);
