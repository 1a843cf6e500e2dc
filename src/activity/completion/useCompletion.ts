import { useRef } from 'react';
import { NavigationService } from '@/core/navigation';
import type { ActivityRecord, UnitProgressId } from '@/net/records';
import { runCompletionChain, type CompletionReport } from './completionChain';
import type { SequentialPlay } from './useSequentialPlay';
import { useStable } from '../screen/useStable';

interface Options {
  play: SequentialPlay;
  mayShow: () => boolean;
}

/** Remembers what the screen needs to tell a new completion from an old one. */
export function useCompletion({ play, mayShow }: Options) {
  const opened = useRef<ActivityRecord>(null);
  const statuses = useRef<CompletionReport['statuses']>(new Map());
  const surveys = useRef(0);
  const last = useRef<Promise<void>>(Promise.resolve());
  const { begin, follow } = useStable({
    begin: (activity: ActivityRecord) => {
      opened.current = activity;
    },
    follow: (activity: ActivityRecord, completedUnitId: UnitProgressId | null) => {
      const asked = surveys.current;
      const isInSurvey = NavigationService.getActiveScreen()?.startsWith('Survey');
      const report: CompletionReport = {
        activity,
        completedUnitId,
        moveOn: () => play.moveOn(completedUnitId),
        surveyOpens: () => {
          surveys.current++;
          play.surveyOpens(completedUnitId);
        },
        // Whoever comes back from a survey loads the activity again.
        mayAsk: () => asked === surveys.current && !isInSurvey,
        mayShow,
        opened: opened.current,
        statuses: statuses.current,
      };
      // Several reports may have waited for the same moment.
      last.current = last.current.catch(() => undefined).then(() => runCompletionChain(report));
      return last.current;
    },
  });
  return { opened, begin, follow };
}
