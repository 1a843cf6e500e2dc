import { inDays } from '../company/courses/when';
import type { Person } from '../company/people';
import { findActivity } from '../learning/enrolments';
import type { Company } from '../company/companies';
import type { World } from '../world';
import { sessionsFrom } from './sessions';
import { surveys } from './surveys';

const unset = '0001-01-01T00:00:00';

const cities = ['Amsterdam', 'Antwerp', 'Bremen', 'Hamburg', 'Rotterdam'].map((name, index) => ({
  id: index + 1,
  name,
}));

const facilities = [
  {
    id: 1,
    name: '<b>Harbour House</b>',
    adress: 'Waalhaven Zuidzijde 21<br />3089 JH Rotterdam',
    mapUrl: 'https://maps.example/harbour-house',
  },
  { id: 2, name: 'Hotel Dock 5', adress: 'Maashaven 5, 3072 AE Rotterdam', mapUrl: '-' },
];

/** The activity's own, or the first that there is. */
export const findParticipation = (activityID: number) =>
  surveys.find(
    (survey) => survey.type === -1 && (activityID <= 0 || survey.activityID === activityID),
  );

/** As the app sends it. */
export interface ParticipationAnswer {
  activityID: number;
  city: number;
  facility: number;
  accommodation: number;
  attendance: number;
  transportation: number;
  accDateSelection: { startDate: string; endDate: string };
}

const stored = (written: string | undefined) =>
  !written || written === unset ? unset : `${written.replace(' ', 'T')}:00`;

/** All four questions, with what somebody has answered before. */
export function participationFor(world: World, company: Company, person: Person, asked: number) {
  const survey = findParticipation(asked);
  if (!survey) return null;
  const activity = findActivity(world, company, survey.activityID)?.record;
  const sent = world.sentSurveys.findLast(
    ({ userID, surveyID }) => userID === person.userID && surveyID === survey.id,
  );
  const answer = sent?.survey as ParticipationAnswer | undefined;
  return {
    activityID: survey.activityID,
    activity: activity?.title ?? survey.title,
    activityPhotoUrl: activity?.imageFileName ?? '',
    activityStartDate: inDays(7, 9),
    activityEndDate: inDays(8, 16),
    isCompulsory: Boolean(survey.isCompulsory),
    attendanceConfirmation: true,
    transportationConfirmation: true,
    accommodationConfirmation: true,
    accDateSelectionConfirmation: true,
    attendance: answer?.attendance ?? -1,
    city: answer?.city ?? -1,
    accommodation: answer?.accommodation ?? -1,
    facility: answer?.facility ?? -1,
    accDateSelection: {
      startDate: stored(answer?.accDateSelection.startDate),
      endDate: stored(answer?.accDateSelection.endDate),
      defaultStartDate: inDays(6, 18),
      defaultEndDate: inDays(9, 10),
    },
    cities,
    facilities,
    units: [{ unitCode: 1, unitName: 'First Aid in Practice', sessions: sessionsFrom(7, world) }],
  };
}

const isDate = (written: unknown) =>
  written === unset || /^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(String(written));

/** What is wrong with an answer; nothing when it can be kept. */
export function participationFault(answer: ParticipationAnswer | null): string | undefined {
  const { city, facility, transportation, accDateSelection: dates } = answer ?? {};
  const has = (list: { id: number }[], id: unknown) =>
    id === -1 || list.some((entry) => entry.id === id);
  if (!has(cities, city)) return 'There is no such city.';
  if (!has(facilities, facility)) return 'There is no such house.';
  if (transportation !== (Number(city) > 0 ? 1 : -1)) return 'Transportation and city differ.';
  if (!isDate(dates?.startDate) || !isDate(dates?.endDate)) return 'The dates cannot be read.';
  return undefined;
}
