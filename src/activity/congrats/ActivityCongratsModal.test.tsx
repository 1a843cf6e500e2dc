import { act, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { language, setLanguage } from '@/core/language';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { getCompletedUsers } from '@/net/participants';
import type { ActivityRecord } from '@/net/records';
import * as suggestions from '@/net/suggestions';
import ActivityCongratsModal from './ActivityCongratsModal';
import { timeText } from './timeText';

jest.mock('@/net/participants');
jest.mock('@/net/suggestions');
const server = jest.mocked(suggestions);
const finishers = jest.mocked(getCompletedUsers);

const activity: ActivityRecord = { id: 1, title: 'Welcome', score: 87.5, timeSpentOn: 725 };
const screenMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const draw = (fields: Partial<ActivityRecord> = {}) =>
  act(
    async () =>
      void render(
        <SafeAreaProvider initialMetrics={screenMetrics}>
          <ActivityCongratsModal data={{ ...activity, ...fields }} />
        </SafeAreaProvider>,
      ),
  );

beforeEach(() => {
  setLanguage(1);
  store.dispatch(setCustomizationAfterLogin([]));
  finishers.mockResolvedValue({ FinishingOrder: 1 });
});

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

test('a score means little without a time', async () => {
  await draw();
  await screen.findByText('87.50');
  await draw({ id: 2, timeSpentOn: 0 });
  expect(screen.getAllByText('87.50')).toHaveLength(1);
});

test.each([
  [725, '12 : 05'],
  [4500, '01 : 15 : 00'],
])('%s seconds read %s', (seconds, text) => expect(timeText(seconds)).toBe(text));

test('what the user has begun leaves room for one suggestion', async () => {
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
  await waitFor(() => expect(server.recommendationView).toHaveBeenCalledWith(['R3']));
});
