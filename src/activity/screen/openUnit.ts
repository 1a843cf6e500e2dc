import { unitType } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import type { ActivityScreen } from './context';
import { markAsCongratulated } from '../completion/congratulated';

/** The unit's menu closes first. */
const menuClosing = 300;

const showLockReason = ({ lockReasonText }: UnitRecord) =>
  store.dispatch(show(modals.info, { header: language.whyNotReached, text: lockReasonText ?? '' }));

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
    if (isTask && fromMenu) setTimeout(() => showLockReason(unit), menuClosing);
    else showLockReason(unit);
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
