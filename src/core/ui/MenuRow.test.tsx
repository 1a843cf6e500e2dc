import { fireEvent, render, screen } from '@testing-library/react';
import { MenuRow } from './MenuRow';

test('the first form that is set wins', () => {
  const press = jest.fn();
  render(<MenuRow withIcon withSwitch elementText="Settings" elementOnPress={press} />);
  expect(screen.queryByRole('switch')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Settings' }));
  expect(press).toHaveBeenCalledTimes(1);
});

test('a switch row changes by its switch alone, and not while it is disabled', () => {
  const change = jest.fn();
  const press = jest.fn();
  const row = (switchDisabled: number) => (
    <MenuRow
      withSwitch
      elementText="Downloads"
      elementOnPress={press}
      onValueChangeSwitch={change}
      switchDisabled={switchDisabled}
      valueSwitch={false}
    />
  );
  const { rerender } = render(row(1));
  fireEvent.click(screen.getByText('Downloads'));
  expect(screen.getByRole('switch', { name: 'Downloads' })).toHaveProperty('disabled', true);
  rerender(row(0));
  fireEvent.click(screen.getByRole('switch'));
  expect(change.mock.calls).toEqual([[true]]);
  expect(press).not.toHaveBeenCalled();
});
