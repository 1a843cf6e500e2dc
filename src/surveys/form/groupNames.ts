import { language } from '@/core/language';
import type { SurveyQuestion } from '../records';

const unnamed = 'emptyGroupNameWillBeShownAsOther';
const marker = new RegExp(`${unnamed} \\d+`);

export const isUnnamed = (name: string): boolean => marker.test(name);

/** Questions without a group between named ones form groups too: each run gets a name of its own. */
export function nameGroups(questions: SurveyQuestion[]): SurveyQuestion[] {
  if (!questions.some(({ groupName }) => groupName)) return questions;
  let before = '';
  return questions.map((question, place) => {
    const ownName = isUnnamed(before) ? before : `${unnamed} ${place}`;
    before = question.groupName || ownName;
    return { ...question, groupName: before };
  });
}

/** A group's title as the user reads it. */
export const titleText = (title: string): string => title.replace(marker, () => language.other);

export const groupNamesOf = (questions: readonly SurveyQuestion[]): string[] => [
  ...new Set(questions.map(({ groupName }) => groupName).filter(Boolean)),
];
