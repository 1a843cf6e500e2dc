/*
 * Runs four seeded walks side by side and, when one reports something wrong, fails with the steps
 * that led there.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { timeout } from './app';
import { walk } from './examWalk/walk';

// `npm run bench examWalk` takes others.
test('no answer is lost, whatever happens to an exam', { timeout }, async () => {
  const walks = await Promise.all([1, 13, 30, 100].map((seed) => walk(seed)));
  for (const { steps, wrong } of walks) assert.deepEqual(wrong, [], steps.join('\n'));
});
