/*
 * Checks the rules of the form without rendering anything: which answers are enough, which
 * questions are shown, what is kept or dropped when an answer changes, and which stays are
 * refused. Most cases start from one survey that asks everything; asking switches its questions on
 * and off by word, and answered builds a form from letters. The form functions return new objects,
 * so the cases can share these values.
 */
import {
  answerOf,
  attend,
  datesFault,
  formOf,
  no,
  none,
  onOptionAccommodationPressed,
  pickDate,
  yes,
  type ParticipationForm,
} from './participationForm';
import { buttonCondition, shownQuestions } from './asked';
import type { BudgetSurvey } from './records';

/**
 * Stands for "no date" in both directions: it is read as null, and a null date is written as this.
 */
const unsetDate = '0001-01-01T00:00:00';

/**
 * The default dates differ from the activity's on purpose: a mix-up would show, as the pickers
 * start from the activity's dates and the defaults are only passed through.
 */
const survey: BudgetSurvey = {
  activityID: 1003,
  activityStartDate: '2026-05-04T09:00:00',
  activityEndDate: '2026-05-06T17:00:00',
  attendanceConfirmation: true,
  transportationConfirmation: true,
  accommodationConfirmation: true,
  accDateSelectionConfirmation: true,
  ...{ attendance: -1, city: -1, accommodation: -1, facility: -1 },
  accDateSelection: {
    startDate: unsetDate,
    endDate: unsetDate,
    defaultStartDate: '2026-05-03T12:00:00',
    defaultEndDate: '2026-05-07T12:00:00',
  },
  cities: [{ id: 35, name: 'Bergen' }],
  facilities: [{ id: 8, name: 'Harbour House' }],
  units: [],
};
/**
 * Begins a day before the activity and ends a day after it.
 */
const stay = {
  date: '2026-05-03',
  dateHour: '14:00',
  dateExit: '2026-05-07',
  dateExitHour: '11:30',
};

/** A: will attend, a: won't, C: a city, H: a house is needed, h: none is, P: its place, D: dates. */
function answered(marks: string): ParticipationForm {
  // Case matters, as "A" and "a" are opposite answers. A "-" matches no letter and so leaves the
  // form unanswered.
  const has = (mark: string) => marks.includes(mark);
  return {
    ...formOf(survey),
    isSelected: has('A') ? yes : has('a') ? no : none,
    city: has('C') ? 35 : none,
    isSelectedAccommodation: has('H') ? yes : has('h') ? no : none,
    isSelectedSubAccomodation: has('P') ? 8 : none,
    ...(has('D') && stay),
  };
}

/** Of each row the answers with the count that they give, or x where something is missing. */
const rows: [asked: string, results: string][] = [
  ['attendance city house dates', 'ACHPD=4 ACHP=x ACHD=x ACh=3 AC=x AHPD=x a=1 A=x -=x'],
  ['attendance city dates', 'AC=2 a=1 A=x -=x'],
  ['attendance city', 'AC=2 a=1 A=x -=x'],
  ['attendance city house', 'ACHP=3 ACH=x ACh=3 AC=x a=1 A=x -=x'],
  ['attendance dates', 'A=1 a=1 -=x'],
  ['attendance', 'A=1 a=1 -=x'],
  ['attendance house', 'AHP=2 AH=x Ah=2 a=1 A=x -=x'],
  ['attendance house dates', 'AHPD=3 AHP=x AHD=x Ah=2 a=1 A=x -=x'],
  ['city house dates', 'CHPD=3 CHP=x CHD=x Ch=2 HPD=x C=x a=x -=x'],
  ['city dates', 'C=1 -=x'],
  ['city', 'C=1 -=x'],
  ['city house', 'CHP=2 CH=x Ch=2 C=x h=x -=x'],
  ['dates', '-=none'],
  ['', '-=none'],
  ['house', 'HP=1 H=x h=1 -=x'],
  ['house dates', 'HPD=2 HP=x HD=x h=1 -=x'],
];

/**
 * Words that are left out switch their question off, so an empty string asks nothing.
 */
const asking = (asked: string): BudgetSurvey => ({
  ...survey,
  attendanceConfirmation: asked.includes('attendance'),
  transportationConfirmation: asked.includes('city'),
  accommodationConfirmation: asked.includes('house'),
  accDateSelectionConfirmation: asked.includes('dates'),
});

test.each(rows)('asked for "%s", these answers are enough: %s', (asked, results) => {
  // Only the letters before "=" are used as input. The rest is worked out anew and the row put
  // together again, so a failure shows the whole row with what differs.
  const found = results.split(' ').map((result) => {
    const [marks = ''] = result.split('=');
    // A missing count is written as "none", which keeps "nothing was asked" apart from the "x" of
    // an unfinished form. In the row "attendance dates", A gives 1, since dates without
    // accommodation aren't counted.
    const { canFinish, count = 'none' } = buttonCondition(asking(asked), answered(marks));
    return `${marks}=${canFinish ? count : 'x'}`;
  });
  expect(found.join(' ')).toBe(results);
});

