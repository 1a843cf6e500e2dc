/*
 * Tests how a wall post presents the thing it is about, when a press on it is logged, and how its
 * attachments are sorted into pictures and a file. The openers and the usage log are mocked, so
 * the tests see which one was called and with what. Posts for these checks are mostly built by
 * `about`, which reads a small record through the real `wallPost` schema.
 */
import { editionConfig } from '@/core/edition';
import { languageTypes, setLanguage } from '@/core/language';
import { openActivity } from '@/core/links/openActivity';
import { openOutside } from '@/core/links/openOutside';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { openUnitOfCourse } from '@/core/links/openUnitOfCourse';
import type { WallPost } from '@/net/records';
import { wallPost } from '@/net/records/social';
import { read, type Sent } from '@/net/schema';
import { sendClickUserLog } from '@/net/usageLogs';
import { draftFilesOf, filesOf } from './postFiles';
import { logPress, relatedObjectOf } from './relatedObject';

jest.mock('@/core/links/openActivity');
jest.mock('@/core/links/openOutside');
jest.mock('@/core/links/openSocialgroup');
jest.mock('@/core/links/openUnitOfCourse');
jest.mock('@/net/usageLogs');

// The expected lines below are English, and relatedObjectOf takes its texts from the current
// language.
beforeAll(() => setLanguage(languageTypes.english));

/**
 * `fields` comes last, so a test can replace any default. The object id (70) and the reference id
 * (7) differ so that a mix-up of the two shows.
 */
const about = (WallPostRelObjectType: number, fields: Sent<WallPost> = {}) =>
  read(wallPost, {
    ...{ Id: 1, WallPostRelObjectType, WallPostRelObjectID: 70, WallPostRelReferenceID: 7 },
    ...{ WallPostRelObjectURL: 'page', SmallImageUrl: 'small', WallPostRelObjectName: 'Thing' },
    Owner: { id: 1, name: 'Ada', surname: 'Ray' },
    ...fields,
  })!;

const none = { line: undefined, picture: undefined, name: undefined, opened: undefined };
/**
 * The picture comes from `SmallImageUrl`, and the relative address is opened with the base address
 * in front of it.
 */
const page = { ...none, picture: 'small', name: 'Thing', opened: 'https://a.example/page' };
/**
 * Here the picture's path stands in `WallPostRelObjectURL`, hence 'page', and the opener gets the
 * reference id 7, not the object id 70.
 */
const recommends = (what: string) => ({
  ...{ line: `ADA RAY recommended a ${what}.`, picture: 'page', name: 'Thing', opened: 7 },
});

// Kinds 8 and 10 only announce something, so they have a line but nothing to open. Kind -1 is not
// in the table and yields nothing at all.
test.each([
  [0, recommends('Course Unit')],
  [4, page],
  [6, recommends('Social Group')],
  [8, { ...none, line: 'ADA RAY added a File to group resources.' }],
  [10, { ...none, line: 'ADA RAY added a Link to group resources.' }],
  [15, page],
  [37, recommends('Activity')],
  [-1, none],
])('a post about a thing of kind %i', (kind, expected) => {
  // Without this, the calls of earlier rows would still be there and could be taken for this
  // row's.
  jest.clearAllMocks();
  editionConfig.imageBaseUrl = 'https://a.example/';
  const { open, ...shown } = relatedObjectOf(about(kind));
  open?.(about(kind));
  const openers = [openActivity, openOutside, openSocialgroup, openUnitOfCourse] as jest.Mock[];
  // At most one opener is called per row, so the first call found among all four is the one. If
  // there is none, `opened` is undefined.
  const [call] = openers.flatMap(({ mock }) => mock.calls);
  expect({ ...shown, opened: call?.[0] }).toEqual(expected);
});

test('a unit that is not named is an ordinary post; whole addresses stay as they are', () => {
  // For a course unit, an object id of -1 takes away both the line and the opener, although the
  // reference id is still 7.
  const { line, open } = relatedObjectOf(about(0, { WallPostRelObjectID: -1 }));
  expect([line, open]).toEqual([undefined, undefined]);
  const wiki = about(4, { WallPostRelObjectURL: 'https://b.example/x' });
  relatedObjectOf(wiki).open?.(wiki);
  expect(openOutside).toHaveBeenLastCalledWith('https://b.example/x');
});

test('only what is recommended is logged', () => {
  const group = { ObjectId: 5 } as never;
  // Neither can be opened: kind 8 has an entry without `open`, -1 has no entry. logPress returns
  // early for both.
  for (const kind of [8, -1]) logPress(about(kind), group);
  expect(sendClickUserLog).not.toHaveBeenCalled();
  // With an object id of -1 the log falls back to the group's `ObjectId`, 5; the activity is still
  // named by its reference id, 7.
  logPress(about(37, { WallPostRelObjectID: -1 }), group);
  expect(sendClickUserLog).toHaveBeenCalledWith(
    expect.objectContaining({ Page: 16, ObjectID: 5, RelatedActivityID: 7 }),
  );
});

test('a picture that was attached as a file is among the pictures', () => {
  const file = (id: number, fileType: string) => ({ id, fileType, attachmentName: 'a' });
  const post = {
    WallPostAttachment: [{ FileType: 'image/png', PreviewUrl: 'p' }],
    Attachments: [file(1, 'application/pdf'), file(2, 'image/jpeg')],
  };
  // Id 1 is a PDF and stays the file. Id 2 is a JPEG and joins the one picture, which makes two
  // and leaves no file. Id -1 matches no attachment.
  const counts = (WallPostFileID: number) => {
    const { images, file } = filesOf({ ...post, WallPostFileID });
    return [images.length, file?.id];
  };
  expect([counts(1), counts(2), counts(-1)]).toEqual([
    [1, 1],
    [2, undefined],
    [1, undefined],
  ]);
});

test('pictures without a type are pictures, and an edited post keeps whatever it has', () => {
  const post = about(-1, {
    WallPostFileID: 4,
    WallPostAttachment: [
      { ID: 1, FileType: null, PreviewUrl: 'a' },
      { ID: 2, FileType: 'image/png', PreviewUrl: 'b' },
      { ID: 3, FileType: 'application/octet-stream', PreviewUrl: 'c' },
    ],
    Attachments: [{ id: 4, fileType: null, isImage: true }],
  });
  // The two kinds of record spell their id differently: wall attachments have `ID`, attached files
  // `id`.
  const ids = ({ images }: ReturnType<typeof filesOf>) =>
    images.map((image) => ('ID' in image ? image.ID : (image as { id?: number }).id));
  // The card leaves out 3, whose type is not an image. The draft keeps it, because what the writer
  // doesn't send back would be lost from the post.
  expect(ids(filesOf(post))).toEqual([1, 2, 4]);
  expect(ids(draftFilesOf(post))).toEqual([1, 2, 3, 4]);
});
