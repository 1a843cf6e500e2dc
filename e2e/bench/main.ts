import { readdirSync } from 'node:fs';
import { closeAll } from '../phone';
import type { Findings } from './measure';

// Each file `*.bench.ts` beside this one measures one thing; names given choose among them.
const wanted = process.argv.slice(2);
const files = readdirSync(__dirname)
  .filter((file) => file.endsWith('.bench.ts'))
  .filter((file) => wanted.length === 0 || wanted.some((name) => file.includes(name)));

async function main() {
  for (const file of files) {
    const { default: measure } = (await import(`./${file}`)) as {
      default: () => Promise<Findings>;
    };
    console.log(`\n${file.replace('.bench.ts', '')}`);
    for (const [name, value] of Object.entries(await measure()))
      console.log(`  ${name.padEnd(40)}${value}`);
  }
}

void main()
  .catch((reason: unknown) => {
    console.error(reason);
    process.exitCode = 1;
  })
  .finally(closeAll);
