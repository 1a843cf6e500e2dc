import { act, renderHook } from '@testing-library/react';
import { store } from '../store';
import { setCustomizationAfterLogin } from '../store/customization';
import { isCatalogModeOpen } from './switches';
import { useSwitch } from './useSwitch';

test('a switch draws again only when its answer changes', () => {
  const drawn: boolean[] = [];
  renderHook(() => drawn.push(useSwitch(isCatalogModeOpen)));
  const arrive = (...values: number[]) =>
    act(() => {
      const entries = values.map((value, index) => ({ code: 293 + index, value }));
      store.dispatch(setCustomizationAfterLogin(entries));
    });
  arrive(1, 0);
  arrive(1, 1);
  arrive(0, 1);
  expect(drawn).toEqual([false, true, false]);
});
