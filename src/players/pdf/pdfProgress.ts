/*
 * Turns a visit to a document into the report that is sent, and turns stored reports back into the
 * page to open and the pages already read. Both ways start from the naming that getPdfName takes
 * out of the unit's window parameters. For reading, the server's answer and the device's latest
 * report are brought into one shape, and resume decides between them. Page lists are counted from
 * 0, but the last page shown and the page to start on are counted from 1.
 */
import dayjs from 'dayjs';
import { editionConfig } from '@/core/edition';
import { unitCompletetionTypes } from '@/core/enumerations';
import { store } from '@/core/store';
import { millisecondsToHHMMSS } from '@/core/text';
import { pdfCourseData } from '@/net/courseData';
import { objectivesOf, pagesIn, type PdfData } from '@/net/pdfDataText';
import { pageNumber, pagesCalled, percentRead, referenceIn } from '@/net/pdfPages';
import type { PdfPages, PdfPutParams, PlayUrl, UnitRecord } from '@/net/records';
import { latestPdfProgress } from '@/net/progressQueue';

interface PdfName extends Omit<PdfPages, 'totalPageNumber'> {
  interactionId: string;
}

export function getPdfName(playUrl?: PlayUrl): PdfName {
  // The key must open the text or follow a comma, so a longer key with the same ending doesn't
  // match. A missing key gives an empty string.
  const valueOf = (key: string) =>
    new RegExp(`(?:^|,)\\s*${key}=([^=,]*)`).exec(playUrl?.windowParams ?? '')?.[1] ?? '';
  const name = valueOf('aiccSystemId');
  // "EC_7_0_" has "0" as its third part, so its references count from 1. "EC_7_1_" and an empty
  // name count from 0.
  const pageNumberStartsOn = name.split('_')[2] === '0' ? 1 : 0;
  return { name, pageNumberStartsOn, interactionId: valueOf('interactionId') };
}

interface Stored {
  location: number;
  score: number;
  /** Counted from 0. */
  pages: number[];
}

/**
 * Without a location there is no record, whatever score or pages came along. A missing score
 * becomes NaN, and then isAhead is false.
 */
const readStored = (
  name: PdfName,
  location: string | undefined,
  score: string | undefined,
  pages: readonly string[],
): Stored | undefined =>
  location
    ? {
        location: pageNumber(location, name.name),
        score: Number.parseInt(score ?? '', 10),
        pages: pagesCalled(name, pages),
      }
    : undefined;

/** Whether the server knows of a later place than the report that it doesn't have yet. */
const isAhead = (server: Stored, own: Stored): boolean =>
  (own.location < server.location && own.score < server.score) ||
  (own.location > server.location && own.score === server.score);

/** Without the server's word all that the device remembers counts, else only what is news to it. */
export function resume(
  name: PdfName,
  server: PdfData | undefined,
  own: ReturnType<typeof latestPdfProgress>,
) {
  const { LESSON_LOCATION, SCORE } = server?.core ?? {};
  const there = readStored(name, LESSON_LOCATION, SCORE, pagesIn(server?.objectives_status));
  const { core, objectives_status } = own?.data ?? {};
  const news = own?.isPending ? own.ownPages : [];
  // A delivered report adds no pages once the server has answered, so pages that were reset there
  // don't come back.
  const pages = server ? news : pagesIn(objectives_status);
  const here = readStored(name, core?.lesson_location, core?.score, pages);
  // Place 7 with score 60 on the server beats a pending 5 with 40, and 5 with 60 beats a pending 7
  // with 60.
  const isNews = here && own?.isPending && !(there && isAhead(there, here));
  const chosen = isNews || !server ? here : there;
  // Place 5 opens page 5 where references count from 1, and place 2 opens page 3 where they count
  // from 0.
  const location = chosen?.location || 0;
  return {
    readedArray: [...new Set([...(here?.pages ?? []), ...(there?.pages ?? [])])],
    startPage: location > 0 ? location + 1 - name.pageNumberStartsOn : 1,
  };
}

/** Where the user stopped on this device. */
export const readOwnProgress = ({ unitID, playUrl }: UnitRecord) =>
  resume(getPdfName(playUrl), undefined, latestPdfProgress(unitID));

/** Where the user stopped, here or on another device. */
export async function readProgress({ unitID, course, playUrl }: UnitRecord) {
  const name = getPdfName(playUrl);
  // Taken before the request: a report still pending now may be delivered while the answer is
  // under way, and would then no longer pass for news.
  const before = latestPdfProgress(unitID);
  const stored = await pdfCourseData
    .setCourseDataGetParam(
      unitID,
      name.interactionId,
      course?.courseType,
      store.getState().loginInfo.data?.userID ?? 0,
      editionConfig.appCode,
    )
    .catch(() => undefined);
  // What arrived meanwhile may be missing in the answer.
  const own = before?.isPending ? before : latestPdfProgress(unitID);
  return resume(name, stored?.parsed_aicc_data, own);
}

export interface Visit {
  totalPageNumber: number;
  /** The last one shown, counted from 1. */
  lastPage: number;
  /** Counted from 0, oldest first. */
  readedArray: readonly number[];
  /** Those of them that no report has told of yet. */
  newPages: readonly number[];
  /** Seconds. */
  timeSpended: number;
}

export function progressReport(
  unit: UnitRecord,
  { totalPageNumber, lastPage, readedArray, newPages, timeSpended }: Visit,
) {
  const { playUrl, activity, completionStatus, score } = unit;
  // Compares counts, not the rounded percentage, so readedArray must hold no page twice. A unit
  // once completed stays completed.
  const isCompleted =
    completionStatus === unitCompletetionTypes.completed || readedArray.length === totalPageNumber;
  const { interactionId, ...naming } = getPdfName(playUrl);
  const reference = (page: number) => referenceIn(naming, page);
  const data: PdfPutParams = {
    core: {
      lesson_status: isCompleted ? 'C' : 'I',
      lesson_location: reference(lastPage - 1),
      score: String(Math.max(percentRead(readedArray, totalPageNumber), Math.trunc(score ?? 0))),
      time: millisecondsToHHMMSS(timeSpended * 1000),
    },
    core_lesson: { date: dayjs().locale('en').format('DD.MM.YYYY HH:mm:ss') },
    objectives_status: objectivesOf(readedArray.map(reference)),
    ActivityID: activity,
  };
  const document: PdfPages = { ...naming, totalPageNumber };
  return { interactionId, data, document, ownPages: newPages.map(reference) };
}
