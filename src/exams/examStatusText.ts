/*
 * Picks the wording for a unit's completion status; a missing or different status gives undefined,
 * so the caller has no text to show.
 */
import { unitCompletetionTypes as completion } from '@/core/enumerations';
import { language } from '@/core/language';

export function examStatusText(completionStatus?: number): string | undefined {
  if (completionStatus === completion.notStarted) return language.hasNotStarted;
  if (completionStatus === completion.completed) return language.hasBeenCompleted;
  return completionStatus === completion.continue ? language.continues : undefined;
}
