import { act, fireEvent, screen } from '@testing-library/react';
import { language } from '@/core/language';
import { showAwards } from '@/core/modal';
import { store } from '@/core/store';
import { userLoggedOut } from '@/core/store/reducer';
import { drawPart } from '@/testing/openScreen';
import AwardsOverlay from './AwardsOverlay';

const earn = (...messages: string[]) =>
  act(
    () =>
      void store.dispatch(
        showAwards({ data: messages.map((message) => ({ parameters: { message } })) }),
      ),
  );
const goOn = () => fireEvent.click(screen.getByLabelText(language.downloadModalClose));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const isHidden = () => screen.queryByText(language.congrats) === null;

beforeEach(() => {
  jest.useFakeTimers();
  drawPart(<AwardsOverlay />);
});
afterEach(() => jest.useRealTimers());

test('the list has ten seconds, however far the user is', () => {
  earn('one', 'two', 'three');
  fireEvent.click(screen.getByText('one'));
  goOn();
  screen.getByText('two');
  wait(9000);
  goOn();
  screen.getByText('three');
  wait(999);
  expect(isHidden()).toBe(false);
  wait(1);
  expect(isHidden()).toBe(true);
});

test('a list after one that was closed has its own ten seconds', () => {
  earn('one');
  wait(8000);
  goOn();
  expect(isHidden()).toBe(true);
  earn('next', 'last');
  wait(9000);
  screen.getByText('next');
});

test('a list that comes meanwhile begins with its first card', () => {
  earn('one', 'two');
  goOn();
  earn('new');
  screen.getByText('new');
  act(() => void store.dispatch(userLoggedOut()));
  expect(isHidden()).toBe(true);
});
