import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { hide } from '@/core/modal';
import { followUnit } from '@/core/navigation/followUnit';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { atMost } from '@/core/text';
import { reportPdfProgress } from '@/net/progressQueue';
import { onPresenceChange } from '@/platform/appPresence';
import { progressReport, type Visit } from './pdfProgress';

/** Milliseconds that a silent server may hold up who leaves: the report is kept in any case. */
const timeout = 3000;

interface Reading extends Omit<Visit, 'timeSpended' | 'newPages'> {
  /** In this visit, oldest first, counted from 0. */
  readHere: readonly number[];
}

/** Reports what has been read whenever the user leaves: the page, the app, or the browser's tab. */
export function useReadingReport({ readHere, ...visit }: Reading) {
  const { unit, getActivityDetail } = useParams('Pdf');
  const { leave } = useLeave();
  const [isAway, setAway] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const startTime = useRef(0);
  /** Milliseconds that the last report had no room for. */
  const carried = useRef(0);
  /** How many of the pages read here a report has told of. */
  const toldPages = useRef(0);
  const isOver = useRef(false);

  async function beforeExitPdf(reloads: boolean): Promise<void> {
    // The document has not been seen.
    if (!visit.lastPage) return;
    // The clock may have been set back meanwhile.
    const spent = carried.current + Math.max(0, Date.now() - startTime.current);
    const timeSpended = Math.floor(spent / 1000);
    carried.current = spent % 1000;
    startTime.current = Date.now();
    const newPages = readHere.slice(toldPages.current);
    toldPages.current = readHere.length;
    await reportPdfProgress({
      ...progressReport(unit, { ...visit, newPages, timeSpended }),
      unitId: unit.unitID,
      courseType: unit.course?.courseType,
      // The document may have been finished elsewhere while it was open here, or have grown since.
      asksFirst: true,
    });
    if (reloads) void followUnit(unit, getActivityDetail);
  }

  async function backFunction(): Promise<void> {
    if (isOver.current) return;
    isOver.current = true;
    setLeaving(true);
    await atMost(timeout, beforeExitPdf(true));
    leave();
  }

  const follow = useEffectEvent((isPresent: boolean) => {
    store.dispatch(hide());
    // A browser tells of every look at another tab: there the reader stays open.
    if (!isPresent && Platform.OS !== 'web') return void backFunction();
    if (isPresent) startTime.current = Date.now();
    else if (!isAway && !isOver.current) void beforeExitPdf(false);
    setAway(!isPresent);
  });
  const end = useEffectEvent(() => {
    if (isOver.current) return;
    isOver.current = true;
    void beforeExitPdf(true);
  });
  useEffect(() => {
    startTime.current = Date.now();
    const stop = onPresenceChange((isPresent) => follow(isPresent));
    return () => {
      stop();
      // Something else has taken the reader away: a notification, say.
      end();
    };
  }, []);

  return { isAway, isLeaving, backFunction };
}
