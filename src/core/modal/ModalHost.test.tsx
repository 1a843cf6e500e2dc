import { act, fireEvent, screen } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { startBackKey } from '@/platform/back';
import { drawPart } from '@/testing/openScreen';
import { registerFeatures } from '../feature';
import { store } from '../store';
import { Text, TextInput } from '../ui';
import { appearanceOf } from './appearance';
import { dialog, DialogTitle, hide, setModalData, show, useHeldDialog } from './index';
import { modals, type DataOfKind, type ModalKind } from './kinds';

const fadeTime = 300;
const shownKind = () => store.getState().modal.modalType;
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const press = (label: string) => fireEvent.click(screen.getByRole('button', { name: label }));
const pressBackdrop = () => fireEvent.click(screen.getByTestId('backdrop'));
const pressEscape = () => {
  fireEvent.keyDown(document.body, { key: 'Escape' });
  fireEvent.keyUp(document.body, { key: 'Escape' });
};
/** Shows a dialog with whatever data the case needs. */
const request = (kind: number, data?: object) =>
  void store.dispatch(show(kind as ModalKind, data as DataOfKind<ModalKind>));
const open = (kind: number, data?: object) => act(async () => request(kind, data));

const dialogName = () => {
  const names = screen.getByRole('dialog').getAttribute('aria-labelledby')!;
  return document.getElementById(names)?.textContent;
};

let closeReason: () => void;
function Reason() {
  const [text, setText] = useState('');
  const close = useHeldDialog(text !== '');
  useEffect(() => void (closeReason = close));
  return (
    <>
      <DialogTitle>Why</DialogTitle>
      <TextInput value={text} onChangeText={setText} />
    </>
  );
}

