import { waitFor } from '@testing-library/react';
import { startDevServer, type DevServer } from '../../../devserver';
import { signInSomebody } from '@/testing/signIn';
import type { PushObject } from '@/core/links/openPush';
import { setRestBaseUrl, restApi } from '@/net/rest';
import { browserDevice } from '@/platform/browserDevice';
import { editionConfig, serviceConfig } from '../edition';
import { language } from '../language';
import { hide, holdDialog, modals, show } from '../modal';
import { NavigationService } from '../navigation';
import { onNotificationPressed } from '../links/openPush';
import { getImageBaseUrl } from '../session/webBase';
import { store } from '../store';
import { setCustomizationAfterLogin } from '../store/customization';
import { setSSOParameters } from '../store/parametersCameFromSSO';
import { setNotifications } from '../store/settings';
import { delayedPromise } from '../text';
import { handleLinkAndNavigate } from './handleLinkAndNavigate';
import { openMentionedGroup } from './openSocialgroup';
import { verifyAndNavigateWhenCameWithSSO } from './signInTarget';

const moves = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const { opened } = browserDevice;

let server: DevServer;
beforeAll(async () => {
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation();
  server = await startDevServer();
  await signInSomebody(server);
  editionConfig.imageBaseUrl = getImageBaseUrl();
});
afterAll(() => server.close());

const switches = { 200: '1', 337: '1', 343: '1' };
const setSwitches = (changed: Record<number, string> = {}) => {
  const values = Object.entries({ ...switches, ...changed });
  store.dispatch(setCustomizationAfterLogin(values.map(([code, value]) => ({ code, value }))));
};
beforeEach(() => {
  moves.mockClear();
  opened.length = 0;
  store.dispatch(hide());
  setSwitches();
});

const dialog = () => {
  const { show, modalType, data } = store.getState().modal;
  return show ? [modalType, (data as { text?: string } | null)?.text] : [];
};

/** Where a link led: a move, an address outside, a dialog, or nothing. */
async function follow(path: string) {
  handleLinkAndNavigate(editionConfig.imageBaseUrl + path);
  await waitFor(() => expect(store.getState().modal.modalType).not.toBe(modals.loading));
}

const tab = (screen: string) => ['Home', { screen }];
const inList = { isPinnedList: false, fromMainScreen: false };
const activity = (activityId: number, fromSuggested: boolean) => [
  'ActivityDetail',
  expect.objectContaining({ activityId, fromSuggested, headerShown: true }),
];
const group = (socialgroupId: number, showThreeDotIcon: boolean) => [
  'SocialgroupContent',
  expect.objectContaining({ socialgroupId, showThreeDotIcon, closeHardwareBackPress: true }),
];

test.each<[path: string, move: unknown[], switches?: Record<number, string>]>([
  ['main/activity/1001 ', activity(1001, false)],
  ['main?activity=1007&tab=1', activity(1007, true)],
  ['MAIN/catalog?x=1&activity=1001', activity(1001, false)],
  ['main/polls', ['SurveyList']],
  ['main/polls/5', tab('Shared'), { 200: '0' }],
  ['main/social-groups', tab('Shared')],
  ['main/social-groups', ['SocialgroupList'], { 200: '0' }],
  ['main/social-groups/group/501', group(501, true)],
  ['main/social-groups/group/503/', group(503, false)],
  ['main/courses', tab('Education')],
  ['main/catalog', tab('Search')],
  [
    'main/catalog?objectId=101',
    [
      'ObjectListAllItems',
      expect.objectContaining({
        ...inList,
        listId: 101,
        listType: 'objectList',
        listTypeNumber: 4,
      }),
    ],
  ],
  ['main', tab('MainScreen')],
  ['main/ ', tab('MainScreen')],
  [
    'main/learning-path',
    [
      'ObjectListAllItems',
      {
        ...{ ...inList, screenTitle: language.myLearningPaths },
        ...{ listId: null, listType: 'learningPaths', listTypeNumber: 7 },
      },
    ],
  ],
  ['main/learning-path-detail/403', ['LearningPathDetail', { id: 403 }]],
])('%s opens its screen', async (path, move, changed = {}) => {
  setSwitches(changed);
  await follow(path);
  expect(moves.mock.calls.map((call) => call.slice(0, move.length))).toEqual([move]);
  expect(dialog()).toEqual([]);
});

