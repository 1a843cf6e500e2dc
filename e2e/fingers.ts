import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';

/** A finger hits each of them, and none in place of another. */
export async function canBeHit(targets: Locator): Promise<void> {
  const boxes = await targets.evaluateAll((elements) =>
    elements.map((element) => {
      const { left, right, top, bottom } = element.getBoundingClientRect();
      return { name: element.ariaLabel ?? element.textContent, left, right, top, bottom };
    }),
  );
  assert.ok(boxes.length > 1);
  const rounding = 0.1;
  boxes.forEach((box, place) => {
    const text = JSON.stringify(box);
    assert.ok(Math.min(box.right - box.left, box.bottom - box.top) >= 44 - rounding, text);
    for (const other of boxes.slice(0, place)) {
      const width = Math.min(box.right, other.right) - Math.max(box.left, other.left);
      const height = Math.min(box.bottom, other.bottom) - Math.max(box.top, other.top);
      assert.ok(Math.min(width, height) <= rounding, `${text} lies over ${other.name}`);
    }
  });
}
