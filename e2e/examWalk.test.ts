import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { walk } from './examWalk/walk';
import { closeAll } from './phone';

after(closeAll);

// `npm run bench examWalk` takes others.
test('no answer is lost, whatever happens to an exam', { timeout: 120_000 }, async () => {
  const walks = await Promise.all([1, 13, 30, 100].map((seed) => walk(seed)));
  for (const { steps, wrong } of walks) assert.deepEqual(wrong, [], steps.join('\n'));
});
