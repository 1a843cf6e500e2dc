/*
 * Checks the rules of the PDF reader without drawing anything: how long a page must be shown,
 * which pages may be opened, where reading goes on, and what a report says. Small builders make
 * settings, server answers and device reports, so that each table row holds just the values that
 * matter. References such as "EC_7_0_5" carry the page number after the document's name, and the
 * third part of the name decides whether they count from 0 or from 1.
 */
import { unitCompletetionTypes } from '@/core/enumerations';
import { objectivesOf, pdfDataText } from '@/net/pdfDataText';
import { percentRead } from '@/net/pdfPages';
import type { UnitRecord } from '@/net/records';
import { canOpen, getNewStatesNavigationButtonVisiblity, pageItems } from './pageItems';
import { getPdfName, progressReport, resume } from './pdfProgress';
import { setPdfSettingVariables, timeOfPage, usualSettings } from './readingSettings';

const one = (name: string, value: string) => setPdfSettingVariables([{ name, value }]);

// An empty text, "0" and a word all come to 0 milliseconds, which gives way to the usual 2000.
test.each([
  ['', 2000],
  ['0', 2000],
  ['soon', 2000],
  ['3', 3000],
  ['1.5', 1500],
])('a page takes %j seconds: %d ms', (value, time) =>
  expect(timeOfPage(1, one('pageTimeoutTrashold', value))).toBe(time),
);

test('pages can have times of their own, and documents can be free', () => {
  // Page 3 takes the first of its two entries, 10 seconds. The 0 of page 4 falls back to the usual
  // time, and "x" becomes NaN, which equals no page.
  const settings = one('timeOutTrasholdArr', 'page-3:10,page-4:0,page-x:9,page-3:7');
  expect([1, 3, 4].map((page) => timeOfPage(page, settings))).toEqual([2000, 10_000, 2000]);
  // A blank value must add no entry, though splitting it at commas would give one.
  expect(one('timeOutTrasholdArr', ' ').timeOutTrasholdArr).toEqual([]);
  expect(one('navigationEnable', '1').navigationEnabled).toBe(true);
  expect(one('navigationEnable', 'true').navigationEnabled).toBe(false);
});

describe('of four pages with two read', () => {
  const reading = {
    activePage: 2,
    totalPageNumber: 4,
    readedArray: [0, 1],
    settings: usualSettings,
  };
  const openPages = (settings: typeof usualSettings | null) => {
    const list = pageItems({ ...reading, settings });
    // Besides the four real pages it tries both neighbours of the range, a fraction and NaN, none
    // of which may open.
    return [0, 1, 2, 3, 4, 5, 1.5, NaN].filter((page) => canOpen(page, 4, list));
  };
  // Gives the back and next arrows for a page, with the same two pages read.
  const arrows = (activePage: number, settings = usualSettings) => {
    const shown = { ...reading, activePage, settings };
    const { hasBack, hasNext } = getNewStatesNavigationButtonVisiblity(shown, pageItems(shown));
    return [hasBack, hasNext];
  };

  test('the one after the last read is open', () => {
    expect(openPages(usualSettings)).toEqual([1, 2, 3]);
    // Page 3 is open but unread, so it has no next arrow until it counts as read.
    expect([1, 2, 3, 4].map((page) => arrows(page))).toEqual([
      [false, true],
      [true, true],
      [true, false],
      [true, false],
    ]);
  });
  test('all are open in a free document, or where nobody could tell', () => {
    expect(openPages({ ...usualSettings, navigationEnabled: true })).toEqual([1, 2, 3, 4]);
    expect(openPages(null)).toEqual([1, 2, 3, 4]);
    expect(pageItems({ ...reading, settings: null })).toEqual([]);
  });
  // One page of 200 is 0.5 percent and gives 1; 199 are 99.5 percent and give 100. A score of 100
  // therefore doesn't prove that every page was read.
  test('of 200 pages the last may round to the whole', () =>
    expect([percentRead([0], 200), percentRead(Array(199).fill(0), 200)]).toEqual([1, 100]));
});

const playUrl = (system: string) => ({
  playUrl: 'https://a.test/x',
  windowParams: `aiccSystemId=${system},interactionId=7-1`,
});

const stored = (place: string, score: number, pages: string[] = []) => ({
  core: { LESSON_LOCATION: place, SCORE: String(score) },
  objectives_status: objectivesOf(pages),
});
/**
 * The same pages stand in the whole report and among the report's own pages, so a test can tell by
 * isPending alone which of the two lists counted.
 */
const own = (place: string, score: number, pages: string[] = [], isPending = true) => ({
  isPending,
  ownPages: pages,
  data: {
    core: { lesson_status: 'I', lesson_location: place, score: String(score), time: '00:00:01' },
    core_lesson: { date: '' },
    objectives_status: objectivesOf(pages),
  },
});

