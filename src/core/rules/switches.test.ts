/*
 * Checks the named switches by putting entries into the real store and asking each function what
 * it reads there. Tables hold the values that turn a switch on or off, and the items whose likes
 * are shown or hidden. The store lives on between the tests, so each case sets its own
 * customizations first.
 */
import { language } from '../language';
import { store } from '../store';
import { setCustomizationAfterLogin } from '../store/customization';
import { setTextTemplates } from '../store/settings';
import { setSystemParameters } from '../store/systemParameters';
import {
  isSocialGroupsClosed,
  isCatalogModeOpen,
  isSuggestionsOpen,
  isMlSuggestionsOpen,
  isPhotoUpdateOpen,
  isCatalogCourseSearchActive,
  backendVersionIsOld,
  screenTimeLogIsOpen,
  getImproveTag,
  getSystemCustomizationValue,
  getSystemParameterValue,
  getTextByIdFromTemplates,
  showNumberOfLikes,
} from './switches';

type Entries = Record<number, number | string>;

/**
 * Object.entries turns the codes into text while the switches ask with numbers, so these cases
 * also need the two to match.
 */
const set = (entries: Entries) =>
  store.dispatch(
    setCustomizationAfterLogin(Object.entries(entries).map(([code, value]) => ({ code, value }))),
  );

/**
 * A row holds the switch, its answer without an entry, its code, and the values that make it true
 * or false. Most compare the whole text, so "01" is not 1. The last two parse a number: "01" and
 * "1.5" read 1, an empty text reads none.
 */
const predicates: [
  holds: () => boolean,
  absent: boolean,
  code: number,
  on: (number | string)[],
  off: (number | string)[],
][] = [
  [isSocialGroupsClosed, false, 200, ['0', 0], ['1', '00', '']],
  [isCatalogModeOpen, false, 293, ['1', 1], ['01', '0']],
  [isSuggestionsOpen, false, 315, ['1', 1], ['01', '0']],
  [isMlSuggestionsOpen, false, 294, ['1', 1], ['01', '0']],
  [isPhotoUpdateOpen, false, 159, ['1', 1], ['01', '0']],
  [isCatalogCourseSearchActive, false, 324, ['1', 1], ['01', '0']],
  [backendVersionIsOld, true, 343, ['0', ''], ['1', '01', 1]],
  [screenTimeLogIsOpen, false, 196, ['1', '01', '1.5', 1], ['0', '']],
];

test.each(predicates)('%p', (holds, absent, code, on, off) => {
  set({});
  expect(holds()).toBe(absent);
  for (const value of [...on, ...off]) {
    set({ [code]: value });
    // The value stands on both sides so that a failure shows which one it was.
    expect([value, holds()]).toEqual([value, on.includes(value)]);
  }
});

/**
 * A link needs no switch, only likes. In the last row it is a catalogue item while 324 is on,
 * which makes it an activity, and with 320 unset its likes are hidden.
 */
const likes: [shown: boolean, entries: Entries, item: object, asCatalogueItem?: boolean][] = [
  [false, { 320: 1 }, { objectType: 'ACTIVITY' }],
  [false, {}, { objectType: 'LINK', numberOfLikes: 0 }],
  [true, {}, { objectType: 'LINK', numberOfLikes: 3 }],
  [true, { 320: '1' }, { objectType: 'ACTIVITY', numberOfLikes: 3 }],
  [false, { 42: '1' }, { objectType: 37, numberOfLikes: 3 }],
  [true, { 42: '1' }, { objectType: 'COURSE_UNIT', numberOfLikes: 3 }],
  [false, { 320: '1' }, { objectType: 0, numberOfLikes: 3 }],
  // A unit of the searched catalogue is an activity too: either switch will do.
  [true, { 320: '1', 324: '1' }, { objectType: 0, numberOfLikes: 3 }, true],
  [false, { 320: '1' }, { objectType: 0, numberOfLikes: 3 }, true],
  [false, { 324: '1' }, { objectType: 'LINK', numberOfLikes: 3 }, true],
];

test.each(likes)(
  'likes are shown: %s with %j for %j',
  (shown, entries, item, asCatalogueItem = false) => {
    set(entries);
    expect(showNumberOfLikes(item, asCatalogueItem)).toBe(shown);
  },
);

test('codes match as number or text; what is missing answers null or no text', () => {
  expect(getSystemCustomizationValue([{ code: '343', value: '1' }], 343)).toBe('1');
  expect(getSystemCustomizationValue(undefined, 343)).toBeNull();

  // This has to come before the dispatch, as the store keeps the entry afterwards.
  expect(getSystemParameterValue(332)).toBeNull();
  store.dispatch(setSystemParameters([{ code: 332, value: '0' }]));
  expect(getSystemParameterValue('332')).toBe('0');

  expect(getImproveTag()).toBe(language.tagImprove);
  store.dispatch(setTextTemplates([{ id: 225, text: 'Grow' }]));
  expect(getImproveTag()).toBe('Grow');
  expect(getTextByIdFromTemplates(null, 225)).toBe('');
});
