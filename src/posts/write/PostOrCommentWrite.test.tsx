/*
 * Drives the writing screen as a user does: opens it by its route, types into the textbox, presses
 * buttons by their labels, and checks what is shown and what reached the mocked network functions.
 * Sending, uploading, searching for people and picking files are mocked, while the screen and its
 * text handling are real. Answers are queued before the step that uses them, and "once" answers
 * are used up in the order of the calls.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language, replaceWith } from '@/core/language';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { sendComment, updateComment } from '@/net/comments';
import { uploadFile } from '@/net/files';
import type { Mention } from '@/net/records';
import { getMentionSearchResult } from '@/net/socialgroups';
import { pickFiles, type PickedFile } from '@/platform/pickFile';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';
import type { WriterParams } from './params';

// A plain function and not a jest.fn, so the reset before each test leaves it working.
jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
jest.mock('@/platform/pickFile');
jest.mock('@/core/session/awards');
// Only the two sending functions are replaced; the rest of the module stays real.
jest.mock('@/net/comments', () => ({
  ...jest.requireActual('@/net/comments'),
  sendComment: jest.fn(),
  updateComment: jest.fn(),
}));
jest.mock('@/net/files', () => ({
  ...jest.requireActual('@/net/files'),
  uploadFile: jest.fn(),
}));
jest.mock('@/net/socialgroups', () => ({
  ...jest.requireActual('@/net/socialgroups'),
  getMentionSearchResult: jest.fn(),
}));

const onRefresh = jest.fn();
const field = () => screen.findByRole<HTMLTextAreaElement>('textbox');
const share = () => press(language.share!.toUpperCase());
/**
 * Replaces the whole value in one event. The writer has to find out by comparison what was edited,
 * so a test that needs single letters must type each state in turn.
 */
const type = async (value: string) => fireEvent.change(await field(), { target: { value } });

/**
 * By default a new comment on object 9 without pictures. `fields` overrides the parameters, `data`
 * what is inside their data.
 */
function open(fields: Partial<WriterParams> = {}, data: Partial<WriterParams['data']> = {}) {
  const postOrCommentWriteParams: WriterParams = {
    ...{ headerTitle: 'Write', forGroup: false, isNew: true, onRefresh, fileCanBeAttached: true },
    ...fields,
    data: { images: [], objectId: 9, ...data },
  };
  return openScreen('PostOrCommentWrite', { postOrCommentWriteParams });
}

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  // Also drops implementations and unused "once" answers, so the defaults have to be set after it.
  // What gets none, such as uploadFile, returns undefined until a test sets it.
  jest.resetAllMocks();
  jest.mocked(sendComment).mockResolvedValue(true);
  jest.mocked(updateComment).mockResolvedValue(true);
});

test('what a server refuses stays, and goes once however often it is sent', async () => {
  open();
  // Nothing is typed yet. That this attempt sends nothing is proved at the end, where the calls of
  // sendComment are exactly two.
  await share();
  await screen.findByText(language.cannotAddEmptyComment!);
  await press(language.ok!);

  await type('a < b');
  // The server's words come with tags; the message is expected without them.
  const refusal = { response: { status: 409, data: 'Not on a <b>Sunday</b>.' } };
  jest.mocked(sendComment).mockRejectedValueOnce(refusal);
  await share();
  await screen.findByText('Not on a Sunday.');
  expect((await field()).value).toBe('a < b');
  expect(onRefresh).not.toHaveBeenCalled();
  await press(language.ok!);

  jest.mocked(sendComment).mockResolvedValue(true);
  const button = await screen.findByRole('button', { name: language.share!.toUpperCase() });
  // The clicks follow each other without waiting, so the second and third come while the first is
  // still being sent.
  for (let tap = 0; tap < 3; tap++) fireEvent.click(button);
  await waitFor(() => expect(getAwards).toHaveBeenCalledTimes(1));
  expect(onRefresh).toHaveBeenCalledTimes(1);
  // One call for the refused attempt and one for the three taps. The text is stored as HTML, so
  // "<" has to be escaped.
  expect(jest.mocked(sendComment).mock.calls).toMatchObject([
    [{ comment: { commentBody: '<p>a &lt; b</p>' } }],
    [{ comment: { commentBody: '<p>a &lt; b</p>', objectID: 9 } }],
  ]);
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
});

