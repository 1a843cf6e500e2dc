import { render, screen } from '@testing-library/react';
import { RemountingTextInput } from './RemountingTextInput';

test('a field that its screen empties is a new one with the focus; any other change keeps it', () => {
  const field = (value: string) => <RemountingTextInput value={value} />;
  const { rerender } = render(field('12'));
  const first = screen.getByRole('textbox');
  rerender(field('123'));
  expect(screen.getByRole('textbox')).toBe(first);
  first.blur();
  rerender(field(''));
  const second = screen.getByRole<HTMLInputElement>('textbox');
  expect(second).not.toBe(first);
  expect(second.value).toBe('');
  expect(document.activeElement).toBe(second);
});
