/*
 * Checks the rules for joining a new report with an earlier one or with what the server has,
 * without a server or a store. Two builders make a video and a document report from the same five
 * values, and `toldBy` brings both back to one shape that can be compared with `told`. The tables
 * vary one circumstance at a time: place, date, time, pages or score.
 */
import type { PdfReport, VideoReport } from '@/core/store/progressReports';
import { asLines } from './courseDataText';
import { objectivesOf, pagesIn } from './pdfDataText';
import { leftToTell, neverLower, told, toldBy, withOwnOf, withTime } from './progressReport';

type Values = [status: string, location: string, score: string, time: string, date: string];

/**
 * Each report starts out pending, so a false `is_UpdatedData` afterwards shows that nothing was
 * left to tell.
 */
const shared = {
  ...{ owner: 'me', unitId: 1, interactionId: '1', userId: 1, appCode: 4 },
  ...{ is_UpdatedData: true, keptAt: 0 },
};
/**
 * The whole score counts as earned on this device unless a test sets `ownScore` otherwise.
 */
const video = ([lessonStatus, lessonLocation, score, time, date]: Values): VideoReport => ({
  ...shared,
  data: asLines({ lessonStatus, lessonLocation, score, time, date }),
  ownScore: Number(score),
});
const pdf = ([lesson_status, lesson_location, score, time, date]: Values): PdfReport => ({
  ...shared,
  isPdf: true,
  data: {
    core: { lesson_status, lesson_location, score, time },
    core_lesson: { date },
    objectives_status: {},
  },
  document: { name: 'p_', pageNumberStartsOn: 1, totalPageNumber: 4 },
  ownPages: [],
});
const finished = told('C', '99', '100', '00:01:00', 'monday');

// Status and score are kept from the finished record, while place, time and date come from the new
// report.
test.each([
  ['video', video],
  ['document', pdf],
])('a %s that is opened again stays finished, and goes on from the new place', (_, make) => {
  const again = neverLower(make(['I', '11', '11', '00:00:11', 'tuesday']), finished);
  expect(toldBy(again)).toEqual(told('C', '11', '100', '00:00:11', 'tuesday'));
});

// The known place 99 lies within 300 and is taken over. It lies beyond 50, so the report keeps its
// own 11.
test.each([
  ['goes on at the furthest', 300, '99'],
  ['not beyond a video that has become shorter', 50, '11'],
])('who may not seek ahead %s', (_, furthestWithin, location) => {
  const report = { ...video(['I', '11', '11', '00:00:11', 'tuesday']), furthestWithin };
  expect(toldBy(neverLower(report, finished)).location).toBe(location);
});

// The report's 35 seconds include 20 that were sent without an answer. If the server's record
// matches that attempt, 35 - 20 = 15 are left; place 19 instead of 20 is no match in spite of the
// equal date, so all 35 stay.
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

// Neither the endless place and score nor the NaN seconds added by `withTime` may spoil the new
// values.
test('what isn’t finite is told no more, wherever it was kept', () => {
  const known = told('I', 'Infinity', 'Infinity', 'NaN:NaN:NaN', 'monday');
  const report = { ...video(['I', '11', '11', '00:00:11', 'tuesday']), furthestWithin: 50 };
  const next = toldBy(withTime(neverLower(report, known), known.seconds));
  expect(next).toEqual(told('I', '11', '11', '00:00:11', 'tuesday'));
});

/**
 * As text '30.12.2026' sorts after '21.01.2027', so these two only come out right if they are
 * compared as dates.
 */
const later = '21.01.2027 08:00:00';
const earlier = '30.12.2026 20:00:00';

test.each([
  ['a later place of another device stays', earlier, later, undefined, '70'],
  ['an earlier one doesn’t', later, earlier, undefined, '20'],
  ['who may not seek ahead keeps the furthest', earlier, later, 100, '70'],
])('%s', (_, own, theirs, furthestWithin, location) => {
  const report = { ...video(['I', '20', '20', '00:00:20', own]), furthestWithin };
  expect(toldBy(leftToTell(report, told('I', '70', '70', '', theirs))).location).toBe(location);
});

/** Read here: `own` since the server last heard of it, `known` in all. */
const reading = (own: string[], known: string[], totalPageNumber = 4): PdfReport => {
  // Status and score follow from `known` alone, so a test can see whether they are worked out
  // again from the pages that count.
  const all = known.length === totalPageNumber;
  const read = pdf([all ? 'C' : 'I', 'p_1', all ? '100' : '50', '00:00:20', later]);
  read.data.objectives_status = objectivesOf(known);
  return { ...read, ownPages: own, document: { ...read.document, totalPageNumber } };
};

test('pages that were read on another device stay read', () => {
  const read = ['p_1', 'p_2'];
  const stored = { ...told('I', 'p_3', '50', '', earlier), pages: ['p_2', 'p_3'] };
  const left = leftToTell(reading(read, read), stored) as PdfReport;
  // The server's pages come first, then those of this device that it lacks; p_2 is in both and
  // appears once.
  expect(pagesIn(left.data.objectives_status)).toEqual(['p_2', 'p_3', 'p_1']);
});

const whole = ['p_1', 'p_2', 'p_3', 'p_4'];

// Only the server's pages and those read here since count, not the four known locally. An overlap
// of p_1 to p_3 gives 3 of 4, or 75; with two pages in the document, p_3 and p_4 drop out and p_1
// gives 1 of 2, or 50.
test.each([
  ['halves make a whole', ['p_3', 'p_4'], ['p_1', 'p_2'], 4, 'C', 100],
  ['halves overlap', ['p_2', 'p_3'], ['p_1', 'p_2'], 4, 'I', 75],
  ['what was reset isn’t read by opening it', [], [], 4, 'I', 0],
  ['a page of the repeat', ['p_1'], [], 4, 'I', 25],
  ['pages that the document has lost', ['p_1'], ['p_3', 'p_4'], 2, 'I', 50],
])('a document: %s', (_, own, pages, total, status, score) => {
  const left = leftToTell(reading(own, whole, total), { ...told('I', 'p_1'), pages });
  expect(toldBy(left)).toMatchObject({ status, score });
});

// Merging must keep the own pages of both reports: p_1 and p_3 from here and p_2 and p_4 from the
// server make four of four.
test('what was read offline twice is told together', () => {
  const both = withOwnOf(reading(['p_3'], ['p_3']), reading(['p_1'], ['p_1']));
  const left = leftToTell(both, { ...told(), pages: ['p_2', 'p_4'] });
  expect(toldBy(left).status).toBe('C');
});

// The report says finished with 100, but against a server that was reset only `ownScore` counts: 5
// leaves it unfinished, 100 finishes it. A server that has it finished wins over an own 40.
test.each([
  ['reset, and opened offline', 5, told('I'), 'I', 5],
  ['reset, and watched again', 100, told('I'), 'C', 100],
  ['finished on another device', 40, finished, 'C', 100],
])('a video: %s', (_, ownScore, stored, status, score) => {
  const report = { ...video(['C', '5', '100', '00:00:05', later]), ownScore };
  expect(toldBy(leftToTell(report, stored))).toMatchObject({ status, score });
});
