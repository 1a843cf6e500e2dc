/*
 * Checks the rules for sections: how pages are joined, which types are switched on, and which
 * sections hold an activity. The switches are read from the store, so that test fills it first;
 * the other rules work on their arguments alone.
 */
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { holdsContent, isOn, withMore, type Section } from './sectionRules';

const section = (type: number, id: number, data: unknown[] = []): Section => ({
  ...{ type, id, data },
  title: '',
});

// 4/1 and 5/5 come twice and stay once; 4/2 is new and still goes before the links, 5/5.
test('more lists go before the links, each once', () => {
  const shown = [section(0, 0), section(4, 1), section(5, 5)];
  const more = [section(4, 1), section(4, 2), section(5, 5)];
  const ids = withMore(shown, more).map(({ type, id }) => `${type}/${id}`);
  expect(ids).toEqual(['0/0', '4/1', '4/2', '5/5']);
});

test.each([
  ['sessions on', 6, '1', true],
  ['sessions off', 6, 0, false],
  ['sessions unknown', 6, undefined, false],
  ['courses to continue on', 2, '0', true],
  ['courses to continue off', 2, 1, false],
  ['a list without a switch', 4, undefined, true],
])('%s', (_, type, value, expected) => {
  // Both codes get the same value, and each row looks at one type only. Undefined leaves the
  // entries empty.
  const entries = [308, 158].flatMap((code) => (value === undefined ? [] : { code, value }));
  store.dispatch(setCustomizationAfterLogin(entries));
  expect(isOn(type)).toBe(expected);
});

// Each row asks for number 7. The last two items contain it as well, but a reference to a list
// doesn't count, and learning paths have no rule.
test.each([
  ['a session of the activity', 6, { ActivityID: 7 }, true],
  ['the activity itself', 2, { id: 7 }, true],
  ['an item for the activity', 4, { id: 1, referenceID: 7, objectType: 'ACTIVITY' }, true],
  ['an item for a list with its number', 1, { referenceID: 7, objectType: 'OBJECT_LIST' }, false],
  ['a learning path', 7, { ID: 7, ObjectID: 7 }, false],
])('%s', (_, type, item, expected) => {
  expect(holdsContent(section(type, 1, [item]), [7])).toBe(expected);
});
