import { unitCompletetionTypes, unitTaskCompletionType } from '@/core/enumerations';
import { hasActivityEnded, isActivityBetween } from '@/core/rules';
import { fullName } from '@/core/text';
import type { AttachmentRecord, UnitRecord } from '@/net/records';
import type { TaskDetailRecord } from '@/net/tasks';

const { completed, notStarted, continue: continues } = unitCompletetionTypes;

export const tabs = { about: 0, sent: 1, comments: 2 } as const;
export type TaskTab = (typeof tabs)[keyof typeof tabs];

/** A page to read has no answer; only who is judged by somebody has comments to read. */
export const tabsOf = ({ task, isHtmlContent }: UnitRecord): TaskTab[] => [
  tabs.about,
  ...(isHtmlContent ? [] : [tabs.sent]),
  ...(task?.completionType === unitTaskCompletionType.user ? [] : [tabs.comments]),
];

export const isCompletedByUser = ({ tasks: [task] }: TaskDetailRecord): boolean =>
  task?.completionType === unitTaskCompletionType.user;
const isCompletedByInstructor = ({ tasks: [task] }: TaskDetailRecord): boolean =>
  task?.completionType === unitTaskCompletionType.instructor;

export const isCompleted = ({ units: [unit] }: TaskDetailRecord): boolean =>
  unit.completionStatus === completed;

/** What the user can do to the task as a whole from its description. */
export function buttonOf(record: TaskDetailRecord): 'complete' | 'takeBack' | undefined {
  const [{ isLocked, endDate, completionStatus }] = record.units;
  if (!isCompletedByUser(record) || isLocked || hasActivityEnded(endDate)) return undefined;
  if (isCompleted(record)) return 'takeBack';
  return completionStatus === notStarted || completionStatus === continues ? 'complete' : undefined;
}

/** The instructor has judged the answer: it stays as it is. */
export const isJudged = (record: TaskDetailRecord): boolean =>
  isCompletedByInstructor(record) && isCompleted(record);

export function canRemoveFiles(record: TaskDetailRecord): boolean {
  const { userUnit, units } = record;
  if (userUnit?.completionStatus === completed && isCompletedByInstructor(record)) return false;
  return isActivityBetween(units[0].startDate, units[0].endDate);
}

export function evaluatorOf(record: TaskDetailRecord): string | undefined {
  const { evaluator } = record.units[0];
  if (!evaluator || !isCompletedByInstructor(record)) return undefined;
  const person = record.users.find(({ id }) => id === evaluator);
  return person && fullName(person);
}

/** The files of a list of ids, in its order. */
export const filesOf = (
  { attachments }: Pick<TaskDetailRecord, 'attachments'>,
  ids: readonly number[] = [],
): AttachmentRecord[] => ids.flatMap((id) => attachments.find((file) => file.id === id) ?? []);