test('a course opens the unit in which it stands', async () => {
  const [first] = server.world.activities.get('anadolucam')!;
  const courseID = JSON.stringify(first!.content).match(/"course":\{"id":(\d+)/)![1];
  await follow(`main?course=${courseID}`);
  const unit = { course: { id: Number(courseID) } };
  expect(moves.mock.calls).toMatchObject([['UnitDetail', { unit }]]);
});

test.each([
  ['main/learning-path-detail'],
  ['main/learning-path-detail/new'],
  ['main/activity/'],
  ['main/learning-path', { 337: '0' }],
])('%s opens nothing', async (path, changed: Record<number, string> = {}) => {
  setSwitches(changed);
  await follow(path);
  expect([moves.mock.calls, opened, dialog()]).toEqual([[], [], []]);
});

test.each<[path: string, answer: () => unknown[]]>([
  ['main/activity/99', () => [2, language.couldntFindWhatYouSearched]],
  ['main?course=99', () => [2, language.couldntFindWhatYouSearched]],
  ['main/social-groups/group/99', () => [2, language.couldntFindWhatYouSearched]],
  ['main/social-groups/group/502', () => [15, language.contentVisibleToMembers]],
  ['main/social-groups/group/504', () => [15, language.contentVisibleToMembers2]],
])('%s is answered by a dialog', async (path, answer) => {
  await follow(path);
  expect(dialog()).toEqual(answer());
  expect(moves).not.toHaveBeenCalled();
});

test.each(['main/activity/1001', 'main?course=1', 'main/social-groups/group/501'])(
  '%s without a network says so',
  async (path) => {
    // The test's page reports every broken connection.
    const report = jest.spyOn(console, 'error').mockImplementation();
    server.disturb({ path: '/*', times: 1, noAnswer: true });
    await follow(path);
    report.mockRestore();
    expect(dialog()).toEqual([2, language.internetError]);
  },
);

test('other links open outside', async () => {
  const portal = editionConfig.imageBaseUrl;
  const links = [
    'https://other.test/main/activity/5',
    `https://other.test/?next=${portal}main/activity/5`,
    `${portal.slice(0, -1)}.other.test/main/activity/5`,
    `${portal}files/domain.pdf`,
    `${portal}files?back=/main`,
    `${portal}main/new-page`,
  ];
  links.forEach(handleLinkAndNavigate);
  editionConfig.imageBaseUrl = '';
  handleLinkAndNavigate('https://other.test/main/courses');
  editionConfig.imageBaseUrl = portal;
  expect(opened).toEqual([...links, 'https://other.test/main/courses']);
  handleLinkAndNavigate('javascript:main');
  expect(opened).toHaveLength(7);
  expect(moves).not.toHaveBeenCalled();
});

test('a catalogue link chooses its filters', async () => {
  const ids = (entries: { id: number }[] | null) => entries && entries.map(({ id }) => id);
  const chosen = () =>
    Object.fromEntries(
      Object.entries(store.getState().searchInfo.searchFilters)
        .map(([name, entries]) => [name, ids(entries as { id: number }[] | null)])
        .filter(([, entries]) => entries),
    );
  await follow('main/catalog?cl=[3,5]&l=[1]');
  expect(chosen()).toEqual({ Collections: [3, 5], Locales: [1] });
  expect(Object.keys(store.getState().searchInfo.searchFilters)).toHaveLength(12);
  expect(moves.mock.calls).toEqual([
    ['Home', { screen: 'Search', params: { isCameWithFilter: true } }],
  ]);
  await follow('main/catalog?m=%5B1%5D&tm=[2]&cm=[4]&lv=[7]&t=[9]&k=[]');
  expect(chosen()).toEqual({
    ...{ Mobile: [1], Time: [2], Companies: [4], Level: [7], Types: [9], Kinds: [] },
  });
});

test('the back key leads from a group to the text that named it', async () => {
  await openMentionedGroup(501);
  expect(moves.mock.calls).toEqual([
    ['SocialgroupContent', expect.objectContaining({ socialgroupId: 501, fromPush: true })],
  ]);
  expect(moves.mock.calls[0]![1]).not.toHaveProperty('closeHardwareBackPress');
});

const press = async (push: Partial<PushObject>) => {
  await onNotificationPressed({ pushUniqueID: 77, pushType: 0, ...push }, true);
  // Groups are opened after the tap has been reported.
  await waitFor(() => expect(moves.mock.calls.length + dialog().length).not.toBe(0));
};
const survey = ['SurveyDetail', { surveyID: 9, operationType: -1 }, 9, true];
const pushed = (activityId: number) => [
  'ActivityDetail',
  expect.objectContaining({ activityId, headerShown: true, fromPush: true }),
];
const pushedGroup = ['SocialgroupContent', expect.anything(), 5, true];

test.each<[push: Partial<PushObject>, move: unknown[]]>([
  ...[0, 1, 3, 4, 6, 10, 12, 15].flatMap((pushType): [Partial<PushObject>, unknown[]][] => [
    [{ pushType, activityID: 1001 }, pushed(1001)],
    [{ pushType, activityID: 1007 }, ['Home']],
    [{ pushType, surveyID: 9 }, survey],
  ]),
  ...[7, 8, 16].map((pushType): [Partial<PushObject>, unknown[]] => [
    { pushType, groupID: 501, groupTitle: 'Hikers', objectID: 5 },
    pushedGroup,
  ]),
  [{ pushType: 9 }, tab('Shared')],
  [{ pushType: 11, surveyID: 9, activityID: 1001 }, survey],
  [{ pushType: 13, activityID: 1007 }, ['SurveyList']],
  [
    { pushType: 17, activityID: 1001 },
    [
      'ActivityDetail',
      expect.objectContaining({
        fromPush: true,
        navigateToCommentsParams: expect.objectContaining({ title: language.askQuestionAndShare }),
      }),
    ],
  ],
  [
    { pushType: 17, activityID: 1007 },
    [
      'ActivityDetail',
      expect.not.objectContaining({ navigateToCommentsParams: expect.anything() }),
    ],
  ],
])('push %j opens its screen', async (push, move) => {
  await press(push);
  expect(moves.mock.calls).toEqual([move]);
});

test('a link or a push opens nothing under a dialog, and throws away nothing written', async () => {
  const shown = () => store.getState().modal.modalType;
  const gallery = () => store.dispatch(show(modals.imageGallery, { images: [], order: 0 }));
  gallery();
  await follow('main/courses');
  expect(shown()).toBeNull();
  gallery();
  handleLinkAndNavigate('https://other.test/');
  await onNotificationPressed({ pushUniqueID: 77, pushType: 2 }, true);
  expect(shown()).toBe(modals.imageGallery);
  await press({ pushType: 9 });
  expect(shown()).toBeNull();

  store.dispatch(show(modals.complaint));
  const { request } = store.getState().modal;
  store.dispatch(holdDialog(request!, true));
  moves.mockClear();
  const opening = press({ pushType: 9 });
  expect(shown()).toBe(modals.complaint);
  expect(moves).not.toHaveBeenCalled();
  store.dispatch(hide(request));
  await opening;
  expect(moves).toHaveBeenCalledTimes(1);
});

test('a push is marked as read and reported, whatever becomes of its target', async () => {
  store.dispatch(
    setNotifications(['77', '78'].map((pushUniqueID) => ({ pushUniqueID, isSeen: false }))),
  );
  const reports = () => server.arrived('/*/UpdateClickTime').length;
  const before = reports();
  const address = restApi.defaults.baseURL!;
  setRestBaseUrl(serviceConfig.art_url);
  await onNotificationPressed({ pushUniqueID: 77, pushType: 9 }, true);
  setRestBaseUrl(address);
  expect([moves.mock.calls.length, reports()]).toEqual([0, before]);

  await press({ activityID: 99 });
  expect(dialog()).toEqual([2, language.couldntFindWhatYouSearched]);
  const seen = store.getState().settings.notifications.map(({ isSeen }) => isSeen);
  expect(seen).toEqual([true, false]);
  await waitFor(() => expect(reports()).toBeGreaterThan(before));

  store.dispatch(hide());
  await press({ pushType: 7, socialGroupID: 99 });
  expect(dialog()).toEqual([15, language.contentVisibleToMembers]);
  expect(moves).not.toHaveBeenCalled();
});

test('a sign-in target that is gone or may not be opened leaves nothing behind', async () => {
  const kept = () => store.getState().parametersCameFromSSO.target;
  store.dispatch(setSSOParameters({ target: 'activity', activityID: '99' }));
  await verifyAndNavigateWhenCameWithSSO();
  expect([kept(), dialog()]).toEqual([null, [2, language.couldntFindWhatYouSearched]]);
  setSwitches({ 200: '0' });
  store.dispatch(setSSOParameters({ target: 'group', groupID: '501' }));
  await verifyAndNavigateWhenCameWithSSO();
  expect(kept()).toBeNull();
  expect(moves).not.toHaveBeenCalled();
});

test('a sign-in target that comes late waits for what was begun meanwhile', async () => {
  server.disturb({ path: '/*/activities/*', delay: 200, times: 1 });
  store.dispatch(setSSOParameters({ target: 'activity', activityID: '1001' }));
  const opening = verifyAndNavigateWhenCameWithSSO();
  await delayedPromise(0);
  store.dispatch(show(modals.complaint));
  const { request } = store.getState().modal;
  store.dispatch(holdDialog(request!, true));
  await delayedPromise(400);
  expect(moves).not.toHaveBeenCalled();
  store.dispatch(hide(request));
  await opening;
  expect(moves).toHaveBeenCalledTimes(1);
});

test('a tap that had to wait is not reported for the next user', async () => {
  const reports = () => server.arrived('/*/UpdateClickTime').length;
  const before = reports();
  store.dispatch(show(modals.complaint));
  const { request } = store.getState().modal;
  store.dispatch(holdDialog(request!, true));
  const opening = onNotificationPressed({ pushUniqueID: 78, pushType: 9 }, true);
  await signInSomebody(server);
  store.dispatch(hide(request));
  await opening;
  await delayedPromise(100);
  expect([moves.mock.calls.length, reports()]).toEqual([0, before]);
});
