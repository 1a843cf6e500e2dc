import { useMemo, useState } from 'react';
import { usePaging } from '@/core/ui/usePages';
import {
  beginning,
  joined,
  loadPolls,
  nothing,
  resolved,
  type Brought,
  type PollPage,
  type Position,
  type Question,
} from './polls';

interface Shown {
  brought: Brought;
  /** One of the lists lacks its page. */
  failure?: { during: 'more'; reason: unknown };
}

/** Both lists of surveys, which grow together. */
export function usePolls(question: () => Question) {
  const [shown, setShown] = useState<Shown>();
  const paging = usePaging<Position, PollPage>(
    (from) => loadPolls(from ?? beginning(question())),
    ({ brought, failure }, isFirst) =>
      setShown((before) => ({
        brought: joined((!isFirst && before?.brought) || nothing, brought),
        failure: failure && { during: 'more', ...failure },
      })),
  );
  const failure = paging.failure ?? (paging.busy ? undefined : shown?.failure);
  const polls = useMemo(() => shown && resolved(shown.brought), [shown]);
  return { ...paging, failure, polls };
}
