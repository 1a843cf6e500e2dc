/*
 * Tests the order in which messages follow a reported completion, against the real store with
 * awards, surveys and system parameters mocked. A test starts the chain with follow, gives it time
 * with settled and reads what is on show with inFront. Dispatching a hide action plays the user
 * who closes a message and lets the chain go on, so awaiting the chain while a message is still
 * open would hang.
 */
import { hide, hideAwards, hideCongrats, modals, showAwards } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { holdScreen } from '@/core/navigation/held';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { userLoggedOut } from '@/core/store/reducer';
import { setSystemParameters } from '@/core/store/systemParameters';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { getAnswerId } from '@/net/surveys';
import { getSystemParameters } from '@/net/system';
import { runCompletionChain } from './completionChain';

jest.mock('@/core/session/awards');
jest.mock('@/net/surveys');
jest.mock('@/net/system');
const answer = jest.mocked(getAnswerId);
const variables = jest.mocked(getSystemParameters);
const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();

const unit = { id: 5, unitID: 1, unitType: 0, completionStatus: 1, course: { contentFormat: 2 } };
const activity = {
  ...{ id: 1, completionStatus: 2, successStatus: 2 },
  unitordirectories: [{ unit: unit as UnitRecord }],
} as ActivityRecord;
const moveOn = jest.fn();

/**
 * The callbacks answer yes by default, so a test names only the one it changes. The statuses are a
 * new map for each call, so no run sees the reports of an earlier one.
 */
const follow = (loaded: ActivityRecord, mayShow = () => true) =>
  runCompletionChain({
    ...{ activity: loaded, opened: null, completedUnitId: 1, moveOn, mayShow },
    surveyOpens: jest.fn(),
    mayAsk: () => true,
    statuses: new Map(),
  });
