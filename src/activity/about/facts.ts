/*
 * Turns an activity's raw fields into short texts for the about tab: a duration, rows of unit
 * counts and tags. Missing and zero values are dropped, so an empty result means there is nothing
 * to show.
 */
import type { LanguageKey } from '@/core/language';
import { language } from '@/core/language';
import { getImproveTag } from '@/core/rules/switches';
import { getTextFromMinute } from '@/core/text';
import type { ActivityRecord } from '@/net/records';

/** "2 day 1 h 30 min" */
export function durationText(days?: number, minutes?: number): string {
  // Days and minutes are not converted into each other: 2 and 90 give "2 day 1 h 30 min", while 0
  // and 90 give just "1 h 30 min".
  const parts = [
    days && days > 0 && `${days} ${language.day}`,
    minutes && minutes > 0 && getTextFromMinute(minutes).trim(),
  ];
  return parts.filter(Boolean).join(' ');
}

/**
 * The order here is the order of the rows, with the total first.
 */
const counts = [
  ['unitCount', 'content'],
  ['interactiveUnitCount', 'eLearning'],
  ['examUnitCount', 'exam'],
  ['taskUnitCount', 'task'],
  ['classUnitCount', 'inClass'],
  ['fileUnitCount', 'folder'],
  ['videoUnitCount', 'video'],
  ['podcastUnitCount', 'podcast'],
  ['applicationUnitCount', 'applicationUnit'],
  ['virtualClassUnitCount', 'virtualClass'],
] as const satisfies [keyof ActivityRecord, LanguageKey][];

/** How many units there are, of all kinds and of each. */
export const unitCounts = (activity: ActivityRecord): { name: string; count: number }[] =>
  (activity.unitCount ?? 0) > 0
    ? counts.flatMap(([field, key]) => {
        // An empty array adds nothing in flatMap, so a count of zero or a missing one leaves no
        // row.
        const count = activity[field];
        return count ? { name: language[key], count } : [];
      })
    : [];

/**
 * A condition that fails leaves undefined, false or 0 in the list, and the filter keeps only the
 * strings.
 */
export function tagsOf(activity: ActivityRecord): string[] {
  const { isNew, surveys, learningPlan, isMandatory } = activity;
  return [
    isNew && language.tagNew,
    surveys?.length && language.tagSurvey,
    learningPlan && getImproveTag(),
    isMandatory && language.tagMust,
  ].filter((tag) => typeof tag === 'string');
}
