import { act, fireEvent, renderHook, screen, waitFor, within } from '@testing-library/react';
import { editionConfig } from '@/core/edition';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService, type ParamsOf } from '@/core/navigation';
import { leadBackFirst } from '@/core/navigation/arrivals';
import { followUnit } from '@/core/navigation/followUnit';
import { useWatching } from '@/core/navigation/watching';
import { getAwards } from '@/core/session/awards';
import { hideCongrats, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { setActivityAnnouncements } from '@/core/store/activityAnnouncement';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { setDetachVideo } from '@/core/store/detachVideo';
import { setLoginInfo } from '@/core/store/loginInfo';
import { delayedPromise } from '@/core/text';
import * as calls from '@/net/activities';
import { getServerCurrentTime } from '@/net/notifications';
import { lateDelivery } from '@/net/delivered';
import { loadOnce } from '@/net/loadedOnce';
import type { ActivityRecord, ContentEntry, LoginRecord, UnitRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { browserDevice } from '@/platform/browserDevice';
import { openScreen } from '@/testing/openScreen';
import type { ActivityDetailParams } from '.';
import { feature } from './feature';

// Jest reads no font files.
jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
jest.mock('@/net/activities');
jest.mock('@/net/notifications');
jest.mock('@/net/usageLogs');
jest.mock('@/core/session/awards');

const server = jest.mocked(calls);
const serverTime = jest.mocked(getServerCurrentTime);

const lesson = (id: number, title: string, fields: Partial<UnitRecord> = {}): ContentEntry => ({
  unit: {
    ...{ id, unitID: id + 100, activity: 1, unitType: 0, ...fields },
    course: { id, title, contentFormat: 5 },
  },
});
const welcome: ActivityRecord = {
  ...{ id: 1, objectID: 11, title: 'Welcome', isRegistered: true, canRegister: false },
  unitordirectories: [lesson(5, 'House rules'), lesson(6, 'Fire drill')],
};

type Reply = Awaited<ReturnType<typeof calls.getActivity>>;
const reply = (activity: ActivityRecord | null) =>
  ({ data: { activityList: { activity } } }) as Reply;
const resources = (...names: string[]) => {
  const attachments = names.map((attachmentName, id) => ({ id, attachmentName, fileType: 'pdf' }));
  return { data: { attachments } } as Awaited<ReturnType<typeof calls.getActivityResources>>;
};
const registration = (isSuccess: boolean, message: string) =>
  ({ data: { isSuccess, message } }) as Awaited<ReturnType<typeof calls.registerToActivity>>;

/** A load that is answered when the test says so. */
function answerLater() {
  let answer: (activity: ActivityRecord) => void = () => undefined;
  server.getActivity.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = (activity) => resolve(reply(activity));
    }),
  );
  return (activity: ActivityRecord) => act(async () => answer(activity));
}

const visit = (params: ActivityDetailParams) =>
  act(() => NavigationService.navigate('ActivityDetail', params));
const header = () => screen.findAllByRole('heading').then((all) => all.at(-1)?.textContent);
const press = async (text: string | RegExp) =>
  fireEvent.click(await screen.findByText(text, { ignore: '[role=heading]' }));
const isSelected = (title: string) => waitFor(async () => expect(await header()).toBe(title));

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  jest.resetAllMocks();
  server.getActivity.mockImplementation(async () => reply(welcome));
  server.getActivityResources.mockResolvedValue(resources());
  server.getCompleteAndSuccessRules.mockResolvedValue({ CompletionPart: [], SuccessionPart: [] });
  serverTime.mockResolvedValue('2026-05-04T10:00:00');
  openScreen('MainScreen');
});

test('opens with the unit that the server proposes; a tap selects another', async () => {
  server.getActivity.mockImplementation(async () => reply({ ...welcome, nextUnit: 6 }));
  await visit({ activityId: 1, title: 'Welcome', recommendationID: 9 });
  await isSelected('Fire drill');
  expect(server.getActivity).toHaveBeenCalledWith(1, null, 9, null);
  await press('House rules');
  await isSelected('House rules');
});

const due = { id: 3, activityID: 1, startDate: '2000-01-01', endDate: '2999-01-01' };