function Wait() {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((before) => before + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return <Text>{seconds} s</Text>;
}

const leaveScreen = jest.fn(() => true);
beforeAll(() => startBackKey(leaveScreen));

beforeEach(() => {
  jest.useFakeTimers();
  drawPart();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  leaveScreen.mockClear();
});

test.each([
  ['backKey', pressEscape],
  ['backdrop', pressBackdrop],
])('%s closes a dialog unless it is locked, and tells it', async (by, dismiss) => {
  const onDismiss = jest.fn(() => shownKind());
  registerFeatures([
    {
      dialogs: {
        complaint: dialog(() => null, { onDismiss }),
        noteDelete: dialog(() => null, { onDismiss, locked: true }),
      },
    },
  ]);
  for (const kind of [modals.complaint, modals.noteDelete]) {
    await open(kind, { id: kind });
    await act(async () => dismiss());
    expect(onDismiss).toHaveBeenLastCalledWith({ id: kind }, by);
  }
  expect(onDismiss.mock.results.map(({ value }) => value)).toEqual([null, modals.noteDelete]);
  expect(leaveScreen).not.toHaveBeenCalled();
});

test('a dialog that the back key brings up is not closed by the same press', async () => {
  const onDismiss = () => void store.dispatch(show(modals.error, { text: 'Thanks' }));
  registerFeatures([{ dialogs: { contentRating: dialog(() => null, { onDismiss }) } }]);
  await open(modals.contentRating);
  await act(async () => pressEscape());
  expect(screen.getByText('Thanks')).toBeTruthy();
});

test('the back key reaches the screens again once no dialog shows', async () => {
  await open(2, {});
  press('Ok');
  await wait(fadeTime);
  pressEscape();
  expect(leaveScreen).toHaveBeenCalledTimes(1);
});

test.each([
  [2, [null]],
  [15, [15]],
  [16, [16]],
  [30, [30]],
  [31, [31]],
])('the button of kind %i runs its callback while %j shows, then leaves none', async (kind, at) => {
  const seen: unknown[] = [];
  await open(kind, { func: () => seen.push(shownKind()) });
  press('Ok');
  expect(seen).toEqual(at);
  expect(shownKind()).toBeNull();
});

test.each([2, 15, 16, 30, 31])(
  'a dialog of the same kind shown by the callback of kind %i stays',
  async (kind) => {
    await open(kind, { text: 'First', func: () => request(kind, { text: 'Second' }) });
    await act(async () => press('Ok'));
    expect(screen.getByText('Second')).toBeTruthy();
    expect(screen.queryByText('First')).toBeNull();
  },
);

test('cancelling a question runs nothing', async () => {
  const func = jest.fn();
  await open(31, { func });
  press('Cancel');
  expect(func).not.toHaveBeenCalled();
  expect(shownKind()).toBeNull();
});

test('the compulsory update stays after its button', async () => {
  const func = jest.fn();
  await open(46, { func });
  press('Ok');
  expect(func).toHaveBeenCalled();
  expect(shownKind()).toBe(46);
});

test('a countdown closes its own dialog and no later one', async () => {
  await open(15, { countdownTimer: 15 });
  await wait(14_000);
  expect(shownKind()).toBe(15);
  await act(async () => {
    store.dispatch(setModalData({ text: 'Soon' }));
  });
  await wait(1000);
  expect(shownKind()).toBeNull();

  await open(15, { countdownTimer: 15 });
  await wait(5000);
  await open(15, { text: 'Next' });
  await wait(60_000);
  expect(screen.getByText('Next')).toBeTruthy();
});

test('new data keeps the dialog, a new request makes another', async () => {
  await open(61, { type: 'camera' });
  const text = screen.getByText(/access the camera/);
  await act(async () => {
    store.dispatch(setModalData({ type: 'location' }));
  });
  expect(screen.getByText(/access the camera/)).toBe(text);
  await open(61, { type: 'location' });
  expect(screen.getByText(/access your location/)).toBeTruthy();
});

test('a dialog closed and shown again at once is a new one, with its overlay', async () => {
  await open(15, { text: 'First', countdownTimer: 5 });
  await act(async () => {
    store.dispatch(hide());
    request(15, { text: 'Second' });
  });
  await wait(10_000);
  expect(screen.getByText('Second')).toBeTruthy();
  await act(async () => void store.dispatch(hide()));
  await wait(fadeTime);
  expect(screen.queryByTestId('backdrop')).toBeNull();
});

test('an error is one paragraph with its middle in bold', async () => {
  await open(2, { text: 'Code ', text1: '1234', text2: ' is wrong' });
  expect(screen.getByText('1234').parentElement?.textContent).toBe('Code 1234 is wrong');
});

test('a number without a dialog shows an overlay that can be closed', async () => {
  await open(12);
  expect(screen.queryByRole('button')).toBeNull();
  await act(async () => pressBackdrop());
  expect(store.getState().modal.show).toBe(false);
});

test.each([
  [43, { backDropOpacity: 0.96 }, 0.96],
  [43, { backDropOpacity: 0 }, 0.5],
  [53, null, 1],
  [null, undefined, 0.5],
] as const)('kind %s with %j is dimmed at %d', (kind, data, opacity) => {
  expect(appearanceOf(kind, data).backdropOpacity).toBe(opacity);
});

test('a dialog that breaks closes and says so, also when it is the message', async () => {
  const errors = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const broken = { no: 'text' } as unknown as string;
  await open(15, { text: broken });
  expect(screen.getByText(/not available/)).toBeTruthy();
  expect(shownKind()).toBe(2);
  await open(2, { text: broken });
  expect(shownKind()).toBeNull();
  errors.mockRestore();
});

test('what is entered stays under a notice, and closes only by its own doing', async () => {
  registerFeatures([{ dialogs: { complaint: Reason, companyCodeInfo: () => <Wait /> } }]);
  await open(modals.complaint);
  const field = screen.getByRole('textbox');
  fireEvent.change(field, { target: { value: 'Half a' } });
  act(() => field.focus());
  await open(modals.error, { text: 'No answer' });
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(field.closest('[inert]')).toBeTruthy();
  expect(document.activeElement?.textContent).toBe('Ok');
  expect(dialogName()).toBe('Error');
  // A second notice takes the first one's place.
  await open(modals.error, { text: 'Still none' });
  expect(screen.queryByText('No answer')).toBeNull();
  await act(async () => press('Ok'));
  expect(screen.getByRole('textbox')).toBe(field);
  expect(field).toHaveProperty('value', 'Half a');
  expect(dialogName()).toBe('Why');
  await act(async () => void store.dispatch(hide()));
  expect(shownKind()).toBe(modals.complaint);

  // What has opened above lives on when the dialog beneath it closes.
  await open(modals.companyCodeInfo);
  await wait(1000);
  await act(async () => closeReason());
  await wait(1000);
  screen.getByText('2 s');
  await act(async () => void store.dispatch(hide()));
  expect(shownKind()).toBeNull();
});

test('nothing that comes ends a duty', async () => {
  await open(modals.forcedUpdate, { text: 'Update' });
  for (const kind of [modals.error, modals.info, modals.confirm])
    await open(kind, { text: 'Push' });
  await act(async () => pressBackdrop());
  await act(async () => pressEscape());
  await act(async () => pressBackdrop());
  await act(async () => void store.dispatch(hide()));
  expect(shownKind()).toBe(modals.forcedUpdate);
  screen.getByRole('button', { name: 'Ok' });
});
