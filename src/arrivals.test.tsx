/*
 * Checks that whatever can arrive unasked, such as a push, a survey or the end of a session,
 * reaches an idle user at once but doesn't destroy unfinished work. The real features run against
 * a faked REST adapter, and the flags isSurveyDue and failure steer its replies. Two tables,
 * arrivals and work, are crossed to give a test for nearly every pair. The tests after that follow
 * what happens to typed text and to the sign-in when a session ends.
 */
import { act, cleanup, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { AxiosError } from 'axios';
import { registerFeatures } from '@/core/feature';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { onNotificationPressed } from '@/core/links/openPush';
import { modals, show } from '@/core/modal';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { RouteName } from '@/core/navigation/routes';
import { useWatching } from '@/core/navigation/watching';
import { getAwards } from '@/core/session/awards';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { fireAnnouncements } from '@/core/session/start';
import '@/core/session/logout';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { userLoggedOut } from '@/core/store/reducer';
import { delayedPromise } from '@/core/text';
import { editionConfig } from '@/core/edition';
import { getNotifications, getTextTemplates } from '@/net/notifications';
import type { PushObject } from '@/core/links/openPush';
import type { LoginRecord } from '@/net/records';
import { callRestAs, restApi } from '@/net/rest';
import { fakeServers } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature as activity } from './activity/feature';
import { feature as exams } from './exams/feature';
import { feature as posts } from './posts/feature';
import { feature as recommend } from './recommend/feature';
import { feature as signin } from './signin/feature';
import { showUpdateModal } from './signin/root/updateCheck';
import { feature as social } from './social/feature';
import { feature as surveys } from './surveys/feature';

jest.mock('@/platform/remoteConfig', () => ({ readRemoteText: async () => 'true' }));
// Restarting counts as possible but does nothing, so the test's own process and store live on.
jest.mock('@/platform/restart', () => ({
  canRestart: async () => true,
  restartApp: async () => undefined,
}));

/**
 * Waits inside act, so that requests, short timers and the renders they cause are over before a
 * test looks at the result.
 */
const settle = () => act(() => delayedPromise(20));

/** What the server has for whoever asks; it doesn't know the rest. */
const exam = {
  ...{ examCode: 80, activityCode: 5, startTime: 600, remainingTime: 600 },
  questions: [
    {
      questionCode: 1,
      questionType: '4',
      questionText: 'Why?',
      options: [{ optionCode: 20, blankCode: 21 }],
    },
  ],
};
const info = { isCompulsory: false, isMainPageSurvey: true };
/**
 * The first pattern that fits wins, so the order matters: an address with both "users" and "exam"
 * in it gets the search result.
 */
const answers: [RegExp, unknown][] = [
  [/activities/i, { activityList: { activity: { id: 8, title: 'Lifts', isRegistered: true } } }],
  [/CheckAnySurvey/, { survey: { surveyID: 9, activityID: 0, unitID: 0, info } }],
  [/^queue/, [{ parameters: { annID: 3, name: 'Fire drill', mustReadBeforeClose: true } }]],
  [/gamification/, [{ parameters: { message: 'Well done' } }]],
  [
    /search|people|users/i,
    { searchResult: [{ id: 7, type: 1, title: 'Ada' }], meta: { total: 1 } },
  ],
  [/exam/i, exam],
];
/**
 * The adapter reads both flags anew at each request, so a test can change the server's mind
 * halfway.
 */
let isSurveyDue = false;
let failure: 'timeOut' | 'sessionHasEnded' | undefined;

