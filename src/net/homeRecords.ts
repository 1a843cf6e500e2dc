/*
 * Reduces home records to those that can be shown, by giving recordsOf a test for each kind. Lists
 * inside a record are reduced too, on a copy of that record. The rule for items also decides which
 * links remain, as wholeLinks builds on wholeLists and that on wholeItems.
 */
import type {
  LearningPathRecord,
  LearningPathSummary,
  ObjectListItem,
  ObjectListRecord,
  ShowcaseAnnouncement,
  UpcomingSessionEntry,
} from './records';
import { isNamed, isReadable, recordsOf } from './recordsOf';

type List<T> = readonly T[] | null | undefined;

export const wholeBanners = (banners: List<ShowcaseAnnouncement>) =>
  recordsOf(banners, ({ bannerUrl, foreword, body }) => {
    // Empty values are set aside first, so one text is enough, but a value of another type spoils
    // the banner: a foreword 'Hi' with body null stays, with body {} it goes.
    const texts = [bannerUrl, foreword, body].filter(Boolean);
    return texts.length > 0 && texts.every((text) => typeof text === 'string');
  });
export const wholeSessions = (sessions: List<UpcomingSessionEntry>) =>
  recordsOf(sessions, ({ ActivityID, UnitName }) => isNamed(ActivityID, UnitName));
export const wholePaths = (paths: List<LearningPathSummary>) =>
  recordsOf(paths, ({ ID, Title }) => isNamed(ID, Title));
export const wholePath = (path: LearningPathRecord): LearningPathRecord => ({
  ...path,
  Courses: recordsOf(path.Courses, ({ Id, Title }) => isReadable(Id, Title)).map((course) => ({
    ...course,
    Activities: recordsOf(course.Activities, ({ ID, Name }) => isReadable(ID, Name)),
  })),
});
export const wholeItems = (items: List<ObjectListItem>) =>
  recordsOf(items, ({ id, referenceID, title }) => isNamed(id ?? referenceID, title));
export const wholeLists = (lists: List<ObjectListRecord>) =>
  recordsOf(lists, ({ id, title }) => isReadable(id, title)).map((list) => ({
    ...list,
    objectItems: wholeItems(list.objectItems),
  }));
/** A link is the first item of a list of its own. */
export const wholeLinks = (lists: List<ObjectListRecord>) =>
  wholeLists(lists).filter(({ objectItems }) => objectItems.length > 0);