test('announcements that the start has missed are asked for, and open after the video', async () => {
  const load = jest.fn(async () => store.dispatch(setActivityAnnouncements([due as never])));
  await loadOnce('activityAnnouncements', load.mockRejectedValueOnce(503));
  const { unmount: stop } = renderHook(() => useWatching('plays'));
  await visit({ activityId: 1 });
  await screen.findByText('House rules');
  await act(() => delayedPromise(50));
  expect([load.mock.calls.length, NavigationService.getActiveScreen()]).toEqual([
    2,
    'ActivityDetail',
  ]);
  stop();
  await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('Announcement'));
});

test.each([
  ['an announcement opens at once', false, 'Announcement'],
  ['it waits for a video that comes back from the floating window', true, 'ActivityDetail'],
])('%s', async (_, floats, shown) => {
  store.dispatch(setActivityAnnouncements([due as never]));
  const { unit } = welcome.unitordirectories![0]!;
  if (floats) store.dispatch(setDetachVideo({ activity: welcome, unit: unit!, unitsArray: [] }));
  await visit({ activityId: 1 });
  await screen.findAllByText('House rules');
  expect(NavigationService.getActiveScreen()).toBe(shown);
});

test.each([
  ['is told so', 7, true],
  ['tells it to nobody after signing out', undefined, false],
  ['tells it to nobody else', 8, false],
])('who is checked in and has left the activity %s', async (_, userID, isTold) => {
  const signIn = (id?: number) =>
    act(async () => void store.dispatch(setLoginInfo(id ? ({ userID: id } as LoginRecord) : null)));
  await signIn(7);
  await act(async () => void store.dispatch(show(modals.error, { text: 'The time is up.' })));
  await visit({ activityId: 1, cameFromQrScreen: true, showSuccessModal: true });
  await screen.findByText('House rules');
  await act(async () => void NavigationService.goBack());
  await signIn(userID);
  await press(language.ok);
  await act(() => delayedPromise(50));
  const told = screen.queryAllByText(language.participationNotificationSuccessfully);
  expect([NavigationService.getActiveScreen(), told.length > 0]).toEqual(['MainScreen', isTold]);
});

test('a card is shown at once, and what the user taps stays when the server answers', async () => {
  const answer = answerLater();
  await visit({ activity: welcome });
  await press('House rules');
  await answer({ ...welcome, nextUnit: 6, likeCount: 3 });
  await waitFor(() => expect(store.getState().modal.show).toBe(false));
  await isSelected('House rules');
});

test('an old reply changes nothing after a newer one', async () => {
  const answerFirst = answerLater();
  await visit({ activityId: 1, title: 'Welcome' });
  await act(() => NavigationService.navigate('Notifications'));
  await act(async () => void NavigationService.goBack());
  await press('House rules');
  await answerFirst({ ...welcome, unitordirectories: [lesson(7, 'Outdated')] });
  expect(screen.queryByText('Outdated')).toBeNull();
});

describe('when the first load fails', () => {
  const refused = new Error('refused');
  const isLeft = () =>
    waitFor(() => expect(NavigationService.getActiveScreen()).not.toBe('ActivityDetail'));

  test('it asks once more the other way round, and goes on asking so', async () => {
    server.getActivity.mockResolvedValueOnce(reply(null));
    await visit({ activityId: 1, fromSuggested: true });
    await press('Content'.toUpperCase());
    await press('House rules');
    await act(() => NavigationService.navigate('Notifications'));
    await act(async () => void NavigationService.goBack());
    expect(server.getActivity.mock.calls.map(([, registerable]) => registerable)).toEqual([
      ...[true, false, false],
    ]);
  });

  test('twice, it says so and leaves', async () => {
    server.getActivity.mockRejectedValue(refused);
    await visit({ activityId: 1 });
    await screen.findByText(language.unexpectedError);
    await isLeft();
    expect(server.getActivity).toHaveBeenCalledTimes(2);
  });

  test('without a network it leaves when the user has read it', async () => {
    server.getActivity.mockRejectedValue(Object.assign(refused, { noInternet: true }));
    await visit({ activityId: 1 });
    await screen.findByText(language.internetError);
    expect(NavigationService.getActiveScreen()).toBe('ActivityDetail');
    await press(language.ok);
    await isLeft();
    expect(server.getActivity).toHaveBeenCalledTimes(1);
  });
});

