/*
 * Checks that a cover is taken away after a loading error and put back once the window fires its
 * online event.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { CardPicture } from './CardPicture';

test('a picture that found no network is asked for again with the next one', async () => {
  const { container } = render(<CardPicture path="/cover/7" />);
  const cover = () => container.querySelector('img[src$="/cover/7"]');
  fireEvent.error(cover()!);
  expect(cover()).toBeNull();
  await act(async () => void dispatchEvent(new Event('online')));
  expect(cover()).not.toBeNull();
});
