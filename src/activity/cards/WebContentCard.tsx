import { useEffect, useLayoutEffect, useRef } from 'react';
import { language } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { modals, show } from '@/core/modal';
import { followUnit } from '@/core/navigation/followUnit';
import { store } from '@/core/store';
import { pauseTimer } from '@/core/store/screenTimeLog';
import { StyleVariables } from '@/core/ui';
import type { UnitRecord } from '@/net/records';
import { onCustomWebViewClosed, openCustomWebView } from '@/platform/contentView';
import { unlockOrientation } from '@/platform/orientation';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { holdPortrait } from '../screen/useVisit';
import { blockedStartText, showBlockedStart } from './blockedStart';
import { ClosedUnitCard } from './ClosedUnitCard';
import { ReadableUnitCard } from './ReadableUnitCard';

/** The content reports to its server by itself, a moment after it has been closed. */
const reportTime = 2000;

function start(unit: UnitRecord, address: string): void {
  const blocked = blockedStartText(unit);
  if (blocked !== undefined) return void showBlockedStart(blocked);
  if (unit.course?.isMobile) {
    store.dispatch(pauseTimer());
    void unlockOrientation().catch(() => undefined);
    return openCustomWebView(address, unit.course.title);
  }
  store.dispatch(
    show(modals.info, {
      backDropOpacity: StyleVariables.loginBackdropOpacity,
      header: language.warning,
      text: language.webviewOpening,
      buttonText: language.ok,
      func: () => void openOutside(address),
    }),
  );
}

/** Interactive content: a page that opens in the app when it was made for phones, else beside it. */
export function WebContentCard(props: UnitCardProps) {
  const { unit, activity } = props;
  const screen = useActivityScreen();
  const shown = useRef({ unit, activity });
  useLayoutEffect(() => {
    shown.current = { unit, activity };
  });

  useEffect(
    () =>
      onCustomWebViewClosed(() => {
        holdPortrait();
        // Another unit may be shown by then; the activity wants to know all the same.
        setTimeout(() => {
          const { unit: last, activity: of } = shown.current;
          if (screen.isHere())
            void followUnit({ activity: of.id, unitID: last.unitID }, screen.getActivityDetail);
        }, reportTime);
      }),
    [screen],
  );

  const address = unit.playUrl?.playUrl ?? '';
  // Who isn't registered gets no address: a button would do nothing.
  if (!address && blockedStartText(unit) === undefined) return <ClosedUnitCard unit={unit} />;
  return <ReadableUnitCard unit={unit} onStart={() => start(unit, address)} />;
}
