import type { PdfReport, Report, Told } from '@/core/store/progressReports';
import { millisecondsToHHMMSS } from '@/core/text';
import { numberIn } from './courseDataText';
import { objectivesOf, pagesIn } from './pdfDataText';
import { pagesCalled, percentRead, referenceIn } from './pdfPages';

const secondsOf = (time: string): number => {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map((part) => numberIn(part));
  return hours * 3600 + minutes * 60 + seconds;
};

export const told = (status = '', location = '', score = '', time = '', date = ''): Told => ({
  status: status.trim(),
  location: location.trim(),
  score: numberIn(score),
  seconds: secondsOf(time),
  date: date.trim(),
});

export function toldBy(report: Report): Told {
  if (!report.isPdf) {
    const { lessonStatus, lessonLocation, score, time, date } = report.data;
    return told(lessonStatus, lessonLocation, score, time, date);
  }
  const { core, core_lesson } = report.data;
  return told(core.lesson_status, core.lesson_location, core.score, core.time, core_lesson.date);
}

function saying(report: Report, { status, location, score, seconds }: Told): Report {
  const time = millisecondsToHHMMSS(seconds * 1000);
  if (report.isPdf) {
    const core = { lesson_status: status, lesson_location: location, score: String(score), time };
    return { ...report, data: { ...report.data, core } };
  }
  const data = {
    lessonStatus: `${status}\r\n`,
    lessonLocation: `${location}\r\n`,
    score: `${score}\r\n`,
    time: `${time}\r\n`,
    date: report.data.date,
  };
  return { ...report, data };
}

/** The server adds the times up: what a replaced report told of must not be lost, nor told twice. */
export function withTime(report: Report, change: number): Report {
  const own = toldBy(report);
  return saying(report, { ...own, seconds: Math.max(0, own.seconds + change) });
}

/** A video may have been replaced by a shorter one: then the old place says nothing. */
function furthest(report: Report, own: string, known: string): string {
  const within = report.isPdf ? 0 : (report.furthestWithin ?? 0);
  const before = Number.parseFloat(known);
  return before < within && before > Number(own) ? known : own;
}

/** Whoever watches or reads again loses nothing that they had reached. */
export function neverLower(report: Report, known: Told): Report {
  const own = toldBy(report);
  return saying(report, {
    ...own,
    status: known.status === 'C' ? 'C' : own.status,
    score: Math.max(own.score, known.score),
    location: furthest(report, own.location, known.location),
  });
}

const joined = (...lists: (readonly string[])[]): string[] => [...new Set(lists.flat())];
const withPages = (report: PdfReport, pages: readonly string[]): PdfReport => ({
  ...report,
  data: { ...report.data, objectives_status: objectivesOf(pages) },
});

/** A report takes the place of one that hasn't arrived. */
export function withOwnOf(report: Report, before: Report): Report {
  if (report.isPdf && before.isPdf) {
    const pagesOf = ({ data }: PdfReport) => pagesIn(data.objectives_status);
    const ownPages = joined(before.ownPages, report.ownPages);
    return { ...withPages(report, joined(pagesOf(before), pagesOf(report))), ownPages };
  }
  if (report.isPdf || before.isPdf) return report;
  return { ...report, ownScore: Math.max(before.ownScore, report.ownScore) };
}

/**
 * What the server has counts, and what was reached here since: what this device remembers beyond
 * that may have been reset, so that the training is repeated.
 */
function reachedWith(report: Report, stored: Told): Report {
  const own = toldBy(report);
  if (!report.isPdf) {
    const score = Math.trunc(report.ownScore);
    return saying(report, { ...own, score, status: score === 100 ? 'C' : 'I' });
  }
  const references = joined(stored.pages ?? [], report.ownPages);
  const { document } = report;
  const { totalPageNumber } = document;
  const pages = pagesCalled(document, references).filter((page) => page < totalPageNumber);
  const isWhole = totalPageNumber > 0 && pages.length === totalPageNumber;
  return saying(
    withPages(
      report,
      pages.map((page) => referenceIn(document, page)),
    ),
    { ...own, status: isWhole ? 'C' : 'I', score: percentRead(pages, totalPageNumber) },
  );
}

/** Two reports may fall into the same second: the date alone doesn't tell. */
const hasArrived = (stored: Told, sent: Told): boolean =>
  sent.date !== '' &&
  stored.date === sent.date &&
  stored.location === sent.location &&
  stored.score >= sent.score;

/** "DD.MM.YYYY HH:mm:ss" in an order that can be compared. */
const sortable = (date: string): string =>
  date.replace(/^(\d+)\.(\d+)\.(\d+)/, (_, day, month, year) => `${year}.${month}.${day}`);

/** Another device may have been used while this report waited. */
function withOtherDevice(report: Report, stored: Told): Report {
  const own = toldBy(report);
  // The furthest place is the furthest, whenever it was reached.
  const goesOnThere =
    sortable(own.date) < sortable(stored.date) && (report.isPdf || !report.furthestWithin);
  return goesOnThere ? saying(report, { ...own, location: stored.location }) : report;
}

/** What is left to tell a server that may have got some of it, though its answer was lost. */
export function leftToTell(report: Report, stored: Told): Report {
  if (hasArrived(stored, toldBy(report))) return { ...report, is_UpdatedData: false };
  const { unanswered = [], ...rest } = report;
  const arrived = unanswered.find((sent) => hasArrived(stored, sent));
  const left = withTime(rest as Report, -(arrived?.seconds ?? 0));
  return withOtherDevice(neverLower(reachedWith(left, stored), stored), stored);
}
