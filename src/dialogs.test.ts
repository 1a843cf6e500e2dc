/*
 * Opens dialogs in the real store, dismisses them by back key or backdrop, and checks what that
 * sets off. All dialogs are registered once before the first case; after that each case opens the
 * kind it needs, and `dismiss` works on whichever is shown. Results are read from callbacks put
 * into the dialog's data or from the modal state.
 */
import { dialogs, registerFeatures } from '@/core/feature';
import { hide, modals, show, type DataOfKind, type ModalKind } from '@/core/modal';
import { sharedDialogs } from '@/core/modal/dialogs';
import { dismiss } from '@/core/modal/dismiss';
import type { ModalName } from '@/core/modal/kinds';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { activityDialogs } from './activity/dialogs';
import { feature as exams } from './exams/feature';
import { feature as paths } from './paths/feature';
import { feature as personal } from './personal/feature';
import { feature as players } from './players/feature';
import { feature as posts } from './posts/feature';
import { feature as recommend } from './recommend/feature';
import { feature as search } from './search/feature';
import { signinDialogs } from './signin/dialogs';
import { feature as social } from './social/feature';
import { feature as surveys } from './surveys/feature';

// The shared, activity and sign-in dialogs come as bare maps, so they are wrapped to look like one
// more feature.
beforeAll(() =>
  registerFeatures([
    { dialogs: { ...sharedDialogs, ...activityDialogs, ...signinDialogs } },
    ...[exams, paths, personal, players, posts, recommend, search, social, surveys],
  ]),
);

/**
 * The cast lets a case pass only the fields it watches instead of all the data of that kind.
 */
const open = (kind: ModalKind, data: object) =>
  store.dispatch(show(kind, data as DataOfKind<ModalKind>));
const shownKind = () => store.getState().modal.modalType;

test('every kind has its dialog; these close only by their own doing', () => {
  const names = Object.keys(modals) as ModalName[];
  // Comparing the names with an empty list makes a failure show which kinds have no dialog.
  expect(names.filter((name) => !dialogs[name])).toEqual([]);
  const locked = names.filter((name) => dialogs[name]?.locked).map((name) => modals[name]);
  // In the order of the keys of `modals`; a kind that becomes locked or stops being so has to be
  // changed here too.
  expect(locked).toEqual([1, 4, 8, 11, 13, 28, 36, 43, 46, 59, 64, 70]);
});

// The last column is how often the callback in the dialog's data runs: kind 54 calls it either
// way, the other three only for the backdrop.
test.each([
  ['backKey', 54, 'func', 1],
  ['backdrop', 54, 'func', 1],
  ['backKey', 50, 'func', 0],
  ['backdrop', 50, 'func', 1],
  ['backKey', 67, 'visibleStateClosed', 0],
  ['backdrop', 67, 'visibleStateClosed', 1],
  ['backKey', 70, 'clearFocusedNote', 0],
  ['backdrop', 70, 'clearFocusedNote', 1],
] as const)('%s on kind %i: %s', (by, kind, name, times) => {
  const callback = jest.fn();
  open(kind, { [name]: callback });
  dismiss(by);
  expect(callback).toHaveBeenCalledTimes(times);
});

test('leaving the sent survey goes two screens back', () => {
  // Mocked without a result, so that no real navigation happens; each way of dismissing accounts
  // for one call.
  const back = jest.spyOn(NavigationService, 'doubleGoBack').mockReturnValue();
  for (const by of ['backKey', 'backdrop'] as const) {
    open(modals.surveySubmitted, {});
    dismiss(by);
  }
  expect(back).toHaveBeenCalledTimes(2);
});

test('the contact form asks before it drops what was typed', () => {
  const setIsContactUsModalOpen = jest.fn();
  open(modals.contactUsForm, { isClosable: false, setIsContactUsModalOpen, subject: 'Help' });
  // The second round meets the question that the first has raised: another back key must neither
  // close the form nor lose the subject.
  for (let times = 0; times < 2; times++) {
    dismiss('backKey');
    expect(store.getState().modal.data).toMatchObject({
      subject: 'Help',
      areYouSureModalVisible: true,
      smallModalIsActive: true,
    });
  }
  expect(setIsContactUsModalOpen).not.toHaveBeenCalled();

  // Either flag alone lets the form close at once. Hiding first starts each round without the
  // dialog of the one before.
  for (const data of [{ isClosable: true }, { smallModalIsActive: true }]) {
    store.dispatch(hide());
    open(modals.contactUsForm, { ...data, setIsContactUsModalOpen });
    dismiss('backdrop');
    expect(shownKind()).toBeNull();
    expect(setIsContactUsModalOpen).toHaveBeenLastCalledWith(false);
  }
});
