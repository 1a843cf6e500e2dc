import { unitCompletetionTypes } from '@/core/enumerations';
import { NavigationService } from '@/core/navigation';
import type { GetActivityDetail } from '@/core/navigation/followUnit';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { removeExam } from '@/core/store/exam';
import { settleExam } from '@/net/examQueue';
import { deleteExam, getExamResult } from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { bringTo } from '@/net/repeats';
import { blockedStartText, showBlockedStart } from '../cards/blockedStart';

/** Answers whether the exam may be entered; the user learns why not. */
function mayEnter(unit: UnitRecord): boolean {
  // Who may take an exam again may do so although it is locked.
  const text = blockedStartText({ ...unit, isLocked: unit.isLocked && !unit.canRetakeExam });
  if (text !== undefined) showBlockedStart(text);
  return text === undefined;
}

const open = (unit: UnitRecord, getActivityDetail: GetActivityDetail) =>
  void NavigationService.navigate('ExamDetail', { unit, getActivityDetail });

export function enterExam(unit: UnitRecord, getActivityDetail: GetActivityDetail): void {
  if (mayEnter(unit)) open(unit, getActivityDetail);
}

/** Gives the last attempt up for a new one. */
export async function retakeExam(unit: UnitRecord, getActivityDetail: GetActivityDetail) {
  if (!mayEnter(unit)) return;
  const { notStarted } = unitCompletetionTypes;
  const examCode = unit.exam!.id;
  const giveUp = async () => {
    await settleExam(examCode);
    await bringTo(
      () => deleteExam(unit.activity, unit.unitID),
      async () => (await getExamResult(unit.id))?.completionStatus === notStarted,
    );
    store.dispatch(removeExam({ examCode }));
  };
  if (await perform(giveUp)) open({ ...unit, completionStatus: notStarted }, getActivityDetail);
}