test('whoever gives up after a lost answer finds the list loaded anew', async () => {
  const { unmount } = open();
  await type('a');
  // Without an answer nobody knows whether the comment was stored. That is why leaving must
  // refresh the list, although the error itself doesn't.
  jest.mocked(sendComment).mockRejectedValueOnce({ noInternet: true });
  await share();
  await screen.findByText(language.internetError!);
  expect(onRefresh).not.toHaveBeenCalled();
  unmount();
  expect(onRefresh).toHaveBeenCalledTimes(1);
});

test('a failed edit keeps the text, and doesn’t repeat the server’s words', async () => {
  open({ isNew: false }, { postId: 3, commentBody: '<p>Ask @[1#12#Eli#u#34]</p>' });
  expect((await field()).value).toBe('Ask @Eli');
  const refusal = { response: { status: 409, data: 'Not on a Sunday.' } };
  // The same kind of refusal that a new comment shows in the server's words; for an edit the
  // general message is expected.
  jest.mocked(updateComment).mockRejectedValueOnce(refusal);
  await share();
  await screen.findByText(language.unexpectedError!);
  expect(onRefresh).not.toHaveBeenCalled();
  expect((await field()).value).toBe('Ask @Eli');
  expect(jest.mocked(updateComment).mock.calls).toMatchObject([
    [{ id: 3, comment: { MentionedObjects: ['34'], commentBody: '<p>Ask @[1#12#Eli#u#34]</p>' } }],
  ]);
});

const person = (value: string): Mention => ({ type: 1, referenceID: 12, id: '34', value });

test('people are found from the third letter on; a late answer changes nothing', async () => {
  open();
  // Keeps the first search open: the mock puts its resolve function here, and the test calls it
  // after the second search was answered.
  let answerFirst: (found: Mention[]) => void = () => undefined;
  jest
    .mocked(getMentionSearchResult)
    .mockImplementationOnce(() => new Promise((resolve) => (answerFirst = resolve)))
    .mockResolvedValueOnce([person('Elif Kaya')]);
  // The first "@" stands alone and so begins the search; each further state adds one letter to its
  // range. "e" and "el" must not reach the server.
  for (const text of ['@', '@e', '@el', '@eli', '@elif']) await type(text);
  expect(jest.mocked(getMentionSearchResult).mock.calls).toEqual([['eli'], ['elif']]);
  await screen.findByRole('button', { name: 'Elif Kaya' });
  // act lets the late answer be worked off before the check; otherwise its absence would prove
  // nothing.
  await act(async () => answerFirst([person('Eli Late')]));
  expect(screen.queryByRole('button', { name: 'Eli Late' })).toBeNull();

  await press('Elif Kaya');
  expect((await field()).value).toBe('@Elif Kaya');
  expect(screen.queryByRole('button', { name: 'Elif Kaya' })).toBeNull();
  await share();
  const [[{ comment }]] = jest.mocked(sendComment).mock.calls as never as [[{ comment: object }]];
  expect(comment).toMatchObject({ MentionedObjects: ['34'] });
});

test('a deleted mention is there again when that is taken back', async () => {
  open({ isNew: false }, { postId: 3, commentBody: '<p>Ask @[1#12#Eli#u#34]</p>' });
  // Only the last letter, 7 to 8, is deleted. As it belongs to the name at 4 to 8, the deletion is
  // widened to that and "Ask " remains.
  await type('Ask @El');
  expect((await field()).value).toBe('Ask ');
  // The inputType marks this as the browser's undo. The mention must return with its id, not just
  // as letters.
  fireEvent.input(await field(), { target: { value: 'Ask @Eli' }, inputType: 'historyUndo' });
  await share();
  const [[{ comment }]] = jest.mocked(updateComment).mock.calls as never as [[{ comment: object }]];
  expect(comment).toMatchObject({ commentBody: '<p>Ask @[1#12#Eli#u#34]</p>' });
});

