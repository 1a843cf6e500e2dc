/*
 * Checks which button aboutButton gives for each situation, both outside and inside a catalogue. A
 * row names the fields that differ from a common starting point, followed by the two expected
 * results as "does: label".
 */
import { aboutButton } from './aboutButton';

/**
 * Somebody who isn't registered but may get into one activity, which has no flags set.
 */
const nothing = {
  ...{ isRegistered: false, hasJustRegistered: false, canRegister: true },
  ...{ offers: 1, found: false },
};
const registered = { isRegistered: true };

test.each([
  ['one may get in', {}, 'register: register', 'register: goToActivity'],
  ['special', { found: true }, 'register: register', 'register: register'],
  ['several', { found: true, offers: 2 }, 'register: register', 'register: goToActivity'],
  ['closed', { canRegister: false }, undefined, undefined],
  ['nowhere', { offers: 0 }, undefined, undefined],
  [
    'just got in',
    { ...registered, hasJustRegistered: true, offers: 2 },
    'open: goToActivity',
    'open: goToActivity',
  ],
  ['in, and more', registered, 'register: register', 'register: goToActivity'],
  [
    'in, and more, special',
    { ...registered, found: true, offers: 2 },
    'register: register',
    'register: register',
  ],
  ['in', { ...registered, offers: 0 }, 'open: goToActivity', 'open: goToActivity'],
  ['in, the rest closed', { ...registered, canRegister: false }, undefined, undefined],
])('%s', (_, fields, usually, inCatalogue) => {
  // Index 0 is the usual page and index 1 the catalogue, in the order of the expected columns.
  // Without a button, undefined passes through unchanged.
  const shown = [false, true].map((isCatalogue) => {
    const button = aboutButton({ ...nothing, ...fields, isCatalogue });
    return button && `${button.does}: ${button.label}`;
  });
  expect(shown).toEqual([usually, inCatalogue]);
});
