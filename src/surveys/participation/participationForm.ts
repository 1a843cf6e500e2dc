import { noDate } from '@/core/rules/activityState';
import type { BudgetSurvey, ParticipationSurveyAnswer } from './records';

export const yes = 1;
export const no = 0;
export const none = -1;

export interface StayDates {
  /** Of the arrival: "2026-05-04" and "14:00", as it is on the spot. Unset ones are null. */
  date: string | null;
  dateHour: string | null;
  /** Of the departure. */
  dateExit: string | null;
  dateExitHour: string | null;
}
export type DateName = keyof StayDates;

/** What the user has answered so far. */
export interface ParticipationForm extends StayDates {
  /** Whether they come. */
  isSelected: number;
  /** Where they want to be fetched; 0 or less for nowhere. */
  city: number;
  isSelectedAccommodation: number;
  /** The chosen facility. */
  isSelectedSubAccomodation: number;
  /** These dates are only those of the activity, until the user confirms them. */
  placeholder: readonly DateName[];
  /** The dates were refused. */
  failAll: boolean;
}

const dateNames: readonly DateName[] = ['date', 'dateHour', 'dateExit', 'dateExitHour'];
const unset: StayDates = { date: null, dateHour: null, dateExit: null, dateExitHour: null };

/** The server writes "2026-05-04T14:00:00"; the time is never moved to the device's zone. */
function partsOf(written = ''): [string | null, string | null] {
  const [, date = null, time = null] = /^(\d{4}-\d\d-\d\d)[T ](\d\d:\d\d)/.exec(written) ?? [];
  return date && !noDate.startsWith(date) ? [date, time] : [null, null];
}

function stayFrom(start?: string, end?: string): StayDates {
  const [date, dateHour] = partsOf(start);
  const [dateExit, dateExitHour] = partsOf(end);
  return { date, dateHour, dateExit, dateExitHour };
}

/** Where the pickers start. */
export const activityDates = (survey: BudgetSurvey): StayDates =>
  stayFrom(survey.activityStartDate, survey.activityEndDate);

/** What can no longer be chosen is no answer, unless there is nothing else to choose. */
const stillOffered = (id: number, choices: readonly { id: number }[]): number =>
  !choices.length || choices.some((choice) => choice.id === id) ? id : none;

export const formOf = (survey: BudgetSurvey): ParticipationForm => ({
  isSelected: survey.attendance,
  city: stillOffered(survey.city, survey.cities),
  isSelectedAccommodation: survey.accommodation,
  isSelectedSubAccomodation: stillOffered(survey.facility, survey.facilities),
  ...stayFrom(survey.accDateSelection?.startDate, survey.accDateSelection?.endDate),
  placeholder: [],
  failAll: false,
});

const withoutStay = (form: ParticipationForm): ParticipationForm => ({
  ...form,
  ...unset,
  isSelectedSubAccomodation: none,
  placeholder: [],
  failAll: false,
});

/** Who doesn't come needs nothing else. */
export const attend = (form: ParticipationForm, answer: number): ParticipationForm =>
  answer === yes
    ? { ...form, isSelected: yes }
    : { ...withoutStay(form), isSelected: no, isSelectedAccommodation: none, city: none };

export function onOptionAccommodationPressed(
  form: ParticipationForm,
  answer: number,
  survey: BudgetSurvey,
): ParticipationForm {
  if (answer === no) return { ...withoutStay(form), isSelectedAccommodation: no };
  const dates = form.date === null && { ...activityDates(survey), placeholder: dateNames };
  return { ...form, ...dates, isSelectedAccommodation: yes };
}

export const pickDate = (
  form: ParticipationForm,
  name: DateName,
  value: string,
): ParticipationForm => ({
  ...form,
  [name]: value,
  placeholder: form.placeholder.filter((other) => other !== name),
});

/** The date as far as it is the user's own. */
export const answeredDate = (form: ParticipationForm, name: DateName): string | null =>
  form.placeholder.includes(name) ? null : form[name];

export const areDatesAnswered = (form: ParticipationForm): boolean =>
  dateNames.every((name) => answeredDate(form, name) !== null);

/** The arrival and the departure as texts that can be compared. */
const endsOf = ({ date, dateHour, dateExit, dateExitHour }: StayDates) => [
  date && `${date}T${dateHour}`,
  dateExit && `${dateExit}T${dateExitHour}`,
];

/** A stay may reach over the activity, but not miss it. */
export function datesFault(
  form: StayDates,
  survey: BudgetSurvey,
): 'invalidDates' | 'entryExitDateFail' | undefined {
  const [arrival, departure] = endsOf(form);
  const [start, end] = endsOf(activityDates(survey));
  if (!arrival || !departure) return undefined;
  if ((end && arrival > end) || (start && start > departure)) return 'invalidDates';
  return arrival > departure ? 'entryExitDateFail' : undefined;
}

const writtenDate = (date: string | null, time: string | null) =>
  date ? `${date} ${time ?? '00:00'}` : noDate;

export const answerOf = (
  form: ParticipationForm,
  survey: BudgetSurvey,
): ParticipationSurveyAnswer => ({
  activityID: survey.activityID,
  accommodationConfirmation: survey.accommodationConfirmation,
  attendanceConfirmation: survey.attendanceConfirmation,
  transportationConfirmation: survey.transportationConfirmation,
  accDateSelectionConfirmation: survey.accDateSelectionConfirmation,
  city: form.city,
  facility: form.isSelectedSubAccomodation,
  accommodation: form.isSelectedAccommodation,
  attendance: form.isSelected,
  transportation: form.city > 0 ? 1 : none,
  accDateSelection: {
    defaultStartDate: survey.accDateSelection?.defaultStartDate,
    defaultEndDate: survey.accDateSelection?.defaultEndDate,
    startDate: writtenDate(form.date, form.dateHour),
    endDate: writtenDate(form.dateExit, form.dateExitHour),
  },
});
