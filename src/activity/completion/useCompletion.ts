import { useRef } from 'react';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { runCompletionChain, type CompletionReport } from './completionChain';
import type { SequentialPlay } from './useSequentialPlay';
import { useStable } from '../screen/useStable';

interface Options {
  selected: UnitRecord | null;
  play: SequentialPlay;
  isHere: () => boolean;
}

/** Remembers what the screen needs to tell a new completion from an old one. */
export function useCompletion({ selected, play, isHere }: Options) {
  const opened = useRef<ActivityRecord>(null);
  const statuses = useRef<CompletionReport['statuses']>(new Map());
  const { moveOn, surveyOpens } = play;
  const { begin, follow } = useStable({
    begin: (activity: ActivityRecord) => {
      opened.current = activity;
    },
    follow: (activity: ActivityRecord, completedUnitId: number | null) =>
      runCompletionChain({
        activity,
        completedUnitId,
        selected,
        moveOn,
        surveyOpens,
        isHere,
        opened: opened.current,
        statuses: statuses.current,
      }),
  });
  return { opened, begin, follow };
}
