/** One report of the progress in a video. Each text ends its own line. */
export interface VideoPutParams {
  /** "C" completed, "I" incomplete. */
  lessonStatus: string;
  /** Seconds. */
  lessonLocation: string;
  /** Of 100. */
  score: string;
  /** Since the report before: "HH:MM:SS". */
  time: string;
  /** Local time, "DD.MM.YYYY HH:mm:ss". */
  date: string;
}

/** One report of the progress in a document. */
export interface PdfPutParams {
  core: {
    /** "C" completed, "I" incomplete. */
    lesson_status: string;
    /** The reference of a page. */
    lesson_location: string;
    /** Of 100. */
    score: string;
    /** Since the report before: "HH:MM:SS". */
    time: string;
  };
  /** Local time, "DD.MM.YYYY HH:mm:ss". */
  core_lesson: { date: string };
  /** Three values for each read page: `J_ID.0`, `J_Status.0` and `J_Score.0`. */
  objectives_status: Partial<Record<string, string>>;
  /** The activity's id. */
  ActivityID?: number;
}

/** How the pages of a document are called in its progress. */
export interface PdfPages {
  /** Stands before the number of a page. */
  name: string;
  /** The number of the first page. */
  pageNumberStartsOn: 0 | 1;
  totalPageNumber: number;
}
