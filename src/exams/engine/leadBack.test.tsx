import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { setExam } from '@/core/store/exam';
import { setLoginInfo } from '@/core/store/loginInfo';
import * as calls from '@/net/exams';
import type { LoginRecord, UnitRecord } from '@/net/records';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/net/exams', () => ({
  ...{ getExamInfo: jest.fn(), beginExam: jest.fn(), getExamDetail: jest.fn() },
  ...{ getExamResult: jest.fn(), sendExam: jest.fn(), ownBrowserType: () => 'iPhone' },
  sendExamLog: jest.fn(async () => ({ data: { message: '' } })),
}));
jest.mock('@/net/surveys', () => ({ getCompulsorySurvey: async () => undefined }));
jest.mock('@/net/usageLogs');
jest.mock('@/platform/digest', () => ({ digest: async (text: string) => text }));

const server = jest.mocked(calls);
const unit = {
  id: 1,
  unitID: 11,
  activity: 5,
  completionStatus: 6,
  exam: { id: 80 },
} as UnitRecord;
const sent = {
  ...{ examCode: 80, activityCode: 5, startTime: 600, remainingTime: 600, examDiscontinue: true },
  questions: [{ questionCode: 1, questionType: 4, questionText: 'Why?', options: [] }],
};
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

test('whoever could not be led back, and stays where they are, is led back later', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] });
  registerFeatures([feature]);
  server.beginExam.mockResolvedValue({ data: true } as never);
  server.getExamResult.mockResolvedValue(unit);
  server.getExamDetail.mockRejectedValue(Object.assign(new Error(), { response: { status: 503 } }));
  const begun = { remainingTime: 300, lastActiveQuestion: 0, examInitialData: '', answers: {} };
  store.dispatch(setLoginInfo({ userID: 7, companyUniqueName: 'acme' } as LoginRecord));
  store.dispatch(setExam({ ...begun, examCode: 80, unit }));
  openScreen('ActivityDetail', { activityId: 5 });
  await pass(10);
  expect(server.getExamDetail).toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: language.ok }));
  await pass(1);
  expect(screen.queryByRole('timer')).toBeNull();
  screen.getByText('ActivityDetail');

  server.getExamDetail.mockResolvedValue({ data: sent } as never);
  await pass(30);
  screen.getByRole('timer');
  jest.useRealTimers();
});
