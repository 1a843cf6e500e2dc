import { unitType } from '@/core/enumerations';
import { NavigationService } from '@/core/navigation';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import type { ActivityScreen } from './context';
import { showBlockedStart } from '../cards/blockedStart';
import { markAsCongratulated } from '../completion/congratulated';

/** The unit's menu closes first. */
const menuClosing = 300;

interface Options {
  activity: ActivityRecord;
  screen: Pick<ActivityScreen, 'getActivityDetail'>;
  openSecondTab?: boolean;
  fromMenu?: boolean;
}

/** Opens the screen of a unit. A locked task only tells why; others tell it above their screen. */
export function openUnit(unit: UnitRecord, options: Options): void {
  const { activity, screen, openSecondTab, fromMenu } = options;
  const { getActivityDetail } = screen;
  const isTask = unit.unitType === unitType.task;
  if (unit.isLocked) {
    if (isTask && fromMenu) setTimeout(() => showBlockedStart(unit.lockReasonText), menuClosing);
    else showBlockedStart(unit.lockReasonText);
    if (isTask) return;
  }
  markAsCongratulated(activity);
  if (isTask) void NavigationService.navigate('TaskDetail', { unit, getActivityDetail });
  else if (unit.unitType === unitType.exam)
    void NavigationService.navigate('ExamDetail', { unit, getActivityDetail });
  else
    void NavigationService.navigate('UnitDetail', {
      unit,
      getActivityDetail,
      fromActivity: !activity.canRegister,
      activeTab: openSecondTab ? 1 : 0,
    });
}
