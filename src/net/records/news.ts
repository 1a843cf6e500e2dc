import { flag, needed, number, record, text, title, within, type RecordOf } from '../schema';

export const notification = record({
  /** By which it is marked as seen, and its tap reported. */
  pushUniqueID: needed(text),
  isSeen: flag,
  pushID: number,
  /** 0 to 18. */
  pushType: number,
  sentDate: text,
  notificationText: text,
  groupName: text,
  activityID: number,
  surveyID: number,
  courseID: number,
  socialGroupID: number,
  groupID: number,
  groupTitle: text,
});
export type NotificationRecord = RecordOf<typeof notification>;

const announcement = {
  id: needed(number),
  title: text,
  startDate: text,
  endDate: text,
  /** HTML. */
  body: text,
  canBeApproved: flag,
  notContinueWithoutApprove: flag,
  approved: flag,
  /** Shown when this activity is opened. */
  activityID: number,
};
export const activityAnnouncement = record(announcement);
export type AnnouncementRecord = RecordOf<typeof activityAnnouncement>;
export const listedAnnouncement = record({ ...announcement, title });

const compulsoryAnnouncement = record({
  annID: needed(number),
  name: text,
  startDate: text,
  endDate: text,
  /** HTML. */
  message: text,
  mustApprove: flag,
  mustReadBeforeClose: flag,
});
/** Waits in the server's queue until it is confirmed. */
export type CompulsoryAnnouncementItem = RecordOf<typeof compulsoryAnnouncement>;
export const queued = record({ parameters: needed(within(compulsoryAnnouncement)) });

/** A text of the company's own. */
export const textTemplate = record({ id: needed(number), text: title });
export type TextTemplate = RecordOf<typeof textTemplate>;