test.each(['before the load', 'during the load'])(
  'a dialog that opens %s is read first, and only then why nothing has come',
  async (when) => {
    const tell = () =>
      act(async () => void store.dispatch(show(modals.error, { text: 'The time is up.' })));
    let fail: (reason: Error) => void = () => undefined;
    server.getActivity.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
    if (when === 'before the load') await tell();
    await visit({ activityId: 1 });
    if (when === 'during the load') await tell();
    screen.getByText('The time is up.');
    await act(async () => fail(Object.assign(new Error(), { noInternet: true })));
    screen.getByText('The time is up.');
    await press(language.ok);
    await screen.findByText(language.internetError);
  },
);

test('how an exam has ended can be read also where the course shows no unit', async () => {
  const text = 'The trainer has reset it.';
  await act(async () => void store.dispatch(show(modals.error, { text })));
  await visit({ activityId: 1 });
  await screen.findByText('House rules');
  screen.getByText(text);
});

test.each([
  ['goes on', 'Exam'],
  ['is over', 'SurveyDetail'],
] as const)('a survey waits for whoever is led back to an exam, which %s', async (_, inFront) => {
  const info = { surveyType: 0, isCompulsory: true, isMainPageSurvey: false, numberOfQuestions: 1 };
  const surveys = [{ surveyID: 7, activityID: 1, unitID: 0, operationType: 0, info }];
  server.getActivity.mockImplementation(async () => reply({ ...welcome, surveys }));
  let lead = () => {};
  void leadBackFirst(() => new Promise((resolve) => (lead = resolve)));
  await visit({ activityId: 1 });
  await screen.findByText('House rules');
  await act(() => delayedPromise(50));
  expect(NavigationService.getActiveScreen()).toBe('ActivityDetail');
  if (inFront === 'Exam') await act(() => NavigationService.navigate('Exam', {} as never));
  await act(async () => lead());
  await act(() => delayedPromise(50));
  expect(NavigationService.getActiveScreen()).toBe(inFront);
});

test('another activity in the parameters is another visit', async () => {
  await visit({ activityId: 1 });
  await press('House rules');
  const other = { ...welcome, id: 2, unitordirectories: [lesson(8, 'Forklifts')] };
  server.getActivity.mockImplementation(async () => reply(other));
  await visit({ activityId: 2, title: 'Second' });
  await screen.findByText('Forklifts');
  await isSelected('Second');
});

test('a link to a unit of the open activity leads there, each time', async () => {
  await visit({ activityId: 1 });
  for (const title of ['one', 'two']) {
    await press('House rules');
    await isSelected('House rules');
    await visit({ activityId: 1, title, SelectedUnitId: 106 });
    await isSelected('Fire drill');
  }
});

test('what reaches the server late is shown at once, or when the user is back', async () => {
  await visit({ activityId: 1 });
  const answer = (title: string) =>
    server.getActivity.mockImplementation(async () =>
      reply({ ...welcome, unitordirectories: [lesson(5, title)] }),
    );
  await screen.findByText('House rules');
  answer('House rules, read');
  await act(async () => lateDelivery.tell([105]));
  await screen.findByText('House rules, read');

  await act(() => NavigationService.navigate('Notifications'));
  server.getActivity.mockClear();
  await act(async () => lateDelivery.tell());
  expect(server.getActivity).not.toHaveBeenCalled();
});

