import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { AppState, Platform, type AppStateStatus } from 'react-native';
import { startDevServer, type DevServer } from '../devserver';
import { unitsIn } from '../devserver/company/courses/model';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import { registerFeatures } from '@/core/feature';
import { language, languageTypes } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { changeLanguage } from '@/core/store/settings';
import { setSystemParameters } from '@/core/store/systemParameters';
import { delayedPromise } from '@/core/text';
import { getSystemCustomization, getSystemParameters } from '@/net/system';
import { startBackKey } from '@/platform/back';
import { keyValue } from '@/platform/keyValue';
import { drawPart, openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { signInSomebody } from '@/testing/signIn';
import { feature as activity } from './activity/feature';
import { feature as players } from './players/feature';
import { PostMedia } from './posts/media/PostMedia';

// Jest reads no font files.
jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
jest.mock('@/platform/documents', () => ({ addDocument: async () => undefined }));
/**
 * Jest lifts the mocks above this line and lets their factories use an outer variable only if its
 * name begins with "mock". The functions touch it when called, by which time it is set.
 */
let mockHeld = 'upright';
jest.mock('@/platform/orientation', () => ({
  lockPortrait: async () => void (mockHeld = 'upright'),
  lockLandscape: async () => void (mockHeld = 'on its side'),
  unlockOrientation: async () => void (mockHeld = 'free'),
}));

let server: DevServer;
beforeAll(async () => {
  registerFeatures([activity, players]);
  startBackKey(NavigationService.goBack);
  server = await startDevServer();
});
afterAll(() => server.close());

/** jsdom's videos have no player behind them. */
let plays = false;
beforeEach(async () => {
  server.reset();
  plays = false;
  // A chosen speed outlives its screen, as a test below checks, so a stored one would otherwise
  // reach the next test.
  await keyValue.removeItem('VIDEO_RATE');
  const media = HTMLMediaElement.prototype;
  jest.spyOn(media, 'play').mockImplementation(async () => void (plays = true));
  jest.spyOn(media, 'pause').mockImplementation(() => void (plays = false));
  // jsdom loads no media and so knows no length. Here each video lasts 60 seconds, the point to
  // which end() plays.
  jest.spyOn(media, 'duration', 'get').mockReturnValue(60);
});
// This also gives Platform.OS its value back where a test has replaced it. The mocked modules
// above are plain functions and stay.
afterEach(() => jest.restoreAllMocks());

/**
 * The mark only quiets the type check: without a video this is null, and begins() counts on that
 * while it waits.
 */
const video = () => document.querySelector('video')!;
const page = () => document.querySelector('iframe');
const place = () => NavigationService.getActiveScreen();
const pressBackKey = () => act(async () => void fireEvent.keyDown(window, { key: 'Escape' }));
/**
 * fireEvent sets currentTime on the element before it sends the event, so a listener reads the new
 * time.
 */
const playTo = (currentTime: number) => fireEvent.timeUpdate(video(), { target: { currentTime } });

/** Once the server has told where the video is. */
async function begins() {
  // waitFor tries again only after a throw or a rejection; a plain null would end the wait at
  // once.
  fireEvent.loadedMetadata(await waitFor(() => video() ?? Promise.reject(new Error('No video'))));
  await waitFor(() => expect(plays).toBe(true));
  // Five seconds in, the first subtitle is showing, which startStretching waits for.
  playTo(5);
}
async function start() {
  await press(language.startNow);
  await begins();
}

/** Answers where the server's units of an activity are found. */
async function signIn() {
  const { userID } = await signInSomebody(server);
  // Fetched after the login, so whatever a test changes in the company's customizations must be
  // changed before it calls signIn.
  store.dispatch(setCustomizationAfterLogin(await getSystemCustomization()));
  store.dispatch(setSystemParameters(await getSystemParameters()));
  store.dispatch(changeLanguage(languageTypes.english));
  const company = server.world.companyOf(server.world.findPerson(userID));
  return (activityId: number) => unitsIn(findActivity(server.world, company, activityId)!.content);
}

describe("a video's settings", () => {
  /** Its subtitles are in six languages, Turkish first. */
  async function startStretching(unitsOf: Awaited<ReturnType<typeof signIn>>) {
    const { title } = unitsOf(1009)[2]!.record.course!;
    const drawn = openScreen('ActivityDetail', { activityId: 1009 });
    // The title can stand in several places, and the last one is tapped. The heading of the same
    // name then tells that the unit is selected.
    fireEvent.click((await screen.findAllByText(title)).at(-1)!);
    await screen.findByRole('heading', { name: title });
    await start();
    await screen.findByText('Raise your arms and count to four.');
    return drawn;
  }
  async function openSettings() {
    // The controls hide by themselves.
    const hidden = screen.queryByRole('button', { name: language.video });
    // The button is there only while the controls are hidden, and a click on it brings them back.
    // Otherwise the query gives null and nothing is clicked.
    if (hidden) fireEvent.click(hidden);
    fireEvent.click(screen.getByRole('button', { name: language.settings }));
    await screen.findByText(language.subtitles);
  }
  // Label and value may be joined with or without a space: row('Speed', '1.5') fits both
  // "Speed1.5" and "Speed 1.5", but not "Speed 1.5 x".
  const row = (text: string, value: string) => new RegExp(`^${text} ?${value}$`);
  const choices = () => screen.queryAllByRole('radio').map(({ textContent }) => textContent);
  const chosen = () => screen.getByRole('radio', { checked: true }).textContent;

  test("subtitles come in the app's language, until another or none is chosen", async () => {
    await startStretching(await signIn());
    // This moment lies in the gap between the first two subtitles, so neither may show; at 15 the
    // second one is up.
    playTo(13.95);
    expect(screen.queryByText(/^Raise your arms|^Now lean/)).toBeNull();
    playTo(15);
    screen.getByText('Now lean to one side…');

    await openSettings();
    await press(row(language.subtitles, language.opened));
    const names = ['Turkish', 'English', 'German', 'Arabic', 'EO', `${language.videoSubtitle} 6`];
    // Off comes before the six languages, which makes seven choices. The fifth is listed by a bare
    // code and the sixth by its place in the list.
    expect([choices(), chosen()]).toEqual([[language.closed, ...names], 'English']);
    await press('German', 'radio');
    // No choices left means that the list has closed. The German line appears without another time
    // update, as the video still stands at 15 seconds.
    expect(choices()).toEqual([]);
    screen.getByText('Nun beuge dich zur Seite …');

    await openSettings();
    await press(row(language.subtitles, language.opened));
    await press(language.closed, 'radio');
    expect(screen.queryByText(/^Nun beuge|^Now lean|^Şimdi bir/)).toBeNull();
    await openSettings();
    screen.getByRole('button', { name: row(language.subtitles, language.closed) });
  });

  test('where the speed is fixed, only the subtitles can be chosen', async () => {
    // Must come before signIn, which copies the customizations into the store.
    for (const company of server.world.companies) company.customizations[295] = '0';
    await startStretching(await signIn());
    await openSettings();
    expect(screen.queryByText(language.playbackSpeed)).toBeNull();
  });

  test('a chosen speed takes effect, and holds when the activity is opened again', async () => {
    const unitsOf = await signIn();
    const { unmount } = await startStretching(unitsOf);
    await openSettings();
    await press(row(language.playbackSpeed, language.normal));
    expect(chosen()).toBe(`1 (${language.normal})`);
    await press('1.5', 'radio');
    playTo(6);
    expect([video().playbackRate, choices()]).toEqual([1.5, []]);

    unmount();
    // A true left over from the first showing would satisfy begins() before the second video had
    // started.
    plays = false;
    await startStretching(unitsOf);
    expect(video().playbackRate).toBe(1.5);
    await openSettings();
    await press(row(language.playbackSpeed, '1.5'));
    // Back leads from the speeds to the settings, where the same row can be pressed again. Neither
    // going back nor closing may alter the speed.
    await press(language.back);
    await press(row(language.playbackSpeed, '1.5'));
    await press(language.downloadModalClose);
    expect([video().playbackRate, choices()]).toEqual([1.5, []]);
  });
});

describe('after a video', () => {
  /** The first unit that isn't done is selected. */
  async function openWith(...done: number[]) {
    const unitsOf = await signIn();
    const { world } = server;
    const person = world.findPerson(store.getState().loginInfo.data!.userID);
    // None pops up above the course.
    world.awards.set(person.userID, new Set(['arrival', 'first-step', 'finisher', 'good-taste']));
    const activity = findActivity(world, world.companyOf(person), 1009)!;
    const { progress } = enrolmentOf(world, person, activity);
    const units = unitsOf(1009).map(({ record }) => record);
    // The arguments are places in the list, not ids. They are marked before the screen opens, so
    // that its first load already has them.
    for (const place of done) progress.set(units[place]!.id, { completionStatus: 1 });
    openScreen('ActivityDetail', { activityId: 1009 });
    const titles = units.map(({ course }) => course!.title);
    // With 0 and 1 done this is the third title; with only 2 done it is the first.
    const next = titles.find((_, place) => !done.includes(place));
    await screen.findByRole('heading', { name: next });
    return { activity, titles };
  }
  const end = () => {
    playTo(60);
    fireEvent.ended(video());
  };
  const patience = { timeout: 5000 };

  test('the next one plays, also when the row of the first was tapped', async () => {
    const { titles } = await openWith(2);
    // Unit 0 is selected already, since only unit 2 is done; the tap picks by hand what was picked
    // by itself.
    fireEvent.click(screen.getAllByText(titles[0]!).at(-1)!);
    await start();
    end();
    await screen.findByRole('heading', { name: titles[1] }, patience);
    // Not start(): nobody presses the button for the second video.
    await begins();
  });

  test('a survey lets whoever has started it over watch to the end', async () => {
    const { activity } = await openWith(0, 1);
    // Set on the server once the screen has its data, so the app can learn of the survey only from
    // a later load.
    activity.surveyID = 7101;
    await start();
    end();
    const loads = () => server.arrived('/*/activities/GetById').length;
    const before = loads();
    await press(language.startOver);
    await waitFor(() => expect(loads()).toBe(before + 1), patience);
    // The load alone proves little: a jump to the survey might follow it. The pause gives such a
    // jump time to happen before the place is checked.
    await act(() => delayedPromise(300));
    expect(place()).toBe('ActivityDetail');
    end();
    await waitFor(() => expect(place()).toBe('SurveyDetail'), patience);
  });
});

describe('a unit whose video is only to be had as a page', () => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  // The copy keeps the round to those listening at its start, even if a listener adds or removes
  // others.
  const become = (state: AppStateStatus) =>
    act(async () => [...listeners].forEach((listener) => listener(state)));
  const loads = () => server.arrived().filter(({ path }) => /activities\/GetById/i.test(path));

  /** Answers the unit's content as the server has it. */
  async function openPage() {
    // Has to be in place before the screen opens, or the page's listener would go to the real
    // AppState and become() would not reach it.
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
      listeners.add(listener);
      return { remove: () => void listeners.delete(listener) };
    });
    const unitsOf = await signIn();
    const course = unitsOf(1012)[0]!.record.course!;
    openScreen('ActivityDetail', { activityId: 1012 });
    fireEvent.click((await screen.findAllByText(course.title)).at(-1)!);
    await waitFor(() => expect(place()).toBe('InteractiveWebView'));
    screen.getByRole('heading', { name: course.title });
    expect([page()?.src, mockHeld]).toEqual([`${server.url}/video/pages/energy`, 'free']);
    return course;
  }

  test.each([
    ['its button', () => press(language.downloadModalClose)],
    ['the back key', pressBackKey],
  ])('is closed by %s: the activity is loaded again, and opens it anew', async (_, close) => {
    const course = await openPage();
    // This changes the server's own record, so the new heading can come only from a fresh load,
    // not from what the app already held.
    course.title = 'Changed meanwhile';
    await close();
    await screen.findByRole('heading', { name: 'Changed meanwhile' });
    expect([place(), page(), mockHeld]).toEqual(['ActivityDetail', null, 'upright']);
    await press(language.startNow);
    expect(place()).toBe('InteractiveWebView');
  });

  test("stays below an iPhone's notifications, after which the activity is loaded", async () => {
    await openPage();
    jest.replaceProperty(Platform, 'OS', 'ios');
    const before = loads().length;
    // The app turns inactive and active again without passing through the background, which is
    // what sets this case apart from leaving it.
    await become('inactive');
    await become('active');
    await waitFor(() => expect(loads()).toHaveLength(before + 1));
    expect([place(), Boolean(page())]).toEqual(['InteractiveWebView', true]);
  });

  test.each(['ios', 'android'] as const)('%s: ends when the app is left', async (system) => {
    await openPage();
    jest.replaceProperty(Platform, 'OS', system);
    await become('background');
    expect([place(), page()]).toEqual(['ActivityDetail', null]);
  });

  test('leaving the app ends the page, not what a push has opened above it', async () => {
    await openPage();
    await act(() => NavigationService.navigate('Notifications'));
    jest.replaceProperty(Platform, 'OS', 'android');
    await become('background');
    // The page is gone although another screen lies above it. The back key then lands on the
    // activity, which shows that the page was taken out from between the two.
    expect([place(), page()]).toEqual(['Notifications', null]);
    await pressBackKey();
    expect(place()).toBe('ActivityDetail');
  });
});

