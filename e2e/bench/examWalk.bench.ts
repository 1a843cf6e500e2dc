import { walk } from '../examWalk/walk';
import type { Findings } from './measure';

const first = Number(process.env.EXAM_WALK_SEED ?? 1);
const count = Number(process.env.EXAM_WALK_COUNT ?? 4);

/**
 * Walks through exams where anything may happen; a failed one shows its seed and its steps.
 * `EXAM_WALK_SEED=7 EXAM_WALK_COUNT=1 npm run bench examWalk` takes it again.
 */
export default async function examWalk(): Promise<Findings> {
  const seeds = Array.from({ length: count }, (_, place) => first + place);
  let failed = 0;
  const next = async (): Promise<void> => {
    const seed = seeds.shift();
    if (seed === undefined) return;
    const { steps, wrong } = await walk(seed);
    if (wrong.length) {
      failed++;
      process.exitCode = 1;
      console.log([`  seed ${seed}`, ...steps, ...wrong.map((text) => `! ${text}`)].join('\n    '));
    }
    return next();
  };
  await Promise.all([next(), next(), next(), next()]);
  return { 'walks that went wrong': `${failed} of ${count}` };
}