let users = 0;
beforeAll(() => {
  // For these two screens the tests look at the name of the route reached, so they needn't draw
  // anything.
  const StandIn = () => null;
  registerFeatures([activity, exams, posts, recommend, signin, social, surveys]);
  registerFeatures([{ screens: { ActivityDetail: StandIn, SurveyDetail: StandIn } }]);
  editionConfig.imageBaseUrl = 'https://acme.test/';
  fakeServers({});
  // Replacing the adapter leaves the rest of axios in place: interceptors and error handling see
  // these replies and errors as if they came from the network.
  restApi.defaults.adapter = async (config) => {
    const reply = (status: number, data: unknown) =>
      ({ status, data, config, statusText: '', headers: {}, request: {} }) as never;
    // A set failure comes before any answer, whatever the address. The time-out has no response,
    // while the ended session is a reply with status 500 and InvalidToken as its data.
    if (failure === 'timeOut') throw new AxiosError('timeout', 'ECONNABORTED', config, {});
    if (failure) throw new AxiosError('refused', undefined, config, {}, reply(500, 'InvalidToken'));
    const [, data] = answers.find(([address]) => address.test(config.url ?? '')) ?? [];
    // Survey addresses are unknown to the server until a survey is due. Otherwise one could turn
    // up in tests that are about something else.
    if (!data || (!isSurveyDue && config.url?.includes('Survey')))
      throw new AxiosError('unknown', undefined, config, {}, reply(404, ''));
    return reply(200, data);
  };
});
beforeEach(() => {
  failure = undefined;
  isSurveyDue = false;
  // The compulsory announcements are asked for once a sign-in.
  const userID = ++users;
  const user = { webApiURL: 'https://acme.test/api/', userWebApiToken: `token ${userID}` };
  store.dispatch(setLoginInfo({ userID, companyUniqueName: 'acme', ...user } as LoginRecord));
  callRestAs(user);
});
afterEach(async () => {
  // What still waits is not the next one's.
  cleanup();
  // Comes after the cleanup, so no mounted screen reacts to the logout. The short wait lets
  // pending work end under this user and not under the next.
  store.dispatch(userLoggedOut());
  await delayedPromise(10);
});

const push = (fields: Partial<PushObject>) =>
  onNotificationPressed({ pushType: 0, pushUniqueID: 7, ...fields }, true);
/**
 * The failure holds for this one call: it is lifted once the call has ended, so later requests get
 * their answers. The rejection is swallowed because the tests look at what the app shows for it.
 */
const fail = async (how: typeof failure, call: () => Promise<unknown>) => {
  failure = how;
  await call().catch(() => undefined);
  failure = undefined;
};

const surveyIsDue = () => {
  // Has to be set before the check starts, or the adapter would answer 404.
  isSurveyDue = true;
  return controlOfSurveyAndNavigate();
};

/** What can come at any moment, and what it brings to somebody who does nothing. */
const arrivals: [name: string, arrive: () => unknown, brings: unknown][] = [
  ['a push for an activity', () => push({ activityID: 8 }), 'ActivityDetail'],
  ['a push that leads home', () => push({ pushType: 9 }), 'Shared'],
  [
    'a link to the portal',
    () => handleLinkAndNavigate('https://acme.test/main/activity/8'),
    'ActivityDetail',
  ],
  ['a survey that is due', surveyIsDue, 'SurveyDetail'],
  ['an announcement', fireAnnouncements, 'CompulsoryAnnouncement'],
  ['an award', getAwards, 'awards'],
  ['a forced update', () => showUpdateModal('https://acme.test/app/'), modals.forcedUpdate],
  ['a time-out', () => fail('timeOut', getTextTemplates), 'OtherAbout'],
  ["the session's end", () => fail('sessionHasEnded', getNotifications), 'Login'],
];

const inFront = () => {
  // Looks from the top down: an open modal hides the awards, and both hide the screen. A test that
  // expects a route name thereby also proves that nothing lies over it.
  const { modalType, showAwards } = store.getState().modal;
  return modalType ?? (showAwards ? 'awards' : NavigationService.getActiveScreen());
};

test.each(arrivals)('%s comes at once to whoever does nothing', async (_, arrive, brings) => {
  openScreen('OtherAbout');
  // The arrival's promise isn't awaited, so one that stays pending can't hold up the test; settle
  // gives it a fixed time instead.
  await act(async () => void arrive());
  await settle();
  expect(inFront()).toBe(brings);
});

