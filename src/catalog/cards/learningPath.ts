import { language } from '@/core/language';
import type { LearningPathSummary, ObjectListItem } from '@/net/records';

/** A path among the items of a list, as the lists of paths tell of it. */
export function pathOfItem(item: ObjectListItem): LearningPathSummary {
  const minutes = item.expectedDuration || 0;
  return {
    ID: item.referenceID,
    Title: item.title,
    Image: item.imageFileName,
    EstimatedTimeDay: item.expectedDurationDay || 0,
    EstimatedTimeHours: Math.trunc(minutes / 60),
    EstimatedTimeMinutes: minutes % 60,
    CompletionStatus: item.completionStatus,
    IsNew: item.isNew,
    CompletedCourseNumber: item.completedCourseNumber,
    TotalCourseNumber: item.totalCourseNumber,
  };
}

/** Empty when no time is set. */
export function estimatedTimeText(
  path: Pick<
    LearningPathSummary,
    'EstimatedTimeDay' | 'EstimatedTimeHours' | 'EstimatedTimeMinutes'
  >,
): string {
  const { EstimatedTimeDay = 0, EstimatedTimeHours = 0, EstimatedTimeMinutes = 0 } = path;
  const parts = [
    [EstimatedTimeDay, language.day],
    [EstimatedTimeHours, language.hourShort],
    [Math.round(EstimatedTimeMinutes), language.minuteShort],
  ] as const;
  return parts
    .filter(([count]) => count)
    .map((part) => part.join(' '))
    .join(' ');
}

/** How far each segment of the bar is filled, in percent. */
export function segmentFills(completed: number, total: number, maxBarCount: number): number[] {
  const count = Math.min(total, maxBarCount);
  // In whole numbers: 10 × 41 / 200 is 2.05 and leaves 5 %, not the 4 % of 0.04999….
  const filled = count * completed;
  const full = Math.floor(filled / total);
  const rest = Math.floor(((filled % total) * 100) / total);
  return Array.from({ length: count }, (_, index) => {
    if (index < full) return 100;
    return index === full ? rest : 0;
  });
}
