import {
  findUnit,
  getTags,
  hasActivityEnded,
  hasActivityStarted,
  hasUserStarted,
  type CardTag,
} from '@/core/rules';
import type { ActivityRecord, UnitRecord } from '@/net/records';

export function headerTags(activity: ActivityRecord): CardTag[] {
  const { surveyTag, mustTag, improvementTag, newTag } = getTags();
  const { surveys, isMandatory, learningPlan, isNew } = activity;
  if (surveys?.length) return [surveyTag];
  const tags = [];
  if (isMandatory) tags.push(mustTag);
  else if (learningPlan) tags.push(improvementTag);
  if (isNew) tags.push(newTag);
  return tags;
}

export function headerButton(activity: ActivityRecord): 'start' | 'certificate' | undefined {
  const { canRegister, isRegistered, startDate, endDate, completionStatus } = activity;
  if (!canRegister && !isRegistered) return undefined;
  const isOpen = hasActivityStarted(startDate) && !hasActivityEnded(endDate);
  if (isOpen && !canRegister && !hasUserStarted(completionStatus)) return 'start';
  return activity.certificate ? 'certificate' : undefined;
}

/** The first unit, also when a folder holds it. */
export const firstUnit = ({ unitordirectories }: ActivityRecord): UnitRecord | undefined =>
  findUnit(unitordirectories, () => true);
