/*
 * Checks how a post's pictures and videos are shown: which embed codes yield an address, when
 * videos appear, and how the tiles and the gallery behave. The tests share one store and one
 * editionConfig, so those that depend on a portal or service address set it themselves first.
 * Network calls, picture sizes and the window's size are mocked, and each test that mocks
 * something restores it at its end.
 */
import { act, fireEvent, renderHook, screen, waitFor, within } from '@testing-library/react';
import axios from 'axios';
import { Image } from 'react-native';
import { editionConfig } from '@/core/edition';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { setSystemParameters } from '@/core/store/systemParameters';
// Its large libraries are loaded now, not while a test waits for the gallery.
import '@/platform/zoom';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { embedAddress } from './EmbedWebView';
import { PostMedia } from './PostMedia';
import { useHostedVideo } from './useHostedVideo';
import { WholeMedia } from './WholeMedia';

test.each([
  [
    '<iframe width="5" height="3" src="https://vimeo.com/?a=1&amp;b=2">',
    'https://vimeo.com/?a=1&b=2',
  ],
  ["<iframe allowfullscreen src='//youtu.be/x'></iframe>", 'https://youtu.be/x'],
  [
    '<iframe src="https://www.izlesene.com/embedplayer/1/">',
    'https://www.izlesene.com/embedplayer/1/',
  ],
  ['<iframe src="http://portal.test/x">', 'http://portal.test/x'],
  ['<iframe src="http://Portal.test/Play">', 'http://Portal.test/Play'],
  ['<iframe src="https://video.test/embed/A1">', 'https://video.test/embed/A1'],
  ['<iframe src="https://video.test.a.test/x">', undefined],
  ['<iframe src="https://video.test@a.test/x">', undefined],
  ['<iframe src="https://a.test/x">', undefined],
  ['<iframe src="https://a.test\\@youtu.be/x">', undefined],
  ['<iframe src="https://youtu.be@a.test/x">', undefined],
  ['<iframe src="http://a.test/x">', undefined],
  ['<iframe src="javascript:alert(1)//https://a.test">', undefined],
  ['<script src="https://a.test/x.js"></script>', undefined],
  ['', undefined],
])('the embed code %s shows %s', (code, address) => {
  editionConfig.imageBaseUrl = 'http://portal.test/';
  store.dispatch(setSystemParameters([{ code: 242, value: 'https://Video.test/service/' }]));
  expect(embedAddress(code)).toBe(address);
});

test.each([PostMedia, WholeMedia])(
  "the company's video shows once its service is known",
  (Media) => {
    // The store may still hold the address from an earlier test, so it is emptied before drawing.
    // The iframe must then appear without new props, only because the component listens to the
    // switch.
    store.dispatch(setSystemParameters([]));
    drawPart(<Media pictures={[]} videoEmbed='<iframe src="https://video.test/embed/A1">' />);
    expect(document.querySelector('iframe')).toBeNull();
    act(
      () => void store.dispatch(setSystemParameters([{ code: 242, value: 'https://video.test/' }])),
    );
    expect(document.querySelector('iframe')).not.toBeNull();
  },
);

test('a hosted video is asked for once its service is known', async () => {
  // Calls to other addresses fail, so the attempt made before the service is known ends in a
  // rejection, which the hook swallows. One answer serves both later calls: the first reads Token
  // from it, the second VideoName.
  const post = jest.spyOn(axios, 'post').mockImplementation(async (address) => {
    if (!address.startsWith('https://video.test/')) throw new Error('Nobody answers there.');
    return { data: { Token: 'token', VideoName: 'Welcome' } };
  });
  store.dispatch(setSystemParameters([]));
  const { result } = renderHook(() => useHostedVideo('A1'));
  // Waiting here makes sure that a first attempt was made without the address. The new address
  // then runs the effect again, as it is one of its dependencies.
  await waitFor(() => expect(post).toHaveBeenCalled());
  act(
    () => void store.dispatch(setSystemParameters([{ code: 242, value: 'https://video.test/' }])),
  );
  await waitFor(() => expect(result.current?.VideoName).toBe('Welcome'));
  post.mockRestore();
});

const picturesOf = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ PreviewUrl: `p?${index}` }));
/**
 * Tiles are known by the slash in their label, as in 4 / 5. The cover with +2 has none and isn't
 * counted.
 */
const tiles = () => screen.queryAllByRole('button', { name: / \/ / }).length;

test('of many pictures three are shown until the user wants all; each opens the gallery', () => {
  drawPart(<PostMedia pictures={picturesOf(5)} />);
  expect(tiles()).toBe(3);
  // Of 5 pictures 3 are shown, so the cover stands for 2. Once pressed, it must be gone and all 5
  // tiles there.
  fireEvent.click(screen.getByRole('button', { name: '+2' }));
  expect([tiles(), screen.queryByText(/^\+/)]).toEqual([5, null]);
  // With dispatch replaced, no gallery opens and only the action is compared. It must carry all
  // five pictures, whatever each of them holds.
  const dispatch = jest.spyOn(store, 'dispatch').mockImplementation((action) => action);
  fireEvent.click(screen.getByRole('button', { name: '4 / 5' }));
  const images = picturesOf(5).map(() => expect.anything());
  expect(dispatch.mock.lastCall).toEqual([show(modals.imageGallery, { order: 4, images })]);
  dispatch.mockRestore();
});

test('the gallery opens at the picture that was tapped, shows all of it, and is closed', async () => {
  editionConfig.imageBaseUrl = 'https://portal.test/';
  // The first picture fails and the others measure 2000 by 1000, so that one gallery has both a
  // page that loads and a neighbour that can't.
  jest.spyOn(Image, 'getSize').mockImplementation(async (url, tell, fail) => {
    if (url.includes('p?0')) fail?.(new Error('gone'));
    else tell(2000, 1000);
  });
  // The window becomes 390 by 844 before anything is drawn; the resize event tells those who
  // remember an older size.
  jest.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(390);
  jest.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(844);
  fireEvent.resize(window);
  drawPart(<PostMedia pictures={picturesOf(3)} />);
  await press('2 / 3');
  // Without a layout, the library hides the neighbours instead of putting them aside.
  const pages = await screen.findAllByTestId(/^child-/);
  // The second picture was tapped, so only the middle page may be visible.
  expect(pages.map(({ style }) => style.opacity)).toEqual(['0', '1', '0']);
  const picture = await waitFor(() => within(pages[1]!).getByRole('presentation'));
  expect(picture.getAttribute('src')).toBe('https://portal.test/p?1&token=');
  // The picture takes the full width of 390, and its shape of 1000 to 2000 makes that 195 high.
  expect(picture.parentElement!.style).toMatchObject({ width: '390px', height: '195px' });
  // Nothing waits for the one that can't be had.
  expect(within(pages[0]!).queryByRole('progressbar')).toBeNull();

  await press(language.downloadModalClose);
  await waitFor(() => expect(screen.queryAllByTestId(/^child-/)).toEqual([]));
  jest.restoreAllMocks();
});

// Three is the limit itself: 3 - 3 leaves nothing to hide, so no cover is drawn.
test('three pictures hide none', () => {
  drawPart(<PostMedia pictures={picturesOf(3)} />);
  expect([tiles(), screen.queryByText(/^\+/)]).toEqual([3, null]);
});