test('nobody is taken out of a video by a survey or an announcement', async () => {
  openScreen('OtherAbout');
  // Rendered apart from the screen, the hook marks a video as playing until it is unmounted.
  const { unmount: stop } = renderHook(() => useWatching('plays'));
  await act(async () => void fireAnnouncements());
  await act(surveyIsDue);
  await settle();
  expect(inFront()).toBe('OtherAbout');
  // The next move would ask for it again.
  isSurveyDue = false;
  stop();
  await settle();
  // The announcement was held back and not lost: it comes by itself once the video has stopped.
  expect(inFront()).toBe('CompulsoryAnnouncement');
});

/** A search by role takes as long as all else. */
const type = async () => {
  const fields = () => [...document.querySelectorAll('textarea, input:not([type=checkbox])')];
  await waitFor(() => expect(fields()).not.toEqual([]));
  // Takes the last field in the document. When a duty lies over a note, both are mounted and this
  // is the upper one.
  fireEvent.change(fields().at(-1)!, { target: { value: 'Gate 3' } });
};
/**
 * Throws when no field holds the text, and also when more than one does, so it needs no expect
 * around it.
 */
const typed = () => screen.getByDisplayValue('Gate 3');
/**
 * Gives back a function for begin: the dialog is opened when the test runs, not when the table is
 * built.
 */
const inDialog = (open: () => unknown) => async () => {
  await act(async () => void open());
  await type();
};

const unit = { id: 1, unitID: 11, activity: 5, unitType: 1, completionStatus: 6, exam: { id: 80 } };
/**
 * Its surveyID is 4 and the one that falls due has 9, so the arriving survey is a different one
 * from the survey being filled in.
 */
const survey = {
  survey: { surveyID: 4, activityID: 5, unitID: 6, info: { surveyName: 'Canteen' } },
  questions: [
    { id: 1, type: 5, surveyQuestionOrder: 1, groupCode: -1, optionCode: 1, optionOrder: 1 },
  ],
  userOptionAnswers: [],
  userCommentAnswers: [],
  connectedQuestions: [],
  hideSurveyData: { type: 'add', data: { surveyID: 4, activityID: 5, unitID: 6 } },
};
const compulsory = { ...survey.survey, info: { surveyName: 'Canteen', isCompulsory: true } };
const post = { isNew: true, onRefresh: () => undefined, data: { images: [] } };

/**
 * A row without begin has text typed into its screen, and one without isThere is checked by
 * finding that text again.
 */
interface Work {
  route: RouteName;
  params?: object;
  begin?: () => Promise<unknown>;
  isThere?: () => unknown;
  /** Nothing may lie over it. */
  comesFirst?: true;
}

/** Where somebody can be in the middle of something. */
const work: Record<string, Work> = {
  'a post': { route: 'PostOrCommentWrite', params: { postOrCommentWriteParams: post } },
  'a note': { route: 'NoteAddAndEdit', params: { isNew: true, Note: '' } },
  'a message': { route: 'InstructorMessage', params: { instructorProp: { id: 3 } } },
  'an explanation': { route: 'TaskExplanation', params: { explanation: '' } },
  'a group': {
    route: 'CreateSocialgroup',
    params: { socialgroupDetail: { Id: 3, ObjectId: 33, Title: 'Hikers' } },
  },
  'a survey': { route: 'Survey', params: survey },
  'a compulsory survey': {
    route: 'Survey',
    params: { ...survey, survey: compulsory, hideSurveyData: undefined },
    comesFirst: true,
  },
  'an exam': { route: 'Exam', params: { unit }, comesFirst: true },
  'a complaint': {
    route: 'OtherAbout',
    begin: inDialog(() =>
      store.dispatch(show(modals.complaint, { id: 1, func: async () => true })),
    ),
  },
  'a notice whose button leads on': {
    route: 'OtherAbout',
    // This dialog has no field to type into, so opening it is the whole beginning.
    begin: async () =>
      act(async () => void store.dispatch(show(modals.lockedInfo, { text: 'Done' }))),
    // The text alone isn't enough: an arrival could change the screen beneath while the notice
    // stays open.
    isThere: () => {
      screen.getByText('Done');
      expect(NavigationService.getActiveScreen()).toBe('OtherAbout');
    },
  },
  'the contact form': {
    route: 'OtherAbout',
    begin: inDialog(() =>
      store.dispatch(
        show(modals.contactUsForm, { setIsContactUsModalOpen: () => undefined } as never),
      ),
    ),
  },
};

