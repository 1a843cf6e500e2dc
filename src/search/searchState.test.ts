/*
 * Checks the search state without a screen, by running lists of events through after and reading
 * the outcome. The tables cover the view, whether going back stays in the tab, the order, and the
 * flag for listing everything.
 */
import { after, atFirst, staysAfterBack, viewOf, type SearchEvent } from './searchState';

/**
 * Starts with order 4 and no link to wait for, then applies the events from left to right.
 */
const follow = (events: SearchEvent[]) => events.reduce(after, atFirst(4, false));

// The text isn't part of the state, so it is given separately. After submitted and typed, "ab"
// shows suggestions, while an empty text falls back to the results; back no longer stays in either
// case, because typing unmarks the search as submitted.
test.each<[SearchEvent[], string, string, boolean]>([
  [[], '', 'home', false],
  [['reloaded'], '', 'home', false],
  [['typed'], 'a', 'suggestions', false],
  [['typed'], '', 'home', false],
  [['typed', 'fieldFocused'], 'a', 'home', false],
  [['typed', 'reloaded'], 'a', 'suggestions', false],
  [['typed', 'submitted'], 'a', 'results', true],
  [['submitted', 'typed'], 'ab', 'suggestions', false],
  [['submitted', 'typed'], '', 'results', false],
  [['submitted', 'fieldFocused'], 'a', 'results', true],
  [['allCoursesChosen'], '', 'results', true],
  [['categoryChosen'], '', 'results', true],
  [['cameWithFilter'], '', 'wait', false],
  [['typed', 'cameWithFilter', 'filterLoaded'], 'a', 'results', false],
  [['submitted', 'left'], '', 'home', false],
])('%j with "%s" shows %s; back stays: %s', (events, text, view, stays) => {
  const state = follow(events);
  expect([viewOf(state, text), staysAfterBack(state)]).toEqual([view, stays]);
});

// Starts from 3, since the events that reset the order set it to 4 and the change would otherwise
// not show.
test.each<[SearchEvent, number]>([
  ['reloaded', 3],
  ['typed', 3],
  ['submitted', 4],
  ['allCoursesChosen', 4],
  ['recentCleared', 4],
  ['left', 4],
])('after "%s" the order %d is nobody’s choice', (event, order) =>
  expect(after(atFirst(3, false), event).order).toBe(order),
);

test('the field says that everything is listed until somebody goes on in it', () => {
  expect(follow(['allCoursesChosen', 'reloaded']).searchKeywordAll).toBe(true);
  // Each event is applied to a fresh state in which everything is listed, so none relies on the
  // one before it.
  for (const event of ['fieldFocused', 'typed', 'submitted', 'left'] as const)
    expect(follow(['allCoursesChosen', event]).searchKeywordAll).toBe(false);
});
