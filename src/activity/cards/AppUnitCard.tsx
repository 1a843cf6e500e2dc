/*
 * Shows an application's card, with a button only for registered users; pressing it explains the
 * lock or opens the application.
 */
import { useLanguage } from '@/core/language';
import { openApplication } from '@/core/links/openOutside';
import type { UnitCardProps } from '../screen/context';
import { showBlockedStart } from './blockedStart';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';

/** An application of its own, which participants open outside this one. */
export function AppUnitCard({ unit, activity }: UnitCardProps) {
  // Renamed because its own name would hide the imported function that the button calls.
  const { openApplication: text } = useLanguage();
  const open = () => {
    if (unit.isLocked) showBlockedStart(unit.lockReasonText);
    else void openApplication(unit.playUrl?.playUrl ?? '');
  };
  return (
    <UnitCardFrame unit={unit}>
      {activity.isRegistered && <UnitCardButton text={text} onPress={open} />}
    </UnitCardFrame>
  );
}
