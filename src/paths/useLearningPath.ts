import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { modals, show } from '@/core/modal';
import { useReturn } from '@/core/navigation/useReturn';
import { store } from '@/core/store';
import { useLoad } from '@/core/ui/useLoad';
import { failureText } from '@/net/failure';
import { getLearningPath } from '@/net/homeLists';
import type { LearningPathRecord } from '@/net/records';
import { unfoldedAtFirst } from './courses';

export interface ShownPath {
  path: LearningPathRecord;
  /** The unfolded courses, by their `Id`. */
  openedCourses: readonly number[];
}

/** The path is loaded each time that it comes into sight: its courses are taken elsewhere. */
export function useLearningPath(id: number) {
  const navigation = useNavigation();
  /** What has to be unfolded again after the next load. */
  const kept = useRef<readonly number[]>(undefined);
  const isThere = useRef(false);
  const from = useLoad<ShownPath>(async () => {
    const reply = await getLearningPath(id);
    if (reply.isSuccess) {
      const path = reply.data;
      isThere.current = true;
      return { path, openedCourses: kept.current ?? unfoldedAtFirst(path.Courses) };
    }
    // What is there stays; without it, the page itself says what went wrong.
    if (isThere.current && navigation.isFocused())
      store.dispatch(show(modals.error, { text: failureText(reply.error) }));
    throw reply.error;
  }, id);
  const { load, reload } = from;

  const path = load.state === 'ready' ? load.value.path : undefined;
  useEffect(() => {
    // Behind an activity, it is still to be unfolded for the return.
    if (path && navigation.isFocused()) kept.current = undefined;
  }, [path, navigation]);

  useReturn(() => void reload());

  const keepOpened = useCallback((opened: readonly number[]) => void (kept.current = opened), []);
  return { ...from, keepOpened };
}
