import { screen } from '@testing-library/react';
import { drawPart } from '@/testing/openScreen';
import { MultilineField } from './MultilineField';

test('a field that grows with its text has no number of rows: phones would grow it no further', () => {
  drawPart(<MultilineField value="" onChangeText={() => undefined} placeholder="Why?" />);
  expect(screen.getByRole('textbox', { name: 'Why?' }).hasAttribute('rows')).toBe(false);
});
