import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { setLoginInfo } from '@/core/store/loginInfo';
import { addActivityContentNote, editActivityContentNote } from '@/net/contentNotes';
import { restApi } from '@/net/rest';
import type { LoginRecord, UnitRecord } from '@/net/records';
import { openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';

jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
jest.mock('@/net/contentNotes', () => ({
  ...jest.requireActual('@/net/contentNotes'),
  addActivityContentNote: jest.fn(),
  editActivityContentNote: jest.fn(),
}));

const add = jest.mocked(addActivityContentNote);
const done = { isSuccess: true, data: true } as const;
const refused = { isSuccess: false, error: {} } as never;

const get = jest.spyOn(restApi, 'get');
const remove = jest.spyOn(restApi, 'delete');
const note = (NoteID: number, Note: string, fields: object = {}) => ({
  ...{ NoteID, Note, ContentID: 105, ContentName: 'Fire drill' },
  ...{ AddedDate: '2026-05-04T09:30:00', UpdatedDate: '0001-01-01T00:00:00', ...fields },
});
const answer = (...Notes: unknown[]) =>
  get.mockResolvedValue({ data: { Notes, Meta: {} } } as never);

const unit = { id: 5, unitID: 105, activity: 0, unitType: 0 } as UnitRecord;
const open = () =>
  openScreen('ActivityMyNotes', {
    ...{ activity: { id: 1 }, selectedUnitsForNotes: [], allUnits: [unit] },
  });
const field = () => screen.findByPlaceholderText<HTMLTextAreaElement>(language.noteAdd!);

beforeAll(() => registerFeatures([feature]));
beforeEach(() => void jest.clearAllMocks());

test('a note is text, whatever stands in it, and a damaged one costs only itself', async () => {
  answer(
    null,
    note(1, 'Exit: <b>left</b>&lt;br /&gt;Meet at the gate', { ContentID: null }),
    note(2, 'Again'),
    {},
  );
  open();
  await screen.findByText(/Exit: <b>left<\/b>\nMeet/, { normalizer: (text) => text });
  expect(screen.getAllByText('Fire drill')).toHaveLength(1);
  fireEvent.click(screen.getAllByRole('button', { name: language.fix })[0]!);
  expect((await field()).value).toBe('Exit: <b>left</b>\nMeet at the gate');
  jest.mocked(editActivityContentNote).mockResolvedValue(done);
  fireEvent.change(await field(), { target: { value: ' Exit: right ' } });
  await press(language.save);
  await waitFor(() => expect(get).toHaveBeenCalledTimes(2));
  expect(editActivityContentNote).toHaveBeenCalledWith(
    expect.objectContaining({ NoteID: 1, ContentID: 105, ActivityID: 1, Note: ' Exit: right ' }),
  );
});

test('who can’t see their notes is told so and tries again', async () => {
  get.mockRejectedValue({ noInternet: true });
  open();
  await screen.findByText(language.internetError);
  answer();
  fireEvent.click(screen.getByText(language.retry));
  await screen.findByText(language.noteHaventYet!);
});

test('a note that can’t be deleted stays; another goes', async () => {
  answer(note(1, 'Gate'));
  open();
  remove.mockRejectedValueOnce({});
  await press(language.noteDelete!);
  fireEvent.click(await screen.findByText(language.noteDelete!));
  await screen.findByText(language.unexpectedError);
  await screen.findByText('Gate');
  await press(language.ok);

  remove.mockImplementation(async () => {
    answer();
    return { data: true } as never;
  });
  await press(language.noteDelete!);
  fireEvent.click(await screen.findByText(language.noteDelete!));
  await screen.findByText(language.noteHaventYet!);
});

describe('a new note', () => {
  beforeEach(async () => {
    answer();
    open();
    await press(language.addNewNote!);
  });

  test('isn’t blank, and is never cut inside a character', async () => {
    fireEvent.change(await field(), { target: { value: ' \n ' } });
    await press(language.save);
    await screen.findByText(language.blankNoteWarning!);
    expect(add).not.toHaveBeenCalled();
    await press(language.ok);
    fireEvent.change(await field(), { target: { value: `${'a'.repeat(3999)}🔥` } });
    expect((await field()).value).toHaveLength(3999);
    fireEvent.change(await field(), { target: { value: 'a'.repeat(5000) } });
    await screen.findByText('4000/ 4000');
  });

  test('comes into the list when it is saved after the user went back', async () => {
    let reply = (_: typeof done) => {};
    add.mockReturnValue(new Promise((resolve) => (reply = resolve)));
    fireEvent.change(await field(), { target: { value: 'Gate' } });
    await press(language.save);
    await act(async () => void NavigationService.goBack());
    await screen.findByText(language.noteHaventYet!);
    answer(note(1, 'Gate'));
    await act(async () => reply(done));
    await screen.findByText('Gate');
  });

  test('that is refused after its user has left is no matter of the next one', async () => {
    let reply = (_: typeof refused) => {};
    add.mockReturnValue(new Promise((resolve) => (reply = resolve as never)));
    fireEvent.change(await field(), { target: { value: 'Gate' } });
    await press(language.save);
    await act(async () => {
      store.dispatch(setLoginInfo({ userID: 7 } as LoginRecord));
      reply(refused);
    });
    expect(store.getState().modal.show).toBe(false);
  });

  test('is sent once, and stays in the field when it is refused', async () => {
    let reply = (_: typeof done | typeof refused) => {};
    add.mockReturnValue(new Promise((resolve) => (reply = resolve)));
    fireEvent.change(await field(), { target: { value: 'Gate' } });
    await press(language.save);
    await press(language.save);
    expect(add).toHaveBeenCalledTimes(1);
    // What was typed now would be lost.
    expect((await field()).readOnly).toBe(true);
    await act(async () => reply(refused));
    await screen.findByText(language.unexpectedError);
    expect((await field()).value).toBe('Gate');
    expect((await field()).readOnly).toBe(false);
    await press(language.ok);
    add.mockResolvedValue(done);
    await press(language.save);
    await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('ActivityMyNotes'));
  });
});
