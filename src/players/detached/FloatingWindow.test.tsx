import { fireEvent, render, screen } from '@testing-library/react';
import { Touchable } from '@/core/ui';
import { FloatingWindow } from './FloatingWindow';

test('whoever drags the window finds nothing to click on where they let go', () => {
  render(
    <FloatingWindow width={200} height={130}>
      <Touchable accessibilityLabel="video" />
    </FloatingWindow>,
  );
  const video = screen.getByRole('button', { name: 'video' });
  const takesClicks = () => getComputedStyle(video.parentElement!).pointerEvents !== 'none';
  const at = (pageX: number, touches = 1) => {
    const finger = { identifier: 0, target: video, pageX, pageY: 0 } as unknown as Touch;
    return { touches: [finger].slice(0, touches), changedTouches: [finger] };
  };
  fireEvent.touchStart(video, at(0));
  fireEvent.touchMove(video, at(40));
  expect(takesClicks()).toBe(false);
  fireEvent.touchEnd(video, at(40, 0));
  expect(takesClicks()).toBe(true);
});
