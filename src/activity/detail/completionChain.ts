import type { ActivityRecord } from '@/net/records';

export interface CompletionReport {
  /** As it was just loaded. */
  activity: ActivityRecord;
  /** The `unitID` whose progress was reported before the load. */
  completedUnitId: number | null;
}

/** What follows from a report of progress, once the activity has been loaded again. */
export async function runCompletionChain(_report: CompletionReport): Promise<void> {}
