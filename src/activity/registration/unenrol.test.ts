import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { refreshActivities } from '@/core/session/refreshActivities';
import { store } from '@/core/store';
import * as slice from '@/core/store/activity';
import { setExam } from '@/core/store/exam';
import { setLoginInfo } from '@/core/store/loginInfo';
import { sessionOwner } from '@/core/store/owner';
import type { PdfReport } from '@/core/store/progressReports';
import { handleSurveyBlacklist } from '@/core/store/survey';
import * as calls from '@/net/activities';
import type { ActivityRecord, ContentEntry, LoginRecord } from '@/net/records';
import { drawPart } from '@/testing/openScreen';
import { activityDialogs } from '../dialogs';
import { setFavourite } from '../screen/favourite';

jest.mock('@/net/activities');
jest.mock('@/core/session/awards');

const server = jest.mocked(calls);
const pdf = { unit: { unitID: 7, unitType: 0, course: { contentFormat: 5 } } };
const exam = { unit: { unitID: 8, unitType: 1, exam: { id: 80 } } };
const folder = (...unitordirectories: unknown[]) => ({
  directory: { title: '', unitordirectories },
});
const activity: ActivityRecord = {
  ...{ id: 1, objectID: 11, title: 'Fire drill', canUserDelete: true, userHasFavorited: true },
  unitordirectories: [folder(folder(pdf), exam)] as ContentEntry[],
};

beforeAll(() => registerFeatures([{ dialogs: activityDialogs }]));

let goBack: jest.SpyInstance;
let deleteRecording: jest.Mock;
beforeEach(async () => {
  jest.resetAllMocks();
  goBack = jest.spyOn(NavigationService, 'goBack').mockReturnValue(true);
  deleteRecording = jest.fn();
  server.deleteRecord.mockResolvedValue({} as never);
  store.dispatch(setLoginInfo({ companyUniqueName: 'acme', userID: 3 } as LoginRecord));
  const owner = sessionOwner();
  store.dispatch(slice.savePutParamsToCach({ owner, unitId: 7, isPdf: true } as PdfReport));
  store.dispatch(
    setExam({
      ...{ examCode: '80', remainingTime: 60, lastActiveQuestion: 0 },
      ...{ examInitialData: '', answers: {} },
    }),
  );
  store.dispatch(slice.addToCongrats(1));
  const survey = { surveyID: 5, unitID: 0, RelatedUserID: -1, isMainPageSurvey: false };
  for (const activityID of [1, 2])
    store.dispatch(handleSurveyBlacklist({ type: 'add', data: { ...survey, activityID } }));
  const file = { state: 'FINISHED', percentage: 100, fileName: '', fileContentType: 5 } as const;
  const unit = { id: 7, unitID: 70, unitType: 0 } as const;
  store.dispatch(slice.setDownloadedState({ id: 70, ...file, unit: { ...unit, activity: 1 } }));
  store.dispatch(slice.setDownloadedState({ id: 90, ...file, unit: { ...unit, activity: 2 } }));
});

/** What the app keeps of the activity and of another one. */
function kept() {
  const { activity: state, exam: exams, survey } = store.getState();
  return {
    pdfs: Object.keys(state.cachedPutParams.pdfList),
    exams: Object.keys(exams.exams),
    surveys: survey.hiddenSurveys.map(({ activityID }) => activityID),
    downloads: Object.keys(state.downloadedList.activities),
    isCongratulated: state.congrats[1],
  };
}

async function leaveActivity() {
  drawPart();
  const func = () => void setFavourite(activity, false, () => undefined);
  const data = {
    ...{ activity, objectID: 11, userHasFavorited: true, func },
    setDetachVideoCannotBePlayedWhenTheRecordingIsDeleted: deleteRecording,
  };
  await act(async () => void store.dispatch(show(modals.activityActions, data)));
  fireEvent.click(await screen.findByText(language.deleteActivity));
  fireEvent.click(await screen.findByText(language.delete));
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
}

test('whoever leaves an activity keeps nothing of it, at whatever depth it stood', async () => {
  await leaveActivity();
  expect(server.deleteRecord).toHaveBeenCalledWith(1);
  expect(kept()).toEqual({
    ...{ pdfs: [], exams: [], surveys: [2], downloads: ['90'], isCongratulated: false },
  });
  expect(deleteRecording).toHaveBeenCalled();
  expect(refreshActivities.take()).toBe(true);
  await waitFor(() => expect(server.removeFromListOfFavories).toHaveBeenCalledWith(11));
  // The favourite is done by now, and the news still stands there.
  await waitFor(() => screen.getByText(language.successfullDelete));
  expect(store.getState().modal.modalType).toBe(modals.info);
});

test('nothing is lost when the server refuses', async () => {
  const before = kept();
  server.deleteRecord.mockRejectedValue(new Error('refused'));
  await leaveActivity();
  await screen.findByText(language.unexpectedError);
  expect(kept()).toEqual(before);
  expect(refreshActivities.take()).toBe(false);
  expect(server.removeFromListOfFavories).not.toHaveBeenCalled();
});
