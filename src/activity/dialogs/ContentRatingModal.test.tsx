/*
 * Checks when the rating dialog gives thanks, asks for a comment, closes and lets the user go on.
 * Each test starts with the dialog open for answer 8 and a server that accepts what is sent, and
 * fake timers stand in for the closing delay. `func` is what the caller wants done afterwards, so
 * its count shows that the user went on exactly once.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { sendEvaluation } from '@/net/surveys';
import { drawPart } from '@/testing/openScreen';
import ContentRatingModal from './ContentRatingModal';

jest.mock('@/net/surveys');
registerFeatures([{ dialogs: { contentRating: ContentRatingModal } }]);
const send = jest.mocked(sendEvaluation);
const func = jest.fn();

/**
 * The async `act` also lets the mocked reply settle before the test goes on.
 */
const choose = (stars: number) =>
  act(async () => void fireEvent.click(screen.getByLabelText(`${stars} / 5`)));
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
const isOpen = () => store.getState().modal.show;

beforeEach(() => {
  // This comes before the drawing, so that the dialog's timer is a fake one.
  jest.useFakeTimers();
  jest.resetAllMocks();
  // A reply of whatever content counts as sent; undefined counts as lost.
  send.mockResolvedValue({} as Awaited<ReturnType<typeof sendEvaluation>>);
  const data = { answerID: 8, func };
  store.dispatch(show(modals.contentRating, data));
  drawPart();
});
afterEach(() => jest.useRealTimers());

test('many stars are thanked for, and the user goes on', async () => {
  await choose(5);
  screen.getByText(language.thanks);
  // One millisecond short of the delay, so the next step pins it to exactly 2000.
  await wait(1999);
  expect(isOpen()).toBe(true);
  await wait(1);
  expect(isOpen()).toBe(false);
  expect(send.mock.calls).toEqual([[8, 5, '']]);
  expect(func).toHaveBeenCalledTimes(1);
});

test('few stars ask why, whatever is chosen later', async () => {
  await choose(5);
  await choose(2);
  // Well past the delay: the closing that five stars had started must have been cancelled.
  await wait(5000);
  // Four stars would close a fresh dialog, but here the comment has already been asked for.
  await choose(4);
  await wait(5000);
  expect(isOpen()).toBe(true);
  const comment = screen.getByPlaceholderText(language.writeDescription);
  fireEvent.change(comment, { target: { value: 'Too long' } });
  // Whatever comes lies above what is written.
  await act(async () => void store.dispatch(show(modals.error, { text: 'Late' })));
  fireEvent.click(screen.getByText(language.ok));
  expect(comment).toHaveProperty('value', 'Too long');
  await act(async () => void fireEvent.click(screen.getByText(language.send)));
  // The comment goes with the stars chosen last, 4 and not 2.
  expect(send).toHaveBeenLastCalledWith(8, 4, 'Too long');
  screen.getByText(language.thanks);
  await wait(2000);
  expect(func).toHaveBeenCalledTimes(1);
});

test('a rating that is lost is not thanked for, but the user goes on', async () => {
  send.mockResolvedValue(undefined);
  await choose(5);
  expect(screen.queryByText(language.thanks)).toBeNull();
  await wait(2000);
  expect(func).toHaveBeenCalledTimes(1);
});

test('a comment that is lost stays to be sent again', async () => {
  await choose(1);
  const comment = screen.getByPlaceholderText(language.writeDescription);
  fireEvent.change(comment, { target: { value: 'Too long' } });
  send.mockResolvedValueOnce(undefined);
  await act(async () => void fireEvent.click(screen.getByText(language.send)));
  fireEvent.click(screen.getByText(language.ok));
  // A lost comment must not start the closing, however long the user waits.
  await wait(5000);
  expect(comment).toHaveProperty('value', 'Too long');
  await act(async () => void fireEvent.click(screen.getByText(language.send)));
  await wait(2000);
  expect(func).toHaveBeenCalledTimes(1);
});