/**
 * Ten real milliseconds let the pending promises run until the chain halts at an open message,
 * where the chain itself can't be awaited.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 10));

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(userLoggedOut());
  store.dispatch(hide());
  store.dispatch(hideCongrats());
  store.dispatch(setSystemParameters([{ code: 351, value: '2' }]));
  // The value of 317 is the percentage of users who are asked for a rating: 100 draws everybody
  // and 0 nobody, so chance plays no part.
  variables.mockResolvedValue([{ code: 317, value: '100' }]);
  answer.mockResolvedValue({ data: { answerID: 8 } } as Awaited<ReturnType<typeof getAnswerId>>);
});

const inFront = () => {
  const { modalType, showCongrats, showAwards } = store.getState().modal;
  return { modalType, showCongrats, showAwards };
};

test('one thing shows at a time, and the next unit waits for all of them', async () => {
  jest
    .mocked(getAwards)
    .mockImplementationOnce(async () => void store.dispatch(showAwards({ data: [{}] })));
  const done = { ...activity, completionStatus: 1 } as ActivityRecord;
  const chain = follow(done);
  await settled();
  const nothing = { modalType: null, showCongrats: false, showAwards: false };
  expect(inFront()).toEqual({ ...nothing, showCongrats: true });
  store.dispatch(hideCongrats());
  await settled();
  expect(inFront()).toEqual({ ...nothing, showAwards: true });
  store.dispatch(hideAwards());
  await settled();
  expect(inFront()).toEqual({ ...nothing, modalType: modals.contentRating });
  // The awards for the unit are fetched only after the rating has been closed, hence one call here
  // and two at the end.
  expect(getAwards).toHaveBeenCalledTimes(1);
  expect(moveOn).not.toHaveBeenCalled();
  store.dispatch(hide());
  await chain;
  expect(getAwards).toHaveBeenCalledTimes(2);
  expect(moveOn).toHaveBeenCalledTimes(1);
});

// Three ways in which the rating step ends without a modal. The chain must still reach moveOn,
// though nothing is dispatched to close a message.
test.each<[string, () => void]>([
  ['the variables fail', () => variables.mockRejectedValue(new Error('refused'))],
  ['there is no answer to rate', () => answer.mockResolvedValue(undefined)],
  ['nobody is drawn', () => variables.mockResolvedValue([{ code: 317, value: '0' }])],
])('the user goes on when %s', async (_, prepare) => {
  prepare();
  await follow(activity);
  await settled();
  expect(moveOn).toHaveBeenCalledTimes(1);
  expect(store.getState().modal.show).toBe(false);
});

test.each([true, false])(
  'where only the catalogue is rated, the reported unit decides: %s',
  async (isUlvenaCatalog) => {
    store.dispatch(setSystemParameters([{ code: 351, value: '1' }]));
    const reported = { ...unit, course: { ...unit.course, isUlvenaCatalog } } as UnitRecord;
    const chain = follow({ ...activity, unitordirectories: [{ unit: reported }] });
    await settled();
    expect(store.getState().modal.show).toBe(isUlvenaCatalog);
    store.dispatch(hide());
    await chain;
  },
);

test('an activity is congratulated once, also when a unit has the same id', async () => {
  variables.mockResolvedValue([]);
  // The unitID and the activity's id are both 1: marking the unit as congratulated here must not
  // use up the congratulation of the activity.
  await follow(activity);
  expect(getAwards).toHaveBeenCalledTimes(1);
  const done = { ...activity, completionStatus: 1 } as ActivityRecord;
  const chain = follow(done);
  await settled();
  expect(store.getState().modal.congratsData).toBe(done);
  store.dispatch(hideCongrats());
  await chain;
  // Only one more than before, although the first test fetches twice in one run: the unit is no
  // longer news.
  expect(getAwards).toHaveBeenCalledTimes(2);

  await follow(done);
  expect(store.getState().modal.showCongrats).toBe(false);
  expect(getAwards).toHaveBeenCalledTimes(2);
});

test('the survey names whom it is about, and can be put off', async () => {
  const info = { isCompulsory: false, numberOfQuestions: 4, surveyType: 2, isMainPageSurvey: true };
  const survey = { surveyID: 7, activityID: 1, unitID: 0, operationType: 3 };
  // The attached survey is a query string; its relatedUserID=42 has to come out as the number 42
  // in the data that hides the survey.
  const asked = {
    ...{ ...activity, completionStatus: 1, surveys: [{ ...survey, info }] },
    attachedSurvey: 'id=7&relatedUserID=42&x=1',
  } as ActivityRecord;
  const chain = follow(asked);
  await settled();
  store.dispatch(hideCongrats());
  await settled();
  store.dispatch(hide());
  await chain;
  expect(moveOn).not.toHaveBeenCalled();
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith('SurveyDetail', {
    ...survey,
    ...{ isCompulsory: false, numberOfQuestions: 4, surveyType: 2 },
    completedActivityData: asked,
    hideSurveyData: {
      type: 'add',
      data: { surveyID: 7, activityID: 1, unitID: 0, RelatedUserID: 42, isMainPageSurvey: true },
    },
  });
});

test('nothing opens after the user has left', async () => {
  await follow({ ...activity, surveys: [{}] } as ActivityRecord, () => false);
  expect(navigate).not.toHaveBeenCalled();
  expect(store.getState().modal.show).toBe(false);
});

test('all of it waits for a running exam; who leaves meanwhile is congratulated at the next visit', async () => {
  const done = { ...activity, completionStatus: 1 } as ActivityRecord;
  let mayShow = true;
  const sit = () => holdScreen('exam', { holds: () => true, isDuty: true });
  // No modal is open, so this hides nothing; the dispatch gives the waiting chain its cue to look
  // again.
  const wake = () => store.dispatch(hide());

  let end = sit();
  const left = follow(done, () => mayShow);
  await settled();
  expect(inFront().showCongrats).toBe(false);
  // The user leaves while the exam still holds the screen. The chain checks mayShow right after
  // its wait and before it marks the activity as congratulated, so this run leaves no mark and the
  // next visit can still congratulate.
  mayShow = false;
  end();
  wake();
  await left;
  expect(inFront().showCongrats).toBe(false);

  mayShow = true;
  end = sit();
  const chain = follow(done);
  await settled();
  expect(inFront().showCongrats).toBe(false);
  end();
  wake();
  await settled();
  expect(inFront().showCongrats).toBe(true);
  store.dispatch(hideCongrats());
  await settled();
  // The rating follows as in the first test and has to be closed too, or the await below would not
  // end.
  store.dispatch(hide());
  await chain;
});
