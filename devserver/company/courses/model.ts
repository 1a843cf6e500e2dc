import type { Attempt } from '../../exams/attempts';
import type { Paper } from '../../exams/paper';
import type { ActivityRecord, AttachmentRecord, UnitRecord } from '../../../src/net/records';

/** What somebody has reached in a unit. */
export type Progress = Pick<UnitRecord, 'completionStatus' | 'successStatus' | 'score'> & {
  /** The numbers of the sessions that they came to. */
  attended?: number[];
  /** Seconds. */
  timeSpent?: number;
  /** When it was completed, if that was since the servers started. */
  completedOn?: string;
  /** Where somebody stopped, and what else the content keeps about it. */
  bookmark?: { location: string; notes: string };
  /** Goes with the rest when the exam may be taken again. */
  attempt?: Attempt;
};

/** How a document is, and how it wants to be read. */
export interface Reading {
  pages: number;
  /** Each 200 kB. */
  hasPictures?: boolean;
  /** Its pages can be read in any order. */
  isFree?: boolean;
  /** What each page takes, in seconds. */
  seconds?: number;
  /** What some pages take: "page-1:4,page-3:6". */
  times?: string;
  /** Counted from 1. */
  damagedPage?: number;
  /** Its fonts aren't in the file. */
  isJapanese?: boolean;
  /** The first page is reported as page 0. */
  fromZero?: boolean;
}

/** What a task asks for. */
export interface Assignment {
  /** HTML. */
  description: string;
  /** With addresses below the company's. */
  files?: AttachmentRecord[];
  /** What everybody has handed in when the servers start. */
  answer?: string;
}

export interface Unit {
  /** What everybody gets; progress, locks, sessions and addresses depend on who asks and when. */
  record: UnitRecord;
  /** Opens when the unit before it is completed. */
  waits?: boolean;
  /** Where an application is; other content has its address from its kind. */
  address?: string;
  /** How the video service hands a video out; as a file when left out. */
  delivery?: 'stream' | 'page' | 'moved file';
  /** For documents. */
  reading?: Reading;
  /** For exams; without one it asks the usual questions. */
  paper?: Paper;
  /** For tasks. */
  assignment?: Assignment;
  /** What everybody has reached when the servers start. */
  atStart?: Progress;
}
export interface Folder {
  title: string;
  content: Entry[];
}
export type Entry = Unit | Folder;

export interface Activity {
  /** Activities of type 0 are never registered to without asking the user. */
  record: ActivityRecord & { objectID: number; type: number };
  content: Entry[];
  /**
   * How people get in: by themselves, when an administrator agrees, by themselves but only from a
   * learning path, or not by asking.
   */
  entry: 'open' | 'approval' | 'path' | 'assigned';
  /** How everybody stands to it when the servers start. */
  atStart: 'none' | 'waiting' | 'registered';
  /** Whoever registers gets into this one: the next date of a course in the catalogue. */
  dated?: number;
  /** Asked when the activity is completed. */
  surveyID?: number;
  /** With addresses below the company's, or whole ones. */
  resources: AttachmentRecord[];
}

export const unitsIn = (content: Entry[]): Unit[] =>
  content.flatMap((entry) => ('record' in entry ? [entry] : unitsIn(entry.content)));
