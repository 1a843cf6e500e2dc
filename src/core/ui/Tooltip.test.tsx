import { act, fireEvent, screen } from '@testing-library/react';
import { drawPart } from '@/testing/openScreen';
import { store } from '../store';
import { closeActiveTooltip } from '../store/tooltip';
import { Text } from './Text';
import { Tooltip } from './Tooltip';

const draw = () =>
  drawPart(
    <>
      <Tooltip content={<Text>first bubble</Text>}>
        <Text>first</Text>
      </Tooltip>
      <Tooltip content={<Text>second bubble</Text>}>
        <Text>second</Text>
      </Tooltip>
      <Tooltip toggleOnPress={false} content={<Text>third bubble</Text>}>
        <Text>third</Text>
      </Tooltip>
    </>,
  );

const shown = () => screen.queryAllByText(/bubble/).map((bubble) => bubble.textContent);

test('one tooltip is open at most, and a second tap closes it', () => {
  draw();
  fireEvent.click(screen.getByText('first'));
  expect(shown()).toEqual(['first bubble']);
  fireEvent.click(screen.getByText('second'));
  expect(shown()).toEqual(['second bubble']);
  fireEvent.click(screen.getByText('third'));
  expect(shown()).toEqual(['second bubble']);

  // The app's root closes tooltips at every touch, before the press is told.
  fireEvent.pointerDown(screen.getByText('second'));
  act(() => void store.dispatch(closeActiveTooltip()));
  fireEvent.click(screen.getByText('second'));
  expect(shown()).toEqual([]);
});
