import { editionConfig } from '../edition';
import { store } from '../store';
import { setLoginInfo } from '../store/loginInfo';
import { setEncryptionValues } from './encryption';
import {
  getEncryptedPhotoURL,
  getLeaderBoardEncryptedPhotoURL,
  getThumbnail,
  handlePostImageUrls,
} from './media';

test('a photo has one address for its user, made anew at every look, once the keys are set', async () => {
  expect(await getEncryptedPhotoURL({ id: 7 })).toBeUndefined();

  await setEncryptionValues();
  const addresses = [
    await getEncryptedPhotoURL({ id: 7 }),
    await getLeaderBoardEncryptedPhotoURL({ user: '7' }),
    await getEncryptedPhotoURL({ id: 8 }),
  ].map((address) => /^(service\/userphoto\?u=[\w-]+)&ts=0\.\d+$/.exec(address ?? '')?.[1]);
  expect(addresses[0]).toBeDefined();
  expect(addresses[1]).toBe(addresses[0]);
  expect(addresses[2]).not.toBe(addresses[0]);
});

test('post pictures carry the token of the user', () => {
  editionConfig.imageBaseUrl = 'https://a.example/';
  store.dispatch(setLoginInfo({ userToken: 't+1' } as never));
  const pictures = [{ previewUrl: 'p?i=1' }, { PreviewUrl: 'p?i=2' }, {}];
  expect(handlePostImageUrls(pictures)).toEqual([
    { url: 'https://a.example/p?i=1&token=t%2B1', order: 1 },
    { url: 'https://a.example/p?i=2&token=t%2B1', order: 2 },
    { url: '', order: 3 },
  ]);
});

describe('stills of embedded videos', () => {
  const answers: Record<string, [number, string]> = {
    'https://vimeo.com/api/v2/video/12.xml': [
      200,
      '<v><thumbnail_medium>https://i.example/12</thumbnail_medium></v>',
    ],
    'https://vimeo.com/api/v2/video/13.xml': [404, '13 not found.'],
    'https://api.dailymotion.com/video/x1?fields=thumbnail_large_url': [
      200,
      '{"thumbnail_large_url":"https://i.example/x1"}',
    ],
  };
  const realFetch = globalThis.fetch;
  beforeAll(() => {
    globalThis.fetch = async (address) => {
      const [status, body] = answers[String(address)] ?? [500, ''];
      return new Response(body, { status });
    };
  });
  afterAll(() => {
    globalThis.fetch = realFetch;
  });
  const embed = (address: string) => `<iframe width="560" height="315" src="${address}"></iframe>`;

  test.each([
    ['https://www.youtube.com/embed/Ab-1?rel=0', 'https://img.youtube.com/vi/Ab-1/hqdefault.jpg'],
    ['//player.vimeo.com/video/12', 'https://i.example/12'],
    ['https://player.vimeo.com/video/13', null],
    ['https://www.dailymotion.com/embed/video/x1', 'https://i.example/x1'],
    ['https://notyoutube.com/embed/Ab-1', null],
  ])('%s: %s', async (address, expected) => {
    expect(await getThumbnail(embed(address))).toBe(expected);
  });

  test('a failed request is no missing picture', async () => {
    await expect(getThumbnail(embed('https://vimeo.com/99'))).rejects.toThrow('500');
  });
});
