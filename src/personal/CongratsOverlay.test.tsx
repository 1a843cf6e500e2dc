import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { showCongrats } from '@/core/modal';
import { store } from '@/core/store';
import { startBackKey } from '@/platform/back';
import { drawPart } from '@/testing/openScreen';
import CongratsOverlay from './CongratsOverlay';

test('the back key closes the card and leaves the screen below alone', () => {
  const goBack = jest.fn(() => true);
  startBackKey(goBack);
  registerFeatures([{ dialogs: { activityCongrats: () => 'Done!' } }]);
  drawPart(<CongratsOverlay />);
  act(() => void store.dispatch(showCongrats({ objectID: 1 } as never)));
  screen.getByText('Done!');
  fireEvent.keyDown(window, { key: 'Escape' });
  expect(screen.queryByText('Done!')).toBeNull();
  expect(goBack).not.toHaveBeenCalled();
  fireEvent.keyDown(window, { key: 'Escape' });
  expect(goBack).toHaveBeenCalledTimes(1);
});