test('the card of a unit that was finished in another app says so when the user is back', async () => {
  const answer = (completionStatus: 1 | 5) => {
    const fields = { playUrl: { playUrl: 'https://acme.test/a.pdf' }, completionStatus };
    server.getActivity.mockImplementation(async () =>
      reply({ ...welcome, nextUnit: 5, unitordirectories: [lesson(5, 'House rules', fields)] }),
    );
  };
  answer(5);
  await visit({ activityId: 1 });
  await screen.findByText(language.startNow);
  answer(1);
  const visibility = jest.spyOn(document, 'visibilityState', 'get');
  for (const state of ['hidden', 'visible'] as const) {
    visibility.mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  visibility.mockRestore();
  await screen.findByText(language.takeAgain);
  expect(screen.queryByText(language.startNow)).toBeNull();
});

/** Opens the activity, and answers with what its document's reader reports to. */
async function visitWithReports() {
  const playUrl = { playUrl: 'https://acme.test/a.pdf' };
  server.getActivity.mockImplementationOnce(async () =>
    reply({
      ...welcome,
      unitordirectories: [lesson(5, 'House rules', { playUrl, completionStatus: 5 })],
    }),
  );
  await visit({ activityId: 1 });
  await press('House rules');
  const start = await screen.findByText(language.startNow);
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValueOnce(undefined);
  fireEvent.click(start);
  const [, params] = navigate.mock.lastCall!;
  navigate.mockRestore();
  return params as ParamsOf<'Pdf'>;
}

test('what follows from finished units comes once the activity can be loaded again', async () => {
  const { getActivityDetail } = await visitWithReports();
  server.getActivity.mockRejectedValueOnce(new Error('503'));
  server.getActivity.mockRejectedValueOnce(new Error('503'));
  const finished = [5, 6].map((id) => lesson(id, `Done ${id}`, { completionStatus: 1 }));
  server.getActivity.mockImplementation(async () =>
    reply({ ...welcome, completionStatus: 1, unitordirectories: finished }),
  );
  await act(() =>
    Promise.all([105, 106].map((unitID) => followUnit({ activity: 1, unitID }, getActivityDetail))),
  );
  expect(screen.queryByText('Done 5')).toBeNull();
  await act(async () => void dispatchEvent(new Event('online')));
  await screen.findByText('Done 6');
  await waitFor(() => expect(store.getState().modal.showCongrats).toBe(true));
  act(() => void store.dispatch(hideCongrats()));
  // For the activity, and for each of the units.
  await waitFor(() => expect(getAwards).toHaveBeenCalledTimes(3));
});

test.each([
  ['started meanwhile', 0],
  ['started before the activity could be loaded again', 1],
])(
  'what follows from a finished unit comes when a video is left that was %s',
  async (_, failures) => {
    const { getActivityDetail } = await visitWithReports();
    if (failures) server.getActivity.mockRejectedValueOnce(new Error('503'));
    const { rerender: watch } = renderHook(useWatching, { initialProps: 'plays' });
    const finished = [lesson(5, 'Done 5', { completionStatus: 1 })];
    server.getActivity.mockImplementation(async () =>
      reply({ ...welcome, completionStatus: 1, unitordirectories: finished }),
    );
    await act(() => followUnit({ activity: 1, unitID: 105 }, getActivityDetail));
    if (failures) await act(async () => void dispatchEvent(new Event('online')));
    await screen.findAllByText('Done 5');
    const isCongratulated = async () => {
      await act(() => delayedPromise(50));
      return store.getState().modal.showCongrats;
    };
    // The next one is on its way.
    watch('rests');
    expect(await isCongratulated()).toBe(false);
    watch(undefined);
    expect(await isCongratulated()).toBe(true);
  },
);

test('a survey that is open is not opened again by what is reported later', async () => {
  const { getActivityDetail } = await visitWithReports();
  const info = {
    surveyType: 0,
    isCompulsory: false,
    isMainPageSurvey: false,
    numberOfQuestions: 1,
  };
  const surveys = [{ surveyID: 7, activityID: 1, unitID: 0, operationType: 0, info }];
  server.getActivity.mockImplementation(async () =>
    reply({ ...welcome, completionStatus: 1, surveys }),
  );
  const navigate = jest.spyOn(NavigationService, 'navigate');
  for (const unitID of [105, 106]) {
    await act(() => followUnit({ activity: 1, unitID }, getActivityDetail));
    act(() => void store.dispatch(hideCongrats()));
    await act(() => delayedPromise(50));
  }
  const opened = navigate.mock.calls.map(([name]) => name);
  navigate.mockRestore();
  expect(opened).toEqual(['SurveyDetail']);
});

test('a screen that has gone asks no more', async () => {
  const { getActivityDetail } = await visitWithReports();
  server.getActivity.mockRejectedValueOnce(new Error('503'));
  await act(() => followUnit({ activity: 1, unitID: 105 }, getActivityDetail));
  await act(async () => void NavigationService.goBack());
  await waitFor(() => expect(screen.queryByText('House rules')).toBeNull());
  server.getActivity.mockClear();
  await act(async () => void dispatchEvent(new Event('online')));
  expect(server.getActivity).not.toHaveBeenCalled();
});

test('a favourite that the server refuses is taken back', async () => {
  await visit({ activityId: 1 });
  await screen.findByText('House rules');
  const menu = async () => {
    // The first is a tab of the home screen, below.
    fireEvent.click(screen.getAllByLabelText(language.other)[1]!);
    return store.getState().modal.data as { userHasFavorited: boolean; func: () => void };
  };
  const choose = async () => act(async () => (await menu()).func());
  server.addToListOfFavories.mockRejectedValueOnce(new Error('refused'));
  await choose();
  expect((await menu()).userHasFavorited).toBe(false);
  expect(store.getState().activity.favoritedActivities).toEqual([]);
  const { func: add } = await menu();
  // A double tap.
  await act(async () => add());
  await act(async () => add());
  expect((await menu()).userHasFavorited).toBe(true);
  expect(server.addToListOfFavories).toHaveBeenLastCalledWith(11);
  expect(server.removeFromListOfFavories).not.toHaveBeenCalled();
  await choose();
  expect((await menu()).userHasFavorited).toBe(false);
  expect(server.removeFromListOfFavories).toHaveBeenCalledWith(11);
});

describe('what the activity leads to', () => {
  const visitWith = (fields: Partial<ActivityRecord>) => {
    server.getActivity.mockImplementation(async () => reply({ ...welcome, ...fields }));
    return visit({ activityId: 1 });
  };
  const openMenu = async () => {
    await screen.findByText('Fire drill');
    // The first is a tab of the home screen, below.
    fireEvent.click(screen.getAllByLabelText(language.other)[1]!);
  };
  /** Its texts and named pictures from top to bottom, before it is closed. */
  async function readDialog(title: string) {
    await screen.findByText(title);
    const dialog = screen.getByRole('dialog');
    const parts = dialog.querySelectorAll('[dir=auto], [aria-label]:not([role=button])');
    const read = [...parts].map((part) => part.getAttribute('aria-label') ?? part.textContent);
    fireEvent.click(within(dialog).getAllByRole('button', { name: 'Close' }).at(-1)!);
    await waitFor(() => expect(screen.queryByText(title)).toBeNull());
    return read;
  }

  test('the summary is a screen of its own, above the tab that opened it', async () => {
    await visitWith({ summary: { value: '<p>Walk, <b>never run</b></p>' } });
    await press(language.other.toUpperCase());
    await press('Course Summary');
    await screen.findByText('never run');
    await isSelected('Course Summary');
    expect(sendClickUserLog).toHaveBeenLastCalledWith({ Page: 29, ObjectID: 11 });
    fireEvent.click(screen.getAllByLabelText(language.back).at(-1)!);
    await waitFor(() => expect(screen.queryByText('never run')).toBeNull());
    await screen.findByRole('button', { name: 'Course Summary' });
  });

  test('the accommodation shows what is known of it', async () => {
    await visitWith({
      accomodationDetails: {
        ...{ name: 'Harbour Inn', address: '', defination: '<p>Bus <b>12</b></p>' },
        ...{ startDate: '0001-01-01T00:00:00', endDate: '2026-05-06T11:00:00' },
      },
    });
    await openMenu();
    await press(language.seeAccommodationDetails);
    expect(await readDialog('Accommodation Details')).toEqual([
      'Accommodation Details',
      ...['Facility Name', 'Harbour Inn'],
      ...['End Date', '06 May 2026 11:00'],
      ...['Transportation Information', 'Bus 12'],
    ]);
  });

  test("an exam's previous scores come in the server's order", async () => {
    const previousExamResults = [
      { onDate: '2026-04-02T09:05:00', points: '62.5' },
      { onDate: '2026-03-01T14:30:00', points: '0' },
    ];
    const exam = { id: 3, title: 'Final', previousExamResults };
    const unit = { id: 7, unitID: 107, activity: 1, unitType: 1, exam } as UnitRecord;
    await visitWith({ nextUnit: 7, unitordirectories: [{ unit }] });
    await press('Previous Scores');
    expect(await readDialog('Exam Score')).toEqual([
      ...['Previous Scores', 'Date', 'Exam Score'],
      ...['02 APR 2026 09:05', '62.5'],
      ...['01 MAR 2026 14:30', '0'],
    ]);
  });

  test.each<[Partial<ActivityRecord>, completion: 'open' | 'lost', success: 'open' | 'lost']>([
    [{}, 'open', 'open'],
    [{ successStatus: 0 }, 'open', 'lost'],
    [{ endDate: '2020-01-01T00:00:00' }, 'lost', 'lost'],
  ])('with %j the unmet criteria are %s and %s', async (fields, completion, success) => {
    server.getCompleteAndSuccessRules.mockResolvedValue({
      CompletionPart: [
        { Text: 'Read the rules', Ratio: '( 1 / 1 )', Status: true },
        { Text: 'Join the drills', Ratio: '( 0 / 2 )', Status: false },
      ],
      SuccessionPart: [{ Text: 'Pass the exam', Ratio: '( 0 / 1 )', Status: false }],
    });
    await visitWith({ completionPercentage: 50, ...fields });
    await screen.findByText('Fire drill');
    const { halfWay, failedShort, activityExpired } = language;
    const message = await screen.findByText((text) =>
      [halfWay, failedShort, activityExpired].includes(text),
    );
    fireEvent.click(message);
    const marks = { open: '•', lost: language.failed };
    expect(await readDialog('How can I complete the course?')).toEqual([
      'How can I complete the course?',
      ...[language.completedShort, 'Read the rules (1/1)'],
      ...[marks[completion], 'Join the drills (0/2)'],
      'How can I succeed the course?',
      ...[marks[success], 'Pass the exam (0/1)'],
      'Close',
    ]);
  });

  test.each([
    ['its picture', async () => undefined, 'VIEW YOUR CERTIFICATE'],
    ['its menu', openMenu, 'View Your Certificate'],
  ])('the certificate opens outside the app from %s', async (_, reach, button) => {
    editionConfig.imageBaseUrl = 'https://acme.test/';
    browserDevice.opened.length = 0;
    await visitWith({ certificate: true, certificateLink: 'certificates/1?u=8' });
    await reach();
    await press(button);
    expect(browserDevice.opened).toEqual(['https://acme.test/certificates/1?u=8']);
  });

  test.each([
    ['file', { unitType: -8 }, 3, 'Open File'],
    ['application', {}, 7, 'Open Application'],
  ] as const)('a locked %s says why, and stays closed', async (_, kind, contentFormat, button) => {
    browserDevice.opened.length = 0;
    const { unit } = lesson(5, 'Rota', {
      ...{ ...kind, isLocked: true, lockReasonText: 'The drill comes first.' },
      playUrl: { playUrl: 'https://acme.test/rota' },
    });
    Object.assign(unit!.course!, { contentFormat, fileInfo: { fileName: 'rota.xlsx' } });
    await visitWith({ nextUnit: 5, unitordirectories: [{ unit }] });
    await press(button);
    await screen.findByText('The drill comes first.');
    expect(browserDevice.opened).toEqual([]);
  });
});

describe('registration', () => {
  const open = { ...welcome, isRegistered: false, canRegister: true };
  const registerButton = () => screen.findByText(language.register);
  beforeEach(() => server.getActivity.mockImplementation(async () => reply(open)));

  test('the button stays when the server refuses, and goes on with the id it names', async () => {
    await visit({ activityId: 1, fromSuggested: true, recommendationID: 9 });
    server.registerToActivity.mockResolvedValueOnce(registration(false, 'full'));
    fireEvent.click(await registerButton());
    await screen.findByText(language.unexpectedError);
    await press(language.ok);

    server.registerToActivity.mockResolvedValueOnce(registration(true, '31'));
    server.getActivity.mockImplementation(async (id) => reply({ ...welcome, id }));
    fireEvent.click(await registerButton());
    await screen.findByText(language.registerCompleted);
    expect(screen.queryByText(language.register)).toBeNull();
    expect(server.registerToActivity).toHaveBeenLastCalledWith(1, 9, null);
    await press(language.ok);
    await act(() => NavigationService.navigate('Notifications'));
    await act(async () => void NavigationService.goBack());
    expect(server.getActivity).toHaveBeenLastCalledWith(31, false, null, null);
  });

  test.each([31, 1])('the resources are those of the run that it led to: %s', async (run) => {
    server.getActivityResources.mockResolvedValue(resources('First.pdf'));
    await visit({ activityId: 1, fromSuggested: true });
    const button = await registerButton();
    server.registerToActivity.mockResolvedValueOnce(registration(true, String(run)));
    server.getActivity.mockImplementation(async (id) => reply({ ...welcome, id }));
    server.getActivityResources.mockResolvedValue(resources('Own.pdf'));
    fireEvent.click(button);
    await press(language.ok);
    await press(language.other.toUpperCase());
    await press(language.resources);
    await screen.findByText('Own.pdf');
    expect(screen.queryByText('First.pdf')).toBeNull();
    expect(server.getActivityResources).toHaveBeenLastCalledWith(run);
  });

  test.each([
    [true, '0'],
    [false, '-1'],
  ])('%s with "%s" waits for an approval', async (isSuccess, message) => {
    server.registerToActivity.mockResolvedValue(registration(isSuccess, message));
    await visit({ activityId: 1, fromSuggested: true });
    fireEvent.click(await registerButton());
    await screen.findByText(language.waitConfirmFromAdminister);
    expect(screen.queryByText(language.register)).toBeNull();
    await press(language.ok);
    await waitFor(() => expect(NavigationService.getActiveScreen()).not.toBe('ActivityDetail'));
  });

  test.each<[string, ContentEntry[], times: number]>([
    ['registers whoever opens a course', [lesson(5, 'House rules')], 1],
    [
      'leaves out one with a classroom in whatever folder',
      [
        { directory: { title: 'Theory', unitordirectories: [lesson(5, 'House rules')] } },
        {
          directory: {
            title: 'Practice',
            unitordirectories: [
              {
                directory: {
                  title: 'Hall',
                  unitordirectories: [lesson(6, 'Drill', { unitType: 2 })],
                },
              },
            ],
          },
        },
      ],
      0,
    ],
  ])('a catalogue %s', async (_, unitordirectories, times) => {
    act(() => void store.dispatch(setCustomizationAfterLogin([{ code: 293, value: '1' }])));
    server.registerToActivity.mockResolvedValue(registration(true, '1'));
    server.getActivity.mockImplementation(async () =>
      reply({
        ...(server.registerToActivity.mock.calls.length > 0 ? welcome : open),
        unitordirectories,
      }),
    );
    await visit({ activityId: 1 });
    await screen.findByText('House rules');
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(server.registerToActivity).toHaveBeenCalledTimes(times);
  });
});

describe('a unit that opens soon', () => {
  const withUnit = (isLocked: boolean) => ({
    ...welcome,
    nextUnit: 5,
    unitordirectories: [
      lesson(5, 'House rules', { isLocked, unitStartDate: '2026-05-04T10:00:01' }),
    ],
  });
  beforeEach(() => {
    server.getActivity.mockResolvedValueOnce(reply(withUnit(true)));
  });
  const beginAt = (time: string) => {
    serverTime.mockResolvedValueOnce(time);
    serverTime.mockResolvedValueOnce(time);
    serverTime.mockResolvedValue('2026-05-04T10:00:01.100');
  };

  test('opens by itself', async () => {
    beginAt('2026-05-04T10:00:00.500');
    await visit({ activityId: 1 });
    server.getActivity.mockImplementation(async () => reply(withUnit(false)));
    await waitFor(() => expect(server.getActivity).toHaveBeenCalledTimes(2));
  });

  test('is let be once the user has left', async () => {
    // Long enough to leave in time on a busy machine.
    beginAt('2026-05-04T09:59:57');
    await visit({ activityId: 1 });
    await act(async () => void NavigationService.goBack());
    await new Promise((resolve) => setTimeout(resolve, 4200));
    expect(server.getActivity).toHaveBeenCalledTimes(1);
  });
});
