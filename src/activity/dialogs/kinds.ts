import type { DownloadedItem } from '@/core/store/activity';
import type { CompletionRules } from '@/net/activities';
import type { ActivityRecord, UnitRecord } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    cancelRequest: { activityId: number };
    unitOtherActions: {
      unit: UnitRecord;
      /** The course as an object that can be recommended. */
      objectID?: number;
      courseId: number;
      /** The user may still ask for the course. */
      isRequested: boolean;
      /** The user has asked for it. */
      requestForMe: () => void;
    };
    activityCongrats: ActivityRecord;
    activityActions: {
      /** The whole record, or of its certificate alone. */
      activity: Partial<ActivityRecord>;
      objectID?: number;
      userHasFavorited: boolean;
      /** Makes it a favourite or takes that back, and then closes the dialog. */
      func: () => void;
      setDetachVideoCannotBePlayedWhenTheRecordingIsDeleted?: () => void;
    };
    unitDownloadOrDetail: {
      download_func: () => void;
      seeDetail_func: () => void;
      already_dowloaded?: DownloadedItem;
      /** The unit may be downloaded, where the company lets its people do so. */
      DownloadOpen: boolean;
      GoToDetail: boolean;
    };
    contentRating: { answerID: number; func?: () => void };
    accommodationDetails: Pick<ActivityRecord, 'accomodationDetails'>;
    previousScores: { scores: { onDate: string; points: number | string }[] };
    /** `func1` leaves what has failed, `func2` tries it again; both close the dialog. */
    retryError: { func1: () => void; func2: () => void; text?: string };
    yesCancel: {
      header?: string;
      text: string;
      handlePressYes?: () => void;
      handlePressCancel?: () => void;
    };
    completionCriteria: CompletionRules & { isActivityExpired: boolean; isFailed: boolean };
    /** Both close the dialog. */
    noteDelete: { deleteNote: () => void; clearFocusedNote: () => void };
  }
}
