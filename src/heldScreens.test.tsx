import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { onceClear } from '@/core/navigation/arrivals';
import { heldScreens } from '@/core/navigation/held';
import type { ParamsOf, RouteName } from '@/core/navigation/routes';
import { store } from '@/core/store';
import { delayedPromise } from '@/core/text';
import { surveyRecord } from '@/net/records/survey';
import { restApi } from '@/net/rest';
import { read } from '@/net/schema';
import { startBackKey } from '@/platform/back';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature as activity } from './activity/feature';
import { feature as personal } from './personal/feature';
import { feature as posts } from './posts/feature';
import { feature as recommend } from './recommend/feature';
import { feature as social } from './social/feature';
import { feature as surveys } from './surveys/feature';

const below = { activityId: 8, headerShown: true, title: '' } as ParamsOf<'ActivityDetail'>;
const getActiveScreen = () => NavigationService.getActiveScreen();
const go = <R extends RouteName>(name: R, params?: ParamsOf<R>) =>
  act(async () => void NavigationService.navigate(name, params));
const pressBack = () => act(async () => void fireEvent.keyDown(window, { key: 'Escape' }));

beforeAll(() => {
  const ActivityDetail = () => null;
  registerFeatures([activity, personal, posts, recommend, social, surveys]);
  registerFeatures([{ screens: { ActivityDetail } }]);
  startBackKey(NavigationService.goBack);
});
beforeEach(() => {
  const people = { searchResult: [{ id: 7, type: 1, title: 'Ada' }], meta: { total: 1 } };
  jest.spyOn(restApi, 'get').mockResolvedValue({ data: people } as never);
  for (const method of ['post', 'put'] as const)
    jest.spyOn(restApi, method).mockResolvedValue({ data: { isSuccess: true } } as never);
});

/** Whether the browser asks before it closes the page. */
const asksToClose = () => !dispatchEvent(new Event('beforeunload', { cancelable: true }));

const type = async () =>
  fireEvent.change((await screen.findAllByRole('textbox')).at(-1)!, {
    target: { value: 'Gate 3' },
  });
const typed = () => screen.getByDisplayValue('Gate 3');
const tick = async () => fireEvent.click(await screen.findByRole('checkbox', { name: /Ada/ }));
const ticked = () => screen.getByRole('checkbox', { name: /Ada/, checked: true });

const ids = { surveyID: 4, activityID: 5, unitID: 6 };
const question = { id: 1, type: 5, surveyQuestionOrder: 1, groupCode: -1, optionCode: 1 };
const survey = (isCompulsory: boolean): ParamsOf<'Survey'> => ({
  ...read(surveyRecord, {
    survey: { ...ids, info: { surveyName: 'Canteen', isCompulsory } },
    questions: [question],
  })!,
  hideSurveyData: isCompulsory
    ? undefined
    : { type: 'add', data: { ...ids, RelatedUserID: -1, isMainPageSurvey: true } },
});
const finishSurvey = async () => {
  await press(language.finishSurvey);
  await screen.findByText(language.areYouSureToFinishSurvey);
  await press(language.finishSurvey);
};
const goHome = () => void NavigationService.navigate('Home');
const group = { Id: 3, ObjectId: 33, Title: 'Hikers', CoverImageID: 1, ImageID: 2 };

type Case = [RouteName, object, () => Promise<unknown>, () => unknown, () => Promise<unknown>];
const cases: Case[] = [
  ['NoteAddAndEdit', { isNew: true, Note: '' }, type, typed, () => press(language.save)],
  ['InstructorMessage', { instructorProp: { id: 3 } }, type, typed, () => press(language.send)],
  [
    'TaskExplanation',
    { explanation: '', addFunction: () => undefined },
    type,
    typed,
    () => press(language.add.toUpperCase()),
  ],
  [
    'PostOrCommentWrite',
    { postOrCommentWriteParams: { isNew: true, onRefresh: () => undefined, data: { images: [] } } },
    type,
    typed,
    () => press(language.share.toUpperCase()),
  ],
  [
    'CreateSocialgroup',
    { socialgroupDetail: group, refreshForUpdateGroup: goHome },
    type,
    typed,
    () => press(language.update),
  ],
  ['Recommend', { courseID: 5 }, tick, ticked, () => press(/\(1\)/)],
  ['Survey', survey(false), type, typed, finishSurvey],
  ['Survey', survey(true), type, typed, finishSurvey],
];

test.each(cases)(
  '%s: what comes opens above it, and what was sent holds nobody',
  async (name, params, fill, isThere, send) => {
    openScreen('ActivityDetail', below);
    await go(name, params as never);
    expect(asksToClose()).toBe(false);
    await fill();
    expect(asksToClose()).toBe(true);
    await go('ActivityDetail', below);
    expect(getActiveScreen()).toBe('ActivityDetail');
    await pressBack();
    expect(getActiveScreen()).toBe(name);
    isThere();
    expect(store.getState().survey.hiddenSurveys).toEqual([]);

    await send();
    await waitFor(() => expect(getActiveScreen()).not.toBe(name));
    expect(heldScreens()).toEqual([]);
    expect(asksToClose()).toBe(false);
    expect(screen.queryByText(language.TaskSendedAreYouSureModalText)).toBeNull();
  },
);

const ways: [string, () => Promise<unknown>][] = [
  ['the back key', pressBack],
  ['going back', () => act(async () => void NavigationService.goBack())],
];
const leavable = cases.filter(
  ([name], place) => name !== 'PostOrCommentWrite' && place < cases.length - 1,
);

