/*
 * Draws the congratulation card with the two network modules mocked and checks what an activity's
 * fields and the server's answers bring onto it. Tests start from one activity and override single
 * fields through draw. Whatever the card reads from the store or the edition is set before it is
 * drawn.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { editionConfig } from '@/core/edition';
import { language } from '@/core/language';
import { showCongrats } from '@/core/modal';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { clockText } from '@/core/text';
import { getCompletedUsers } from '@/net/participants';
import type { ActivityRecord } from '@/net/records';
import * as suggestions from '@/net/suggestions';
import { browserDevice } from '@/platform/browserDevice';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import ActivityCongratsModal from './ActivityCongratsModal';

// Jest lifts these calls above the imports, so the card gets the mocked modules too.
jest.mock('@/net/participants');
jest.mock('@/net/suggestions');
const server = jest.mocked(suggestions);
const finishers = jest.mocked(getCompletedUsers);

const activity: ActivityRecord = { id: 1, title: 'Welcome', score: 87.5, timeSpentOn: 725 };
const draw = (fields: Partial<ActivityRecord> = {}) =>
  act(async () => void drawPart(<ActivityCongratsModal data={{ ...activity, ...fields }} />));

beforeEach(() => {
  finishers.mockResolvedValue({ FinishingOrder: 1 });
});

// The words are functions, so the language is read when a test runs and not while the table is
// built. 10 still has an entry of its own; 11 falls to the common text.
test.each([
  [1, () => language.successfullCompleteCourse[1]],
  [10, () => language.successfullCompleteCourse[10]],
  [11, () => language.successfullCompleteCourseMore],
])('number %s has its own words', async (FinishingOrder, text) => {
  finishers.mockResolvedValue({ FinishingOrder });
  await draw();
  await screen.findByText(text());
  expect(server.getSuggestionActivity).not.toHaveBeenCalled();
});

test("the card fills what holds it, which Android's buttons make lower than the window", async () => {
  await draw();
  const card = screen.getByLabelText(language.downloadModalClose).parentElement!;
  const { top, bottom, height } = getComputedStyle(card);
  expect({ top, bottom, height }).toEqual({ top: '0px', bottom: '0px', height: '' });
});

test('the certificate opens outside the app, and the celebration is over', async () => {
  editionConfig.imageBaseUrl = 'https://acme.test/';
  // Switched on first, or the false at the end would prove nothing about closing.
  store.dispatch(showCongrats(activity));
  await draw({ certificate: true, certificateLink: 'certificates/1?u=8' });
  await press('View Your Certificate');
  expect(browserDevice.opened).toEqual(['https://acme.test/certificates/1?u=8']);
  expect(store.getState().modal.showCongrats).toBe(false);
});

test('a score means little without a time', async () => {
  await draw();
  await screen.findByText('87.50');
  await draw({ id: 2, timeSpentOn: 0 });
  // The first card is still on the screen and shows the one score; the second, without a time,
  // must add none.
  expect(screen.getAllByText('87.50')).toHaveLength(1);
});

// 725 is 12 × 60 + 5 and has no hours to show; 4500 is 3600 + 15 × 60, which puts the hours in
// front.
test.each([
  [725, '12 : 05'],
  [4500, '01 : 15 : 00'],
])('%s seconds read %s', (seconds, text) => expect(clockText(seconds)).toBe(text));

test('what the user has begun leaves room for one suggestion', async () => {
  // Both codes have to be in the store before the card is drawn, as the suggestions are asked for
  // from there on.
  const on = [294, 315].map((code) => ({ code, value: '1' }));
  store.dispatch(setCustomizationAfterLogin(on));
  server.getSuggestionActivity.mockResolvedValue({
    data: { activity: { id: 2, title: 'Fire safety' } },
  } as never);
  const item = { id: 3, referenceID: 3, objectType: 'ACTIVITY', title: 'First aid' };
  server.getActivitySuggestions.mockResolvedValue({
    data: { objectList: { objectItems: [{ ...item, recommendationCode: 'R3' }] } },
  } as never);
  server.recommendationView.mockResolvedValue({} as never);
  await draw();
  await screen.findByText('Fire safety');
  await screen.findByText('First aid');
  const page = 'ACTIVITY_DETAIL_COMPLETION';
  expect(server.getActivitySuggestions).toHaveBeenCalledWith(1, 37, 0, 1, page);
  // Waited for, since the report of the shown recommendation may come later than its title.
  await waitFor(() => expect(server.recommendationView).toHaveBeenCalledWith(['R3']));
});
