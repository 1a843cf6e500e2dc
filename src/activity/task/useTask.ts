import { unitCompletetionTypes } from '@/core/enumerations';
import { followUnit, type GetActivityDetail } from '@/core/navigation/followUnit';
import { ask, perform } from '@/core/session/ask';
import { useLoad } from '@/core/ui/useLoad';
import type { AttachmentRecord, UnitRecord } from '@/net/records';
import { bringTo } from '@/net/repeats';
import { completeTask, getTaskDetail, takeBackTask, type UserUnit } from '@/net/tasks';
import { isCompleted } from './taskRules';

/** A task with what its user has handed in, and what can be done to both. */
export function useTask(unit: UnitRecord, getActivityDetail: GetActivityDetail) {
  const page = useLoad(() => getTaskDetail(unit.id), unit.id);
  const { load, reload, change } = page;
  const record = load.state === 'ready' ? load.value : undefined;

  async function refresh(): Promise<void> {
    const loaded = await ask(() => getTaskDetail(unit.id));
    if (loaded) change(() => loaded);
  }

  /** Completes the task or takes that back; answers whether it is done. */
  async function toggleCompletion(): Promise<boolean> {
    const id = record?.userUnit?.id;
    if (!record || id === undefined) return false;
    const wasCompleted = isCompleted(record);
    const isDone = await perform(() =>
      bringTo(
        () => (wasCompleted ? takeBackTask : completeTask)(id),
        async () => isCompleted(await getTaskDetail(unit.id)) !== wasCompleted,
      ),
    );
    if (!isDone) return false;
    const { completed, continue: continues } = unitCompletetionTypes;
    const completionStatus = wasCompleted ? continues : completed;
    change(({ units: [first, ...others], ...rest }) => ({
      ...rest,
      units: [{ ...first, completionStatus }, ...others],
    }));
    void reload();
    // Coming back to the activity loads it again in any case.
    void followUnit(record.units[0], getActivityDetail);
    return true;
  }

  function showSent(sent: Partial<UserUnit>, files: AttachmentRecord[]): void {
    change(({ userUnit, attachments, ...rest }) => ({
      ...rest,
      userUnit: userUnit && { ...userUnit, ...sent },
      attachments: [...attachments, ...files],
    }));
    void reload();
  }

  return { page, record, refresh, toggleCompletion, showSent };
}
