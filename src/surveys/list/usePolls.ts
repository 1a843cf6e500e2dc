/*
 * Keeps the pages of both lists in state and ties them to the general paging. `usePaging` gets one
 * function that fetches a page and one that takes it in, either replacing what is shown or adding
 * to it. The caller gets the paging back with the polls resolved.
 */
import { useMemo, useRef, useState } from 'react';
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
  // How far the lists were read. After 20, a refresh of the same question asks for 20 at once;
  // another question starts with one page.
  const end = useRef(0);
  const paging = usePaging<Position, PollPage>(
    // Whoever comes back finds their place again.
    (from, isOther) => loadPolls(from ?? beginning(question(), isOther ? 0 : end.current)),
    ({ brought, failure, ...page }, isFirst) => {
      end.current = page.end;
      setShown((before) => ({
        brought: joined((!isFirst && before?.brought) || nothing, brought),
        failure: failure && { during: 'more', ...failure },
      }));
    },
    { question },
  );
  // The paging's own failure comes first. That of a page that came only in part is held back while
  // a load is running.
  const failure = paging.failure ?? (paging.busy ? undefined : shown?.failure);
  const polls = useMemo(() => shown && resolved(shown.brought), [shown]);
  return { ...paging, failure, polls };
}
