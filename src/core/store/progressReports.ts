import type { PdfPages, PdfPutParams, UnitProgressId, VideoPutParams } from '@/net/records';

/** The latest report of a unit. It stays after the server has it. */
interface ReportOf<Data> {
  /** Its `unitID`. */
  unitId: UnitProgressId;
  /** Whose progress it is: nobody else's session sends it. */
  owner: string;
  interactionId: string;
  data: Data;
  courseType?: number;
  userId: number;
  appCode: number;
  /** The server has not answered it yet. */
  is_UpdatedData: boolean;
  /** The server may know of more than this device: it is asked before anything is sent. */
  asksFirst?: boolean;
  /** When the first of the reports in it that the server lacks was made. */
  keptAt: number;
  /** What was sent before without an answer, and whose time this report includes. */
  unanswered?: Told[];
}
export type VideoReport = ReportOf<VideoPutParams> & {
  isPdf?: undefined;
  /** Given where the location is the furthest that the user has got: the video's length. */
  furthestWithin?: number;
  /** The score by what was watched here alone; `data` also has what was known before. */
  ownScore: number;
};
export type PdfReport = ReportOf<PdfPutParams> & {
  isPdf: true;
  document: PdfPages;
  /** Read here since the server last heard of it; `data` also has what was known before. */
  ownPages: readonly string[];
};
export type Report = VideoReport | PdfReport;

/** What a report, or the server, says of a unit. */
export interface Told {
  status: string;
  location: string;
  score: number;
  seconds: number;
  date: string;
  /** Of a document: those that were read. */
  pages?: readonly string[];
}

/** Each user has a report of their own for a unit. */
export const reportKey = ({ owner, unitId }: Pick<Report, 'owner' | 'unitId'>): string =>
  `${owner}/${unitId}`;
