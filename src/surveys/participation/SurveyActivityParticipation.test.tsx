/*
 * Drives the whole screen as a user would, by pressing visible texts and typing into the picker.
 * The first test walks through the answers, runs into both refusals and ends by looking at what
 * was handed to the finishing modal in the store. The second checks that a cancelled picker leaves
 * the stored stay alone.
 */
import { fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { budgetSurvey } from '@/net/records/survey';
import { read } from '@/net/schema';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

registerFeatures([feature]);

/**
 * The form reads this as no date at all, so the stay starts out unanswered.
 */
const unset = '0001-01-01T00:00:00';

/**
 * The first facility has markup in its name and a map address, the second a dash for its address.
 * The test expects the name without tags and a single detail link.
 */
const survey = read(budgetSurvey, {
  activityID: 1003,
  activity: 'Certified First Aid',
  activityStartDate: '2026-05-04T09:00:00',
  activityEndDate: '2026-05-06T17:00:00',
  attendanceConfirmation: true,
  transportationConfirmation: true,
  accommodationConfirmation: true,
  accDateSelectionConfirmation: true,
  accDateSelection: { startDate: unset, endDate: unset },
  cities: [{ id: 35, name: 'Bergen' }],
  facilities: [
    { id: 8, name: '<b>Harbour House</b>', mapUrl: 'https://maps.example/8' },
    { id: 9, name: 'Dock Hotel', mapUrl: '-' },
  ],
})!;

/**
 * The same text can stand on the page more than once: with attendance answered, the yes at place 1
 * is the one for accommodation.
 */
const press = (text: string, place = 0) => fireEvent.click(screen.getAllByText(text)[place]!);

/**
 * A field mounts its picker only while it is open, so one has to be opened before this is called.
 */
const type = (value: string) => {
  const input = document.querySelector('input[type=date], input[type=time]')!;
  fireEvent.change(input, { target: { value } });
};

/**
 * Without a value it confirms what the picker started with, which is how the arrival hour becomes
 * 09:00, the start of the activity.
 */
function pick(field: string, value?: string): void {
  press(field);
  if (value) type(value);
  press(language.ok);
}

const finish = () => press(language.finishSurvey);

test('a participant answers what follows from each answer, and is told what is missing or wrong', () => {
  openScreen('SurveyActivityParticipation', { budgetSurvey: survey });
  // Only attendance is asked at first; its yes and no are the two radios.
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  press(language.yes);
  press(language.pleaseSelectCity);
  press('Bergen');
  press(language.yes, 1);
  expect(screen.getAllByText(language.detail)).toHaveLength(1);
  press('Harbour House');
  finish();
  // The place is chosen, but the dates are still the activity's own and don't count as answers.
  expect(screen.getByText(language.mustQuestions)).toBeTruthy();
  press(language.ok);

  // The activity ends on 6 May, so arriving on the 8th misses it. All four fields are answered
  // now, which lets the check of the dates be reached.
  pick(language.yourStartDate, '2026-05-08');
  pick(language.yourStartHour);
  pick(language.yourExitDate, '2026-05-09');
  pick(language.yourExitHour, '11:30');
  expect(screen.getByText('08/05/2026')).toBeTruthy();
  finish();
  expect(screen.getByText(language.invalidDates)).toBeTruthy();
  press(language.ok);

  // The field is found by its date, as the label is gone once it is answered. From 3 to 9 May the
  // stay covers the activity and is accepted.
  pick('08/05/2026', '2026-05-03');
  finish();
  expect(store.getState().modal.data).toMatchObject({
    ...{ activityID: 1003, numberOfQuestions: 4, notAnsweredFunc: 0, surveyType: -1 },
    survey: {
      ...{ attendance: 1, city: 35, transportation: 1, accommodation: 1, facility: 8 },
      accDateSelection: { startDate: '2026-05-03 09:00', endDate: '2026-05-09 11:30' },
    },
  });
});

test('a date that was not confirmed changes nothing', () => {
  const stay = { startDate: '2026-05-03T14:00:00', endDate: '2026-05-07T10:00:00' };
  openScreen('SurveyActivityParticipation', {
    budgetSurvey: { ...survey, attendance: 1, accommodation: 1, accDateSelection: stay },
  });
  // A stored stay counts as the user's own answer, so the field shows its date from the beginning.
  press('03/05/2026');
  type('2026-05-05');
  press(language.cancel);
  expect(screen.getByText('03/05/2026')).toBeTruthy();
  expect(screen.getByText('14:00')).toBeTruthy();
});
