/*
 * Draws the dialog with ten results and checks the computed overflow of the list around them,
 * without scrolling it.
 */
import { screen } from '@testing-library/react';
import { drawPart } from '@/testing/openScreen';
import PreviousScoresModal from './PreviousScoresModal';

test('what has no room among ten earlier results can be scrolled to', () => {
  // Index 9 gives 2026-05-19 with 69 points, so the text 69 finds the last row.
  const scores = Array.from({ length: 10 }, (_, index) => ({
    onDate: `2026-05-${10 + index}T10:00:00`,
    points: 60 + index,
  }));
  drawPart(<PreviousScoresModal data={{ scores }} />);
  const row = screen.getByText('69').parentElement!;
  // Two steps up from the row: its parent is the scroll view's content container, and the scroller
  // lies around that.
  const list = row.parentElement!.parentElement!;
  expect(getComputedStyle(list).overflowY).toBe('auto');
});