describe('the place to go on', () => {
  const name = getPdfName(playUrl('EC_7_0_'));
  // The rows with both sides differ in place, score and whether the report is pending. With equal
  // places and 80 against 60 the server isn't ahead, but both lead to page 7. An empty answer is
  // still an answer, so it leads to page 1.
  test.each([
    ['nothing stored', undefined, undefined, 1],
    ['an empty place', stored('', 0), undefined, 1],
    ['the server’s', stored('EC_7_0_5', 60), undefined, 5],
    ['the server’s, further on', stored('EC_7_0_7', 60), own('EC_7_0_5', 40), 7],
    ['the server’s, with as much read', stored('EC_7_0_5', 60), own('EC_7_0_7', 60), 5],
    ['the device’s', stored('EC_7_0_7', 80), own('EC_7_0_7', 60), 7],
    ['the device’s, further on', stored('EC_7_0_2', 20), own('EC_7_0_7', 60), 7],
    [
      'the server’s, which has the report',
      stored('EC_7_0_2', 20),
      own('EC_7_0_7', 60, [], false),
      2,
    ],
    ['the device’s, when nobody answers', undefined, own('EC_7_0_7', 60, [], false), 7],
    ['the first page, when all was reset', {}, own('EC_7_0_7', 60, [], false), 1],
  ])('%s', (_, server, device, page) => expect(resume(name, server, device).startPage).toBe(page));

  const there = stored('EC_7_0_3', 50, ['EC_7_0_1', 'EC_7_0_3']);
  test.each([
    ['on either device', there, true, [1, 0, 2]],
    ['by the server’s word, which may have been reset', there, false, [0, 2]],
    ['when all was reset', {}, false, []],
    ['as the device remembers when nobody answers', undefined, false, [1, 0]],
  ])('pages read %s', (_, server, isPending, pages) => {
    // The device's pages 2 and 1 become 1 and 0 and come first; the server then adds just 2, as it
    // shares 0.
    const here = own('EC_7_0_2', 50, ['EC_7_0_2', 'EC_7_0_1'], isPending);
    expect(resume(name, server, here).readedArray).toEqual(pages);
  });

  // Place 2 opens page 3 in each row, because none of these names has "0" as its third part.
  test.each([
    ['EC_7_1_', 'EC_7_1_2', 3],
    // Its last digit is no part of the number.
    ['EC_7_1', 'EC_7_12', 3],
    ['', 'EC_7_0_2', 3],
  ])('pages of %j are counted from 0', (system, reference, page) =>
    expect(resume(getPdfName(playUrl(system)), stored(reference, 0), undefined).startPage).toBe(
      page,
    ),
  );
});

test.each([
  ['EC_7_0_', [0, 1, 2], 3, 'C', 'EC_7_0_3', 100, ['EC_7_0_1', 'EC_7_0_2', 'EC_7_0_3']],
  ['EC_7_1_', [1, 0], 3, 'I', 'EC_7_1_2', 67, ['EC_7_1_1', 'EC_7_1_0']],
])(
  'the report on a document called %s',
  (system, readedArray, lastPage, status, place, score, pages) => {
    // The report takes its date from the clock, so the clock is held still. Month 11 is December,
    // as months count from 0.
    jest.useFakeTimers({ now: new Date(2026, 11, 20, 13, 5, 9) });
    const unit = { unitID: 7, activity: 3, playUrl: playUrl(system) } as UnitRecord;
    const visit = { totalPageNumber: 3, lastPage, readedArray, newPages: [], timeSpended: 65 };
    const text = pdfDataText(progressReport(unit, visit).data);
    jest.useRealTimers();
    expect(text).toBe(
      `[core]\nlesson_status=${status}\nlesson_location=${place}\nscore=${score}\ntime=00:01:05\n` +
        '[core_lesson]\n\ndate=20.12.2026 13:05:09\n[objectives_status]\n' +
        pages.map((page, k) => `J_ID.${k}=${page}\nJ_Status.${k}=c\nJ_Score.${k}=0\n`).join(''),
    );
  },
);

// One page of five would give 20 percent and an unfinished unit; the stored score and status must
// win over both.
test('who was through stays so, although the server can’t tell which pages it were', () => {
  const unit = {
    ...{ unitID: 7, activity: 3, playUrl: playUrl('EC_7_0_'), score: 100 },
    completionStatus: unitCompletetionTypes.completed,
  } as UnitRecord;
  const visit = {
    totalPageNumber: 5,
    lastPage: 1,
    readedArray: [0],
    newPages: [0],
    timeSpended: 5,
  };
  expect(progressReport(unit, visit).data.core).toMatchObject({ lesson_status: 'C', score: '100' });
});