/**
 * Eleven kinds of work and nine arrivals make 99 pairs. The session's end is left out for the two
 * duties, which leaves 97.
 */
const cases = Object.entries(work).flatMap(([name, one]) =>
  arrivals
    // Without a session a duty can't be done: nobody is kept in it.
    .filter(([, , brings]) => !(one.comesFirst && brings === 'Login'))
    .map(([arrival, arrive]) => [name, arrival, one, arrive] as const),
);

test.each(cases)('%s outlives %s', async (_, __, one, arrive) => {
  const { route, params, begin = type, isThere = typed, comesFirst } = one;
  openScreen(route, params as never);
  await begin();
  await act(async () => void arrive());
  await settle();
  isThere();
  // Still empty, because an arrival must not put away the survey that is being answered.
  expect(store.getState().survey.hiddenSurveys).toEqual([]);
  // Awards are checked apart from the screen, since they are a flag in the store and wouldn't
  // change the active route.
  expect(store.getState().modal.showAwards).toBe(false);
  if (comesFirst) expect(inFront()).toBe(route);
});

// An exam gives way to the login at once, unlike a note. What was typed must therefore be in the
// store by then, as the screen that held it is gone.
test("an exam's answers are kept for their user when the session ends", async () => {
  openScreen('Exam', { unit } as never);
  await type();
  await act(() => fail('sessionHasEnded', getNotifications));
  await settle();
  expect(inFront()).toBe('Login');
  expect(JSON.stringify(store.getState().exam.left)).toContain('Gate 3');
});

test.each(['a compulsory survey', 'an exam'])(
  'a session that ends during %s leads back to what was written beneath',
  async (duty) => {
    openScreen('NoteAddAndEdit', { isNew: true, Note: '' } as never);
    await type();
    const { route, params } = work[duty]!;
    await act(() => NavigationService.navigate(route, params as never));
    // The note stays mounted under the duty, so two fields mean that the duty has drawn its own.
    // Typing earlier would change the note again.
    await waitFor(() => expect(document.querySelectorAll('textarea, input')).toHaveLength(2));
    await type();
    await act(() => fail('sessionHasEnded', getNotifications));
    await settle();
    // The duty is gone but the login waits, as the note beneath still holds unsaved text. Now that
    // one field is left, typed finds exactly one match.
    expect(inFront()).toBe('NoteAddAndEdit');
    typed();
    await act(async () => void NavigationService.goBack());
    // Leaving the note asks for confirmation first, and the login that was held back follows the
    // yes.
    await press(language.yes);
    await settle();
    expect(inFront()).toBe('Login');
    // The answers in the exam were given up without a question, so they have to be found in the
    // store.
    if (duty === 'an exam') expect(JSON.stringify(store.getState().exam.left)).toContain('Gate 3');
  },
);

// The logout is still pending while the note is open. Signing in meanwhile must cancel it, or
// leaving the note would throw out the new session.
test('who signs in anew before they have finished their text stays signed in', async () => {
  openScreen('NoteAddAndEdit', { isNew: true, Note: '' } as never);
  await type();
  await act(() => fail('sessionHasEnded', getNotifications));
  const user = store.getState().loginInfo.data!;
  // The user stays the same and just the token differs, so the new sign-in can't be told by the
  // user's id.
  await act(async () => void store.dispatch(setLoginInfo({ ...user, userToken: 'new' })));
  await act(async () => void NavigationService.goBack());
  await press(language.yes);
  await settle();
  expect(store.getState().loginInfo.data?.userToken).toBe('new');
});
