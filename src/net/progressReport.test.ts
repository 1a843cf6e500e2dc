import { asLines } from './courseDataText';
import { leftToTell, neverLower, told, toldBy, type Report } from './progressReport';

type Values = [status: string, location: string, score: string, time: string, date: string];

const video = ([lessonStatus, lessonLocation, score, time, date]: Values): Report => ({
  ...{ unitId: 1, interactionId: '1', userId: 1, appCode: 4, is_UpdatedData: true },
  data: asLines({ lessonStatus, lessonLocation, score, time, date }),
});
const pdf = ([lesson_status, lesson_location, score, time, date]: Values): Report => ({
  ...{ unitId: 1, interactionId: '1', userId: 1, appCode: 4, is_UpdatedData: true, isPdf: true },
  data: {
    core: { lesson_status, lesson_location, score, time },
    core_lesson: { date },
    objectives_status: {},
  },
});
const finished = told('C', '99', '100', '00:01:00', 'monday');

test.each([
  ['video', video],
  ['document', pdf],
])('a %s that is opened again stays finished, and goes on from the new place', (_, make) => {
  const again = neverLower(make(['I', '11', '11', '00:00:11', 'tuesday']), finished);
  expect(toldBy(again)).toEqual(told('C', '11', '100', '00:00:11', 'tuesday'));
});

test.each([
  ['goes on at the furthest', 300, '99'],
  ['not beyond a video that has become shorter', 50, '11'],
])('who may not seek ahead %s', (_, furthestWithin, location) => {
  const report = { ...video(['I', '11', '11', '00:00:11', 'tuesday']), furthestWithin } as Report;
  expect(toldBy(neverLower(report, finished)).location).toBe(location);
});

test.each([
  ['has it all', told('I', '40', '40', '', 'tuesday'), false, 35],
  ['has the part before', told('I', '20', '20', '', 'monday'), true, 15],
  ['has another one of the same second', told('I', '19', '20', '', 'monday'), true, 35],
  ['has none of it', told(), true, 35],
])('a server that %s', (_, stored, isPending, seconds) => {
  const unanswered = [told('I', '20', '20', '00:00:20', 'monday')];
  const report = { ...video(['I', '40', '40', '00:00:35', 'tuesday']), unanswered };
  const left = leftToTell(report, stored);
  expect([left.is_UpdatedData, toldBy(left).seconds]).toEqual([isPending, seconds]);
});
