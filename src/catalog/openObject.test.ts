/*
 * Tests where openObject leads for each pairing of a card's routing and an object's type.
 * Navigation is spied on and the network mocked, so a case opens an object, lets the pending work
 * finish and then looks at the recorded moves, the addresses opened outside or the dialog in the
 * store. The setup before each test describes a world where everything may be opened; single tests
 * then change one answer to make it refuse, ask or fail.
 */
import { language, setLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { modals, show, hide, showCongrats } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { getPendingApprovals } from '@/net/activities';
import type { ObjectListItem } from '@/net/records';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { followToSuggestionClick } from '@/net/suggestions';
import { getUnit } from '@/net/units';
import { openObject } from './openObject';
import { routings } from './routing';

jest.mock('@/core/links/openOutside');
jest.mock('@/net/activities');
jest.mock('@/net/socialgroups');
jest.mock('@/net/suggestions');
jest.mock('@/net/units');

type Card = keyof typeof routings;
/**
 * The three ids differ, so the expected parameters show which one was used: a 3 can only be the
 * referenceID.
 */
const item = { id: 1, objectID: 2, referenceID: 3, title: 'Safety', recommendationCode: 'R' };
const of = (objectType: string, more: object = {}) =>
  ({ ...item, objectType, ...more }) as ObjectListItem;
/**
 * Replaces the real navigation, so a test sees the wish to move but no screen is opened.
 */
const moves = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
/**
 * A timer fires only after the promise callbacks already queued have run, so the mocked requests
 * and what follows them are done by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const dialog = () => store.getState().modal;

async function open(card: Card, object: ObjectListItem) {
  // openObject isn't waited for directly; its requests go on after it returns, hence the wait that
  // follows.
  openObject(object, routings[card]);
  await settled();
}

const unit = { id: 9, unitType: 0, course: { id: 3 } };
const reply = (data: unknown) => ({ data }) as never;

beforeEach(() => {
  // Clearing forgets the calls but keeps the implementations. The navigation stub therefore lasts,
  // while the replies that a test has changed must be set again below.
  jest.clearAllMocks();
  setLanguage(1);
  store.dispatch(hide());
  store.dispatch(setCustomizationAfterLogin([]));
  // A reply without activities means that no approval stands in the way.
  jest.mocked(getPendingApprovals).mockResolvedValue(reply({}));
  jest
    .mocked(getSocialgroupDetail)
    .mockResolvedValue(reply({ Id: 3, Title: 'Drivers', UserStatus: 1 }));
  jest.mocked(followToSuggestionClick).mockResolvedValue(reply(null));
  jest.mocked(getUnit).mockResolvedValue({ activityList: { unit } } as never);
});

const toActivity = { activityId: 3, fromSuggested: true, headerShown: true, title: 'Safety' };
const toList = { screenTitle: 'Safety', id: 3, listId: 3 };
const code = { recommendationID: 'R' };

// Each row names the card, the object's type, the route and its exact parameters. The same
// activity carries a recommendationID from the two suggestion cards but not from the others, and a
// list is marked as coming from "Main" only by objectCard.
test.each<[Card, string, string, object]>([
  ['objectCard', 'ACTIVITY', 'ActivityDetail', toActivity],
  ['largeSuggestion', 'ACTIVITY', 'ActivityDetail', { ...toActivity, ...code }],
  ['suggestion', 'ACTIVITY', 'ActivityDetail', { ...toActivity, ...code }],
  ['recommendedItem', 'ACTIVITY', 'ActivityDetail', toActivity],
  ['objectCard', 'COURSE_UNIT', 'UnitDetail', { unit }],
  ['largeSuggestion', 'COURSE_UNIT', 'UnitDetail', { unit, ...code }],
  ['objectCard', 'COLLECTION', 'CollectionDetail', { collectionData: of('COLLECTION') }],
  ['objectCard', 'OBJECT_LIST', 'ListDetail', { ...toList, fromScreen: 'Main' }],
  ['listDetailItem', 'OBJECT_LIST', 'ListDetail', toList],
  [
    'objectCard',
    'SOCIAL_GROUP',
    'SocialgroupContent',
    { socialgroupId: 3, title: 'Drivers', showThreeDotIcon: true, closeHardwareBackPress: true },
  ],
  [
    'recommendedItem',
    'SOCIAL_GROUP',
    'SocialgroupContent',
    { socialgroupId: 3, title: 'Safety', showThreeDotIcon: true },
  ],
  ['recommendedItem', 'LEARNING_PATH', 'LearningPathDetail', { id: 3 }],
])('%s opens %s by %s', async (card, type, route, params) => {
  await open(card, of(type));
  // Drops the arguments after the parameters, which aren't the matter here. Comparing the whole
  // array also proves that there was exactly one move.
  expect(moves.mock.calls.map((call) => call.slice(0, 2))).toEqual([[route, params]]);
  expect(dialog().show).toBe(false);
});

// Pairings that lead nowhere: the press passes without a move and without an error dialog.
test.each<[Card, string]>([
  ['largeSuggestion', 'OBJECT_LIST'],
  ['suggestion', 'SOCIAL_GROUP'],
  ['objectCard', 'LEARNING_PATH'],
])('%s opens no %s', async (card, type) => {
  await open(card, of(type));
  expect(moves).not.toHaveBeenCalled();
  expect(dialog().show).toBe(false);
});

// The link opens its url although it has an ssoLink too; the portal content opens its ssoLink, its
// url being just "x". From the suggestion card portal content opens nothing.
test.each([
  ['objectCard', of('LINK', { url: 'https://a.example', ssoLink: 'https://b.example' }), 'a'],
  ['objectCard', of('PORTAL_CONTENT', { url: 'x', ssoLink: 'https://b.example' }), 'b'],
  ['suggestion', of('PORTAL_CONTENT', { ssoLink: 'https://b.example' }), undefined],
] as const)('%s opens the address of %j', async (card, object, host) => {
  await open(card, object);
  const addresses = jest.mocked(openOutside).mock.calls.flat();
  // Flattening the calls leaves a plain list of addresses, so a second opening or an extra
  // argument would fail the test too.
  expect(addresses).toEqual(host ? [`https://${host}.example`] : []);
});

// States 2 and 3 hold the activity back behind a dialog; 0 and 1 let it open.
test.each([
  [2, 0],
  [3, 0],
  [1, 1],
  [0, 1],
])('an approval in state %s leaves %s moves', async (approveStatus, count) => {
  // The approval's id is the text "3" while the object's referenceID is the number 3; the two have
  // to be matched in spite of that.
  const activities = [{ id: '3', approveStatus }];
  jest.mocked(getPendingApprovals).mockResolvedValue(reply({ activities }));
  await open('objectCard', of('ACTIVITY'));
  expect(moves).toHaveBeenCalledTimes(count);
  expect(dialog().modalType).toBe(count ? null : 15);
});

describe('a course that was left', () => {
  // All four fields count towards the question whether to resume; the cases further down change or
  // leave out some of them and get no question.
  const left = { activityStatus: 0, activityType: 2, classUnitCount: 0, virtualClassUnitCount: 0 };
  // Calls the function that the dialog was given, as pressing its button would, and waits for the
  // opening that follows.
  const answer = async (name: 'resetFunc' | 'continueFunc') => {
    (dialog().data as unknown as Record<string, () => void>)[name]!();
    await settled();
  };
  // Runs after the outer setup, which has emptied the customization, so this setting holds for the
  // tests of this group only.
  beforeEach(() => void store.dispatch(setCustomizationAfterLogin([{ code: 293, value: 1 }])));

  // Only going on is marked, with reset false; starting over leaves reset undefined.
  test.each([
    ['resetFunc', undefined],
    ['continueFunc', false],
  ] as const)('opens by %s with reset %s', async (name, reset) => {
    await open('objectCard', of('ACTIVITY', left));
    expect(dialog().modalType).toBe(modals.resumeOrRestart);
    expect(moves).not.toHaveBeenCalled();
    await answer(name);
    expect(moves.mock.calls[0]![1]).toHaveProperty('reset', reset);
    expect(dialog().show).toBe(false);
  });

  // One class unit is enough to skip the question. So is leaving the unit counts out, which means
  // that a missing count isn't taken for zero. The suggestion card doesn't ask even with the very
  // fields that make objectCard ask.
  test.each([
    ['objectCard', { ...left, classUnitCount: 1 }],
    ['objectCard', { activityStatus: 0, activityType: 2 }],
    ['suggestion', left],
  ] as const)('opens at once: %s, %j', async (card, fields) => {
    await open(card, of('ACTIVITY', fields));
    expect(moves).toHaveBeenCalledTimes(1);
  });
});

test('a click on a suggestion is reported, and opens also when the report is lost', async () => {
  // The report is rejected, yet the unit must still open, and only once.
  jest.mocked(followToSuggestionClick).mockRejectedValue(new Error());
  await open('largeSuggestion', of('COURSE_UNIT'));
  const click = { platform: 'MOBILE_APP', recPage: 'HOME_PAGE', recommendID: 'R' };
  expect(followToSuggestionClick).toHaveBeenCalledWith(click);
  expect(moves).toHaveBeenCalledTimes(1);
});

// The expected text is a function because the table is built before the setup chooses the
// language; it is read only when the test runs. For objectCard the error dialog comes without a
// text. The third row has a unit, but one without its course.
test.each([
  ['objectCard', undefined, undefined],
  ['largeSuggestion', undefined, () => language.unexpectedError],
  ['largeSuggestion', { id: 9, unitType: 0 }, () => language.unexpectedError],
] as const)('%s tells that the unit %j cannot be opened', async (card, failed, text) => {
  jest.mocked(getUnit).mockResolvedValue({ activityList: { unit: failed } } as never);
  await open(card, of('COURSE_UNIT'));
  expect(moves).not.toHaveBeenCalled();
  expect(dialog()).toMatchObject({ modalType: modals.error, data: { text: text?.() } });
});

// A task is no failure: unlike a missing unit, it brings up no error dialog.
test('a suggested task opens nothing', async () => {
  const task = { id: 9, unitType: 4 };
  jest.mocked(getUnit).mockResolvedValue({ activityList: { unit: task } } as never);
  await open('largeSuggestion', of('COURSE_UNIT'));
  expect(moves).not.toHaveBeenCalled();
  expect(dialog().show).toBe(false);
});

// With UserStatus -1, the group opens only when it is public and its RegistrationStatus is 2;
// changing either one refuses it. A UserStatus of 4 gives a warning instead of a failure. An
// undefined header stands for a group that opens.
test.each([
  [{ IsContentPublic: true, RegistrationStatus: 1, UserStatus: -1 }, 'failed'],
  [{ IsContentPublic: true, RegistrationStatus: 1, UserStatus: 4 }, 'warning'],
  [{ IsContentPublic: false, RegistrationStatus: 2, UserStatus: -1 }, 'failed'],
  [{ IsContentPublic: true, RegistrationStatus: 2, UserStatus: -1 }, undefined],
] as const)('the group %j is refused with %s', async (group, header) => {
  jest.mocked(getSocialgroupDetail).mockResolvedValue(reply(group));
  await open('objectCard', of('SOCIAL_GROUP'));
  expect(moves).toHaveBeenCalledTimes(header ? 0 : 1);
  if (header) expect(dialog().data).toMatchObject({ header: language[header] });
});

test('the congratulation makes way for what its card opens', async () => {
  // Both the congratulation's own flag and an ordinary dialog are set, so the test fails if
  // opening the activity clears just one of them.
  store.dispatch(showCongrats({ id: 1, title: '' }));
  store.dispatch(show(modals.activityCongrats, { id: 1, title: '' }));
  await open('recommendedItem', of('ACTIVITY'));
  expect(dialog()).toMatchObject({ show: false, showCongrats: false });
});
