/*
 * Checks the exam card with the real store and dialogs, while network calls, navigation and the
 * reload of the activity are replaced by mocks. The helpers build an exam that can be started, and
 * each test overrides only the fields it is about. The tests cover the countdown to the start, the
 * order of steps when an exam is taken again, and what a locked exam tells the user.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setCatched } from '@/core/store/exam';
import { sessionOwner } from '@/core/store/owner';
import { restApi } from '@/net/rest';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { drawPart } from '@/testing/openScreen';
import { ActivityScreenContext, type ActivityScreen } from '../screen/context';
import { ExamUnitCard } from './ExamUnitCard';

/**
 * Only this method is replaced, so the code that builds the request still runs and its URL can be
 * checked.
 */
const remove = jest.spyOn(restApi, 'delete');
const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const getActivityDetail = jest.fn(async () => {});
/**
 * The cast lets the tests give just these two members of the screen.
 */
const inScreen = { getActivityDetail, isHere: () => true } as unknown as ActivityScreen;

const activity = { id: 7, title: 'Safety', startDate: '2026-01-01T00:00:00' } as ActivityRecord;
/**
 * The given fields are spread last and win: exam({ id: 2 }) changes the id but keeps unitID 101
 * and the exam with id 3.
 */
const exam = (fields: Partial<UnitRecord>) =>
  ({
    ...{ id: 1, unitID: 101, activity: 7, unitType: 1, completionStatus: 5 },
    exam: { id: 3, title: 'Final', numberOfQuestions: 12, minPoint: 70 },
    ...fields,
  }) as UnitRecord;
const card = (fields: Partial<UnitRecord>) => (
  <ActivityScreenContext value={inScreen}>
    <ExamUnitCard unit={exam(fields)} activity={activity} />
  </ActivityScreenContext>
);
const press = (name: string) => fireEvent.click(screen.getByText(name));

// Clearing forgets the calls but keeps what a mock answers. The deletion is therefore reset as
// well, so that a lasting rejection set in one test doesn't reach the next.
beforeEach(() => {
  jest.clearAllMocks();
  remove.mockReset().mockResolvedValue({ data: true } as never);
});
// Done here rather than at the end of the countdown test, so that real timers come back even when
// that test fails.
afterEach(() => void jest.useRealTimers());

test('the countdown ends in one reload and starts anew for another exam', () => {
  // The clock stands on a full second, and the dates below are written without fractions, so three
  // seconds ahead reads as exactly 3.
  jest.useFakeTimers({ now: new Date('2026-03-05T12:00:00') });
  const inSeconds = (seconds: number) =>
    dayjs().add(seconds, 'second').format('YYYY-MM-DDTHH:mm:ss');
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  const { rerender, unmount } = drawPart(card({ unitStartDate: inSeconds(3) }));
  expect(screen.getByRole('timer').textContent).toBe('0H:0MIN:3SEC');
  expect(screen.queryByText(language.startNow)).toBeNull();
  pass(3);
  screen.getByText(language.startNow);
  // At zero the start button appears at once but the reload is held back: none after 4 seconds,
  // exactly one after 64, for activity 7.
  pass(1);
  expect(getActivityDetail).not.toHaveBeenCalled();
  pass(60);
  expect(getActivityDetail.mock.calls).toEqual([[7]]);

  // The same component now gets another exam and must count from the new date: 3600 seconds are
  // 1H:0MIN:0SEC.
  rerender(card({ id: 2, unitStartDate: inSeconds(3600) }));
  expect(screen.getByRole('timer').textContent).toBe('1H:0MIN:0SEC');
  unmount();
  // This goes past the 3600 seconds of the second countdown, so a timer that survived the unmount
  // would show as a second reload.
  pass(4000);
  expect(getActivityDetail).toHaveBeenCalledTimes(1);
});

/**
 * A finished attempt that may be repeated. Its score of 0 must be shown as a score and not be
 * taken for a missing one.
 */
const again = { completionStatus: 1, successStatus: 0, canRetakeExam: true, score: 0 } as const;

test('the last attempt goes only when a new one can begin', async () => {
  const course = { id: 1, title: '', expireErrorExist: true };
  const { rerender } = drawPart(card({ ...again, course }));
  screen.getByText('0 POINT(S)');
  press(language.takeAgain);
  await screen.findByText(language.expireErrorExist);
  // The course's error has to be found before the deletion, or the user would lose the last
  // attempt without getting a new one.
  expect(remove).not.toHaveBeenCalled();
  press(language.ok);

  // A lock doesn't keep this retake from going ahead. The first deletion fails with 500, which
  // must leave the user on the card; the next press gets the successful answer set before each
  // test.
  rerender(card({ ...again, isLocked: true }));
  remove.mockRejectedValueOnce({ response: { status: 500 } });
  press(language.takeAgain);
  await screen.findByText(language.unexpectedError);
  expect(navigate).not.toHaveBeenCalled();
  press(language.ok);

  press(language.takeAgain);
  await waitFor(() => expect(navigate).toHaveBeenCalledTimes(1));
  expect(remove.mock.lastCall![0]).toBe('/activities/7?unitID=101');
  // The exam screen must receive the unit as not yet taken: completionStatus is 5 again, though
  // the card was drawn with 1.
  const [route, params] = navigate.mock.lastCall!;
  expect([route, params]).toMatchObject(['ExamDetail', { unit: { id: 1, completionStatus: 5 } }]);
});

test('a lost answer to the deletion holds nobody up, and nothing waits of the last attempt', async () => {
  const data = JSON.stringify({ examID: 3 });
  // A finish of this same exam, id 3, that was never delivered and belongs to the current session.
  const finish = { url: '/exams/FinishExam', data, owner: sessionOwner() };
  store.dispatch(setCatched(finish));
  const post = jest.spyOn(restApi, 'post').mockRejectedValueOnce({ response: { status: 503 } });
  drawPart(card(again));
  press(language.takeAgain);
  await screen.findByText(language.unexpectedError);
  // As long as the old finish can't be delivered, here because of a 503, the attempt must not be
  // deleted.
  expect(remove).not.toHaveBeenCalled();
  press(language.ok);

  post.mockResolvedValue({ data: true } as never);
  // Now the finish gets through, but the deletion answers 404, while the activity read from the
  // server already has the unit at status 5. The retake is expected to go on.
  remove.mockRejectedValue({ response: { status: 404 } });
  const unit = exam({ completionStatus: 5 });
  jest.spyOn(restApi, 'get').mockResolvedValue({ data: { activityList: { unit } } } as never);
  press(language.takeAgain);
  await waitFor(() => expect(navigate).toHaveBeenCalledTimes(1));
  // Nothing of the old attempt may still be waiting to be sent once the new one can begin.
  expect(store.getState().exam.catchedToSend).toEqual([]);
});

test('a locked exam says why it does not start', async () => {
  drawPart(card({ isLocked: true, lockReasonText: 'Read the guide first.' }));
  // While the card has a start button it keeps the reason back; pressing the button brings it up
  // instead of the exam.
  expect(screen.queryByText('Read the guide first.')).toBeNull();
  press(language.startNow);
  await screen.findByText('Read the guide first.');
  expect(navigate).not.toHaveBeenCalled();
});