// The numbers follow what is asked: without a city question accommodation moves from 3 to 2. A no
// to attendance leaves just that question, and a no to accommodation hides the dates.
test.each([
  [
    'attendance city house dates',
    'AH',
    { attendance: 1, transportation: 2, accommodation: 3, dates: 4 },
  ],
  ['attendance city house dates', 'a', { attendance: 1 }],
  ['attendance house dates', 'AH', { attendance: 1, accommodation: 2, dates: 3 }],
  ['city house dates', 'h', { transportation: 1, accommodation: 2 }],
])('of %s, answered %s, these are shown', (asked, marks, numbers) => {
  expect(shownQuestions(asking(asked), answered(marks))).toEqual(numbers);
});

test('what has nothing to choose from holds nobody up', () => {
  // Both questions are still switched on in the survey; only their lists are empty. The city drops
  // out, so accommodation becomes number 2, and the count of 3 is attendance, accommodation and
  // dates.
  const empty = { ...survey, cities: [], facilities: [] };
  expect(shownQuestions(empty, answered('A'))).toEqual({ attendance: 1, accommodation: 2 });
  expect(buttonCondition(empty, answered('AHD'))).toEqual({ canFinish: true, count: 3 });
});

test('a stored city or facility that is no longer offered has to be chosen again', () => {
  const stored = { ...survey, attendance: yes, accommodation: yes, city: 35, facility: 8 };
  // The stored survey has no stay, so with the dates asked it would be unfinished for a reason
  // that isn't tested here.
  const asked = { ...stored, accDateSelectionConfirmation: false };
  expect(buttonCondition(asked, formOf(asked)).canFinish).toBe(true);
  // One id is swapped at a time, so each of the two has to block finishing by itself. City 36
  // isn't in the list and is read as no choice.
  for (const gone of [{ city: 36 }, { facility: 9 }])
    expect(buttonCondition(asked, formOf({ ...asked, ...gone })).canFinish).toBe(false);
  // With empty lists there is nothing to choose anew, so the stored ids are kept and sent back
  // unchanged.
  const unasked = { ...asked, cities: [], facilities: [] };
  expect(answerOf(formOf(unasked), unasked)).toMatchObject({ city: 35, facility: 8 });
});

test('who stays away leaves no other answer behind', () => {
  // Starts from a form with every answer given. Attendance becomes 0, the other answers -1 and the
  // stay unset, while the survey's switches and default dates go back as they came.
  expect(answerOf(attend(answered('ACHPD'), no), survey)).toEqual({
    activityID: 1003,
    accommodationConfirmation: true,
    attendanceConfirmation: true,
    transportationConfirmation: true,
    accDateSelectionConfirmation: true,
    ...{ city: -1, facility: -1, accommodation: -1, attendance: 0, transportation: -1 },
    accDateSelection: { ...survey.accDateSelection, startDate: unsetDate, endDate: unsetDate },
  });
});

test("the activity's dates are sent, but stand for an answer only once they are confirmed", () => {
  // The survey has no stored stay, so the yes fills in the activity's dates as placeholders.
  let form = onOptionAccommodationPressed(answered('ACP'), yes, survey);
  expect(answerOf(form, survey).accDateSelection).toMatchObject({
    startDate: '2026-05-04 09:00',
    endDate: '2026-05-06 17:00',
  });
  // Each field is confirmed with the value it already has, so only the list of placeholders
  // shrinks. Finishing is refused before each step, which shows that all four are needed.
  for (const name of ['date', 'dateHour', 'dateExit', 'dateExitHour'] as const) {
    expect(buttonCondition(survey, form).canFinish).toBe(false);
    form = pickDate(form, name, form[name]!);
  }
  expect(buttonCondition(survey, form)).toEqual({ canFinish: true, count: 4 });
  // Pressing yes again must not put the activity's dates back over confirmed ones.
  expect(onOptionAccommodationPressed(form, yes, survey)).toEqual(form);
  form = onOptionAccommodationPressed(form, no, survey);
  expect(answerOf(form, survey).accDateSelection.startDate).toBe(unsetDate);
});

// The activity runs from 4 May 09:00 to 6 May 17:00. Arriving at the minute it ends or leaving at
// the minute it starts still passes; one minute beyond, at 17:01 or 08:59, is refused.
test.each([
  ['2026-05-03 14:00', '2026-05-07 11:30', undefined],
  ['2026-05-06 17:00', '2026-05-06 17:00', undefined],
  ['2026-05-01 10:00', '2026-05-04 09:00', undefined],
  ['2026-05-01 10:00', '2026-05-04 08:59', 'invalidDates'],
  ['2026-05-06 17:01', '2026-05-09 10:00', 'invalidDates'],
  ['2026-05-05 12:00', '2026-05-05 11:00', 'entryExitDateFail'],
  // It misses the activity and ends before it begins: the first is told.
  ['2026-05-09 12:00', '2026-05-08 11:00', 'invalidDates'],
])('a stay from %s to %s: %s', (start, end, fault) => {
  // datesFault needs just the four parts of the stay, so no whole form has to be built.
  const [date = '', dateHour = ''] = start.split(' ');
  const [dateExit = '', dateExitHour = ''] = end.split(' ');
  expect(datesFault({ date, dateHour, dateExit, dateExitHour }, survey)).toBe(fault);
});