test.each([
  ['its button', () => press(language.downloadModalClose)],
  ['the back key', pressBackKey],
])("android: a post's embedded video fills the screen until %s is pressed", async (_, close) => {
  const address = 'https://player.vimeo.com/video/1';
  const Post = () => <PostMedia videoEmbed={`<iframe src="${address}"></iframe>`} />;
  registerFeatures([{ screens: { PostDetail: Post } }]);
  jest.replaceProperty(Platform, 'OS', 'android');
  openScreen('PostDetail');
  await press(language.video);
  const pages = () => [...document.querySelectorAll('iframe')];
  // Both the post below and the full screen above hold a frame with the same address; the second
  // in the document is the upper one.
  expect([place(), pages().map(({ src }) => src), mockHeld]).toEqual([
    'FullscreenWebView',
    [address, address],
    'on its side',
  ]);
  screen.getByRole('progressbar');
  // The frame's load is fired by hand, and the progress sign must go with it.
  fireEvent.load(pages()[1]!);
  expect(screen.queryByRole('progressbar')).toBeNull();
  await close();
  await waitFor(() => expect(pages()).toHaveLength(1));
  expect([place(), mockHeld]).toEqual(['PostDetail', 'upright']);
});

test("ios: a post's own video has the device's controls, and pauses when the post is opened", async () => {
  const videoInfo = { VideoUri: 'https://v.test/a.mp4', Subtitles: [] };
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { rerender } = drawPart(<PostMedia videoInfo={videoInfo} />);
  const showDetail = (isOpen: boolean) =>
    rerender(<PostMedia videoInfo={videoInfo} clickedDetail={isOpen} />);
  // The device's controls start the video without the app's button, so play() is never called
  // here. The flag is set by hand, and the app hears only the event.
  const startByControls = () => {
    plays = true;
    fireEvent.play(video());
  };
  await press(language.startNow);
  expect([video().src, video().controls, plays]).toEqual([videoInfo.VideoUri, true, true]);

  showDetail(true);
  expect(plays).toBe(false);
  // Closing the post must not start the video again. Only the user does that, and the next opening
  // has to pause it once more.
  showDetail(false);
  expect(plays).toBe(false);
  startByControls();
  showDetail(true);
  expect(plays).toBe(false);
  showDetail(false);

  fireEvent.error(video());
  await press(language.tryAgain);
  // The flag was false before the error, so true means that trying again has called play() anew,
  // with the same address.
  expect([video().src, plays]).toEqual([videoInfo.VideoUri, true]);
});
