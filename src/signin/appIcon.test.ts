import { hide, modals, show, type DataOf } from '@/core/modal';
import { store } from '@/core/store';
import { browserDevice } from '@/platform/browserDevice';
import { keyValue } from '@/platform/keyValue';
import { changeAppIcon, clearAppIcon } from './appIcon';

/** Who was offered an icon presses the button. */
async function accept(offer: Promise<void>) {
  let isDone = false;
  void offer.then(() => (isDone = true));
  for (let turn = 0; turn < 5; turn++) await Promise.resolve();
  const { modalType, data } = store.getState().modal;
  if (modalType === modals.lockedInfo) {
    expect(isDone).toBe(false);
    (data as DataOf<'lockedInfo'>).func?.();
    store.dispatch(hide());
  }
  await offer;
  for (let turn = 0; turn < 5; turn++) await Promise.resolve();
  return modalType === modals.lockedInfo ? browserDevice.launcherIcon : 'no offer';
}

beforeEach(() => store.dispatch(hide()));

test.each([
  ['a company', 'ic_launcher', () => changeAppIcon('Borvique'), 'borvique'],
  ['the same company', 'borvique', () => changeAppIcon('Borvique'), 'no offer'],
  ['a company without an icon', null, () => changeAppIcon('acme'), 'no offer'],
  ['a name every object has', null, () => changeAppIcon('constructor'), 'no offer'],
  ['a company on a special day', 'specialdaysecond', () => changeAppIcon('borvique'), 'no offer'],
  [
    'a company after the special day',
    'specialdaysecond',
    () => changeAppIcon('borvique', false, true),
    'borvique',
  ],
  ['a special day', 'borvique', () => changeAppIcon('specialdayfirst', true), 'specialdayfirst'],
  ['the way back', 'borvique', () => clearAppIcon(), 'ic_launcher'],
  ['the way back at the first start', null, () => clearAppIcon(), 'no offer'],
  [
    'the way back on a special day',
    'specialdayfirst',
    () => clearAppIcon({ keepSpecialDay: true }),
    'no offer',
  ],
] as const)('%s', async (_, current, offer, expected) => {
  if (current) await keyValue.setItem('CURRENT_ICON', current);
  else await keyValue.removeItem('CURRENT_ICON');
  expect(await accept(offer())).toBe(expected);
  if (expected !== 'no offer') expect(await keyValue.getItem('CURRENT_ICON')).toBe(expected);
});

test('an offer of an icon that nobody has closes the loading dialog', async () => {
  await keyValue.removeItem('CURRENT_ICON');
  store.dispatch(show(modals.loading));
  await changeAppIcon('acme');
  expect(store.getState().modal.show).toBe(false);
});