test.each(
  leavable.flatMap(([name, params, fill, isThere]) =>
    ways.map(([way, leave]) => ({ name, params, fill, isThere, way, leave })),
  ),
)('$name asks once before $way loses what is there', async (held) => {
  openScreen('ActivityDetail', below);
  await go(held.name, held.params as never);
  await held.fill();
  await held.leave();
  await screen.findByText(language.TaskSendedAreYouSureModalText);
  await press(language.downloadCancel);
  held.isThere();
  expect(store.getState().survey.hiddenSurveys).toEqual([]);
  await held.leave();
  await press(language.yes);
  expect(getActiveScreen()).not.toBe(held.name);
  expect(screen.queryByText(language.TaskSendedAreYouSureModalText)).toBeNull();
});

test('a note that is saved while its question is open takes no other screen with it', async () => {
  openScreen('ActivityDetail', below);
  await go('NoteAddAndEdit', { isNew: true, Note: '' } as never);
  await type();
  let save = (_: unknown) => {};
  jest
    .spyOn(restApi, 'post')
    .mockReturnValueOnce(new Promise((resolve) => (save = resolve)) as never);
  await press(language.save);
  await pressBack();
  await screen.findByText(language.TaskSendedAreYouSureModalText);
  await act(async () => save({ data: { isSuccess: true } }));
  await waitFor(() => expect(getActiveScreen()).toBe('ActivityDetail'));
  await press(language.yes);
  expect(getActiveScreen()).toBe('ActivityDetail');
});

test('a compulsory survey is passed only by answering it, whatever opened above it', async () => {
  openScreen('ActivityDetail', below);
  await go('Survey', survey(true));
  await pressBack();
  expect(getActiveScreen()).toBe('Survey');
  await go('ActivityDetail', below);
  await go('Home');
  expect(getActiveScreen()).toBe('Survey');
  expect(screen.queryByText(language.TaskSendedAreYouSureModalText)).toBeNull();
});

test('a push that waited for a survey opens after the thanks', async () => {
  openScreen('ActivityDetail', below);
  await go('SurveyDetail', ids as never);
  await go('Survey', survey(true));
  await type();
  void onceClear(() => go('NoteAddAndEdit', { isNew: true, Note: '' } as never));
  await finishSurvey();
  await screen.findByText(language.successEndModal);
  await act(() => delayedPromise(50));
  screen.getByText(language.successEndModal);
  await waitFor(() => expect(getActiveScreen()).toBe('NoteAddAndEdit'));
  await pressBack();
  expect(getActiveScreen()).toBe('ActivityDetail');
});

test('what opened above a text leads back to it when it is done; a move home asks', async () => {
  const to = { instructorProp: { id: 3 } } as ParamsOf<'InstructorMessage'>;
  openScreen('InstructorMessage', to);
  await go('NoteAddAndEdit', { isNew: true, Note: '' } as ParamsOf<'NoteAddAndEdit'>);
  await type();
  await go('InstructorMessage', to);
  await press(language.send);
  expect(getActiveScreen()).toBe('NoteAddAndEdit');
  await press(language.ok);
  typed();

  await go('Home');
  await screen.findByText(language.TaskSendedAreYouSureModalText);
  await press(language.downloadCancel);
  typed();
  await go('Home');
  await press(language.yes);
  expect(getActiveScreen()).toBe('MainScreen');
});

test('a move home leaves nothing beneath it, also where the app began with another screen', async () => {
  openScreen('MainScreen');
  act(() => NavigationService.replace('App', { screen: 'CreatePassword' }));
  await go('ActivityDetail', below);
  await go('Home', { screen: 'Education' });
  expect(getActiveScreen()).toBe('Education');
  for (let back = 0; back < 2; back++) await pressBack();
  expect(getActiveScreen()).toBe('MainScreen');
});

test('another text begun above the first one is written on a page of its own', async () => {
  const write = (headerTitle: string) => {
    const data = { images: [] };
    const postOrCommentWriteParams = { headerTitle, isNew: true, onRefresh: goHome, data };
    return go('PostOrCommentWrite', { postOrCommentWriteParams } as never);
  };
  openScreen('SocialgroupList');
  await write('To the group');
  await type();
  await go('ActivityDetail', below);
  await write('To the course');
  expect(screen.getAllByRole('textbox').at(-1)).toHaveProperty('value', '');
  await act(async () => void NavigationService.goBack());
  expect(getActiveScreen()).toBe('ActivityDetail');
  await pressBack();
  typed();
});

test('two texts are given up by one answer, and neither by a refusal', async () => {
  openScreen('InstructorMessage', { instructorProp: { id: 3 } } as ParamsOf<'InstructorMessage'>);
  await type();
  await go('TaskDetail', { unit: { id: 1, unitID: 11, task: { id: 2, title: 'Locks' } } } as never);
  await go('NoteAddAndEdit', { isNew: true, Note: '' } as ParamsOf<'NoteAddAndEdit'>);
  await type();
  await go('Home');
  await press(language.downloadCancel);
  expect(heldScreens()).toHaveLength(2);
  await go('Home');
  await press(language.yes);
  expect(screen.queryByText(language.TaskSendedAreYouSureModalText)).toBeNull();
  expect(getActiveScreen()).toBe('MainScreen');
});
