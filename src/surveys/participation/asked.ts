/*
 * Works out what a survey asks and whether the answers given are enough. convertBudgetSurveyData
 * pairs the survey's choices with the app's texts, shownQuestions numbers the questions that are
 * visible for the current form, and buttonCondition says whether the user may finish and how many
 * questions that makes. The last two share asksCity, so a city question without cities is neither
 * shown nor waited for.
 */
import type { LanguageCatalog } from '@/l10n';
import { areDatesAnswered, no, none, yes, type ParticipationForm } from './participationForm';
import type { BudgetSurvey, Facility } from './records';

interface Choice {
  label: string;
  value: number;
}

interface ParticipationQuestion {
  text: string;
  choices: Choice[];
}

/**
 * Still a complete survey, so it can be passed wherever one is expected.
 */
export interface QuestionArray extends BudgetSurvey {
  questionParticipation: ParticipationQuestion;
  questionTransportation: ParticipationQuestion;
  questionAccomodation: ParticipationQuestion;
  questionAccomodationPlace: { label: string; choices: Facility[] };
}

/** The server says which questions it has; their texts are the app's. */
export function convertBudgetSurveyData(
  survey: BudgetSurvey,
  texts: LanguageCatalog,
): QuestionArray {
  const yesOrNo = [
    { label: texts.yes, value: yes },
    { label: texts.no, value: no },
  ];
  return {
    ...survey,
    questionParticipation: { text: texts.willYouParticipateActivity, choices: yesOrNo },
    questionTransportation: {
      text: texts.whichCityForTransportation,
      choices: survey.cities.map(({ id, name }) => ({ label: name, value: id })),
    },
    questionAccomodation: { text: texts.doYouNeedAccomodation, choices: yesOrNo },
    questionAccomodationPlace: {
      label: texts.accomodationName,
      choices: survey.facilities,
    },
  };
}

/** A question that has nothing to choose from can't be answered: it isn't asked. */
const asksCity = (survey: BudgetSurvey) =>
  survey.transportationConfirmation && survey.cities.length > 0;

interface Shown {
  /**
   * A missing key means that the question isn't shown.
   */
  attendance?: number;
  transportation?: number;
  accommodation?: number;
  dates?: number;
}

/** The numbers of the questions that are shown; they don't depend on the answers. */
export function shownQuestions(survey: BudgetSurvey, form: ParticipationForm): Shown {
  const asksAttendance = survey.attendanceConfirmation;
  // Where attendance isn't asked, the user is taken to be coming.
  const comes = !asksAttendance || form.isSelected === yes;
  const transportation = asksAttendance ? 2 : 1;
  // Questions that the survey doesn't ask leave no gap. With attendance and accommodation but no
  // city, accommodation gets 2 and the dates get 3.
  const accommodation = transportation + (asksCity(survey) ? 1 : 0);
  // Spreading false adds nothing, so a hidden question has no key at all.
  return {
    ...(asksAttendance && { attendance: 1 }),
    ...(asksCity(survey) && comes && { transportation }),
    ...(survey.accommodationConfirmation && comes && { accommodation }),
    ...(survey.accDateSelectionConfirmation &&
      form.isSelectedAccommodation === yes && { dates: accommodation + 1 }),
  };
}

interface Readiness {
  canFinish: boolean;
  /** Answered questions, where any are asked. */
  count?: number;
}

const unfinished: Readiness = { canFinish: false };

/** Whether all that concerns the user is answered. */
export function buttonCondition(survey: BudgetSurvey, form: ParticipationForm): Readiness {
  const asksAttendance = survey.attendanceConfirmation;
  const asksTransportation = asksCity(survey);
  const asksAccommodation = survey.accommodationConfirmation;
  // The dates aren't in this number, as they are asked only after a yes to accommodation; they are
  // added at the end.
  const asked = [asksAttendance, asksTransportation, asksAccommodation].filter(Boolean).length;
  // With no question to count, the count stays undefined. A survey that has only the dates
  // switched on ends here too.
  if (!asked) return { canFinish: true };
  // Attendance is the only question left, and either yes or no settles it.
  if (!asksTransportation && !asksAccommodation)
    return form.isSelected === none ? unfinished : { canFinish: true, count: 1 };

  // The place and the dates are checked further down, since they matter only when accommodation is
  // wanted.
  const isAnswered =
    (!asksTransportation || form.city > 0) &&
    (!asksAccommodation || form.isSelectedAccommodation !== none);
  // Declining clears the city and the accommodation, so it ends up here. It is complete with one
  // answered question, the attendance itself.
  if (!isAnswered)
    return asksAttendance && form.isSelected === no ? { canFinish: true, count: 1 } : unfinished;

  // A no to accommodation is a full answer: with attendance, city and accommodation asked, the
  // count is 3.
  if (!asksAccommodation || form.isSelectedAccommodation !== yes)
    return { canFinish: true, count: asked };
  const asksDates = survey.accDateSelectionConfirmation;
  // The place belongs to the accommodation question and doesn't raise the count. An empty list of
  // facilities can't be chosen from, so it doesn't hold the user up.
  const hasPlace = form.isSelectedSubAccomodation !== none || !survey.facilities.length;
  return hasPlace && (!asksDates || areDatesAnswered(form))
    ? { canFinish: true, count: asked + (asksDates ? 1 : 0) }
    : unfinished;
}
