import { screen } from '@testing-library/react';
import { drawPart } from '@/testing/openScreen';
import { CheckRow } from './CheckRow';

test('a name of one long word stays in its row', () => {
  drawPart(<CheckRow text="Wolfeschlegelsteinhausen" isTicked={false} onPress={jest.fn()} />);
  const name = screen.getByText('Wolfeschlegelsteinhausen');
  expect(getComputedStyle(name).minWidth).toBe('0px');
});
