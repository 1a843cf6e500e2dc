import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { startBackKey } from '@/platform/back';
import { drawPart } from '@/testing/openScreen';
import { DropDown } from './DropDown';

const choices = Array.from({ length: 2000 }, (_, value) => ({ value, label: `Topic ${value}` }));

function Field({ disabled }: { disabled?: boolean }) {
  const [value, setValue] = useState<number>();
  return (
    <DropDown
      label="Topic"
      placeholder="All"
      {...{ choices, value, disabled }}
      onChoose={setValue}
    />
  );
}

beforeAll(() => startBackKey(() => false));

const box = () => screen.getByRole('combobox', { name: 'Topic' });
const press = (...keys: string[]) => keys.forEach((key) => fireEvent.keyDown(box(), { key }));

test('a long list opens with few of its choices, and one is chosen by touch', () => {
  drawPart(<Field />);
  expect(box().textContent).toBe('All');
  fireEvent.click(box());
  expect(screen.getAllByRole('option').length).toBeLessThan(30);
  const [list, option] = [screen.getByRole('listbox'), screen.getAllByRole('option')[0]!];
  const { maxHeight } = getComputedStyle(list.parentElement!.parentElement!);
  const { height } = getComputedStyle(option);
  expect(parseFloat(maxHeight) / parseFloat(height)).toBeGreaterThan(4);
  fireEvent.click(screen.getByRole('option', { name: 'Topic 2' }));
  expect(box().textContent).toBe('Topic 2');
  expect(screen.queryByRole('option')).toBeNull();
});

test.each([
  [['ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp', 'Enter'], 'Topic 1'],
  [[' ', 'End', ' '], 'Topic 1999'],
  [['Enter', 'ArrowUp', 'Enter'], 'Topic 0'],
  [['Enter', 'ArrowDown', 'Escape'], 'All'],
  [['Enter', 'ArrowDown', 'Tab'], 'All'],
])('the keys %p lead to %p', (keys, text) => {
  drawPart(<Field />);
  press(...keys);
  expect(box().textContent).toBe(text);
  expect(box().getAttribute('aria-expanded')).toBe('false');
});

test('screen readers hear of the choice that the keys have reached', () => {
  drawPart(<Field />);
  press('Enter', 'End');
  const reached = document.getElementById(box().getAttribute('aria-activedescendant')!);
  expect(reached?.textContent).toBe('Topic 1999');
});

test('what is disabled stays closed', () => {
  drawPart(<Field disabled />);
  fireEvent.click(box());
  press('ArrowDown');
  expect(screen.queryByRole('option')).toBeNull();
});