test.each(['a task', 'a company without mentions'])('%s has nobody to mention', async (place) => {
  // Has to come before the screen opens, since the text box reads the switch at its first render.
  if (place !== 'a task') store.dispatch(setCustomizationAfterLogin([{ code: 351, value: '0' }]));
  open({ isTask: place === 'a task' });
  for (const text of ['@', '@e', '@el', '@eli']) await type(text);
  expect(getMentionSearchResult).not.toHaveBeenCalled();
});

test('where nobody can be mentioned, a name that moves is only text', async () => {
  open({ isNew: false, isTask: true }, { postId: 3, commentBody: '<p>Ask @[1#12#Eli#u#34]</p>' });
  await type('Please ask @Eli');
  expect((await field()).value).toBe('Please ask @Eli');
  await share();
  const [[{ comment }]] = jest.mocked(updateComment).mock.calls as never as [[{ comment: object }]];
  expect(comment).toMatchObject({ commentBody: '<p>Please ask @Eli</p>', MentionedObjects: [] });
});

const picture = (name: string): PickedFile => ({
  ...{ name, type: 'image/png', size: 5 },
  uri: `blob:${name}`,
});
/**
 * Queues one answer of the file picker, with the pictures in the order of the names.
 */
const pick = (...names: string[]) =>
  jest.mocked(pickFiles).mockResolvedValueOnce(names.map(picture));
/**
 * Counts pictures by their delete buttons, which are labelled like "Delete: 1 / 2"; without
 * pictures it is 0.
 */
const shown = () => screen.queryAllByRole('button', { name: /^Delete: \d+ \/ / }).length;

test('of too many pictures the first are taken, in their order', async () => {
  // Eight are there and three are picked, so with room for ten only "a" and "b" are uploaded, and
  // the message names 2.
  open({}, { images: Array.from({ length: 8 }, (_, id) => ({ id: id + 1 })) });
  await press(language.add!);
  pick('a', 'b', 'c');
  jest.mocked(uploadFile).mockImplementation(async ({ name }) => (name === 'a' ? '21' : '22'));
  await press(language.addPhoto!);
  await screen.findByText(replaceWith(language.maxUploadingImageLimitMessage, 2));
  expect(jest.mocked(uploadFile).mock.calls.map(([{ name }]) => name)).toEqual(['a', 'b']);
  await press(language.ok!);

  await press(language.add!);
  pick('d');
  fireEvent.click(await screen.findByRole('button', { name: language.addPhoto! }));
  // Still the one call from before: with ten pictures the button opens no picker, and "d" stays
  // unused.
  expect(pickFiles).toHaveBeenCalledTimes(1);
  await press(language.addFile!);
  await screen.findByText(language.maxSelectedImageWarning!);
  await press(language.ok!);
  await share();
  const [[{ comment }]] = jest.mocked(sendComment).mock.calls as never as [[{ comment: object }]];
  // The stored pictures keep their place before the new ones, and the uploaded ids, which arrive
  // as text, are sent as numbers.
  expect(comment).toMatchObject({ Images: [1, 2, 3, 4, 5, 6, 7, 8, 21, 22] });
});

// The second of three uploads fails. After a refusal with a message the third is not tried, so one
// picture remains; after another error it is, so two remain.
test.each([
  ['the server’s words end the row', { isSuccess: false, message: 'No cats.' }, 'No cats.', 1],
  ['any other failure costs one picture', new Error('x'), undefined, 2],
])('%s', async (_, reason, text, count) => {
  open();
  await press(language.add!);
  pick('a', 'b', 'c');
  jest
    .mocked(uploadFile)
    .mockResolvedValueOnce('1')
    .mockRejectedValueOnce(reason)
    .mockResolvedValueOnce('3');
  await press(language.addPhoto!);
  await screen.findByText(text ?? language.imageUploadError!);
  expect(shown()).toBe(count);
});
