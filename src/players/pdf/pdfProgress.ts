import dayjs from 'dayjs';
import { editionConfig } from '@/core/edition';
import { unitCompletetionTypes } from '@/core/enumerations';
import { store } from '@/core/store';
import { millisecondsToHHMMSS } from '@/core/text';
import { pdfCourseData } from '@/net/courseData';
import { objectivesOf, pagesIn, type PdfData, type PdfPutParams } from '@/net/pdfDataText';
import { latestPdfProgress } from '@/net/progressQueue';
import type { PlayUrl, UnitRecord } from '@/net/records';
import { percentRead } from './pageItems';

/** How the pages of a document are called in its progress. */
interface PdfName {
  /** Stands before the number of a page. */
  name: string;
  /** The number of the first page. */
  pageNumberStartsOn: 0 | 1;
  interactionId: string;
}

export function getPdfName(playUrl?: PlayUrl): PdfName {
  const valueOf = (key: string) =>
    new RegExp(`(?:^|,)\\s*${key}=([^=,]*)`).exec(playUrl?.windowParams ?? '')?.[1] ?? '';
  const name = valueOf('aiccSystemId');
  const pageNumberStartsOn = name.split('_')[2] === '0' ? 1 : 0;
  return { name, pageNumberStartsOn, interactionId: valueOf('interactionId') };
}

/** The name may end with a digit of its own, so it goes first. */
function pageNumber(reference: string | undefined, name: string): number {
  const isOwn = name !== '' && reference?.startsWith(name);
  return Number.parseInt(
    (isOwn ? reference?.slice(name.length) : reference?.split('_').pop()) ?? '',
    10,
  );
}

interface Stored {
  location: number;
  score: number;
  /** Counted from 0. */
  pages: number[];
}

const readStored = (
  { name, pageNumberStartsOn }: PdfName,
  location: string | undefined,
  score: string | undefined,
  objectives: PdfData[string],
): Stored | undefined =>
  location
    ? {
        location: pageNumber(location, name),
        score: Number.parseInt(score ?? '', 10),
        pages: pagesIn(objectives)
          .map((reference) => pageNumber(reference, name) - pageNumberStartsOn)
          .filter((page) => page >= 0),
      }
    : undefined;

/** Whether the server knows of a later place than the report that it doesn't have yet. */
const isAhead = (server: Stored, own: Stored): boolean =>
  (own.location < server.location && own.score < server.score) ||
  (own.location > server.location && own.score === server.score);

export function resume(
  name: PdfName,
  server: PdfData | undefined,
  own: { data: PdfPutParams; isPending: boolean } | undefined,
) {
  const { LESSON_LOCATION, SCORE } = server?.core ?? {};
  const there = readStored(name, LESSON_LOCATION, SCORE, server?.objectives_status);
  const { core, objectives_status } = own?.data ?? {};
  const here = readStored(name, core?.lesson_location, core?.score, objectives_status);
  const chosen = here && own?.isPending && !(there && isAhead(there, here)) ? here : there;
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
  const stored = await pdfCourseData
    .setCourseDataGetParam(
      unitID,
      name.interactionId,
      course?.courseType,
      store.getState().loginInfo.data?.userID ?? 0,
      editionConfig.appCode,
    )
    .catch(() => undefined);
  return resume(name, stored?.parsed_aicc_data, latestPdfProgress(unitID));
}

export interface Visit {
  totalPageNumber: number;
  /** The last one shown, counted from 1. */
  lastPage: number;
  /** Counted from 0, oldest first. */
  readedArray: readonly number[];
  /** Seconds. */
  timeSpended: number;
}

export function progressReport(
  unit: UnitRecord,
  { totalPageNumber, lastPage, timeSpended, ...visit }: Visit,
): PdfPutParams {
  const { playUrl, activity, completionStatus, score } = unit;
  // Another page of the browser may have told of more.
  const known = [...visit.readedArray, ...readOwnProgress(unit).readedArray];
  const readedArray = [...new Set(known)].filter((page) => page < totalPageNumber);
  const isCompleted =
    completionStatus === unitCompletetionTypes.completed || readedArray.length === totalPageNumber;
  const { name, pageNumberStartsOn } = getPdfName(playUrl);
  const reference = (index: number) => `${name}${index + pageNumberStartsOn}`;
  return {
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
}
